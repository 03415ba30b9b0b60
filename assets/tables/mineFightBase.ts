import { table } from "#declarations/tables.ts";

/** A rule of the manor as text. It contains numbers, or a price with the thing that it buys. */
export interface MineFightBaseRow {
  id: number;
  value: string;
  /** A note for people who tune the game. */
  info: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    mineFightBase: MineFightBaseRow;
  }
}

const rules: readonly [value: string, info: string][] = [
  ["5", "members of a guild that occupy a territory"],
  ["10,30,30", "troops won, lost and counted in a fight"],
  ["200|40", "price of troops, and how many"],
  ["30,50,70,100,150|20", "prices of morale, one purchase after the other, and how much"],
  ["300,1,100", "troops come back: seconds, how many, up to"],
  ["300,1,100", "the same for morale"],
  ["20,20", "morale for settling, and for an attack"],
];

export const mineFightBase = table(
  "mineFightBase",
  ["id"],
  rules.map(([value, info], index) => ({ id: index + 1, value, info })),
);
