import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";

export interface CardLvRow {
  id: number;
  lv: number;
  /** The price of the next level: coins, then hero experience. */
  cost: string;
  /** The total price of all levels up to this one. The player gets it back when he resets or dismisses the hero. */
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
