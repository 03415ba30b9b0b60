import { table } from "#declarations/tables.ts";
import { specials } from "./items/specials.ts";

/** An item that the player can use several times. He has to wait between two uses. */
export interface SpecialItemRow {
  /** The same id as in `item`. */
  id: number;
  desc: string;
  /** The reward of each use, joined by ";". */
  award: string;
  /** The number of uses. */
  useNum: number;
  /**
   * 1 means once a day. 2 means some minutes after the last use, and 3 at intervals of some minutes. 4 means at each
   * midnight.
   */
  timeType: number;
  timeValue: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    specialItem: SpecialItemRow;
  }
}

export const specialItem = table(
  "specialItem",
  ["id"],
  specials.map(({ id, desc, awards, schedule: [timeType, timeValue = 0] }) => ({
    id,
    desc,
    award: awards.join(";"),
    useNum: awards.length,
    timeType,
    timeValue,
  })),
);
