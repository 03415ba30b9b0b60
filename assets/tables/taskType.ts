import { table } from "#declarations/tables.ts";

/** What tasks count, and where the player gets on with them. */
export interface TaskTypeRow {
  type: number;
  text: string;
  /** The counter in the player's record, for those that have one. */
  task_type: string;
  /** The module that must be open. */
  open_id: number;
  /** The command that leads there. */
  jump: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    taskType: TaskTypeRow;
  }
}

type Entry = [type: number, text: string, open_id: number, jump: string, task_type?: string];

const entries: Entry[] = [
  [101, "指挥官等级", 30, "home:3"],
  [120, "快速探索", 30, "view:SpeedExplorationView", "quickExploration"],
  [121, "通关主线", 30, "home:3"],
  [122, "英雄等级", 20, "home:1"],
];

export const taskType = table(
  "taskType",
  ["type"],
  entries.map(([type, text, open_id, jump, task_type = ""]) => ({ type, text, task_type, open_id, jump })),
);
