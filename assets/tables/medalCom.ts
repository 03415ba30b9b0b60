import { table } from "#declarations/tables.ts";

/** The rules for the older medals. */
export interface MedalComRow {
  id: number;
  /** The price of an exchange in gold bars. */
  switch_diamond: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    medalCom: MedalComRow;
  }
}

export const medalCom = table("medalCom", ["id"], [{ id: 1, switch_diamond: 1000 }]);
