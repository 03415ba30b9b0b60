import { table } from "#declarations/tables.ts";

/** The price and the results of a hero's super rebirth, by the highest star that the hero can reach. */
export interface HeroSuperRecycleRow {
  star: number;
  /** Entries of kind, id and count. */
  itemCost: number[][];
  /** The number of copies of the hero that the player gets. */
  hero: number;
  /** The number of free places for heroes that the player needs. */
  herosum: number;
  /** Groups of drops by camp. */
  puppet: number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroSuperRecycle: HeroSuperRecycleRow;
  }
}

export const heroSuperRecycle = table(
  "heroSuperRecycle",
  ["star"],
  Array.from({ length: 9 }, (_, index) => ({
    star: 7 + index,
    itemCost: [[10_000, 1001, 500 + 250 * index]],
    hero: 1 + Math.floor(index / 3),
    herosum: 4 + Math.floor(index / 3),
    puppet: [1, 2, 3, 4, 5, 6].map((camp) => 504_000 + camp),
  })),
);
