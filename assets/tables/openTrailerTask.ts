import { table } from "#declarations/tables.ts";
import { trailers } from "./tasks/trailers.ts";
import { taskTypeOf } from "./taskType.ts";

/** Something to do in a module that has just opened. */
export interface OpenTrailerTaskRow {
  id: number;
  /** A row of `taskType`. */
  taskType: number;
  /** The key of the player's record of it. */
  taskid: number;
  /** How many. */
  num: number;
  drop: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    openTrailerTask: OpenTrailerTaskRow;
  }
}

export const openTrailerTask = table(
  "openTrailerTask",
  ["id"],
  trailers
    .flatMap(({ tasks }) => tasks)
    .map(({ id, deed, aim, drop }) => ({ id, taskType: taskTypeOf(deed).type, taskid: id, num: aim, drop })),
);
