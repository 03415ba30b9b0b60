import { tutorialReward } from "#assets/tables/battles/tutorialFight.ts";
import { drop } from "#assets/tables/drop.ts";
import { BoxContents } from "#assets/tables/items/boxes.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto, Reward_proto } from "#schema/schema.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { createGoodsArr } from "#services/items/rewards.ts";
import { readDropText, type ShowItem, sumOf } from "#services/lookups/dropTexts.ts";
import { Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { hasVisited } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { fitting, purseOf, tellSpent } from "./money.ts";

/** A reward or price: a text as in the tables, "30000_2065_2,10000_1002_500", or its entries. */
export type Goods = string | readonly ShowItem[];

// The money of a new player. The first fight shows it as a gain.
const { 1001: bars, 1002: diamonds } = tutorialReward[10_000];
const firstMoney = { diamond2: Uint64.Create(bars), Coin: Uint64.Create(diamonds), cardExp: 20_000 };
const firstItems =
  "20110_1,20111_1,20004_10,20005_10,20011_5,2004_100,2065_5,40101_4,40201_3,40301_3,40401_3,110405_30";

const begun = new WeakSet<Player>();
onEnter((player) => {
  if (!begun.has(player)) Object.assign(player.info, firstMoney);
  begun.add(player);
}, Moment.server);

/** Each player's items. Use `give` and `take` to change them, since these also tell the client. */
export const bagOf = perPlayer(
  () => new Map(readDropText(firstItems).map(({ itemID, count }) => [itemID, count])),
);

/** How many items or how much money a player has. */
export function amountOf(player: Player, id: number): number {
  return purseOf(id)?.amount(player) ?? bagOf(player).get(id) ?? 0;
}

function change(player: Player, entries: readonly ShowItem[], sign: 1 | -1): void {
  const bag = bagOf(player);
  const itemInfo = [];
  for (const { itemID, count } of entries) {
    const purse = purseOf(itemID);
    if (purse) {
      purse.change(player, sign * count);
      continue;
    }
    const total = fitting(amountOf(player, itemID) + sign * count);
    itemInfo.push({ itemID, count: total });
    if (total) bag.set(itemID, total);
    else bag.delete(itemID);
  }
  if (itemInfo.length) player.push(HP_proto.code.PUSH_ITEM_UPDATE, { itemInfo });
}

type Taker = (player: Player, id: number, count: number) => void;

/** Functions that give things of a kind to a player. Money and items are simply counted. */
const takers = new Map<number, Taker>();

/** Sets the function for a kind that is more than a count, such as heroes and medals. */
export function onGive(kind: ShowItemType, taker: Taker): void {
  takers.set(kind, taker);
}

const isCounted = ({ type }: ShowItem) =>
  type === ShowItemType.ItemType_1 || type === ShowItemType.ItemType_2;

/**
 * Gives things to a player, `times` times. Returns the entries for the `ShowItems` of the reply. A negative number is
 * refused, since it would take things away.
 */
export function give(player: Player, goods: Goods, times = 1): Reward_proto.RewardItem[] {
  const all = together(goods, times);
  if (!(times >= 0) || all.some(({ count }) => !(count >= 0))) refuse(ReturnCode.failed);
  const entries = all.filter((entry) => isCounted(entry) || takers.has(entry.type));
  change(player, entries.filter(isCounted), 1);
  for (const { type, itemID, count } of entries) takers.get(type)?.(player, itemID, count);
  return rewardItems(entries);
}

const entriesOf = (goods: Goods) => (typeof goods === "string" ? readDropText(goods) : goods);

/** The entries of goods as they are sent. */
export const rewardItems = (goods: Goods): Reward_proto.RewardItem[] =>
  entriesOf(goods).map(({ type, itemID, count }) => ({
    ...Reward_proto.RewardItem(),
    ItemType: type,
    ItemId: itemID,
    ItemCount: count,
  }));

/** Gains that may not have reached a player yet. */
const unseenBy = perPlayer(() => new Set<Reward_proto.RewardItem[]>());

/**
 * Shows gains on the client. If the player is offline, or if they are lost with his connection, he sees them when he is
 * back. Composed heroes are shown by the client itself.
 */
export function show(player: Player, ShowItems: Reward_proto.RewardItem[]): void {
  if (!ShowItems.length) return;
  player.push(HP_proto.code.SHOW_ITEM_S, { showType: 0, Items: { ShowItems } });
  showIfLost(player, ShowItems);
}

/** The same for gains that were just sent in a message of another kind: they are only shown if that is lost. */
export function showIfLost(player: Player, gains: Reward_proto.RewardItem[]): void {
  // The town's people never look.
  if (!hasVisited(player)) return;
  const unseen = unseenBy(player);
  unseen.add(gains);
  player.session?.whenReceived(() => unseen.delete(gains));
}

onEnter((player) => {
  const missed = dropOf([...unseenBy(player)].flat());
  unseenBy(player).clear();
  show(player, rewardItems(createGoodsArr(missed) ?? []));
}, Moment.end);

/** The return code for a player who does not have enough of something. */
export const shortageOf = (item: number) =>
  item === MoneyType.DIADOM ? ReturnCode.noBars : ReturnCode.notEnough;

/**
 * Takes a price, `times` times. If the player does not have enough of something, nothing is taken and the request
 * ends.
 */
export function take(player: Player, goods: Goods, times = 1): void {
  if (!(times > 0)) refuse(ReturnCode.failed);
  const price = together(goods, times);
  const missing = price.find(({ itemID, count }) => amountOf(player, itemID) < count);
  if (missing) refuse(shortageOf(missing.itemID));
  change(player, price, -1);
  for (const { itemID, count } of price) tellSpent(player, itemID, count);
}

/** For heroes of this kind, the count is their star. */
const isStarredHero = ({ type }: ShowItem) => type === ShowItemType.ItemType_6;

/** Adds up equal things. */
export function together(goods: Goods, times = 1): ShowItem[] {
  const entries = entriesOf(goods);
  const heroes = entries.filter(isStarredHero);
  const counted = entries.filter((entry) => !isStarredHero(entry));
  const sums = sumOf(counted.map((entry) => ({ ...entry, count: entry.count * times })));
  // `times` can come from a client, so a list of that length is made only if there are heroes to repeat.
  return heroes.length ? [...sums, ...Array.from({ length: times }, () => heroes).flat()] : sums;
}

// Drops

const drops = new Map(drop.rows.map((row) => [row.id, row]));

/** Everything that a drop of the table can contain, in the form for mails. */
export const goodsIn = (id: number): string => drops.get(id)?.dropAward ?? "";

const read = new Map<number, readonly Readonly<ShowItem>[]>();

/** The same as entries. Each text is parsed only once, because thousands of boxes may be opened at a time. */
export function contentsOf(id: number): readonly Readonly<ShowItem>[] {
  const known = read.get(id) ?? readDropText(goodsIn(id));
  read.set(id, known);
  return known;
}

/** The result of a drop, with its random part. */
export function drawn(id: number): readonly Readonly<ShowItem>[] {
  const contents = contentsOf(id);
  return drops.get(id)?.dropType === BoxContents.one ? [oneOf(contents)] : contents;
}

/** A random entry, by the weights. */
export function oneOf<Entry extends Partial<ShowItem>>(entries: readonly Entry[]): Entry {
  let left = Math.random() * entries.reduce((sum, { rate = 1 }) => sum + rate, 0);
  return entries.find(({ rate = 1 }) => (left -= rate) < 0) ?? entries.at(-1)!;
}
