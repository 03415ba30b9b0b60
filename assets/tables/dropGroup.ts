import { table } from "#declarations/tables.ts";
import { drops } from "./items/drops.ts";

/** Drops that come together. Every drop forms a group of the same number. */
export interface DropGroupRow {
  id: number;
  /** Weight and drop after each other. */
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
