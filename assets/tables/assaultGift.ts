import { table } from "#declarations/tables.ts";

/** One of the daily supplies, with its free hours and the price after them. */
export interface AssaultGiftRow {
  id: number;
  item: string;
  time: string;
  num: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    assaultGift: AssaultGiftRow;
  }
}

export const assaultGift = table(
  "assaultGift",
  ["id"],
  [
    { id: 1, item: "30000_2068_2", time: "8:00:00_12:00:00", num: "10000_1001_50" },
    { id: 2, item: "30000_2068_2", time: "12:00:00_18:00:00", num: "10000_1001_50" },
    { id: 3, item: "30000_2068_5", time: "18:00:00_23:59:59", num: "10000_1001_100" },
  ],
);
