import { table } from "#declarations/tables.ts";

/** Where a jump id leads: a command, and the module that must be open for it. */
export interface JumpRow {
  id: number;
  jump: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    Jump: JumpRow;
  }
}

export const Jump = table("Jump", ["id"], [{ id: 20, jump: "home:1" }]);
