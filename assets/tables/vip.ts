import { table } from "#declarations/tables.ts";
import { privilegesAt } from "./vip/privileges.ts";

/** A VIP level. Its position in the table is the same number. */
export interface VipRow {
  lv: number;
  /** The number and the value of each privilege in turn. */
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
