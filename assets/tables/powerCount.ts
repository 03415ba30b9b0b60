import { table } from "#declarations/tables.ts";

/** The weight of an attribute in the fight power. */
export interface PowerCountRow {
  /** The attribute. */
  id: number;
  /** In thousandths for each point. For percentages, in hundredths for each percent. */
  rate: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    powerCount: PowerCountRow;
  }
}

/** The hit rate has a low weight, because every hero begins with 100 %. */
const rates: Record<number, number> = { 201: 1000, 202: 100, 203: 1000, 204: 1000, 211: 100 };
for (let attribute = 212; attribute <= 225; attribute++) rates[attribute] = 500;

export const powerCount = table(
  "powerCount",
  ["id"],
  Object.entries(rates).map(([id, rate]) => ({ id: Number(id), rate })),
);
