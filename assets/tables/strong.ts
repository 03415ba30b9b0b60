import { table } from "#declarations/tables.ts";
import { Jump } from "./Jump.ts";
import { resources } from "./tasks/resources.ts";

/** A place where the player can get a resource. */
export interface StrongRow {
  id: number;
  /** The row of `strongType`. */
  type: number;
  icon: string;
  name: string;
  /** The row of `Jump` that leads to it, 0 for none. */
  jump: number;
  /** The required module. */
  systemID: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    strong: StrongRow;
  }
}

const ways = new Map(Jump.rows.map((row) => [row.id, row]));

export const strong = table(
  "strong",
  ["id"],
  resources.flatMap(({ id: type, places }, resource) =>
    places.map((jump, index): StrongRow => {
      const { pic, name, open_id } = ways.get(jump)!;
      return { id: 100 * (resource + 1) + index + 1, type, icon: pic, name, jump, systemID: open_id };
    }),
  ),
);
