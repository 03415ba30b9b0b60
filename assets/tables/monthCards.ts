import { table } from "#declarations/tables.ts";

/** A card that gives gold bars on every day of a month. */
export interface MonthCardRow {
  /** A `MonthlyCardType`. */
  id: number;
  platform: string;
  /** In yuan. */
  needCharge: number;
  days: number;
  reward: string;
  type: number;
  goodsId: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity307: MonthCardRow;
  }
}

const card = (id: number, needCharge: number, bars: number): MonthCardRow => ({
  id,
  platform: "0",
  needCharge,
  days: 30,
  reward: `10000_1001_${bars}`,
  type: id,
  goodsId: String(100 + id),
});

export const activity307 = table("activity307", ["id"], [card(1, 30, 250), card(2, 68, 600)]);
