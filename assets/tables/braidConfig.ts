import { table } from "#declarations/tables.ts";

/** The rules of the space copy (row 1), and the prices of its potions (row 0). */
export interface BraidConfigRow {
  id: number;
  /** The number of days after which the copy begins again, and how many floors below the highest one it begins. */
  reset: number;
  reduce: number;
  /** In percent: the size of the monsters and of the boss on the screen. */
  commonPercent: number;
  bossPercent: number;
  /** The number of heroes that the player can take along. */
  fightLimit: number;
  /** The price of each potion in gold bars, and how many of them the player can buy until the copy begins again. */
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
