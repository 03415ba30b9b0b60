import { table } from "#declarations/tables.ts";

/** A paid pack. It appears below the dialog that says that the player lacks something. */
export interface ActivityDropGiftIRow {
  id: number;
  /** The goods in the order, and their price in yuan. */
  pay: number;
  price: number;
  drop: string;
  /** The period of the limit: 1 for a day, 2 for a week, 3 for a month. */
  resetType: number;
  limit: number;
  /** The pack's value in percent of its price. */
  sales: number;
  /** The required player level. */
  level: number;
  /** The picture with the title. */
  img: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityDropGiftI: ActivityDropGiftIRow;
  }
}

/** Some packs contain a privilege. A player with the privilege has already bought the pack. */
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
