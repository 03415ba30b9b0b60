import { findTreasureBase, findTreasureEvent, findTreasureItems } from "#assets/tables/findTreasure.ts";
import { FindTreasureEvent } from "#declarations/boards.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { Elem, Item } from "#schema/TreasureHunt_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { oneOf } from "#server/services/goods.ts";

/** The contents of the cells on the treasure board, and the prizes there. */

/** A value from the table of the board's rules. */
export const rule = (id: number): string => findTreasureBase.rows.find((row) => row.id === id)!.value;

/** How many cells a charge moves the hero. */
export const chargeLength = 5;

const { EMPTY, ITEMS, BUFF3, FORK_ROAD } = FindTreasureEvent;

/** The events with their chances. Forks are left out, because there is only one path. */
const events = findTreasureEvent.rows
  .filter(({ id }) => id !== FORK_ROAD)
  .map(({ id, weight }) => ({ event: id as FindTreasureEvent, rate: weight }));
const afterCharge = events.filter(({ event }) => event !== BUFF3);

export const eventOf = ({ elem }: Elem): FindTreasureEvent => elem[0]!.tiggerId;

/** Makes the next cells for a player of this level. */
export function addCells(map: Elem[], count: number, level: number): void {
  for (let left = count; left > 0; left--) {
    const id = (map.at(-1)?.id ?? -1) + 1;
    // A charge must not end on a cell with another one.
    const charged = map.at(-chargeLength);
    const { event } =
      id === 0 ? { event: EMPTY } : oneOf(charged && eventOf(charged) === BUFF3 ? afterCharge : events);
    const items = event === ITEMS ? itemsOf(drawPrize(ITEMS, level).item) : [];
    map.push({ id, elem: [{ index: 0, tiggerId: event, items }] });
  }
}

const rewards = new Map(findTreasureEvent.rows.map(({ id, reward }) => [id, readDropText(reward)]));

/** The contents of a cell. Each step of the bonus adds a tenth to the coins. */
export function lyingOn({ elem: [content] }: Elem, bonus: number): ShowItem[] {
  const { tiggerId, items } = content!;
  const goods = tiggerId === ITEMS ? goodsOf(items) : rewards.get(tiggerId)!;
  return goods.map((entry) =>
    entry.itemID === MoneyType.GOLD ? { ...entry, count: Math.round(entry.count * (1 + bonus / 10)) } : entry,
  );
}

/** Empties a cell. */
export function clear(cell: Elem): void {
  cell.elem = [{ index: 0, tiggerId: EMPTY, items: [] }];
}

/** Convert items to the form of the board's messages, and back. */
export const itemsOf = (goods: string | readonly ShowItem[]): Item[] =>
  (typeof goods === "string" ? readDropText(goods) : goods).map(({ type, itemID, count }) => ({
    id: itemID,
    type,
    quantity: count,
  }));
export const goodsOf = (items: readonly Item[]): ShowItem[] =>
  items.map(({ id, type, quantity }) => ({ type, itemID: id, count: quantity }));

// Prizes

const prizes = findTreasureItems.rows.map((row) => ({ ...row, weights: row.weight.split(",").map(Number) }));

/** The possible prizes of an event. The chances depend on the level. */
const prizesOf = (event: FindTreasureEvent, level: number) =>
  prizes
    .filter(({ eventType }) => eventType === event)
    .map((prize) => ({ ...prize, rate: prize.weights[level - 1]! }));

export const drawPrize = (event: FindTreasureEvent, level: number, among?: readonly number[]) =>
  oneOf(prizesOf(event, level).filter(({ id }) => !among || among.includes(id)));

/** Chooses some of them, each at most once. */
export function someOf<Entry extends Partial<ShowItem>>(entries: readonly Entry[], count: number): Entry[] {
  const left = [...entries];
  return Array.from({ length: count }, () => left.splice(left.indexOf(oneOf(left)), 1)[0]!);
}

/** The prizes on the places of the lucky draw. */
export const shownPrizes = (level: number, places: number): number[] =>
  someOf(prizesOf(FindTreasureEvent.DRAW_AWARD, level), places).map(({ id }) => id);
