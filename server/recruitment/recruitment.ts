import { midnight } from "#declarations/days.ts";
import { card } from "#assets/tables/card.ts";
import { draw as drawTable } from "#assets/tables/draw.ts";
import { drawBase } from "#assets/tables/drawBase.ts";
import type { Deed } from "#assets/tables/taskType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Const_proto, Draw_proto, HP_proto, Reward_proto } from "#schema/schema.ts";
import { readDropText, readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Asked } from "#server/core/bodies.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { amountOf, give, oneOf, take } from "#server/services/goods.ts";
import { hasHalfPrice, useHalfPrice } from "./halfPrice.ts";
import { needRoom, withAllHeroes } from "#server/heroes/heroes.ts";
import { tell } from "#server/services/money.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did } from "#server/tasks/deeds.ts";

const { DrawType, UpdatePlayerAttrType: Change } = Const_proto;
const { DRAW_C, DRAW_INFO_SYNC_S } = HP_proto.code;

/** The state of each player's draws. */
export const drawsOf = perPlayer(() => Draw_proto.DrawInfo());

/** Sends the state of the draws to the client. */
export function sendDraws(player: Player): void {
  const draws = drawsOf(player);
  draws.ordinaryFree = isFree(player, DrawType.ORDINARY) ? 1 : 0;
  draws.advancedFree = isFree(player, DrawType.ADVANCED) ? 1 : 0;
  player.push(DRAW_INFO_SYNC_S, { DrawInfo: draws });
}

onEnter(sendDraws);
onNewDay(sendDraws);

type Asking = Asked<typeof DRAW_C>;
type Drawer = (player: Player, asked: Asking) => Reward_proto.RewardItem[] | void;
const drawers = new Map<number, Drawer>();

/** Handles a kind of draw. The returned items are shown to the player. */
export function onDraw(type: Const_proto.DrawType, drawer: Drawer): void {
  drawers.set(type, drawer);
}

answer(DRAW_C, (player, asked) => {
  const drawer = drawers.get(asked.drawType) ?? refuse(ReturnCode.failed);
  const ShowItems = drawer(player, asked) ?? [];
  sendDraws(player);
  return { RewardInfo: { ShowItems } };
});

// Choosing the results

const pools = new Map<string, ShowItem[]>();
for (const { type, group, awards, pro } of drawTable.rows) {
  const key = `${type}_${group}`;
  pools.set(key, [...(pools.get(key) ?? []), { ...readEntry(awards), rate: pro }]);
}

/** Chooses something from the pool of a kind of draw, by the weights in the table `draw`. */
export const drawOne = (type: number, group = 0): ShowItem =>
  oneOf(pools.get(`${type}_${group}`) ?? refuse(ReturnCode.failed));

/**
 * Gives the drawn items and those that come with each draw. The client shows one card for each entry of the answer.
 */
export function giveDrawn(
  player: Player,
  type: number,
  drawn: readonly ShowItem[],
): Reward_proto.RewardItem[] {
  withAllHeroes(player, () => give(player, drawn));
  const cards = drawn.map(({ type: ItemType, itemID: ItemId, count: ItemCount }) => ({
    ...Reward_proto.RewardItem(),
    ItemType,
    ItemId,
    ItemCount,
  }));
  return [...cards, ...give(player, baseOf(type).extraAwards, drawn.length)];
}

const baseOf = (type: number) => drawBase.rows.find(({ id }) => id === type) ?? refuse(ReturnCode.failed);

/** For each kind, the number of draws since the last one from a better pool. */
const missesOf = perPlayer(() => new Map<number, number>());

/** Makes one draw. After some draws without luck, a better pool is certain. */
function drawWithLuck(player: Player, type: number): ShowItem {
  const { willBeValue, willBeDrawType } = baseOf(type);
  if (!willBeValue) return drawOne(type);
  const misses = missesOf(player);
  const count = (misses.get(type) ?? 0) + 1;
  const drawn = drawOne(count < willBeValue ? type : willBeDrawType);
  const isLucky = pools.get(`${willBeDrawType}_0`)?.some(({ itemID }) => itemID === drawn.itemID);
  misses.set(type, isLucky ? 0 : count);
  return drawn;
}

// Prices

/** How many of the draws can be paid with this kind of payment. Ten draws for gold bars alone have a special price. */
function covered(player: Player, { itemID, count }: ShowItem, draws: number, tenthCost: number): number {
  const amount = amountOf(player, itemID);
  if (draws === 10 && itemID === MoneyType.DIADOM && tenthCost && amount >= tenthCost) return 10;
  return Math.min(draws, Math.floor(amount / count));
}

