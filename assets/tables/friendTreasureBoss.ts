import { table } from "#declarations/tables.ts";

/** Up to which level players see the boss of a friend. */
export interface FriendTreasureBossRow {
  /** The group of monsters that the boss is. */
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
