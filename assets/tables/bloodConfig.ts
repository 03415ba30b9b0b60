import { table } from "#declarations/tables.ts";

/** The rules of blood weapons. */
export interface BloodConfigRow {
  /** The player's level and the hero's star that open them. */
  unlockLv: number;
  cardStarLimit: number;
  /** The price for one locked attribute, two… in gold bars. */
  lockPrice: string;
  /** Of low, middle and high quality: the names, how likely each is, and how many attributes can be refined. */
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
