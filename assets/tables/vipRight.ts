import { table } from "#declarations/tables.ts";
import { freePrivileges } from "./vip/freePrivileges.ts";
import { privileges } from "./vip/privileges.ts";

/** A privilege of the VIP levels, or the price list for buying more than the privilege allows. */
export interface VipRightRow {
  id: number;
  /** The name. The game inserts the value directly after "：". */
  right: string;
  /**
   * The price of each purchase in order. The last price also applies to all later ones. "0" if nothing can be bought.
   */
  price: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    vipRight: VipRightRow;
  }
}

const goldBars = (...amounts: number[]) => amounts.map((amount) => `10000_1001_${amount}`).join();

export const vipRight = table(
  "vipRight",
  ["id"],
  [
    ...Object.entries(privileges).map(([id, { name, unit }]) => {
      return { id: Number(id), right: unit ? `${name}：${unit}` : name, price: "0" };
    }),
    ...freePrivileges.map(([id, { name, unit }]) => ({ id, right: `${name}：${unit}`, price: "0" })),
    { id: 504, right: "英雄背包格数", price: goldBars(50, 80, 120, 160, 200) },
    { id: 534, right: "实训基地购买", price: goldBars(50, 80, 120, 160, 200) },
    { id: 516, right: "每日副本购买", price: goldBars(20) },
    { id: 522, right: "神秘基地扫荡购买", price: goldBars(20) },
    { id: 528, right: "快速决战", price: goldBars(50, 80, 100, 150) },
  ],
);
