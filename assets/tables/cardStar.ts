import { table } from "#declarations/tables.ts";
import { flatGain, type GrowthColumns, maxStarOf, rounded, starCap, starGrowth } from "./heroes/growth.ts";
import { spirits } from "./heroes/otherCards.ts";
import { type HeroPlan, heroes } from "./heroes/roster.ts";
import { skeletonOf, starId } from "./heroes/rowIds.ts";
import { skillsOf } from "./heroes/skillIds.ts";

/**
 * A hero at a certain star. Required heroes are written "who_star_count". "Who" is the id of a hero, the number of a
 * camp for all its heroes, or 0 for any hero. Several entries are joined by ",", and "0" means none.
 */
export interface CardStarRow extends GrowthColumns {
  id: number;
  cardId: number;
  star: number;
  /** 0 at the highest star. */
  nextId: number;
  /** The highest level of the hero after his last promotion. */
  maxLv: number;
  /** The skills: the plain attack, the active skill, and three passive ones. 0 means none. */
  skill: string;
  head: number;
  dragonBones: string;
  skeleton: string;

  // The requirements for this star
  needPlayerLv: number;
  itemCost: string;
  /** The hero that the player raises. */
  cardTarget: string;
  cardCost: string;
  otherCostSame: string;
  otherCostUnSame: string;
  /** The changes: lines with a label, the old value and the new one. */
  desc: string;
  /** The goods that the player gets for dismissing a hero with this star. */
  resolveAward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    cardStar: CardStarRow;
  }
}

type Materials = Pick<CardStarRow, "cardCost" | "otherCostSame" | "otherCostUnSame">;

/**
 * The heroes that are required to raise a great hero above his initial star. The player does that on the page for
 * composing heroes.
 */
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

/** Returns the next common five-star hero of the camp. Players get common heroes most often from draws. */
function companionOf({ id, camp }: HeroPlan): number {
  const common = heroes.filter((hero) => hero.camp === camp && hero.star === 5 && !hero.rank);
  return (common.find((hero) => hero.id > id) ?? common[0]!).id;
}

/**
 * The other stars require another copy of the same hero. These are the further heroes: those of the same camp, then
 * any.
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

/** The hero badges for dismissing a hero. */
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
