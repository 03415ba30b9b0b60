import { table } from "#declarations/tables.ts";

/** The boss of a friend, by the highest player level that sees it. */
export interface FriendTreasureBossRow {
  /** The monster group of the boss. */
  monster: number;
  atkLv: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    friendTreasureBoss: FriendTreasureBossRow;
  }
}

export const friendTreasureBoss = table(
  "friendTreasureBoss",
  ["monster"],
  Array.from({ length: 9 }, (_, index) => ({ monster: 3001 + index, atkLv: 80 + 40 * index })),
);
