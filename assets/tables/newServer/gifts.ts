import { MoneyType } from "#declarations/MoneyType.ts";
import { fullPriceOf } from "../shops/worth.ts";

const { DIADOM, GOLD, CARD_EXP, putongheyue, gaojiheyue } = MoneyType;
export const money = (type: MoneyType, count: number) => `10000_${type}_${count}`;
export const items = (type: MoneyType, count: number) => `30000_${type}_${count}`;

/** What tasks that stand together bring, one after the other. */
export const rewardsOf = (worth: number) => [
  money(GOLD, 20_000 * worth),
  money(CARD_EXP, 15_000 * worth),
  items(putongheyue, 1),
];

/** What a day brings to whoever is there. */
export const loginReward = (worth: number) =>
  [money(DIADOM, 50), items(gaojiheyue, 1), money(GOLD, 30_000 * worth)].join();

/** Something that a day sells. */
export interface Gift {
  desc: string;
  reward: string;
  /** What shops take for it, in gold bars; here it costs half of that, or nothing. */
  fullPrice: number;
  limitVip: number;
}

/** Half of it can still be paid in tens. */
const priceOf = (goods: string) => 20 * Math.round(fullPriceOf(goods) / 20);

const highestVip = 6;

/** One gift that is free, one for everybody, and one for a VIP level. */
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
