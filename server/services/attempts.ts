import { vipRight } from "#assets/tables/vipRight.ts";
import type { DailyDeed } from "#declarations/dailyDeeds.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { count, countOf } from "./counters.ts";
import { amountOf, shortageOf, take } from "./goods.ts";

/** What is free a few times a day, and costs ever more after that: the price of the next time, or nothing. */
function priceOf(player: Player, { counters, rights, prices: row }: DailyDeed): string | undefined {
  const [used, bought] = counters.map((counter) => countOf(player, counter)) as [number, number];
  const [free, paid] = rights.map((right): number => player.json.privilegeData[right]) as [number, number];
  if (used < free) return undefined;
  if (bought >= paid) refuse(ReturnCode.noMoreToday);
  const prices = vipRight.rows.find(({ id }) => id === row)!.price.split(",");
  return prices[bought] ?? prices.at(-1)!;
}

/** For what counts only when it succeeds: refuses those who could not pay for it. */
export function needAttempt(player: Player, deed: DailyDeed): void {
  const price = priceOf(player, deed);
  if (!price) return;
  const { itemID, count: amount } = readEntry(price);
  if (amountOf(player, itemID) < amount) refuse(shortageOf(itemID));
}

/** Counts it once more, for its price. */
export function spendAttempt(player: Player, deed: DailyDeed): void {
  const price = priceOf(player, deed);
  if (price) take(player, price);
  count(player, deed.counters[price ? 1 : 0]);
}
