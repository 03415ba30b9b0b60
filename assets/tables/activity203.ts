import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

/** The item that the idle world drops while its activity runs, and the shop that accepts it. */
export interface Activity203Row {
  id: number;
  /** The item, the number that drops at once, and the chance per hour in percent. On average, 8 drop in an hour. */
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
