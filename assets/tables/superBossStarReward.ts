import { table } from "#declarations/tables.ts";
import { starGoals, totalDrop } from "./items/superBoss.ts";

/** What the stars of all stages together bring. */
export interface SuperBossStarRewardRow {
  /** The stars that it takes. */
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
