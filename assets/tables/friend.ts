import { table } from "#declarations/tables.ts";
import { MoneyType } from "#declarations/MoneyType.ts";

/** The limits for friends, and the rules for bosses that friends share. */
export interface FriendRow {
  id: number;
  /** The item that friends give each other. */
  item: number;
  num: number;
  friendMax: number;
  blackMax: number;
  /** The number of gifts that a player can give and accept per day. */
  giftMax: number;
  acceptMax: number;
  /** The highest number of unanswered friend requests. */
  applyMax: number;
  /** The number of players in a recommendation. */
  recommend: number;
  /** In seconds: the time until an action point is restored. Then the highest number of points. */
  cd: number;
  staminaMax: number;
  /** In seconds: the time between two searches for a boss. */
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
