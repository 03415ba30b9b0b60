import { table } from "#declarations/tables.ts";

/** A box of a server's second week. */
export interface SecondWeekPrizeRow {
  id: number;
  /** The number of tasks and gifts that the player must have claimed before. */
  num: number;
  drop: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activitySevenDayPrize2: SecondWeekPrizeRow;
  }
}

const prizes: readonly [num: number, drop: string][] = [
  [10, "30000_20004_3"],
  [30, "10000_1001_100"],
  [50, "30000_20004_5"],
  [70, "30000_20005_3"],
  [90, "10000_1001_200"],
  [100, "30000_20005_5"],
];

export const activitySevenDayPrize2 = table(
  "activitySevenDayPrize2",
  ["id"],
  prizes.map(([num, drop], index) => ({ id: index + 1, num, drop })),
);
