/*
 * Builds `activity102` by passing `firstWeek` and the number 1 to `programme`, whose row type it
 * registers for the table.
 */
import { table } from "#declarations/tables.ts";
import { firstWeek } from "./newServer/days.ts";
import { programme, type ProgrammeRow } from "./newServer/programme.ts";

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity102: ProgrammeRow;
  }
}

/** The events of a player's first week. */
export const activity102 = table("activity102", ["id"], programme(firstWeek, 1));
