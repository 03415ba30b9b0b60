import { table } from "#declarations/tables.ts";
import { drops } from "./items/drops.ts";

export interface DropRow {
  id: number;
  /** The entries: kind, id, count, and a weight where one of them is drawn. */
  dropAward: string;
  /** The same as one list: weight, kind, id and count after each other. */
  drop: number[];
  /** 0 gives all entries, 1 one by the weights; of the others the player chooses one: 2 and 3 items, 4 heroes. */
  dropType: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    drop: DropRow;
  }
}

/** The weight of an entry that is certain. */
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
