import { MoneyType } from "#declarations/MoneyType.ts";
import { fullPriceOf } from "../shops/worth.ts";

const { DIADOM, GOLD, CARD_EXP, putongheyue, gaojiheyue } = MoneyType;
export const money = (type: MoneyType, count: number) => `10000_${type}_${count}`;
export const items = (type: MoneyType, count: number) => `30000_${type}_${count}`;

/** The rewards for tasks in a group, in order. */
export const rewardsOf = (worth: number) => [
  money(GOLD, 20_000 * worth),
  money(CARD_EXP, 15_000 * worth),
  items(putongheyue, 1),
];

/** The reward for logging in on a day. */
export const loginReward = (worth: number) =>
  [money(DIADOM, 50), items(gaojiheyue, 1), money(GOLD, 30_000 * worth)].join();

/** An offer of a day. */
export interface Gift {
  desc: string;
  reward: string;
  /** Its price in the shops, in gold bars. Here it costs half of that, or nothing. */
  fullPrice: number;
  limitVip: number;
}

/** The price is a multiple of 20, so that half of it is a multiple of 10. */
const priceOf = (goods: string) => 20 * Math.round(fullPriceOf(goods) / 20);

const highestVip = 6;

/** Three gifts: one is free, one is for everybody, and one requires a VIP level. */
export function giftsOf(day: number, worth: number): Gift[] {
  const vip = Math.min(day, highestVip);
  const [coins, experience] = [money(GOLD, 30_000 * worth), money(CARD_EXP, 30_000 * worth)];
  const half = `${items(gaojiheyue, 2)},${experience}`;
  const large = `${items(gaojiheyue, 4)},${experience},${coins}`;
  return [
    { desc: "免费礼包", reward: `${coins},${items(putongheyue, 1)}`, fullPrice: 0, limitVip: 0 },
    { desc: "半价礼包", reward: half, fullPrice: priceOf(half), limitVip: 0 },
    { desc: `荣耀${vip}半价礼包`, reward: large, fullPrice: priceOf(large), limitVip: vip },
  ];
}
