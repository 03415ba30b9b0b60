import { table } from "#declarations/tables.ts";

/** A place where the player finds tokens for the commission. */
export interface EntrustRow {
  id: number;
  /** Its name. */
  open: string;
  /** 0 for places that always yield the same number, 1 for those that sometimes yield a token. */
  type: 0 | 1;
  /** The row of `Jump` that leads there. */
  openID: number;
  /** For places of type 0: the number of tokens per day. */
  material: number;
  iconlmg: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    entrust: EntrustRow;
  }
}

const places: [open: string, type: 0 | 1, openID: number, material: number][] = [
  ["每日任务", 0, 191, 4],
  ["星球大战", 0, 153, 6],
  ["每日商店", 1, 304, 0],
  ["后勤商店", 1, 101, 0],
  ["世界首领", 1, 508, 0],
  ["情报任务", 1, 170, 0],
];

export const entrust = table(
  "entrust",
  ["id"],
  places.map(([open, type, openID, material], index): EntrustRow => {
    return { id: index + 1, open, type, openID, material, iconlmg: `commission_icon${index + 1}_png` };
  }),
);
