import { table } from "#declarations/tables.ts";

/** What a screen offers to a player who lacks it. */
export interface ShopVirtualRow {
  /** The item. */
  id: number;
  /** What one purchase gives and costs, as "30000_20006_1". */
  goods: string;
  cost: string;
  /** The tenths of the full price that it costs: 10 without a discount. */
  sales: number;
  /** Nothing is limited so far. */
  limit: 0;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shopVirtual: ShopVirtualRow;
  }
}

/** The gold bars that one of an item costs. */
const prices: Record<number, number> = { 20_006: 200 };

export const shopVirtual = table(
  "shopVirtual",
  ["id"],
  Object.entries(prices).map(([id, price]) => ({
    id: Number(id),
    goods: `30000_${id}_1`,
    cost: `10000_1001_${price}`,
    sales: 10,
    limit: 0 as const,
  })),
);
