import { table } from "#declarations/tables.ts";
import { starGoals, totalDrop } from "./items/superBoss.ts";

/** The reward for the total number of stars from all stages. */
export interface SuperBossStarRewardRow {
  /** The required number of stars. */
  id: number;
  drop: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    superBossStarReward: SuperBossStarRewardRow;
  }
}

export const superBossStarReward = table(
  "superBossStarReward",
  ["id"],
  starGoals.map((id, index) => ({ id, drop: totalDrop(index) })),
);
