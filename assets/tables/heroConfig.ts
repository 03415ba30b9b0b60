import { table } from "#declarations/tables.ts";

export interface HeroConfigRow {
  /** The highest level of a hero. */
  maxLv: number;
  /** The initial and the highest number of places for heroes, and the number of places in a purchase. */
  bagNum: number;
  maxNum: number;
  addNum: number;
  /** The level that unlocks a hero's chip. */
  stoneOpenLevel: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroConfig: HeroConfigRow;
  }
}

export const heroConfig = table(
  "heroConfig",
  [],
  [{ maxLv: 300, bagNum: 60, maxNum: 1500, addNum: 5, stoneOpenLevel: 40 }],
);
