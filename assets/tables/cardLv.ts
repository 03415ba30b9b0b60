import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";

export interface CardLvRow {
  id: number;
  lv: number;
  /** The price of the next level: the common currency, then experience for heroes. */
  cost: string;
  /** What all levels up to here cost, which comes back when the hero is reborn or dismissed. */
  rebirthItem: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    cardLv: CardLvRow;
  }
}

const levels = 340;
const price = (level: number) => [rounded(50 + 15 * level ** 1.8), rounded(20 + 12 * level ** 1.75)];
const text = ([gold, experience]: number[]) => `10000_1002_${gold},10000_1014_${experience}`;

const rows: CardLvRow[] = [];
let spent = [0, 0];
for (let lv = 1; lv <= levels; lv++) {
  const next = price(lv);
  rows.push({
    id: lv,
    lv,
    cost: lv < levels ? text(next) : "0",
    rebirthItem: lv > 1 ? text(spent) : "0",
  });
  spent = spent.map((sum, index) => sum + next[index]!);
}

export const cardLv = table("cardLv", ["id"], rows);
