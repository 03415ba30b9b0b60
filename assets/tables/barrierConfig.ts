import { table } from "#declarations/tables.ts";

export interface BarrierConfigRow {
  id: number;
  /** In seconds: the income of a quick exploration is that of this time. */
  fastTime: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    barrierConfig: BarrierConfigRow;
  }
}

export const barrierConfig = table("barrierConfig", ["id"], [{ id: 1, fastTime: 7200 }]);
