import { table } from "#declarations/tables.ts";

/** What it brings to share the game so often on one day. */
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
