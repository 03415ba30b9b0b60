import { table } from "#declarations/tables.ts";

/** The rewards for a guild's members, by the guild's rank in a guild war. */
export interface LegionWarRankingRow {
  mainPlace: number;
  rankMin: number;
  rankMax: number;
  /** A group of drops. */
  drop: number;
}

export interface LegionWarHeadRankingRow extends LegionWarRankingRow {
  /** 1 if `mainPlace` is the rank, 0 if the row is for a range of ranks. */
  showDif: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    legionWarHeadRanking: LegionWarHeadRankingRow;
  }
}

/** The last rank of each row. */
const ends = [1, 2, 3, 5, 10, 20, 50, 100, 200, 99_999];
const alone = 6;

export const rankRows = (firstDrop: number): LegionWarRankingRow[] =>
  ends.map((rankMax, index) => ({
    mainPlace: index + 1,
    rankMin: (ends[index - 1] ?? 0) + 1,
    rankMax,
    drop: firstDrop + index,
  }));

export const legionWarHeadRanking = table(
  "legionWarHeadRanking",
  ["mainPlace"],
  rankRows(2_002_101).map((row, index) => ({ ...row, showDif: index < alone ? 1 : 0 })),
);
