import { table } from "#declarations/tables.ts";

/** What can be bought more of than a player's VIP level gives for nothing. */
export interface VipRightRow {
  id: number;
  name: string;
  /** The price of each purchase, one after the other; the last one holds for all that follow. */
  price: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    vipRight: VipRightRow;
  }
}

const goldBars = (...amounts: number[]) => amounts.map((amount) => `10000_1001_${amount}`).join();

export const vipRight = table(
  "vipRight",
  ["id"],
  [
    { id: 504, name: "英雄背包格数", price: goldBars(50, 80, 120, 160, 200) },
    { id: 528, name: "快速探索", price: goldBars(50, 80, 100, 150, 200, 250, 300) },
  ],
);
