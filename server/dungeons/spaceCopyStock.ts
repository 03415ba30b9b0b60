/*
 * Keeps the count of supplies and sells goods in two ways: potions at fixed prices, and offers
 * left by merchants. Supplies are held in the player's record and outlast a run, while the numbers
 * bought and the offers belong to the run and start afresh with it. Both purchases check their
 * limits, take the price, and only then change the counts.
 */
import { braidConfig } from "#assets/tables/braidConfig.ts";
import { braidEvent } from "#assets/tables/braidEvent.ts";
import { textOf } from "#assets/tables/item.ts";
import { shopBraid } from "#assets/tables/shopBraid.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, take } from "#server/services/goods.ts";
import { renew, shopOf } from "#server/shop/offers.ts";
import { needOpen, tellMirage, tellRun } from "./spaceCopyRecords.ts";
import { recordOf, runOf } from "./spaceCopyRuns.ts";

/** The supplies of the space copy, and its shops. */

/** The event for a supply has the id after the supply's number. */
export const eventOf = (supply: number) =>
  braidEvent.rows.find(({ id }) => id === supply + 1) ?? refuse(ReturnCode.failed);

const heldOf = (player: Player, supply: number) => recordOf(player).supplies.get(supply) ?? 0;

/**
 * The limit includes what is already held: with a maximum of 9 and 8 in stock, one more fits but
 * two do not.
 */
export const hasRoomFor = (player: Player, supply: number, count: number) =>
  heldOf(player, supply) + count <= eventOf(supply).maxNum;

/**
 * Does not check the limit itself, so callers ask `hasRoomFor` first.
 */
export function store(player: Player, supply: number, count: number): void {
  recordOf(player).supplies.set(supply, heldOf(player, supply) + count);
}

// Potions

const prices = braidConfig.rows.find(({ id }) => id === 0)!;
/**
 * The keys are supply numbers. Supply 4, the merchant, is absent, so a request to buy it here is
 * refused.
 */
const potions = new Map([
  [1, { cost: prices.lifeCost, most: prices.lifeMax }],
  [2, { cost: prices.madCost, most: prices.madMax }],
  [3, { cost: prices.killCost, most: prices.killMax }],
]);

answer(NetConst.GW_CLIENT_MIRAGE_BUY_INNER_ITEM, (player, { m_nItemIndex: supply, m_nCount: count }) => {
  needOpen(player);
  const { cost, most } = potions.get(supply) ?? refuse(ReturnCode.failed);
  const { bought } = runOf(player);
  const total = (bought.get(supply) ?? 0) + count;
  // Two limits apply: purchases in this run and the stock held. With 3 bought and a limit of 5,
  // two more pass the first check and three do not.
  if (total > most || !hasRoomFor(player, supply, count)) refuse(ReturnCode.soldOut);
  // Comes before the counts change, so an error here leaves stock and purchases as they were.
  take(player, textOf(MoneyType.DIADOM, cost), count);
  store(player, supply, count);
  bought.set(supply, total);
  // The client adds the purchase itself when it gets the answer.
  player.session?.afterReply(() => {
    tellMirage(player);
    tellRun(player);
  });
});

// Merchants

const merchant = 28;

/** Makes one special offer for the moment, and some others that stay until the end of the run. */
export function meetMerchant(player: Player): void {
  renew(player, shopOf(merchant));
  const { offers } = runOf(player);
  const { id } = shopBraid.rows[Math.floor(Math.random() * shopBraid.rows.length)]!;
  // Meeting the same offer again adds one and keeps the number bought: an offer with 0 left and 1
  // bought becomes 1 left and 1 bought.
  const { count = 0, buyedCount = 0 } = offers.get(id) ?? {};
  offers.set(id, { count: count + 1, createTime: now(), buyedCount });
  tellMirage(player);
}

answer(NetConst.GW_CLIENT_MIRAGE_BUY_DISCOUNT_ITEM, (player, { m_nGoodsId: id, m_nCount: count }) => {
  const offer = runOf(player).offers.get(id) ?? refuse(ReturnCode.soldOut);
  const { item, num, costItem, costNum, sales } = shopBraid.rows.find((row) => row.id === id)!;
  // Written this way, the check also refuses `NaN`, for which every comparison is false.
  if (!(count > 0)) refuse(ReturnCode.failed);
  if (count > offer.count) refuse(ReturnCode.soldOut);
  // `sales` is in tenths, and each piece is rounded down before it is multiplied: a price of 55 at
  // 7 tenths is 38, so two cost 76.
  take(player, textOf(costItem, Math.floor((costNum * sales) / 10)), count);
  // This changes the object inside the run's map. A sold out offer stays there with a count of 0,
  // so later orders are refused and `buyedCount` is kept.
  offer.count -= count;
  offer.buyedCount += count;
  give(player, textOf(item, num), count);
  tellMirage(player);
});
