import { table } from "#declarations/tables.ts";

/** What belongs to an expedition of so many passes. */
export interface ExpeditionConfigRow {
  monsterNum: number;
  /** The player's level that each difficulty asks for. */
  openLv: number[];
  /** What each one's boxes hold together, as drops. */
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
