import { table } from "#declarations/tables.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroResetConfig: { id: number; heroResetCost: number; heroResetPercent: number };
  }
}

/** The price of a hero's new beginning in gold bars, and how much of what was spent comes back. */
export const heroResetConfig = table(
  "heroResetConfig",
  ["id"],
  [{ id: 1, heroResetCost: 20, heroResetPercent: 100 }],
);
