import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { priceIn } from "./shops/worth.ts";

/** An item that a screen sells when the player lacks it. */
export interface ShopVirtualRow {
  /** The item. */
  id: number;
  /** The goods and the price of one purchase, for example "30000_20006_1". */
  goods: string;
  cost: string;
  /** The discounted price in tenths of the full price. 10 means no discount. */
  sales: number;
  /** How often the player can buy it per day, 0 for without limit. */
  limit: number;
  /** The pack of `activityDropGiftI` that appears with the offer, 0 for none. */
  dropGiftID: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shopVirtual: ShopVirtualRow;
  }
}

/** The items that are sold one at a time, with the daily limit. 0 means without limit. */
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
