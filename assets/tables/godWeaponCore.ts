import { table } from "#declarations/tables.ts";
import { growing, rounded } from "./superWeapons/growth.ts";

type Price = readonly [kind: number, item: number, count: number];

/** A level of the cores for the super weapons. The three cores share the rows. */
export interface GodWeaponCoreRow {
  level: number;
  /** The stage, and the step within the stage. */
  order: number;
  realLevel: number;
  /** The attributes that each kind of core gives at this level. */
  attr1: Readonly<Record<number, Readonly<Record<number, number>>>>;
  /** The price of the next level: material and money. */
  cost1: readonly Price[];
  /** The attributes that the beta core gives at this stage. */
  attr2: Readonly<Record<number, number>>;
  /** The price for raising the beta core to the next stage. Only the last row of a stage has it. */
  cost2: readonly Price[];
  /** 1 for the last row of a stage. From there, all cores move on to the next stage together. */
  breakSign: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    godWeaponCore: GodWeaponCoreRow;
  }
}

/** The number of the last step in each stage. One final row follows after the last stage. */
const stages = [5, 5, 5, 10, 10, 10, 15, 15, 15, 20, 20, 20, 30, 30, 30, 40, 40, 40, 50, 50];
const betaPrices = [
  4, 6, 8, 12, 18, 26, 37, 53, 76, 107, 151, 216, 306, 434, 617, 876, 1243, 1764, 2503, 3552,
];
const lastLevel = 480;

const attack = growing(19, 21_824, lastLevel);
const life = growing(348, 392_847, lastLevel);
const defence = growing(2, 1080, lastLevel);
const crystals = growing(9, 8880, stages.length);
const breakMoney = growing(102_510, 10_070_100, stages.length);

const [item, money] = [1, 3];
const gold = 1002;

/** Steps cost ore. The next stage costs crystals. */
function priceOf(level: number, stage: number, isBreak: boolean): Price[] {
  const [material, count, coins] = isBreak
    ? [2078, rounded(crystals(stage + 1)), rounded(breakMoney(stage + 1), 6)]
    : [2077, 20 + level, 8241 + 402 * level];
  return [
    [item, material, count],
    [money, gold, coins],
  ];
}

function rowOf(level: number, order: number, realLevel: number): GodWeaponCoreRow {
  const isLast = level === lastLevel;
  const isBreak = isLast || realLevel === stages[order];
  return {
    level,
    order,
    realLevel,
    attr1: {
      1: { 1: Math.round(attack(level)) },
      2: { 2: Math.round(life(level)) },
      3: { 3: Math.round(defence(level)) },
    },
    cost1: isLast ? [] : priceOf(level, order, isBreak),
    attr2: { 4: 3 * order, 15: 100 * order, 16: 100 * order, 17: 100 * order },
    cost2: isBreak && !isLast ? [[item, 2079, betaPrices[order]!]] : [],
    breakSign: Number(isBreak),
  };
}

const steps = [...stages, 0].flatMap((last, order) =>
  Array.from({ length: last + 1 }, (_, step) => [order, step] as const),
);

export const godWeaponCore = table(
  "godWeaponCore",
  ["level"],
  steps.map(([order, step], level) => rowOf(level, order, step)),
);
