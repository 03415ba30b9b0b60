/*
 * Derives one exchange row from each army soul, keyed by the soul's card.
 */
import { table } from "#declarations/tables.ts";
import { armysoul } from "./armysoul.ts";

/** The fragment that a soul's card turns into. */
export interface ArmySoulChangeRow {
  mainItem: number;
  /**
   * 5009 plus the quality, so 5015 for quality 6; `cost_debris` in `armysoulupgrade` uses the same
   * sum.
   */
  changeResult: number;
  changeNum: number;
  resultNum: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    armysoulchange: ArmySoulChangeRow;
  }
}

export const armysoulchange = table(
  "armysoulchange",
  ["mainItem"],
  armysoul.rows.map(({ up_cost: mainItem, quality }) => ({
    mainItem,
    changeResult: 5009 + quality,
    changeNum: 1,
    resultNum: 1,
  })),
);
