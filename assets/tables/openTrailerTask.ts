import { table } from "#declarations/tables.ts";
import { trailers } from "./tasks/trailers.ts";
import { taskTypeOf } from "./taskType.ts";

/** A task in a module that has just opened. */
export interface OpenTrailerTaskRow {
  id: number;
  /** A row of `taskType`. */
  taskType: number;
  /** The key of the task in the player's record. */
  taskid: number;
  /** The required number. */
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
