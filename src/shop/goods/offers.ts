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

/** Goods of a shop that the server manages. */
export interface ShopGoods {
  ShopItems: ShopItemInfo;
  shopType: number;
  /** The days until they are no longer sold. */
  timeLimit?: number;
  isFinished?: number;
}

/** Goods of a game mode with a shop of its own. */
export interface ModeGoods {
  id: number;
  itemID: number;
  count?: number;
  /** The currency, the price before the discount, and the discount in tenths. */
  need: number;
  needNum: number;
  sales?: number;
  /** How many can be bought. 0 and 999 mean any number. */
  limit?: number;
  isFinished?: number;
  index?: number;
  shopType: number;
}

export type Goods = ShopGoods | ModeGoods;

/** Something that can be bought, in the form that cells and the purchase dialog need. */
export interface Offer {
  /** The goods as in the tables, like "30000_20045_1". */
  goods: string;
  name: string;
  price: Price;
  /** The price of one. Undefined if it is free. */
  cost?: { id: number; count: number };
  /** How many can be bought (−1 means any number), and the text about it in cells. */
  left: number;
  limit?: string;
  /** The VIP level needed. */
  vip: number;
  shortage: Shortage;
  /** The paid pack that is offered in the dialog. */
  gift?: number;
  order(count: number, done: () => void): void;
}

/** The colour of the price for this number. It is red if the player has too little. */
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

/**
 * Makes an offer. For goods of a game mode, `bought` is how many the player has already bought, and `confirm` buys
 * more.
 */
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
    // In some activities, only the server knows the currency.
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
      // After a refusal the goods may be sold out, so the shops request their offers again.
      net.BuyShopItem(buying, shopType, ShopItems.Id, count, bought, null, tellShops);
    },
  };
}

const nameOf = (item: number) => JsonTableMgr.getByKey(ConfigType.item, item)?.name ?? "";

/** Buys goods of a game mode. */
export type Confirm = (count: number) => void;
const unlimited = 999;

/** These shops have no discounts. If their goods have no count, the field of the discount contains it. */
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

/** Buys a potion of the space copy. */
function buyPotion(supply: number, amount: number, done: () => void): void {
  net.spaceBuyUseItem(supply, amount, () => {
    classNamed("SpaceCopyData").upShopCount(supply, true, 0, amount);
    EventMgr.dispatch(GameEvent.SPACE_INFO_UP);
    done();
  });
}

/**
 * The offer for an item that the player lacks, or undefined if it is not sold. `bought` is how many were bought today.
 */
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
