import { table } from "#declarations/tables.ts";
import { cores } from "./items/cores.ts";

/** The cores that heroes wear. */
export interface ItemShipinRow {
  id: number;
  star: number;
  /**
   * `exp` is the experience that another core gets when this one is fed to it. `needExp` is the experience that this
   * core needs for the next level.
   */
  exp: number;
  needExp: number;
  /** The core of the next level, 0 for the highest. */
  nextID: number;
  /** The bonus for every hero, by attribute. */
  attr1: Record<number, number>;
  /** The additional bonus for heroes of its camp: "11:100;12:100". */
  attr2: string;
  race: number;
  /** The drop for taking it apart, 0 for none. */
  drop: number;
  /** 1 for cores that appear in the book of cores. */
  isShow: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    itemShipin: ItemShipinRow;
  }
}

/** The values by level. A core that has been fed with others gives less experience than they had. */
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
