import { table } from "#declarations/tables.ts";
import { type LegionWarRankingRow, rankRows } from "./legionWarHeadRanking.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    /** The same for a single day of the war. */
    legionWarDayRanking: LegionWarRankingRow;
  }
}

export const legionWarDayRanking = table("legionWarDayRanking", ["mainPlace"], rankRows(2_002_001));
