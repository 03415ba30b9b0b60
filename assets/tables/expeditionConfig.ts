import { table } from "#declarations/tables.ts";

/** The rules of an expedition with a certain number of passes. */
export interface ExpeditionConfigRow {
  monsterNum: number;
  /** The required player level for each difficulty. */
  openLv: number[];
  /** The total contents of the boxes for each difficulty, as drops. */
  showPrize: number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    expeditionConfig: ExpeditionConfigRow;
  }
}

export const expeditionConfig = table(
  "expeditionConfig",
  ["monsterNum"],
  [{ monsterNum: 15, openLv: [40, 60, 100], showPrize: [130_001, 130_002, 130_003] }],
);
