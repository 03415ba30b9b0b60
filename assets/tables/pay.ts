/*
 * Joins the packs of `superPacks` and two fixed entries in one price table, to whose ids the
 * column `pay` of `activity5` refers.
 */
import { PayConst } from "#declarations/shops.ts";
import { table } from "#declarations/tables.ts";
import { superPacks } from "./packs.ts";

/** Goods whose price is only known by their number. */
export interface PayRow {
  id: number;
  /** In fen. */
  rmb: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    pay: PayRow;
  }
}

/**
 * Pack prices are in yuan, hence the factor 100: pack 10501 costs 30 yuan, so its `rmb` is 3000.
 */
export const pay = table(
  "pay",
  ["id"],
  [
    ...superPacks.map(({ goodsId, price, name }) => ({ id: Number(goodsId), rmb: 100 * price, name })),
    { id: 12_101, rmb: 12_800, name: "皮肤礼包" },
    { id: PayConst.SHA_DIAO, rmb: 3000, name: "冒险家凭证" },
  ],
);
