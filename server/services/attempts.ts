import { vipRight } from "#assets/tables/vipRight.ts";
import type { DailyDeed } from "#declarations/dailyDeeds.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { count, countOf } from "./counters.ts";
import { amountOf, shortageOf, take } from "./goods.ts";

/** How often a player can still do something for free today. */
export function freeAttempts(player: Player, { counters: [used], rights: [free] }: DailyDeed): number {
  return Math.max(0, player.json.privilegeData[free] - countOf(player, used));
}

/** The price of the next time; nothing while it is free. Each further time can cost more. */
function priceOf(player: Player, deed: DailyDeed): string | undefined {
  if (freeAttempts(player, deed)) return undefined;
  const bought = countOf(player, deed.counters[1]);
  if (bought >= player.json.privilegeData[deed.rights[1]]) refuse(ReturnCode.noMoreToday);
  const prices = vipRight.rows.find(({ id }) => id === deed.prices)!.price.split(",");
  return prices[bought] ?? prices.at(-1)!;
}

/** Refuses a player who could not pay for another time. Used where only a success counts. */
export function needAttempt(player: Player, deed: DailyDeed): void {
  const price = priceOf(player, deed);
  if (!price) return;
  const { itemID, count: amount } = readEntry(price);
  if (amountOf(player, itemID) < amount) refuse(shortageOf(itemID));
}

/** Counts another time and takes its price. */
export function spendAttempt(player: Player, deed: DailyDeed): void {
  const price = priceOf(player, deed);
  if (price) take(player, price);
  count(player, deed.counters[price ? 1 : 0]);
}
