import { table } from "#declarations/tables.ts";

export interface HeroConfigRow {
  /** The highest level of a hero. */
  maxLv: number;
  /** Room for heroes at the start, at most, and with each purchase. */
  bagNum: number;
  maxNum: number;
  addNum: number;
  /** The level at which a hero's chip opens. */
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
