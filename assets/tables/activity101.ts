import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

/** The reward of a login day. On the last day, the player gets all pieces of a hero. */
export interface LoginGiftRow {
  /** The number of the day, beginning with 1. */
  id: number;
  name: string;
  reward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity101: LoginGiftRow;
  }
}

const { DIADOM, gaojiheyue, wangpaiheyue } = MoneyType;

const rewards = [
  `10000_${DIADOM}_200`,
  `30000_${gaojiheyue}_3`,
  `10000_${DIADOM}_300`,
  `30000_${wangpaiheyue}_1`,
  `30000_${gaojiheyue}_5`,
  `10000_${DIADOM}_400`,
  `30000_${wangpaiheyue}_2`,
  "30000_110510_50",
];

export const activity101 = table(
  "activity101",
  ["id"],
  rewards.map((reward, index) => ({ id: index + 1, name: `第${"一二三四五六七八"[index]}天`, reward })),
);
