import { MoneyType } from "#declarations/MoneyType.ts";
import { rounded } from "../heroes/growth.ts";

/** The rewards for chains of tasks. Each step brings more than the previous one. */
const gifts = {
  bars: (step: number) => `10000_${MoneyType.DIADOM}_${10 + 10 * step}`,
  diamonds: (step: number) => `10000_${MoneyType.GOLD}_${rounded(6000 * step ** 1.4)}`,
  experience: (step: number) => `10000_${MoneyType.CARD_EXP}_${rounded(4000 * step ** 1.4)}`,
  contracts: (step: number) => `30000_20004_${1 + Math.floor(step / 2)}`,
};
export type Gift = keyof typeof gifts;

export const giftOf = (gift: Gift, step: number): string => gifts[gift](step);
