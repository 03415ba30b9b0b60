import { table } from "#declarations/tables.ts";

/** What the places before the throne give their players in fights. */
export interface ThroneRankRow {
  id: number;
  /** Attributes as id, kind and value: kind 2 is in thousandths. */
  SkillId: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    ThroneRank: ThroneRankRow;
  }
}

const shares = [150, 120, 100, 80, 50, 30, 20, 20, 10, 10];

export const ThroneRank = table(
  "ThroneRank",
  ["id"],
  shares.map((share, index) => ({ id: index + 1, SkillId: `201_2_${share},202_2_${share}` })),
);
