import { MoneyType } from "#declarations/MoneyType.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { getLevelConfigByLvId } from "#services/heroes/heroTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { MyData } from "#shell/start/MyData.ts";

/** How many levels one press raises. From level `singleFrom` on, it is only one. */
const atOnce = 5;
export const singleFrom = 60;

/** The total price of some levels, by item. */
export function priceOfLevels({ LvDefId }: Pick<CardInfo, "LvDefId">, count: number): Map<number, number> {
  const sums = new Map<number, number>([
    [MoneyType.GOLD, 0],
    [MoneyType.CARD_EXP, 0],
  ]);
  for (let index = 0; index < count; index++) {
    for (const item of readDropText(getLevelConfigByLvId(LvDefId + index)?.cost))
      sums.set(item.itemID, (sums.get(item.itemID) ?? 0) + item.count);
  }
  return sums;
}

/** How many levels the player can pay for with one press. It never exceeds the highest level and is at least 1. */
export function affordableLevels(hero: CardInfo, level: number, cap: number): number {
  const most = Math.min(atOnce, cap - level);
  const canPay = (count: number) => {
    const price = priceOfLevels(hero, count);
    const hasExperience = price.get(MoneyType.CARD_EXP)! <= MyData.user.cardExp;
    return hasExperience && MyData.isEnoughMoney(price.get(MoneyType.GOLD)!) >= 0;
  };
  let count = 0;
  while (count < most && canPay(count + 1)) count++;
  return Math.max(1, count);
}
