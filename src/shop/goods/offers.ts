import { ConfigType } from "#declarations/ConfigType.ts";
import { net } from "#net/net.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import type { ShopGoods } from "./DailyShopItem.ts";
import { type Price, priceOf } from "./prices.ts";

/** What can be bought in a dialog. */
export interface Offer {
  /** The text of a table, "30000_20045_1". */
  goods: string;
  name: string;
  price: Price;
  /** What is paid for one, or nothing. */
  cost?: { id: number; count: number };
  /** How many can be bought, −1 for any number. */
  left: number;
  shortage: Shortage;
  order(count: number, done: () => void): void;
}

const buying = 2;

/** Goods of a shop that the server keeps. */
export function offerOfShop({ ShopItems, shopType }: ShopGoods): Offer | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.Exchange, ShopItems.Id);
  if (!row) return undefined;
  const cost = ShopItems.BuyDiscount ?? ShopItems.BuyPrice;
  return {
    goods: row.itemId,
    name: row.name,
    price: priceOf(row),
    cost: cost ? { id: cost.ItemId, count: cost.ItemCount } : undefined,
    left: ShopItems.LeftTimes,
    shortage: Shortage.tell,
    order: (count, done) =>
      net.BuyShopItem(buying, shopType, ShopItems.Id, count, () => {
        done();
        const shop = JsonTableMgr.getByKey(ConfigType.ExchangeType, shopType);
        EventMgr.dispatch("shopmainviewUpdate", Number(shop?.sort ?? 0) - 1);
      }),
  };
}

/** The most of an item at once. */
const mostItems = 999;

/** An item that the player lacks, if it is sold. */
export function offerOfItem(id: number): Offer | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.shopVirtual, id);
  if (!row) return undefined;
  const { itemID: currency, count } = readEntry(row.cost);
  return {
    goods: row.goods,
    name: JsonTableMgr.getByKey(ConfigType.item, id)?.name ?? "",
    price: { base: Math.floor((count / row.sales) * 10), sales: row.sales, currency },
    cost: { id: currency, count },
    left: mostItems,
    shortage: Shortage.offer,
    order: (amount, done) => net.virtualShopBuy(id, amount, done),
  };
}
