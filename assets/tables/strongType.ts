import { table } from "#declarations/tables.ts";
import { resources } from "./tasks/resources.ts";

/** A resource for which the game explains where the player can get more. */
export interface StrongTypeRow {
  /** The item with the resource. */
  id: number;
  name: string;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    strongType: StrongTypeRow;
  }
}

export const strongType = table(
  "strongType",
  ["id"],
  resources.map(({ id, name, desc }) => ({ id, name, desc })),
);
