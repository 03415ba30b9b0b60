import { table } from "#declarations/tables.ts";

/** An outfit of the player's own figure. */
export interface ImageRow {
  id: number;
  /** The hero with the same look. */
  hero: number;
  /** The price for unlocking it, "0" for none. */
  cost: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    image: ImageRow;
  }
}

const heroes = [50402, 10405, 10407, 20401, 20407, 30403, 30406, 40405, 40407, 60403];

export const image = table(
  "image",
  ["id"],
  heroes.map((hero, index) => ({ id: index + 1, hero, cost: index ? "10000_1001_300" : "0" })),
);
