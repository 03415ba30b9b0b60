import type { NewCardData } from "#declarations/NewCardData.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import type { Bonus } from "../attributes/bonuses.ts";
import {
  baseAttributes,
  fightPower,
  type Growth,
  HeroAttributes,
  specialAttributes,
} from "./HeroAttributes.ts";
import { HeroBonuses } from "./heroBonuses.ts";
import {
  getCardCurrentMaxLevel,
  getCardMaxLevel,
  getCardMaxStepByDefId,
  getCardStepIdByLevel,
  getConfigByDefId,
  getLevelConfigByLvId,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "./heroTables.ts";

/**
 * Fills the record of a hero with all that screens need. `throne` contains the bonuses of the player's seat on the
 * throne. Attributes can be passed if they are already known. Returns false if the tables do not contain the hero.
 */
export function describeHero(
  record: NewCardData,
  hero: CardInfo,
  throne: readonly Bonus[],
  attributes?: HeroAttributes,
): boolean {
  const card = getConfigByDefId(hero.DefId);
  const star = getStarConfigByStarId(hero.StarDefId);
  const level = getLevelConfigByLvId(hero.LvDefId);
  if (!card || !star || !level) return false;
  record.id = hero.Id;
  record.defId = hero.DefId;
  record.level = Number(level.lv);
  record.starId = hero.StarDefId;
  record.star = star.star;
  record.starMax = card.maxStar;
  record.stepId = hero.StepsDefId;
  record.camp = card.camp;
  record.type = card.type;
  record.isVoyage = hero.isVoyage;
  if (!card.type) return true;

  resonate(record);
  const step = getStepsConfigByStepId(record.stepId);
  if (!step) return false;
  record.levelMax = getCardCurrentMaxLevel(hero);
  record.stepMax = getCardMaxStepByDefId(hero.DefId);
  record.step = step.steps;
  updateCardEquip(hero, record);
  for (const hold of hero.cardHold) record.holdDatas[hold.holdType] = hold;
  measure(record, attributes ?? attributesOf(record, hero, throne)!);
  return true;
}

/** A resonance cell gives the hero its level and the matching step. */
function resonate(record: NewCardData): void {
  record.resonancelevel = 0;
  const crystal = serviceIfLoaded("ResonatingCrystalServices");
  if (!crystal?.checkCardHasInCells(record.id)) return;
  crystal.cardsInCell.push(record.id);
  record.resonancelevel = Math.min(crystal.cellLv, getCardMaxLevel(record.defId, record.star));
  record.stepId = getCardStepIdByLevel(record.defId, record.resonancelevel)?.id ?? record.stepId;
}

/** The field for each part of the equipment. */
const slots = [undefined, "weapons", "shoes", "clothes", "head"] as const;

/** Updates what the hero wears. */
export function updateCardEquip(
  { EquipInfo, RuneInfo, bloodEquipInfos }: CardInfo,
  record: NewCardData,
): void {
  record.weapons = record.shoes = record.clothes = record.head = 0;
  for (const { part, equipId } of EquipInfo) {
    const slot = slots[part];
    if (slot) record[slot] = equipId;
  }
  record.rune1 = RuneInfo.findLast(({ part }) => part === 1);
  record.rune2 = RuneInfo.findLast(({ part }) => part === 2);
  record.bloodEquips = bloodEquipInfos;
}

const fields = [...baseAttributes, ...specialAttributes].map((id) => [id, `attr${id}`] as const);

function measure(record: NewCardData, attributes: HeroAttributes): void {
  const values = new Map<number, number>();
  for (const [id, field] of fields) {
    const value = attributes.value(id);
    values.set(id, value);
    record[field] = value;
  }
  record.power = fightPower((id) => values.get(id)!);
}

/** The attributes of an owned hero. `withNextStep` adds the next step, `extra` one more bonus. */
export function attributesOf(
  record: NewCardData,
  hero: CardInfo,
  throne: readonly Bonus[],
  withNextStep = false,
  extra?: Bonus | null,
): HeroAttributes | undefined {
  const { defId, stepId, starId, resonancelevel, level } = record;
  const growth = growthAt(defId, stepId, starId, resonancelevel || level);
  if (!growth) return undefined;
  if (withNextStep) growth.step = getStepsConfigByStepId(growth.step.nextId) ?? growth.step;
  return new HeroAttributes(growth, new HeroBonuses(hero, record, throne), extra);
}

/** The attributes of a hero that the player does not own, for the handbook. */
export function attributesAt(
  hero: number,
  stepId: number,
  starId: number,
  level: number,
): HeroAttributes | undefined {
  const growth = growthAt(hero, stepId, starId, level);
  return growth && new HeroAttributes(growth);
}

function growthAt(hero: number, stepId: number, starId: number, level: number): Growth | undefined {
  const card = getConfigByDefId(hero);
  const star = getStarConfigByStarId(starId);
  const step = getStepsConfigByStepId(stepId);
  return card && star && step && { card, star, step, level };
}
