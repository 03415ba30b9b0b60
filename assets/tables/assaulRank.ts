/*
 * Splits the places from 1 to 999999 into ranges without gaps or overlaps, so that each place
 * matches one row.
 */
import { table } from "#declarations/tables.ts";

/** The reward for a place in the daily damage ranking of the world boss. */
export interface AssaulRankRow {
  id: number;
  rankMin: number;
  /**
   * Inclusive: the row with 4 and 5 covers both places. A changed bound also moves the next row's
   * `rankMin`.
   */
  rankMax: number;
  drop: string;
  /**
   * 0 only for the last range, which begins at place 11.
   */
  reveal: 0 | 1;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    assaulRank: AssaulRankRow;
  }
}

export const assaulRank = table(
  "assaulRank",
  ["id"],
  [
    { id: 1, rankMin: 1, rankMax: 1, drop: "10000_1001_200,30000_20009_1,30000_2065_10", reveal: 1 },
    { id: 2, rankMin: 2, rankMax: 2, drop: "10000_1001_150,30000_20009_1,30000_2065_8", reveal: 1 },
    { id: 3, rankMin: 3, rankMax: 3, drop: "10000_1001_100,30000_20009_1,30000_2065_6", reveal: 1 },
    { id: 4, rankMin: 4, rankMax: 5, drop: "10000_1001_80,30000_20005_1,30000_2065_5", reveal: 1 },
    { id: 5, rankMin: 6, rankMax: 10, drop: "10000_1001_50,30000_20005_1,30000_2065_3", reveal: 1 },
    { id: 6, rankMin: 11, rankMax: 999_999, drop: "10000_1001_20,30000_20005_1,30000_2065_1", reveal: 0 },
  ],
);
