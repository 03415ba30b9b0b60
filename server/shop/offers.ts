import { forStages } from "#assets/tables/bands.ts";
import { exchange, type ExchangeRow } from "#assets/tables/exchange.ts";
import { exchangeType, type ExchangeTypeRow } from "#assets/tables/exchangeType.ts";
import { firstOfMonth, midnight, monday } from "#declarations/days.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { progressOf } from "#server/tasks/deeds.ts";

/** The offers of a shop for a player, until they are renewed. */
interface Shelf {
  /** The time of the last automatic renewal, in seconds. */
  since: number;
  /** How often the player has renewed them since then. */
  refreshes: number;
  goods: readonly ExchangeRow[];
}

const shelvesOf = perPlayer(() => new Map<number, Shelf>());

export const shopOf = (id: number) =>
  exchangeType.rows.find((shop) => shop.id === id) ?? refuse(ReturnCode.failed);

function lastChange({ refreshTime }: ExchangeTypeRow): number {
  const today = midnight(now());
  const times = refreshTime.split(",").map((time) => {
    const [hours, minutes] = time.split(":").map(Number);
    return today + 3600 * hours! + 60 * minutes!;
  });
  return Math.max(...times.filter((time) => time <= now()));
}

const itemOf = (goods: string) => readEntry(goods).itemID;

/** By shop and position. For items that also come from idle income, there is a row for each range of stages. */
const places = new Map<string, ExchangeRow[]>();
const placeOf = ({ type, order }: ExchangeRow) => `${type}_${order}`;
for (const row of exchange.rows) places.set(placeOf(row), [...(places.get(placeOf(row)) ?? []), row]);

/** Some goods are always offered. Of the others, some are chosen by weight, each at most once. */
function draw({ id, randomSlot }: ExchangeTypeRow): ExchangeRow[] {
  const all = [...places.values()].map(([row]) => row!).filter(({ type }) => type === id);
  const drawn: ExchangeRow[] = [];
  let pool = all.filter(({ weigth }) => weigth);
  while (pool.length && drawn.length < randomSlot) {
    let left = Math.random() * pool.reduce((sum, { weigth }) => sum + weigth, 0);
    const row = pool.find(({ weigth }) => (left -= weigth) < 0) ?? pool.at(-1)!;
    drawn.push(row);
    pool = pool.filter(({ itemId }) => itemOf(itemId) !== itemOf(row.itemId));
  }
  return [...all.filter(({ weigth }) => !weigth), ...drawn.sort((a, b) => a.order - b.order)];
}

export function shelfOf(player: Player, shop: ExchangeTypeRow): Shelf {
  const since = lastChange(shop);
  const shelves = shelvesOf(player);
  let shelf = shelves.get(shop.id);
  if (shelf?.since !== since) shelves.set(shop.id, (shelf = { since, refreshes: 0, goods: draw(shop) }));
  return shelf;
}

/** The player's offers, with the amounts for the player's stage. */
export function goodsFor(player: Player, shop: ExchangeTypeRow): ExchangeRow[] {
  const cleared = progressOf(player, "stage");
  return shelfOf(player, shop).goods.map((row) => forStages(places.get(placeOf(row))!, cleared));
}

/** Replaces the offers. The new ones can all be bought. */
export function renew(player: Player, shop: ExchangeTypeRow): void {
  const { since, refreshes } = shelfOf(player, shop);
  shelvesOf(player).set(shop.id, { since, refreshes: refreshes + 1, goods: draw(shop) });
}

// Limits

const limits = ["limitDay", "limitWeek", "limitMonth", "limitRefresh"] as const;
const begins = { limitDay: midnight, limitWeek: monday, limitMonth: firstOfMonth };

/** What the player has bought, by the period of the limit: the day, the week, the month, or until the next renewal. */
interface Purchases {
  count: number;
  within: number | Shelf;
}
const purchasesOf = perPlayer(() => new Map<string, Purchases>());

function boughtOf(player: Player, row: ExchangeRow, limit: (typeof limits)[number]): Purchases {
  const within = limit === "limitRefresh" ? shelfOf(player, shopOf(row.type)) : begins[limit](now());
  const purchases = purchasesOf(player);
  const place = placeOf(row);
  let bought = purchases.get(place);
  if (bought?.within !== within) purchases.set(place, (bought = { count: 0, within }));
  return bought;
}

const limitOf = (row: ExchangeRow) => limits.find((column) => row[column]);

/** How many more times something can be bought. −1 means any number. */
export function leftOf(player: Player, row: ExchangeRow): number {
  const limit = limitOf(row);
  return limit ? Math.max(0, row[limit] - boughtOf(player, row, limit).count) : -1;
}

export function count(player: Player, row: ExchangeRow, times: number): void {
  const limit = limitOf(row);
  if (limit) boughtOf(player, row, limit).count += times;
}
