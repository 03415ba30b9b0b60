import { attrType } from "#assets/tables/attrType.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { equipment } from "#assets/tables/equipment.ts";
import { equipSuit } from "#assets/tables/equipSuit.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { runeSkill } from "#assets/tables/runeSkill.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { ThroneRank } from "#assets/tables/ThroneRank.ts";
import type { CardInfo, HPCardHoldInfo } from "#schema/Card_proto.ts";
import { type Bonuses, bonusesIn } from "#services/attributes/bonuses.ts";
import { fightPower, HeroAttributes } from "#services/heroes/HeroAttributes.ts";
import { type FeatureBonuses, HeroBonuses } from "#services/heroes/heroBonuses.ts";
import {
  getConfigByDefId,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "#services/heroes/heroTables.ts";
import { useTables } from "#services/heroes/useTables.ts";
import type { Player } from "#server/core/Player.ts";
import { withLentLevel } from "#server/heroes/resonanceCells.ts";

useTables(attrType, card, cardStar, cardSteps, equipment, equipSuit, powerCount, runeSkill, skillPassive);

/** The number of heroes in a lineup. */
const places = 6;

type Feature = keyof FeatureBonuses;
type Source = (player: Player, hero: CardInfo) => Bonuses;
const sources = new Map<Feature, Source>();

/** Adds the bonuses that a feature gives to heroes. Growth, equipment, medals and trainings are already included. */
export function addBonuses(feature: Feature, source: Source): void {
  sources.set(feature, source);
}

/** The bonuses that all features give to a hero. */
function bonusesOf(player: Player, hero: CardInfo): FeatureBonuses {
  const from = (feature: Feature) => sources.get(feature)?.(player, hero) ?? [];
  return {
    bonds: from("bonds"),
    freeVip: from("freeVip"),
    blood: from("blood"),
    activity: from("activity"),
    research: from("research"),
    guardians: from("guardians"),
  };
}

/** The bonuses that the player's throne gives to all heroes. */
const throneOf = ({ info }: Player): Bonuses => bonusesIn(ThroneRank.rows[info.sealkingId - 1]?.SkillId);

/** Everything that determines the attributes of a player's hero: the hero itself and its bonuses. */
export interface OwnedHero {
  hero: CardInfo;
  throne: Bonuses;
  features: FeatureBonuses;
}

export function ownedHero(player: Player, owned: CardInfo): OwnedHero {
  const hero = withLentLevel(player, owned);
  return { hero, throne: throneOf(player), features: bonusesOf(player, hero) };
}

/** The attributes of a player's hero, calculated by the same rules as in the client. */
export const attributesOfHero = (player: Player, owned: CardInfo): HeroAttributes =>
  attributesOf(ownedHero(player, owned));

/** In a fight, the bonuses of the whole side are added. */
export function attributesOf({ hero, throne, features }: OwnedHero, shared: Bonuses = []): HeroAttributes {
  const row = getConfigByDefId(hero.DefId)!;
  const growth = {
    card: row,
    star: getStarConfigByStarId(hero.StarDefId)!,
    step: getStepsConfigByStepId(hero.StepsDefId)!,
    level: hero.LvDefId,
  };
  const trainings = Object.fromEntries(hero.cardHold.map((hold: HPCardHoldInfo) => [hold.holdType, hold]));
  const record = { type: row.type, holdDatas: trainings } as never;
  return new HeroAttributes(growth, new HeroBonuses(hero, record, [...throne, ...shared], features));
}

/** The last calculated power of each hero, with the data from which it was calculated. */
const powers = new WeakMap<CardInfo, { source: string; power: number }>();

export function powerOf(player: Player, hero: CardInfo): number {
  if (!getConfigByDefId(hero.DefId)?.type) return 0;
  const owned = ownedHero(player, hero);
  const source = JSON.stringify(owned);
  const last = powers.get(hero);
  if (last?.source === source) return last.power;
  const attributes = attributesOf(owned);
  const power = fightPower((attribute) => attributes.value(attribute));
  powers.set(hero, { source, power });
  return power;
}

/** The heroes of a player's best lineup and their power, the strongest first. */
export function bestLineup(player: Player, heroes: Iterable<CardInfo>): { hero: CardInfo; power: number }[] {
  const all = [...heroes].map((hero) => ({ hero, power: powerOf(player, hero) }));
  return all.sort((a, b) => b.power - a.power).slice(0, places);
}

/** The power of a player's best lineup. */
export const bestPower = (player: Player, heroes: Iterable<CardInfo>): number =>
  bestLineup(player, heroes).reduce((sum, { power }) => sum + power, 0);
