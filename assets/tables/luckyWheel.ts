import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { textOf } from "./item.ts";

/** A prize of the lucky wheel. */
export interface WheelPrizeRow {
  id: number;
  /** Its position, beginning with 1. */
  pos: number;
  reward: string;
  name: string;
  weightValue: number;
  /** 1 for prizes that can be won only once, otherwise 0. */
  limitNum: number;
  /** The price of a draw: a token, or the currency that replaces it. */
  cost: string;
}

/** `dailyFreeTimes` is the number of free draws per day. */
export interface WheelRulesRow {
  id: number;
  dailyFreeTimes: number;
  /** The number of draws per day that can be paid with gold bars. */
  dailyLimit: number;
}

export interface WheelPackRow {
  id: number;
  award: string;
  /** In yuan. */
  price: number;
  limit: number;
  goodsId: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity403: WheelPrizeRow;
    activity403Base: WheelRulesRow;
    activity403Gift: WheelPackRow;
  }
}

const token = 11_001;
const [contract, better, ace] = [MoneyType.putongheyue, MoneyType.gaojiheyue, MoneyType.wangpaiheyue];
const [medalStone, battery, core, bloodCore] = [20_031, 20_022, 20_023, 20_044];
const { DIADOM: bars, GOLD: diamonds, CARD_EXP: experience } = MoneyType;
const { gongjidanbai: attack, shengmingdanbai: life } = MoneyType;
const [chosenFour, chosenFive] = [22_208, 20_208];

/** In the order of their positions. On average, a draw is worth about its price, including the great prizes. */
const prizes: readonly [item: number, count: number, weight: number, grade?: string][] = [
  [chosenFive, 1, 20, "特等奖"],
  [better, 1, 600],
  [medalStone, 8, 800],
  [diamonds, 200_000, 800],
  [ace, 3, 50, "一等奖"],
  [attack, 6, 700],
  [bars, 88, 700],
  [battery, 15, 700],
  [contract, 2, 800],
  [chosenFour, 2, 100, "二等奖"],
  [life, 6, 700],
  [token, 1, 600],
  [medalStone, 5, 800],
  [ace, 1, 200, "三等级"],
  [experience, 200_000, 800],
  [core, 300, 600],
  [bloodCore, 8, 700],
  [bars, 50, 330],
];

export const activity403 = table(
  "activity403",
  ["id"],
  prizes.map(([item, count, weightValue, grade], index) => ({
    id: index + 1,
    pos: index + 1,
    reward: textOf(item, count),
    name: grade ?? "",
    weightValue,
    limitNum: grade ? 1 : 0,
    cost: `${textOf(token, 1)},${textOf(bars, 100)}`,
  })),
);

export const activity403Base = table(
  "activity403Base",
  ["id"],
  [{ id: 1, dailyFreeTimes: 1, dailyLimit: 10 }],
);

const packs: readonly [name: string, price: number, tokens: number, limit: number][] = [
  ["转转乐尝鲜礼包", 6, 3, 3],
  ["转转乐好运礼包", 30, 10, 3],
  ["转转乐鸿运礼包", 68, 25, 2],
  ["转转乐满载礼包", 128, 50, 2],
  ["转转乐狂欢礼包", 328, 140, 1],
];

export const activity403Gift = table(
  "activity403Gift",
  ["id"],
  packs.map(([name, price, tokens, limit], index) => ({
    id: index + 1,
    award: `${textOf(bars, 20 * price)},${textOf(token, tokens)}`,
    price,
    limit,
    goodsId: 40_301 + index,
    name,
  })),
);
