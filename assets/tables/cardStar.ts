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

type Materials = Pick<CardStarRow, "cardCost" | "otherCostSame" | "otherCostUnSame">;

/** What great heroes ask for to rise above the star with which they come, where they are composed. */
const compositions: Partial<Record<number, (hero: HeroPlan) => Materials>> = {
  4: ({ id, camp }) => ({
    cardCost: `${id}_4_2`,
    otherCostSame: `${camp}_4_5,${camp}_3_4`,
    otherCostUnSame: "0",
  }),
  5: (hero) => ({
    cardCost: `${hero.id}_5_1,${companionOf(hero)}_5_1`,
    otherCostSame: `${hero.camp}_5_3`,
    otherCostUnSame: "0",
  }),
};

/** The next five-star hero of the camp that is not rare, as draws bring those most often. */
function companionOf({ id, camp }: HeroPlan): number {
  const common = heroes.filter((hero) => hero.camp === camp && hero.star === 5 && !hero.rank);
  return (common.find((hero) => hero.id > id) ?? common[0]!).id;
}

/**
 * Further heroes that the other stars ask for, beside another one of the same kind: of the own camp, and any.
 */
const materials: Record<number, [same: [star: number, count: number], any?: [star: number, count: number]]> =
  {
    4: [[3, 2]],
    5: [[3, 4]],
    6: [
      [5, 3],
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
  6: 30,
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

function materialsOf(hero: HeroPlan, star: number): Materials {
  const { id, camp, star: firstStar } = hero;
  const composed = star === firstStar + 1 && compositions[firstStar]?.(hero);
  if (composed) return composed;
  const [same, any] = materials[star]!;
  return {
    cardCost: `${id}_${firstStar}_1`,
    otherCostSame: `${camp}_${same.join("_")}`,
    otherCostUnSame: any ? `0_${any.join("_")}` : "0",
  };
}

function priceOf(hero: HeroPlan, star: number): typeof nothing {
  if (star === hero.star) return nothing;
  return {
    needPlayerLv: playerLevels[star] ?? 0,
    itemCost: itemsFor(star),
    cardTarget: `${hero.id}_${star - 1}_1`,
    ...materialsOf(hero, star),
    desc: gainsOf(star, hero.star),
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
