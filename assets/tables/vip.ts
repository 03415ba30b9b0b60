import { table } from "#declarations/tables.ts";
import { privilegesAt } from "./vip/privileges.ts";

/** A VIP level; its place in the table is the same number. */
export interface VipRow {
  lv: number;
  /** Right and worth after each other. */
  right: number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    vip: VipRow;
  }
}

export const vip = table(
  "vip",
  ["lv"],
  Array.from({ length: 16 }, (_, lv) => {
    const rights = Object.entries(privilegesAt(lv)).filter(([, worth]) => worth);
    return { lv, right: rights.flat().map(Number) };
  }),
);
