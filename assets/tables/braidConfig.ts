import { table } from "#declarations/tables.ts";

/** The rules of the space copy (row 1), and what its potions cost (row 0). */
export interface BraidConfigRow {
  id: number;
  /** After how many days everything begins anew, and how far below the highest floor. */
  reset: number;
  reduce: number;
  /** The size of monsters and of a pass's boss on the screen, in percent. */
  commonPercent: number;
  bossPercent: number;
  /** How many heroes go in. */
  fightLimit: number;
  /** For each potion its price in gold bars, and how many are sold until the copy begins anew. */
  lifeCost: number;
  lifeMax: number;
  madCost: number;
  madMax: number;
  killCost: number;
  killMax: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    braidConfig: BraidConfigRow;
  }
}

const noRules = { reset: 0, reduce: 0, commonPercent: 0, bossPercent: 0, fightLimit: 0 };
const noPrices = { lifeCost: 0, lifeMax: 0, madCost: 0, madMax: 0, killCost: 0, killMax: 0 };

export const braidConfig = table(
  "braidConfig",
  ["id"],
  [
    { id: 0, ...noRules, lifeCost: 30, lifeMax: 5, madCost: 20, madMax: 5, killCost: 80, killMax: 3 },
    { id: 1, ...noPrices, reset: 2, reduce: 7, commonPercent: 60, bossPercent: 80, fightLimit: 6 },
  ],
);
