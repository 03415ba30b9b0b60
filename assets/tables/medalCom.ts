import { table } from "#declarations/tables.ts";

/** What holds for all medals. */
export interface MedalComRow {
  id: number;
  /** The gold bars that an exchange costs. */
  switch_diamond: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    medalCom: MedalComRow;
  }
}

export const medalCom = table("medalCom", ["id"], [{ id: 1, switch_diamond: 1000 }]);
