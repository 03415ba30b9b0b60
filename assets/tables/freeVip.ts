import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { freePrivileges, topLevel as top } from "./vip/freePrivileges.ts";

/** A level of the free VIP, which the player raises with items. */
export interface FreeVipRow {
  lv: number;
  /** The experience that leads to this level. */
  vipExp: number;
  /** The price of one step, and the experience and the bonuses that it brings. */
  cost: string;
  addExp: number;
  attr: string;
  /** The bonuses of the level, in thousandths. */
  attrExtra: string;
  /** The privilege, its value, and 0. */
  right: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    freeVip: FreeVipRow;
  }
}

function experience(lv: number): number {
  if (lv === top) return 500_000;
  return lv < 5 ? 25 * lv * (lv + 1) : rounded(500 * (lv / 4) ** 2.715);
}

const stepPrice = (lv: number) => (lv < top ? Math.round(2 + 1.952 * lv ** 1.058) : 0);

export const freeVip = table(
  "freeVip",
  ["lv"],
  Array.from({ length: top + 1 }, (_, lv) => {
    const price = stepPrice(lv);
    return {
      lv,
      vipExp: experience(lv),
      cost: `30000_2065_${price}`,
      addExp: 10 * price,
      attr: `201_1_${price},202_1_${10 * price}`,
      attrExtra: lv ? `201_2_${4 * (lv - 1)},202_2_${4 * lv},213_2_${Math.floor(lv / 5) * 5}` : "",
      right: freePrivileges
        .filter(([, { worthAt }]) => worthAt(lv) > 0)
        .map(([right, { worthAt }]) => `${right}_${worthAt(lv)}_0`)
        .join(),
    };
  }),
);
