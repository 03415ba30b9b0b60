import { table } from "#declarations/tables.ts";
import { fullPriceOf } from "./shops/worth.ts";
import { levels } from "./vip/levels.ts";

/** The gift of a VIP level, and what the level adds to the income; its place in the table is the same number. */
export interface VipWelfareRow {
  vip: number;
  vipGift: string;
  /** What the gift is worth, and what it costs. */
  cost: string;
  discount: string;
  /** The income of diamonds, of the player's and of the heroes' experience, per thousand. */
  ratioCoin: number;
  ratioExp: number;
  ratioExp2: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    vipWelfare: VipWelfareRow;
  }
}

const goldBars = (count: number) => `10000_1001_${count}`;

export const vipWelfare = table(
  "vipWelfare",
  ["vip"],
  [{ price: 0, gift: "" }, ...levels].map(({ price, gift }, vip) => ({
    vip,
    vipGift: gift,
    cost: goldBars(fullPriceOf(gift)),
    discount: goldBars(price),
    ratioCoin: 1000 + 30 * vip,
    ratioExp: 1000 + 20 * vip,
    ratioExp2: 1000 + 30 * vip,
  })),
);
