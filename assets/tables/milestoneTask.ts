import { table } from "#declarations/tables.ts";
import { milestones } from "./tasks/milestones.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";

/** A task of an achievement. */
export interface MilestoneTaskRow {
  /** Its key: 110111 is the first task of the achievement 11011. */
  type: number;
  milestoneID: number;
  tab: number;
  /** The deed that the server counts. */
  task_type: Deed;
  /** "%0" stands for the required number. */
  text: string;
  num: number;
  drop: string;
  /** The row of `taskType` that leads to the place of the task, 0 for none. */
  oldTaskId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    milestoneTask: MilestoneTaskRow;
  }
}

export const milestoneTask = table(
  "milestoneTask",
  ["type"],
  milestones.flatMap(({ id, tab, tasks }) =>
    tasks.map(({ deed, aim, drop }, index): MilestoneTaskRow => {
      const { type, text, jump } = taskTypeOf(deed);
      const place = { type: 10 * id + index + 1, milestoneID: id, tab };
      return { ...place, task_type: deed, text, num: aim, drop, oldTaskId: jump ? type : 0 };
    }),
  ),
);
