import { table } from "#declarations/tables.ts";
import { cores } from "./items/cores.ts";

/** The cores that heroes wear. */
export interface ItemShipinRow {
  id: number;
  star: number;
  /** What one such core gives when it is fed to another, and what it needs itself to rise. */
  exp: number;
  needExp: number;
  /** What it becomes, 0 for the highest. */
  nextID: number;
  /** What it gives to every hero, by attribute. */
  attr1: Record<number, number>;
  /** What it gives to heroes of its camp besides: "11:100;12:100". */
  attr2: string;
  race: number;
  /** What it can be taken apart for, 0 for none. */
  drop: number;
  /** 1 for those that the book of cores shows. */
  isShow: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    itemShipin: ItemShipinRow;
  }
}

/** By level. What was fed is worth somewhat less afterwards. */
const growth: [exp: number, needExp: number, attack: number, campRate: number][] = [
  [10, 40, 60, 100],
  [40, 120, 150, 200],
  [150, 400, 360, 300],
  [500, 1200, 850, 450],
  [1500, 0, 1900, 600],
];

export const itemShipin = table(
  "itemShipin",
  ["id"],
  cores.map(({ id, camp, level, isLast }): ItemShipinRow => {
    const [exp, needExp, attack, rate] = growth[level - 1]!;
    return {
      id,
      star: level,
      exp,
      needExp,
      nextID: isLast ? 0 : id + 1,
      attr1: { 1: attack, 2: 10 * attack },
      attr2: `11:${rate};12:${rate}`,
      race: camp,
      drop: 0,
      isShow: 1,
    };
  }),
);
