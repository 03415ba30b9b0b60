import { TaskType } from "#schema/Const_proto.ts";
import { table } from "#declarations/tables.ts";
import { unlockTaskRows } from "./superWeapons/unlockTasks.ts";

/** A task that the server counts and the player claims. */
export interface TaskRow {
  id: number;
  /** The list in which it stands: a `TaskType`. */
  type: number;
  /** "%0" stands for how many are asked for. */
  name: string;
  /** How many, if it is a single number. */
  param: string;
  reward: string;
  /** What counts, and where it is done: a row of `taskType`; 0 for none. */
  oldTaskType: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    task: TaskRow;
  }
}

export const task = table(
  "task",
  ["id"],
  unlockTaskRows.map((row) => ({ ...row, type: TaskType.ARTIFACT })),
);
