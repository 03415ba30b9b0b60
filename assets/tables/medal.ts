import { table } from "#declarations/tables.ts";
import { rune } from "./rune.ts";

/** The quality of a medal. */
export interface MedalRow {
  id: number;
  name: string;
  /** The quality, from 0. */
  color: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    medal: MedalRow;
  }
}

export const medal = table(
  "medal",
  ["id"],
  rune.rows.map(({ id, name }) => ({ id, name, color: id })),
);
