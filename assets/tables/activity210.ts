/*
 * Builds `activity210` with the same `programme` function and row type as `activity102`, but from
 * `secondWeek` and the number 8.
 */
import { table } from "#declarations/tables.ts";
import { secondWeek } from "./newServer/days.ts";
import { programme, type ProgrammeRow } from "./newServer/programme.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity210: ProgrammeRow;
  }
}

/** The events of a player's second week. */
export const activity210 = table("activity210", ["id"], programme(secondWeek, 8));
