import { exchange, type ExchangeRow } from "#assets/tables/exchange.ts";
import type { ExchangeTypeRow } from "#assets/tables/exchangeType.ts";
import { redNewType } from "#declarations/activities.ts";
import type { Values } from "#schema/message.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import type { ShopItemInfo } from "#schema/Shop_proto.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { droppedCurrency } from "#server/activities/timeDrop.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { every } from "#server/core/time.ts";
import { give, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { light, mark } from "#server/services/redDots.ts";
import { needPlaceFor } from "#server/services/room.ts";
import { Place, searchTokens } from "#server/tasks/commission.ts";
import { did } from "#server/tasks/deeds.ts";
import { count, goodsFor, leftOf, renew, shelfOf, shopOf } from "./offers.ts";

enum Wish {
  look = 1,
  buy = 2,
  refresh = 4,
}

const supplyShop = 4;
/** The most that can be bought at once if there is no limit. */
const most = 99;

/** Reads a price from a table. "0" means none. Goods for an activity's own currency don't name it. */
function priceOf(text: string): ShowItem | null {
  if (text === "0") return null;
  const price = readEntry(text);
  return { ...price, itemID: price.itemID || droppedCurrency() };
}

/** The price that the player pays. It is the lower one if there are two. */
const costOf = ({ price, discount }: ExchangeRow) => priceOf(discount) ?? priceOf(price);

const travelling = (item: ShowItem | null): Values<RewardItem> | null =>
  item && { ItemType: item.type, ItemId: item.itemID, ItemCount: item.count };

const offerOf = (player: Player, row: ExchangeRow): Values<ShopItemInfo> => ({
  Id: row.id,
  ItemInfo: travelling(readEntry(row.itemId))!,
  BuyPrice: travelling(priceOf(row.price)),
  BuyDiscount: travelling(priceOf(row.discount)),
  LeftTimes: leftOf(player, row),
});

function buy(player: Player, row: ExchangeRow, times: number): void {
  const left = leftOf(player, row);
  if (!(times > 0) || times > most || player.info.VipLevel < row.limitVip) refuse(ReturnCode.failed);
  if (left >= 0 && times > left) refuse(ReturnCode.soldOut);
  const goods = readEntry(row.itemId);
  needPlaceFor(player, [{ ...goods, count: goods.count * times }]);
  const cost = costOf(row);
  if (cost) take(player, [cost], times);
  count(player, row, times);
  give(player, row.itemId, times);
  did(player, `shop${row.type}`, times);
  if (row.type === supplyShop) searchTokens(player, Place.supplyShop);
}

/** The price of the next refresh. Undefined if the goods can't be refreshed. */
function refreshPrice({ refreshCost, randomSlot }: ExchangeTypeRow): ShowItem | null {
  const price = randomSlot ? priceOf(refreshCost) : null;
  return price?.count ? price : null;
}

function refresh(player: Player, shop: ExchangeTypeRow): void {
  if (shelfOf(player, shop).refreshes >= shop.refreshTimes)
    take(player, [refreshPrice(shop) ?? refuse(ReturnCode.failed)]);
  renew(player, shop);
}

const checks = new Map<number, () => void>();

/** Adds a check for a shop that is only open at some times. `check` must refuse the request at other times. */
export function openSometimes(shop: number, check: () => void): void {
  checks.set(shop, check);
}

answer(HP_proto.code.SHOP_C, (player, { Type, ShopId, ShopItemId, ShopItemNum }) => {
  const shop = shopOf(ShopId);
  if (!isOpen(player, shop.openID)) refuse(ReturnCode.notYet);
  checks.get(ShopId)?.();
  if (Type === Wish.refresh) refresh(player, shop);
  if (Type === Wish.buy) {
    const row = goodsFor(player, shop).find(({ id }) => id === ShopItemId);
    buy(player, row ?? refuse(ReturnCode.soldOut), ShopItemNum ?? 0);
  }
  return {
    ShopId,
    Type,
    RefreshCount: shelfOf(player, shop).refreshes,
    RefreshPrice: travelling(refreshPrice(shop)),
    ShopItems: goodsFor(player, shop).map((row) => offerOf(player, row)),
  };
});

// The free gold

const goldShop = 51;
const freeGold = exchange.rows.find((row) => row.type === goldShop && !costOf(row))!;

/** In seconds: how often the server checks for free gold, which players get several times a day. */
const pace = 10;

const hasFreeGold = (player: Player) => leftOf(player, freeGold) > 0;
onEnter((player) => void mark(player, redNewType.gold_free, hasFreeGold(player)), Moment.server);

/** Informs all online players. */
export function tellOfFreeGold(): void {
  for (const player of everybody()) light(player, redNewType.gold_free, hasFreeGold(player));
}
every(pace, tellOfFreeGold);
