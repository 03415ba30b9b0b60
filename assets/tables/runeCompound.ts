import { table } from "#declarations/tables.ts";
import { rune } from "./rune.ts";

/** The price and the chance of refining several medals of the same kind into a better one. */
export interface RuneCompoundRow {
  /** The kind of the medals. */
  runeId: number;
  num: number;
  cost: string;
  /** The chance in percent. */
  pro: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    runeCompound: RuneCompoundRow;
  }
}

/** By the number of medals. */
const chances = { 2: 25, 3: 40, 4: 65, 5: 100 };
/** The price in medal stones for each medal, by kind. The best medals cannot be refined. */
const stones = [1, 2, 4, 8, 15];
const material = 20_031;

export const runeCompound = table(
  "runeCompound",
  ["runeId", "num"],
  rune.rows.slice(0, -1).flatMap(({ type }, index) =>
    Object.entries(chances).map(([num, pro]) => ({
      runeId: type,
      num: Number(num),
      cost: `30000_${material}_${Number(num) * stones[index]!}`,
      pro,
    })),
  ),
);
