import { ConfigType } from "#declarations/ConfigType.ts";
import { wishPrice } from "#declarations/wishDraws.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { amountOf } from "#services/money/accounts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { DrawPrice } from "../drawPrices.ts";
import { type FillingUp, tellShortage } from "../fillingUp.ts";

/** The price of draws for a chosen hero. They cost tokens. A few times per day, gold bars can replace missing ones. */

const rule = (row: number) => JsonTableMgr.getByKey(ConfigType.activity404Base, row)?.value;

/** The currencies for these draws, the player's tokens, and how many draws can still be paid with gold bars today. */
export function wishMeans() {
  const [token, bar] = readDropText(rule(1001)) as [Cost, Cost];
  const limit = Number(rule(1003));
  const left = Math.max(0, limit - (MyData.Activity404info?.diamondDrawNum ?? 0));
  const prices = { one: bar.count, ten: readDropText(rule(1002))[0]!.count };
  return { token, bar, prices, tokens: Number(amountOf(token.itemID)), left, limit };
}
type Cost = ReturnType<typeof readDropText>[number];

/** The price on the button for one draw or ten. */
export function chosenPrice(draws: 1 | 10): DrawPrice {
  const { token, bar, prices, tokens, left } = wishMeans();
  const isFree = draws === 1 && MyData.Activity404info?.freeNum === 1;
  if (isFree) return { id: token.itemID, count: 0, isEnough: true };
  const isEnough = MoneyService.instance.CanDraw404(draws === 1 ? 0 : 1);
  const price = wishPrice(draws, tokens, prices);
  if (!left) return { id: token.itemID, count: draws, isEnough };
  return price.tokens
    ? { id: token.itemID, count: price.tokens, isEnough }
    : { id: bar.itemID, count: price.bars, isEnough };
}

/** What is needed to complete ten tokens. Undefined if the player has none or enough. */
export function fillingUpWishes(): FillingUp | undefined {
  const { token, bar, prices, tokens } = wishMeans();
  if (!tokens || tokens >= 10) return undefined;
  const ten = ({ type, itemID, count }: Cost) => [type, itemID, 10 * count] as const;
  return { tickets: ten(token), money: ten(bar), price: wishPrice(10, tokens, prices).bars };
}

/** Says why the player can't pay for the draws. Gold bars are only offered if they can be used. */
export function tellWishShortage(draws: 1 | 10): void {
  const { prices, tokens, left } = wishMeans();
  const { forBars } = wishPrice(draws, tokens, prices);
  if (draws === 10 && left && left < forBars) TipsViewSystem.show("金条抽奖剩余次数不足");
  else tellShortage(draws === 10 && left ? fillingUpWishes() : undefined);
}
