import { table } from "#declarations/tables.ts";

/** The rules of the lottery. The code reads them by their position. */
export interface LotteryRuleRow {
  id: number;
  value: string;
  info: string;
}

/** A pack with lottery tickets. */
export interface LotteryPackRow {
  id: number;
  award: string;
  /** In yuan. */
  price: number;
  /** How often the player can buy it in a period, 0 for without limit. */
  limit: number;
  goodsId: number;
  ticket: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity316Base: LotteryRuleRow;
    activity316Gift: LotteryPackRow;
  }
}

const rules: readonly [value: string, info: string][] = [
  ["1000", "tickets of a period"],
  ["1", "winners at the start"],
  ["100", "tickets that bring more winners"],
  ["1", "how many more"],
  ["30000_190500_50", "prize of each winner"],
];

export const activity316Base = table(
  "activity316Base",
  ["id"],
  rules.map(([value, info], index) => ({ id: index + 1, value, info })),
);

const packs: readonly [price: number, limit: number][] = [
  [6, 1],
  [30, 0],
  [68, 0],
];

export const activity316Gift = table(
  "activity316Gift",
  ["id"],
  packs.map(([price, limit], index) => {
    const id = 11_001 + index;
    const award = `10000_1001_${10 * price},30000_20001_${10 * price}`;
    return { id, award, price, limit, goodsId: id, ticket: index + 1, name: `福袋${price}元礼包` };
  }),
);
