import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { type Bonus, type Bonuses, bonusesIn, BonusSums, firstNumberOf } from "../attributes/bonuses.ts";
import { suitBonuses } from "./equipmentSuits.ts";
import { activityBonuses, guardianBonuses, researchBonuses } from "./guildBonuses.ts";
import { getSkillPassiveConfigById, getStarConfigByStarId } from "./heroTables.ts";
import { neighbour } from "./neighbours.ts";

/** Everything beside its growth and its own skills that raises a hero's attributes, summed once for all of them. */
export class HeroBonuses {
  readonly sums: BonusSums;
  private readonly guildActivity = activityBonuses();
  private readonly guildResearch: Bonuses;

  /** `throne` is what the player's seat gives. */
  constructor(hero: CardInfo, { type, holdDatas }: NewCardData, throne: Bonuses) {
    this.guildResearch = researchBonuses(type);
    this.sums = new BonusSums();
    for (const bonus of suitBonuses(hero)) this.sums.add([bonus], true);
    this.sums
      .add([...equipmentBonuses(hero), ...medalBonuses(hero)], true)
      .add(bondBonuses(hero))
      .add(freeVipBonuses())
      .add(bloodBonuses(hero))
      .add(trainingBonuses(holdDatas))
      .add(medalSkillBonuses(hero), true)
      .add(guardianBonuses())
      .add(throne);
  }

  /** By the player's activity in the guild: a plain value whatever its kind. */
  activity(attribute: number): number {
    return activityValue(this.guildActivity, attribute);
  }

  research(attribute: number): number {
    return researchValue(this.guildResearch, attribute);
  }
}

export function activityValue(bonuses: Bonuses, attribute: number): number {
  return bonuses.find(({ attrType }) => attrType === firstNumberOf(attribute))?.attrValue ?? 0;
}

/** A fraction for a rate on a base attribute, else the value as it stands. */
export function researchValue(bonuses: Bonuses, attribute: number): number {
  const bonus = bonuses.find(({ attrType }) => attrType === firstNumberOf(attribute));
  if (!bonus) return 0;
  return bonus.attrType > 204 || bonus.attrAbs === 1 ? bonus.attrValue : bonus.attrValue / 1000;
}

export const equipmentBonuses = ({ EquipInfo }: CardInfo) =>
  EquipInfo.flatMap(({ equipId }) =>
    bonusesIn(JsonTableMgr.getByKey(ConfigType.equipment, equipId)?.attrAdd),
  );

export const medalBonuses = ({ RuneInfo }: CardInfo) =>
  RuneInfo.flatMap(({ AttributeData }) =>
    AttributeData.map(({ id, type, value }) => ({ attrType: id, attrAbs: type, attrValue: value })),
  );

export const medalSkillBonuses = ({ RuneInfo }: CardInfo) =>
  RuneInfo.flatMap(({ skillIds }) => skillIds).flatMap((id) => {
    const skill = JsonTableMgr.getByKey(ConfigType.runeSkill, id);
    return skill ? bonusesIn(getSkillPassiveConfigById(skill.skillId)?.attr) : [];
  });

function bondBonuses({ DefId, StarDefId }: CardInfo): Bonuses {
  const star = getStarConfigByStarId(StarDefId)?.star ?? 0;
  return neighbour("HeroYokeService")?.getYokeActiveAttrsByDefId(DefId, star) ?? [];
}

export const freeVipBonuses = (): Bonuses => neighbour("FreeVipDevelopService")?.freeVipAttrs ?? [];

/** What a training gives is always a plain value. */
const trainingBonuses = (trainings: NewCardData["holdDatas"]) =>
  Object.values(trainings).flatMap(({ attr }) =>
    attr ? { attrType: attr.id ?? 0, attrAbs: 1, attrValue: attr.value ?? 0 } : [],
  );

function bloodBonuses({ bloodEquipInfos }: CardInfo): Bonuses {
  const service = neighbour("BloodWeaponService");
  if (!service) return [];
  const pieces = bloodEquipInfos.flatMap(({ id }) => service.getEquipById(id) ?? []);
  const suits = new Map<number, number>();
  for (const { equipmentId } of pieces) {
    const suit: number | undefined = JsonTableMgr.getByKey(ConfigType.bloodBaseEquip, equipmentId)?.suitId;
    if (suit) suits.set(suit, (suits.get(suit) ?? 0) + 1);
  }
  return [
    ...pieces.map(({ attrType, attrValue }) => ({ attrType, attrAbs: 1, attrValue })),
    ...pieces.flatMap(({ refineData }) =>
      (refineData?.attrs ?? []).map(({ attrId, valueType, val }) => ({
        attrType: attrId,
        attrAbs: valueType,
        attrValue: val,
      })),
    ),
    ...[...suits].flatMap(([suit, count]) => bloodSuitBonuses(suit, count)),
  ];
}

/** The first bonus of a blood suit takes two pieces, the others four. All are rates, whatever the text says. */
function bloodSuitBonuses(suit: number, pieces: number): Bonus[] {
  if (pieces < 2) return [];
  const bonuses = bonusesIn(JsonTableMgr.getByKey(ConfigType.bloodSuit, suit)?.attr);
  return bonuses
    .slice(0, pieces < 4 ? 1 : undefined)
    .filter(({ attrType }) => attrType)
    .map((bonus) => ({ ...bonus, attrAbs: 2 }));
}
