import { vipRight } from "#assets/tables/vipRight.ts";
import type { DailyDeed } from "#declarations/dailyDeeds.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { count, countOf } from "./counters.ts";
import { take } from "./goods.ts";

/** Counts one time of what is free a few times a day, and costs ever more after that. */
export function spendAttempt(
  player: Player,
  { counters: [free, bought], rights: [freeRight, paidRight], prices: row }: DailyDeed,
): void {
  const rights: Record<number, number> = player.json.privilegeData;
  if (countOf(player, free) < rights[freeRight]!) return count(player, free);
  const times = countOf(player, bought);
  if (times >= rights[paidRight]!) refuse(ReturnCode.noMoreToday);
  const prices = vipRight.rows.find(({ id }) => id === row)!.price.split(",");
  take(player, prices[times] ?? prices.at(-1)!);
  count(player, bought);
}
