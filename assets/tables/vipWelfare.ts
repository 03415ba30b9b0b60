import { table } from "#declarations/tables.ts";
import { fullPriceOf } from "./shops/worth.ts";
import { levels } from "./vip/levels.ts";

/**
 * The gift of a VIP level, and the increase of the income at this level. Its position in the table is the same number.
 */
export interface VipWelfareRow {
  vip: number;
  vipGift: string;
  /** The value of the gift, and its price. */
  cost: string;
  discount: string;
  /** The increase in the income of diamonds, player experience and hero experience, in thousandths. */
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
