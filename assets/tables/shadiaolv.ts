import { table } from "#declarations/tables.ts";
import { levelRewards, seasonLevels } from "./fogTower/rewards.ts";

/** A level of a season in the fog tower. */
export interface ShadiaolvRow {
  lv: number;
  /** The required score since the beginning of the season. */
  exp: number;
  /** The drop for everybody, and the one for players with the advanced pass. */
  drop1: number;
  drop2: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shadiaolv: ShadiaolvRow;
  }
}

export const shadiaolv = table(
  "shadiaolv",
  ["lv"],
  Array.from({ length: seasonLevels }, (_, index) => {
    const lv = index + 1;
    const [drop1, drop2] = levelRewards(lv);
    return { lv, exp: 10 * Math.round(4 * lv + 0.3 * lv ** 2), drop1, drop2 };
  }),
);
