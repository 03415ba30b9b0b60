import { midnight } from "#declarations/days.ts";
import { exchange, type ExchangeRow } from "#assets/tables/exchange.ts";
import { exchangeType } from "#assets/tables/exchangeType.ts";
import { shopVirtual } from "#assets/tables/shopVirtual.ts";
import { redNewType } from "#declarations/activities.ts";
import type { Values } from "#schema/message.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import type { ShopItemInfo } from "#schema/Shop_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, take } from "#server/services/goods.ts";
import { light, mark } from "#server/services/redDots.ts";
import { did } from "#server/tasks/deeds.ts";

const buying = 2;

/** How often each player has bought something since the goods of its shop changed last. */
const purchasesOf = perPlayer(() => new Map<number, { count: number; since: number }>());

/** When the goods of a shop changed last, in seconds. */
function lastRefresh(shop: number): number {
  const { refreshTime } = exchangeType.rows.find(({ id }) => id === shop) ?? refuse(ReturnCode.failed);
  const today = midnight(now());
  const times = refreshTime.split(",").map((time) => {
    const [hours, minutes] = time.split(":").map(Number);
    return today + 3600 * hours! + 60 * minutes!;
  });
  return Math.max(...times.filter((time) => time <= now()));
}

function boughtOf(player: Player, { id, type }: ExchangeRow): { count: number; since: number } {
  const since = lastRefresh(type);
  const purchases = purchasesOf(player);
  let bought = purchases.get(id);
  if (bought?.since !== since) purchases.set(id, (bought = { count: 0, since }));
  return bought;
}

/** How often something can still be bought, −1 for any number. */
const leftOf = (player: Player, row: ExchangeRow) =>
  row.limitRefresh ? row.limitRefresh - boughtOf(player, row).count : -1;

function rewardOf(text: string): Values<RewardItem> {
  const { type, itemID, count } = readEntry(text);
  return { ItemType: type, ItemId: itemID, ItemCount: count };
}

/** What is paid: the lower price, where there is one. */
const costOf = ({ price, discount }: ExchangeRow) => (discount === "0" ? price : discount);
const isFree = (row: ExchangeRow) => costOf(row) === "0";
const priceOf = (text: string) => (text === "0" ? null : rewardOf(text));

const offerOf = (player: Player, row: ExchangeRow): Values<ShopItemInfo> => ({
  Id: row.id,
  ItemInfo: rewardOf(row.itemId),
  BuyPrice: priceOf(row.price),
  BuyDiscount: priceOf(row.discount),
  LeftTimes: leftOf(player, row),
});

function buy(player: Player, row: ExchangeRow, count: number): void {
  const left = leftOf(player, row);
  if (!(count > 0) || (left >= 0 && count > left)) refuse(ReturnCode.failed);
  if (!isFree(row)) take(player, costOf(row), count);
  boughtOf(player, row).count += count;
  give(player, row.itemId, count);
  did(player, `shop${row.type}`, count);
}

answer(HP_proto.code.SHOP_C, (player, { Type, ShopId, ShopItemId, ShopItemNum }) => {
  const goods = exchange.rows.filter(({ type }) => type === ShopId);
  if (Type === buying) {
    const row = goods.find(({ id }) => id === ShopItemId) ?? refuse(ReturnCode.failed);
    buy(player, row, ShopItemNum ?? 0);
  }
  return {
    ShopId,
    Type,
    RefreshCount: 0,
    RefreshPrice: null,
    ShopItems: goods.map((row) => offerOf(player, row)),
  };
});

// Single items, for players who lack them

answer(HP_proto.code.SHOP_BUY_ITEMS, (player, { id, count }) => {
  const row = shopVirtual.rows.find((item) => item.id === id);
  if (!row || !(count > 0)) refuse(ReturnCode.failed);
  take(player, row.cost, count);
  give(player, row.goods, count);
});

const goldShop = 51;
const freeGold = exchange.rows.find((row) => row.type === goldShop && isFree(row))!;

/** Milliseconds between two looks at the free gold, which comes back several times a day. */
const pace = 10_000;

const hasFreeGold = (player: Player) => leftOf(player, freeGold) > 0;
onEnter((player) => void mark(player, redNewType.gold_free, hasFreeGold(player)), Moment.server);

/** Tells those who are in the game. */
export function tellOfFreeGold(): void {
  for (const player of everybody()) light(player, redNewType.gold_free, hasFreeGold(player));
}
setInterval(tellOfFreeGold, pace).unref();
