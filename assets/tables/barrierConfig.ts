import { table } from "#declarations/tables.ts";

export interface BarrierConfigRow {
  id: number;
  /** The seconds whose income a quick exploration brings. */
  fastTime: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    barrierConfig: BarrierConfigRow;
  }
}

export const barrierConfig = table("barrierConfig", ["id"], [{ id: 1, fastTime: 7200 }]);
