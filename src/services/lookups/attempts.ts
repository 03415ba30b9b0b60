import { ConfigType } from "#declarations/ConfigType.ts";
import type { DailyDeed } from "#declarations/dailyDeeds.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { readDropText } from "./dropTexts.ts";

/** How often the player can still do something today, and what the next time costs. */
export function attemptsOf({ counters, rights, prices }: DailyDeed) {
  const privileges = MyData.user.json.privilegeData ?? {};
  const [used, bought] = counters.map((type) => MyData.getNumCount(type)) as [number, number];
  // Free ones that come when some were bought already are free all the same.
  const freeLeft = Math.max(0, (privileges[rights[0]] ?? 0) - used);
  const paidLeft = Math.max(0, (privileges[rights[1]] ?? 0) - bought);
  return {
    freeLeft,
    paidLeft,
    left: freeLeft + paidLeft,
    isFree: freeLeft > 0,
    isOver: !freeLeft && !paidLeft,
    price: priceOf(prices, bought),
  };
}

/** How a price in gold bars is written: red for those who have too few. */
export const colorOfBars = (price: number): number => (MyData.isEnoughDiamond(price) ? 0xffffff : 0xff5a4e);

/** The last price holds for all that follow. */
function priceOf(row: number, index: number): number {
  const prices = readDropText(JsonTableMgr.getByKey(ConfigType.vipRight, row)?.price);
  return (prices[index] ?? prices.at(-1))?.count ?? 0;
}
