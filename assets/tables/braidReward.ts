import { table } from "#declarations/tables.ts";

/**
 * The reward for a number of beaten monsters in the space copy. The player can get it again each time the copy begins
 * again.
 */
export interface BraidRewardRow {
  id: number;
  monsterNum: number;
  prize: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    braidReward: BraidRewardRow;
  }
}

export const braidReward = table(
  "braidReward",
  ["id"],
  [
    { id: 1, monsterNum: 5, prize: "30000_20021_10,10000_1002_50000" },
    { id: 2, monsterNum: 10, prize: "30000_20021_20,10000_1002_80000" },
    { id: 3, monsterNum: 15, prize: "30000_20021_30,10000_1002_120000" },
    { id: 4, monsterNum: 20, prize: "30000_20021_40,10000_1002_160000" },
    { id: 5, monsterNum: 30, prize: "30000_20021_50,10000_1002_200000" },
  ],
);
