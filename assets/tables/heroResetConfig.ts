import { table } from "#declarations/tables.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroResetConfig: { id: number; heroResetCost: number; heroResetPercent: number };
  }
}

/** The price in gold bars for resetting a hero, and the percentage of the spent goods that the player gets back. */
export const heroResetConfig = table(
  "heroResetConfig",
  ["id"],
  [{ id: 1, heroResetCost: 20, heroResetPercent: 100 }],
);
