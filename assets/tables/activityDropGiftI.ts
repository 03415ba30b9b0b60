import { table } from "#declarations/tables.ts";

/** A paid pack that hangs below a dialog whose player is short of something. */
export interface ActivityDropGiftIRow {
  id: number;
  /** The goods that are ordered, and their price in yuan. */
  pay: number;
  price: number;
  drop: string;
  /** The limit is one of a day, week or month: 1 to 3. */
  resetType: number;
  limit: number;
  /** What it is worth, in percent of its price. */
  sales: number;
  /** The player's level that it waits for. */
  level: number;
  /** Its title, a picture. */
  img: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityDropGiftI: ActivityDropGiftIRow;
  }
}

/** The privilege that comes with a pack: who holds it has bought the pack. */
export const rightsOfGifts: Record<number, number> = { 1: 1, 9: 2 };

export const activityDropGiftI = table(
  "activityDropGiftI",
  ["id"],
  [
    {
      id: 9,
      pay: 3002,
      price: 68,
      drop: "10000_1001_680,30000_20009_10,10000_1002_4000000",
      resetType: 3,
      limit: 1,
      sales: 2888,
      level: 1,
      img: "dropgift_9_png",
    },
  ],
);
