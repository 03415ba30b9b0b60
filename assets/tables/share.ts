import { table } from "#declarations/tables.ts";

/** The reward for sharing the game a certain number of times in one day. */
export interface ShareRow {
  id: number;
  times: number;
  /** The row of `drop`. */
  reward: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    share: ShareRow;
  }
}

export const share = table(
  "share",
  ["id"],
  [1, 3, 5].map((times, index) => ({ id: index + 1, times, reward: 139_001 + index })),
);
