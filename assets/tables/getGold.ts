import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

/** An amount of money that grows with the player's level. */
export interface GetGoldRow {
  id: number;
  /** Coins or hero experience. */
  money: number;
  /** The amount at the first level, and the increase with each further level. */
  gold: number;
  mod: number;
  /** In gold bars: the price. A free offer comes back after a pause. */
  zs: number;
}

export interface GetGoldConfigRow {
  id: number;
  /** The pause in seconds. */
  cd: number;
  /** The increase with each VIP level, in percent. */
  vip: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    getGold: GetGoldRow;
    getGoldConfig: GetGoldConfigRow;
  }
}

const { GOLD, CARD_EXP } = MoneyType;

export const getGold = table(
  "getGold",
  ["id"],
  [
    { id: 1, money: GOLD, gold: 2000, mod: 50, zs: 0 },
    { id: 2, money: GOLD, gold: 10_000, mod: 200, zs: 20 },
    { id: 3, money: GOLD, gold: 25_000, mod: 500, zs: 50 },
    { id: 4, money: CARD_EXP, gold: 5000, mod: 100, zs: 20 },
  ],
);

export const getGoldConfig = table("getGoldConfig", ["id"], [{ id: 1, cd: 28_800, vip: 2 }]);
