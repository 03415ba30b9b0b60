import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { priceIn } from "./shops/worth.ts";

/** What a screen offers to a player who lacks it. */
export interface ShopVirtualRow {
  /** The item. */
  id: number;
  /** What one purchase gives and costs, as "30000_20006_1". */
  goods: string;
  cost: string;
  /** The tenths of the full price that it costs: 10 without a discount. */
  sales: number;
  /** How often it is sold in a day, 0 for any number. */
  limit: number;
  /** The pack of `activityDropGiftI` that is offered with it, 0 for none. */
  dropGiftID: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shopVirtual: ShopVirtualRow;
  }
}

/** What screens sell singly: the limit of a day, 0 for none. */
const items: Record<number, number> = {
  20_006: 0,
  [MoneyType.soldierAssault]: 10,
  [MoneyType.chanzi]: 0,
  [MoneyType.zhadan]: 0,
};

export const shopVirtual = table(
  "shopVirtual",
  ["id"],
  Object.entries(items).map(([key, limit]) => {
    const id = Number(key);
    const cost = `10000_${MoneyType.DIADOM}_${priceIn(MoneyType.DIADOM, id, 1, false)}`;
    return { id, goods: `30000_${id}_1`, cost, sales: 10, limit, dropGiftID: 0 };
  }),
);
