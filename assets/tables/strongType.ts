import { table } from "#declarations/tables.ts";
import { resources } from "./tasks/resources.ts";

/** A resource of which players ask where to get more. */
export interface StrongTypeRow {
  /** The item that it is. */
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
