import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

/** A medal. Its id is its quality. */
export interface RuneRow {
  id: number;
  name: string;
  /** The kind. Only medals of the same kind can be refined together. */
  type: number;
  /** The two prices of remaking it. */
  recastCost: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    rune: RuneRow;
  }
}

const medals: [name: string, stones: number, goldBars: number][] = [
  ["新兵勋章", 1, 5],
  ["勇士勋章", 2, 10],
  ["英勇勋章", 4, 15],
  ["荣耀勋章", 7, 20],
  ["传奇勋章", 11, 30],
  ["神话勋章", 16, 50],
];

export const rune = table(
  "rune",
  ["id"],
  medals.map(([name, stones, goldBars], index) => ({
    id: index + 1,
    name,
    type: index + 1,
    recastCost: `30000_${MoneyType.MEDAL_LEVEL}_${stones},10000_${MoneyType.DIADOM}_${goldBars}`,
  })),
);
