import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";

/** A level of the VIP that is developed with items. */
export interface FreeVipRow {
  lv: number;
  /** The experience at which it is reached. */
  vipExp: number;
  /** The price of one step, and the experience and bonuses that it gives. */
  cost: string;
  addExp: number;
  attr: string;
  /** The bonuses of the level, in thousandths. */
  attrExtra: string;
  /** Right, worth and 0. */
  right: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    freeVip: FreeVipRow;
  }
}

const top = 50;

function experience(lv: number): number {
  if (lv === top) return 500_000;
  return lv < 5 ? 25 * lv * (lv + 1) : rounded(500 * (lv / 4) ** 2.715);
}

const stepPrice = (lv: number) => (lv < top ? Math.round(2 + 1.952 * lv ** 1.058) : 0);

/** Grows evenly from a level on. */
const rising = (from: number, highest: number) => (lv: number) =>
  Math.ceil((highest * (lv - from + 1)) / (top - from + 1));

/** The rights, by what they are worth at a level; nothing before they begin. */
const rights: [right: number, worthAt: (lv: number) => number][] = [
  [503, rising(1, 250)],
  [545, rising(3, 36_000)],
  [518, rising(10, 10)],
  [509, rising(15, 200)],
  // More intelligence points can wait.
  [559, (lv) => 1000 * Math.floor((lv - 1) / 8)],
  [524, rising(30, 5)],
];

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
      right: rights
        .filter(([, worthAt]) => worthAt(lv) > 0)
        .map(([right, worthAt]) => `${right}_${worthAt(lv)}_0`)
        .join(),
    };
  }),
);
