import { table } from "#declarations/tables.ts";
import { drops } from "./items/drops.ts";

export interface DropRow {
  id: number;
  /** The entries: kind, id and count. If only one of them is drawn, each also has a weight. */
  dropAward: string;
  /** The same as one list. It contains the weight, kind, id and count of each entry in turn. */
  drop: number[];
  /**
   * 0 gives all entries. 1 draws one by weight. With the other values, the player chooses one: 2 and 3 are for items,
   * 4 for heroes.
   */
  dropType: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    drop: DropRow;
  }
}

/** The weight of entries that the player always gets. */
const CERTAIN = 10_000;

export const drop = table(
  "drop",
  ["id"],
  drops.map(({ id, contents, kind }) => ({
    id,
    dropAward: contents,
    drop: contents.split(",").flatMap((entry) => {
      const [type, item, count, weight = CERTAIN] = entry.split("_").map(Number);
      return [weight, type!, item!, count!];
    }),
    dropType: kind,
  })),
);
