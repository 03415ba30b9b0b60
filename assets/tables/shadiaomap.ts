import { table } from "#declarations/tables.ts";
import { curios } from "./items/materials.ts";

/** An entry in the books of the fog tower. Each entry is for one kind of find. */
export interface ShadiaomapRow {
  id: number;
  /** The book, from 1. */
  floor: number;
  /** The item that the player has to find. The first one activates the entry; each further one raises its level. */
  collection: number;
  /** The highest level. */
  level: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shadiaomap: ShadiaomapRow;
  }
}

const firstFind = 2501;
const highest = 5;

export const shadiaomap = table(
  "shadiaomap",
  ["id"],
  curios.map(({ id }, index) => ({
    id: index + 1,
    floor: 1 + Math.floor((id - firstFind) / 10),
    collection: id,
    level: highest,
  })),
);
