import { ConfigType } from "#declarations/ConfigType.ts";
import type { DailyDeed } from "#declarations/dailyDeeds.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { readDropText } from "./dropTexts.ts";

/** How often the player can do something again today, and what the next time costs. */
export function attemptsOf({ counters, rights, prices }: DailyDeed) {
  const privileges = MyData.user.json.privilegeData ?? {};
  const [used, bought] = counters.map((type) => MyData.getNumCount(type)) as [number, number];
  // A free attempt that is added after some were bought is still free.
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

/** The colour of a price in gold bars: red if the player has too few. */
export const colorOfBars = (price: number): number => (MyData.isEnoughDiamond(price) ? 0xffffff : 0xff5a4e);

/** After the last price in the list, the price stays the same. */
function priceOf(row: number, index: number): number {
  const prices = readDropText(JsonTableMgr.getByKey(ConfigType.vipRight, row)?.price);
  return (prices[index] ?? prices.at(-1))?.count ?? 0;
}
