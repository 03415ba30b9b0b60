import { table } from "#declarations/tables.ts";
import { drops } from "./items/drops.ts";

/** Several drops that belong together. There is also a group for every single drop, with the same number. */
export interface DropGroupRow {
  id: number;
  /** The weight and the number of each drop in turn. */
  drop: number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    dropGroup: DropGroupRow;
  }
}

export const dropGroup = table(
  "dropGroup",
  ["id"],
  drops.map(({ id }) => ({ id, drop: [10_000, id] })),
);
