import { ConfigType } from "#declarations/ConfigType.ts";
import type { DailyDeed } from "#declarations/dailyDeeds.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { readDropText } from "./dropTexts.ts";

/** How often the player can still do something today, and what the next time costs. */
export function attemptsOf({ counters, rights, prices }: DailyDeed) {
  const privileges = MyData.user.json.privilegeData ?? {};
  const [free, paid] = rights.map((right) => privileges[right] ?? 0) as [number, number];
  const [used, bought] = counters.map((type) => MyData.getNumCount(type)) as [number, number];
  const all = used + bought;
  return {
    isFree: all < free,
    isOver: all >= free + paid,
    left: Math.max(0, free + paid - all),
    freeLeft: free - used,
    paidLeft: paid - bought,
    hasFree: free > used,
    price: priceOf(prices, all - free),
  };
}

/** How a price in gold bars is written: red for those who have too few. */
export const colorOfBars = (price: number): number => (MyData.isEnoughDiamond(price) ? 0xffffff : 0xff5a4e);

/** The last price holds for all that follow. */
function priceOf(row: number, index: number): number {
  const prices = readDropText(JsonTableMgr.getByKey(ConfigType.vipRight, row)?.price);
  return (prices[Math.max(0, index)] ?? prices.at(-1))?.count ?? 0;
}
