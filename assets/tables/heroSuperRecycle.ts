import { table } from "#declarations/tables.ts";

/** What the super rebirth of a hero takes and gives, by the highest star that the hero can have. */
export interface HeroSuperRecycleRow {
  star: number;
  /** Entries of kind, id and count. */
  itemCost: number[][];
  /** How many copies of the hero come back. */
  hero: number;
  /** How many places for heroes it takes. */
  herosum: number;
  /** Groups of drops, by camp. */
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
