import type { ExchangeRow } from "#assets/tables/exchange.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";

/** The price of one before the discount, and the discount in tenths. 10 means no discount. */
export interface Price {
  base: number;
  sales: number;
  currency: number;
}

export function priceOf({
  price,
  discount,
  label,
}: Pick<ExchangeRow, "price" | "discount" | "label">): Price {
  const sales = Number(label) || 10;
  if (price !== "0") {
    const { itemID, count } = readEntry(price);
    return { base: count, sales, currency: itemID };
  }
  const { itemID, count } = readEntry(discount);
  return { base: Math.floor((count / sales) * 10), sales, currency: itemID };
}

/** The most that can be bought at once if the shop has no limit. */
const unlimited = 99;

/** Changes the chosen count by a step. `left` is −1 for goods without a limit. */
export function countAfter(count: number, step: number, left: number): { count: number; isTooMany: boolean } {
  const most = left < 0 ? unlimited : left;
  const wanted = count + step;
  return { count: Math.min(Math.max(wanted, 1), most), isTooMany: wanted > most };
}
