import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { priceIn } from "./shops/worth.ts";

/** An offer that a merchant in the space copy leaves behind. */
export interface ShopBraidRow {
  id: number;
  item: number;
  /** The number of items for the price. */
  num: number;
  costItem: number;
  /** The full price. */
  costNum: number;
  /** The discounted price, in tenths of the full price. */
  sales: number;
  /** 0 for offers that disappear after the purchase. */
  limit: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shopBraid: ShopBraidRow;
  }
}

const { GOLD, DIADOM } = MoneyType;
const { putongheyue, gaojiheyue, qingbaoshuaxinjuan, jingjitiaozhanquan, BADGE, JinShenZhenming } = MoneyType;

const goods: [item: number, num: number, costItem: number, sales: number][] = [
  [20_021, 50, GOLD, 5],
  [20_022, 10, GOLD, 6],
  [BADGE, 50, GOLD, 5],
  [qingbaoshuaxinjuan, 3, GOLD, 5],
  [putongheyue, 3, GOLD, 5],
  [20_022, 20, DIADOM, 5],
  [20_023, 500, DIADOM, 7],
  [JinShenZhenming, 30, DIADOM, 6],
  [jingjitiaozhanquan, 5, DIADOM, 5],
  [20_122, 2, DIADOM, 7],
  [gaojiheyue, 1, DIADOM, 8],
  [20_045, 1, DIADOM, 8],
];

export const shopBraid = table(
  "shopBraid",
  ["id"],
  goods.map(([item, num, costItem, sales], index) => {
    const costNum = priceIn(costItem, item, num, true);
    return { id: index + 1, item, num, costItem, costNum, sales, limit: 0 };
  }),
);
