import { table } from "#declarations/tables.ts";

/** A welfare pack. The first one is free. */
export interface RechargeGiftRow {
  id: number;
  buy_limit: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    rechargeGift: RechargeGiftRow;
  }
}

export const rechargeGift = table(
  "rechargeGift",
  ["id"],
  [1, 2, 3, 4].map((id) => ({ id, buy_limit: 1 })),
);
