import { table } from "#declarations/tables.ts";

/** How the free refreshes of the market are restored. */
export interface MarketConfigRow {
  /** The seconds until free refreshes are restored, how many of them come at once, and the highest number. */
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
