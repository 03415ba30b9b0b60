import { table } from "#declarations/tables.ts";

/** A level at which the fund pays its buyer. */
export interface FundRow {
  id: number;
  level: number;
  reward: string;
  /** In yuan. */
  price: number;
  goodsId: string;
  type: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity302: FundRow;
  }
}

/** The reward of each level: gold bars and recruitment tickets. */
const levels: readonly [level: number, bars: number, tickets: number][] = [
  [20, 500, 2],
  [30, 500, 2],
  [40, 600, 3],
  [50, 600, 3],
  [55, 600, 3],
  [60, 700, 4],
  [65, 700, 4],
  [70, 800, 4],
  [75, 800, 5],
  [80, 900, 5],
  [85, 900, 5],
  [90, 1000, 6],
  [95, 1000, 6],
  [100, 1200, 10],
];

export const activity302 = table(
  "activity302",
  ["id"],
  levels.map(([level, bars, tickets], index) => ({
    id: index + 1,
    level,
    reward: `10000_1001_${bars},30000_20004_${tickets}`,
    price: 98,
    goodsId: "302",
    type: 1,
    name: "等级基金",
  })),
);
