import { table } from "#declarations/tables.ts";
import { MoneyType } from "#declarations/MoneyType.ts";

/** The limits between friends, and the rules of the bosses that they show each other. */
export interface FriendRow {
  id: number;
  /** The sign of friendship. */
  item: number;
  num: number;
  friendMax: number;
  blackMax: number;
  /** Gifts that a player gives and accepts on one day. */
  giftMax: number;
  acceptMax: number;
  /** Applications that wait for a player's answer. */
  applyMax: number;
  /** How many players are recommended at a time. */
  recommend: number;
  /** Seconds for one action point, and the most of them. */
  cd: number;
  staminaMax: number;
  /** Seconds between two searches for a boss. */
  treasureTime: number;
  treasureItemRate: number;
  treasureBossRate: number;
  drop: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    friend: FriendRow;
  }
}

export const friend = table(
  "friend",
  ["id"],
  [
    {
      id: 1,
      item: MoneyType.youqingyinji,
      num: 1,
      friendMax: 50,
      blackMax: 30,
      giftMax: 100,
      acceptMax: 50,
      applyMax: 20,
      recommend: 10,
      cd: 7200,
      staminaMax: 10,
      treasureTime: 28_800,
      treasureItemRate: 6000,
      treasureBossRate: 4000,
      drop: 5,
    },
  ],
);
