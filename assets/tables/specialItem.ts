import { table } from "#declarations/tables.ts";
import { specials } from "./items/specials.ts";

/** An item that is used several times, as time goes by. */
export interface SpecialItemRow {
  /** The same as in `item`. */
  id: number;
  desc: string;
  /** What each use gives, joined by ";". */
  award: string;
  /** How many uses there are. */
  useNum: number;
  /** 1 once a day, 2 some minutes after the last use, 3 that many minutes apart, 4 with each midnight. */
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
