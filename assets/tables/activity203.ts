import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

/** What the idle world drops while its activity runs, and the shop that takes it. */
export interface Activity203Row {
  id: number;
  /** With how many come at once, and their chance: 8 in an hour. */
  award: string;
  shopId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity203: Activity203Row;
  }
}

export const activity203 = table(
  "activity203",
  ["id"],
  Array.from({ length: 7 }, (_, index) => ({
    id: index + 1,
    award: `30000_${MoneyType.XIANSHIDAOJU1 + index}_4_200`,
    shopId: 61,
  })),
);