/**
 * The price of some draws with these kinds of payment, used one after the other. Undefined if the player does not have
 * enough.
 */
function priceBy(player: Player, ways: readonly ShowItem[], draws: number, tenthCost: number) {
  let left = draws;
  const price = ways.map((way) => {
    const paid = covered(player, way, left, tenthCost);
    left -= paid;
    const isTen = paid === 10 && way.itemID === MoneyType.DIADOM && tenthCost > 0;
    return { ...way, count: isTen ? tenthCost : paid * way.count };
  });
  return left ? undefined : price.filter(({ count }) => count > 0);
}

/**
 * Takes the price that the client has shown. First choice is a single kind of ticket, then the last kind with gold
 * bars for missing tickets, then all kinds together. A player with too few tickets of the last kind was asked about
 * the gold bars, so that comes before the last choice.
 */
export function payDraws(player: Player, type: number, draws: number): void {
  const { costOrder, tenthCost } = baseOf(type);
  const isHalf = hasHalfPrice(player);
  const ten = Number(tenthCost) / (isHalf ? 2 : 1);
  const ways = readDropText(costOrder);
  const tickets = ways.filter(({ type: kind }) => kind === ShowItemType.ItemType_2);
  const filledUp = ways.slice(-2);
  const contracts = amountOf(player, tickets.at(-1)?.itemID ?? 0);
  const wasAsked = draws === 10 && contracts > 0 && contracts < draws;
  const mixes = [...(wasAsked ? [filledUp] : []), ...tickets.map((ticket) => [ticket]), filledUp, ways];
  const prices = mixes.map((mix) => priceBy(player, mix, draws, ten));
  const price = prices.find((found) => found) ?? refuse(ReturnCode.notEnough);
  take(player, price);
  if (isHalf && ten && price[0]?.count === ten) useHalfPrice(player);
}

// Normal, high and friendship recruitment

/** The field in the player's record with the time of the last free draw. */
const freeDraws: Partial<
  Record<number, ["randCardTime0" | "randCardTime1", Const_proto.UpdatePlayerAttrType]>
> = {
  [DrawType.ORDINARY]: ["randCardTime0", Change.UPDATE_RANDCARD_TIME0_UPDATE],
  [DrawType.ADVANCED]: ["randCardTime1", Change.UPDATE_RANDCARD_TIME1_UPDATE],
};

/** One draw per day is free. */
function isFree({ info }: Player, type: number): boolean {
  const [field] = freeDraws[type] ?? [];
  return !!field && info[field] < midnight(now());
}

onChances("draws", (player) => Number(isFree(player, DrawType.ORDINARY)));
onChances("highDraws", (player) => Number(isFree(player, DrawType.ADVANCED)));

const deeds: Record<number, Deed> = {
  [DrawType.ORDINARY]: "draws",
  [DrawType.ADVANCED]: "highDraws",
  [DrawType.FRIEND]: "friendDraws",
};
const starOf = new Map(card.rows.map(({ id, initStar }) => [id, initStar]));

function countDraws(player: Player, type: number, drawn: readonly ShowItem[]): void {
  did(player, deeds[type]!, drawn.length);
  const [four, five] = [4, 5].map((star) => drawn.filter(({ itemID }) => starOf.get(itemID) === star).length);
  if (four) did(player, "drawn4", four);
  if (five) did(player, "drawn5", five);
  if (drawn.length < 10) return;
  did(player, "tenDraws");
  if (!four && !five) did(player, "plainTens");
  for (let count = 1; count <= four!; count++) did(player, `tens4x${count}`);
  for (let count = 2; count <= five!; count++) did(player, `tens5x${count}`);
}

/** A free draw is always used before a payment, even if the client did not know about it. */
function payOrUseFree(player: Player, type: number, draws: number): void {
  if (draws > 1 || !isFree(player, type)) return payDraws(player, type, draws);
  const [field, change] = freeDraws[type]!;
  player.info[field] = now();
  tell(player, change, player.info[field]);
}

for (const type of [DrawType.ORDINARY, DrawType.ADVANCED, DrawType.FRIEND]) {
  onDraw(type, (player, { isTen }) => {
    const draws = isTen ? 10 : 1;
    needRoom(player, draws);
    payOrUseFree(player, type, draws);
    const drawn = Array.from({ length: draws }, () => drawWithLuck(player, type));
    countDraws(player, type, drawn);
    return giveDrawn(player, type, drawn);
  });
}

// Ten high draws always contain a good hero. This value makes the client say so.
onEnter(({ jsonExt }) => void (jsonExt.high10NotSpecialDrop = 1), Moment.server);
