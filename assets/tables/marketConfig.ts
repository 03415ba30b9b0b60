import { table } from "#declarations/tables.ts";

/** How the market's free refreshes come back. */
export interface MarketConfigRow {
  /** The seconds for each, how many that are, and the most that are kept. */
  time: number;
  count: number;
  limit: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    marketConfig: MarketConfigRow;
  }
}

export const marketConfig = table("marketConfig", ["time"], [{ time: 7200, count: 1, limit: 5 }]);
