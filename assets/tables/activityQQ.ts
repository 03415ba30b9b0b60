import { table } from "#declarations/tables.ts";

/** The rewards for the tasks of the mini-game platform. The player gets each of them once. */
export interface ActivityQQRow {
  id: number;
  reward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityQQ: ActivityQQRow;
  }
}

export const activityQQ = table(
  "activityQQ",
  ["id"],
  [
    { id: 1, reward: "10000_1001_200,10000_1002_200000,30000_20001_500" },
    { id: 2, reward: "10000_1001_200,10000_1014_100000,30000_20005_1" },
    { id: 3, reward: "10000_1001_200,30000_20013_1,30000_190500_50" },
  ],
);
