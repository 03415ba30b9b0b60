/*
 * Turns a short list of rules into a table keyed by id, with every row in stage 1.
 */
import { table } from "#declarations/tables.ts";

/** The rules of the draws for a chosen hero. */
export interface Activity404BaseRow {
  id: number;
  stageId: number;
  value: string;
  info: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity404Base: Activity404BaseRow;
  }
}

/**
 * The form of a value depends on its id: 1003 and 1004 hold plain numbers, the others hold entries
 * joined by commas.
 */
const rules: [id: number, value: string, info: string][] = [
  [1001, "30000_20007_1,10000_1001_500", "the ways to pay one draw"],
  [1002, "10000_1001_4000", "ten draws for gold bars"],
  [1003, "20", "draws for gold bars a day"],
  [1004, "50", "draws until the chosen hero is certain"],
  [
    1005,
    "60000_10511_1,60000_20510_1,60000_30511_1,60000_40511_1,60000_50506_1",
    "the rarest results, as the page shows them",
  ],
];

export const activity404Base = table(
  "activity404Base",
  ["id"],
  rules.map(([id, value, info]) => ({ id, stageId: 1, value, info })),
);
