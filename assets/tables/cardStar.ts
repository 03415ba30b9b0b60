import { table } from "#declarations/tables.ts";
import { flatGain, type GrowthColumns, maxStarOf, rounded, starCap, starGrowth } from "./heroes/growth.ts";
import { spirits } from "./heroes/otherCards.ts";
import { type HeroPlan, heroes } from "./heroes/roster.ts";
import { skeletonOf, starId } from "./heroes/rowIds.ts";
import { skillsOf } from "./heroes/skillIds.ts";

/**
 * A hero at a star. Heroes as material are written "who_star_count": one hero by its id, all of a camp by its number, or
 * any by 0; several are joined by ",", and "0" is none.
 */
export interface CardStarRow extends GrowthColumns {
  id: number;
  cardId: number;
  star: number;
  /** 0 at the highest star. */
  nextId: number;
  /** How far the hero can be levelled once it has taken its last step. */
  maxLv: number;
  /** The skills: plain attack, active, three passive ones; 0 for none. */
  skill: string;
  head: number;
  dragonBones: string;
  skeleton: string;

  // What this star asks for
  needPlayerLv: number;
  itemCost: string;
  /** The hero that is raised. */
  cardTarget: string;
  cardCost: string;
  otherCostSame: string;
  otherCostUnSame: string;
  /** What it brings: lines of a label, the old and the new value. */
  desc: string;
  /** What a dismissed hero of this star gives back. */
  resolveAward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    cardStar: CardStarRow;
  }
}

/** Further heroes that a star asks for, beside another one of the same kind: of the own camp, and any. */
const materials: Record<number, [same: [star: number, count: number], any?: [star: number, count: number]]> =
  {
    4: [[3, 2]],
    5: [[3, 4]],
    6: [
      [5, 1],
      [4, 2],
    ],
    7: [
      [5, 2],
      [4, 2],
    ],
    8: [
      [6, 1],
      [5, 1],
    ],
    9: [
      [6, 1],
      [5, 2],
    ],
    10: [
      [6, 2],
      [5, 2],
    ],
    11: [
      [6, 1],
      [6, 1],
    ],
    12: [
      [6, 1],
      [6, 1],
    ],
    13: [
      [6, 2],
      [6, 1],
    ],
    14: [
      [6, 2],
      [6, 2],
    ],
    15: [
      [6, 2],
      [6, 3],
    ],
  };
const playerLevels: Record<number, number> = {
  7: 40,
  8: 50,
  9: 60,
  10: 70,
  11: 90,
  12: 100,
  13: 110,
  14: 120,
  15: 130,
};

function itemsFor(star: number): string {
  const items = [];
  if (star > 6) items.push(`30000_20001_${(star - 6) * 200}`);
  if (star > 10) items.push(`30000_20002_${(star - 10) * 100}`);
  return items.join() || "0";
}

function gainsOf(star: number, firstStar: number): string {
  const growth = [star - 1, star].map((at) => `${Math.round(starGrowth(at, firstStar).atkAdd / 10)}%`);
  const lines = [`等级上限：,${starCap(star - 1)},${starCap(star)}`, `成长：,${growth.join()}`];
  if (star === 6) lines.push("技能等级：,1级,2级", "解锁第三个被动技能");
  return lines.join("|");
}

/** Hero badges for a dismissed hero. */
const badges = [2, 5, 10, 60, 300];
const badgesFor = (star: number) => badges[star - 1] ?? rounded(300 * 1.8 ** (star - 5));

const nothing = {
  needPlayerLv: 0,
  itemCost: "0",
  cardTarget: "0",
  cardCost: "0",
  otherCostSame: "0",
  otherCostUnSame: "0",
  desc: "",
};

function priceOf({ id, camp, star: firstStar }: HeroPlan, star: number): typeof nothing {
  if (star === firstStar) return nothing;
  const [same, any] = materials[star]!;
  return {
    needPlayerLv: playerLevels[star] ?? 0,
    itemCost: itemsFor(star),
    cardTarget: `${id}_${star - 1}_1`,
    cardCost: `${id}_${firstStar}_1`,
    otherCostSame: `${camp}_${same.join("_")}`,
    otherCostUnSame: any ? `0_${any.join("_")}` : "0",
    desc: gainsOf(star, firstStar),
  };
}

function rowsOf(hero: HeroPlan): CardStarRow[] {
  const { id, star: firstStar } = hero;
  const last = maxStarOf(hero);
  return Array.from({ length: last - firstStar + 1 }, (_, raised) => {
    const star = firstStar + raised;
    return {
      id: starId(id, star),
      cardId: id,
      star,
      nextId: star < last ? starId(id, star + 1) : 0,
      maxLv: starCap(star),
      skill: skillsOf(hero, star).join(),
      head: id,
      dragonBones: skeletonOf(id),
      skeleton: skeletonOf(id),
      ...starGrowth(star, firstStar),
      attrAdd: flatGain("star", raised),
      ...priceOf(hero, star),
      resolveAward: `10000_1018_${badgesFor(star)}`,
    };
  });
}

const spiritRows = spirits.map(({ id, star }): CardStarRow => ({
  id: starId(id, star),
  cardId: id,
  star,
  nextId: 0,
  maxLv: 1,
  skill: "0,0,0,0,0",
  head: id,
  dragonBones: skeletonOf(id),
  skeleton: skeletonOf(id),
  ...starGrowth(star, star),
  attrAdd: "0",
  ...nothing,
  resolveAward: "0",
}));

export const cardStar = table("cardStar", ["id"], [...heroes.flatMap(rowsOf), ...spiritRows]);
