import { table } from "#declarations/tables.ts";

/** How much an attribute counts in the fight power. */
export interface PowerCountRow {
  /** The attribute. */
  id: number;
  /** Thousandths for each point; for the attributes in percent, hundredths for each percent. */
  rate: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    powerCount: PowerCountRow;
  }
}

/** Hitting counts little, as every hero begins with 100 %. */
const rates: Record<number, number> = { 201: 1000, 202: 100, 203: 1000, 204: 1000, 211: 100 };
for (let attribute = 212; attribute <= 225; attribute++) rates[attribute] = 500;

export const powerCount = table(
  "powerCount",
  ["id"],
  Object.entries(rates).map(([id, rate]) => ({ id: Number(id), rate })),
);
