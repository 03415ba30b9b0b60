import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { trialTower } from "./trialTower.ts";

/** The one-time reward for a number of cleared floors. */
export interface TrialTowerReachRewardRow {
  floor: number;
  award: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    trialTowerReachReward: TrialTowerReachRewardRow;
  }
}

/** The first two rewards come early. After them, there is one on every tenth floor. */
const floors = [2, 5, ...Array.from({ length: trialTower.rows.length / 10 }, (_, index) => 10 * (index + 1))];

/** Each reward contains a contract. On every fiftieth floor, it contains ten. */
const award = (floor: number) =>
  [
    `30000_20005_${floor % 50 ? 1 : 10}`,
    `30000_20001_${rounded(10 + floor / 5)}`,
    `10000_1014_${rounded(3000 + 400 * floor)}`,
    `10000_1002_${rounded(4000 + 600 * floor)}`,
  ].join();

export const trialTowerReachReward = table(
  "trialTowerReachReward",
  ["floor"],
  floors.map((floor) => ({ floor, award: award(floor) })),
);
