import { table } from "#declarations/tables.ts";

/** The terms of the older medals. */
export interface MedalComRow {
  id: number;
  /** The gold bars for an exchange. */
  switch_diamond: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    medalCom: MedalComRow;
  }
}

export const medalCom = table("medalCom", ["id"], [{ id: 1, switch_diamond: 1000 }]);
