import { table } from "#declarations/tables.ts";

/** The rules of blood weapons. */
export interface BloodConfigRow {
  /** The player level and the hero's star that unlock blood weapons. */
  unlockLv: number;
  cardStarLimit: number;
  /** In gold bars: the price for one locked attribute, for two, and so on. */
  lockPrice: string;
  /** The names of low, middle and high quality, their chances, and the number of attributes that can be refined. */
  qualityName: string;
  qualityWeight: string;
  qualityAttrNum: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodConfig: BloodConfigRow;
  }
}

export const bloodConfig = table(
  "bloodConfig",
  [],
  [
    {
      unlockLv: 1,
      cardStarLimit: 9,
      lockPrice: "50,200",
      qualityName: "低,中,高",
      qualityWeight: "60,30,10",
      qualityAttrNum: "0,1,2",
    },
  ],
);
