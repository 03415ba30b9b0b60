import type { ExchangeRow } from "#assets/tables/exchange.ts";
import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShopType } from "#declarations/shops.ts";
import { net } from "#net/net.ts";
import type { ShopItemInfo } from "#schema/Shop_proto.ts";
import { amountOf } from "#services/money/accounts.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { type Price, priceOf } from "./prices.ts";

/** Goods of a shop that the server keeps. */
export interface ShopGoods {
  ShopItems: ShopItemInfo;
  shopType: number;
  /** Days until they are gone. */
  timeLimit?: number;
  isFinished?: number;
}

/** Goods of a mode that has a shop of its own. */
export interface ModeGoods {
  id: number;
  itemID: number;
  count?: number;
  /** The currency, the price before the discount, and the discount in tenths. */
  need: number;
  needNum: number;
  sales?: number;
  /** How many can be bought, 0 and 999 for any number. */
  limit?: number;
  isFinished?: number;
  index?: number;
  shopType: number;
}

export type Goods = ShopGoods | ModeGoods;

/** What can be bought, for cells and for the dialog. */
export interface Offer {
  /** The text of a table, "30000_20045_1". */
  goods: string;
  name: string;
  price: Price;
  /** What is paid for one, or nothing. */
  cost?: { id: number; count: number };
  /** How many can be bought, −1 for any number, and what a cell says of that. */
  left: number;
  limit?: string;
  /** The VIP level that it takes. */
  vip: number;
  shortage: Shortage;
  /** The paid pack that is offered with it. */
  gift?: number;
  order(count: number, done: () => void): void;
}

/** How the price of so many is written: red for who has too little. */
export function priceColor({ cost }: Offer, count = 1): number {
  return !cost || Number(amountOf(cost.id)) >= count * cost.count ? 0xffffff : 0xff5a4e;
}

const buying = 2;

const limits = [
  ["limitDay", "每日限购："],
  ["limitWeek", "每周限购："],
  ["limitMonth", "每月限购："],
  ["limitRefresh", "限购："],
] as const;

function limitText(row: ExchangeRow, left: number): string | undefined {
  const [column, text] = limits.find(([name]) => row[name]) ?? [];
  return column && `${text}${left}/${row[column]}`;
}

/** Of the goods of a mode so many were bought, and `confirm` buys more. */
export const offerOf = (
  goods: Goods,
  shop = goods.shopType,
  bought = 0,
  confirm?: Confirm,
): Offer | undefined =>
  "ShopItems" in goods ? offerOfShop(goods) : offerOfMode(goods, shop, bought, confirm);

function offerOfShop({ ShopItems, shopType }: ShopGoods): Offer | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.Exchange, ShopItems.Id);
  if (!row) return undefined;
  const cost = ShopItems.BuyDiscount ?? ShopItems.BuyPrice;
  const tellShops = () => {
    const shop = JsonTableMgr.getByKey(ConfigType.ExchangeType, shopType);
    EventMgr.dispatch("shopmainviewUpdate", Number(shop?.sort ?? 0) - 1);
  };
  return {
    goods: row.itemId,
    name: row.name,
    // Where an activity chooses the currency, only the server names it.
    price: { ...priceOf(row), ...(cost && { currency: cost.ItemId }) },
    cost: cost ? { id: cost.ItemId, count: cost.ItemCount } : undefined,
    left: ShopItems.LeftTimes,
    limit: limitText(row, ShopItems.LeftTimes),
    vip: Number(row.limitVip),
    shortage: Shortage.tell,
    order(count, done) {
      const bought = () => {
        done();
        tellShops();
      };
      // What was refused may be gone: the shops ask anew.
      net.BuyShopItem(buying, shopType, ShopItems.Id, count, bought, null, tellShops);
    },
  };
}

const nameOf = (item: number) => JsonTableMgr.getByKey(ConfigType.item, item)?.name ?? "";

/** Buys goods of a mode, which knows how. */
export type Confirm = (count: number) => void;
const unlimited = 999;

/** They sell at the full price, and where their goods name no count, that stands in place of the discount. */
const themeShops = [ShopType.THEME_SHOP, ShopType.THEME_DAILY_SHOP];

function offerOfMode(goods: ModeGoods, shop: number, bought: number, confirm?: Confirm): Offer {
  const { itemID, need, needNum, limit = 0, isFinished } = goods;
  const isTheme = themeShops.includes(shop);
  const sales = isTheme ? 10 : (goods.sales ?? 10);
  const count = goods.count ?? (isTheme && goods.sales ? goods.sales : 1);
  const isLimited = limit > 0 && limit < unlimited;
  return {
    goods: `30000_${itemID}_${count}`,
    name: nameOf(itemID),
    price: { base: needNum, sales, currency: need },
    cost: { id: need, count: Math.floor((needNum * sales) / 10) },
    left: isFinished ? 0 : isLimited ? Math.max(0, limit - bought) : -1,
    limit: isLimited ? `限购：${limit}` : undefined,
    vip: 0,
    shortage: Shortage.tell,
    order(amount, done) {
      if (shop === ShopType.SPACE_INNER_SHOP) return buyPotion(goods.id, amount, done);
      confirm?.(amount);
      done();
    },
  };
}

/** Those of the space copy. */
function buyPotion(supply: number, amount: number, done: () => void): void {
  net.spaceBuyUseItem(supply, amount, () => {
    classNamed("SpaceCopyData").upShopCount(supply, true, 0, amount);
    EventMgr.dispatch(GameEvent.SPACE_INFO_UP);
    done();
  });
}

/** An item that the player lacks, if it is sold. So many of it were bought today. */
export function offerOfItem(id: number, bought = 0): Offer | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.shopVirtual, id);
  if (!row) return undefined;
  const { itemID: currency, count } = readEntry(row.cost);
  const limit = Number(row.limit);
  return {
    goods: row.goods,
    name: nameOf(id),
    price: { base: Math.floor((count / row.sales) * 10), sales: row.sales, currency },
    cost: { id: currency, count },
    left: limit ? Math.max(0, limit - bought) : unlimited,
    vip: 0,
    shortage: Shortage.offer,
    gift: row.dropGiftID,
    order: (amount, done) => net.virtualShopBuy(id, amount, done),
  };
}
