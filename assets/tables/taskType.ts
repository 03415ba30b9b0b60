import { table } from "#declarations/tables.ts";

/** What tasks ask for, and where the player gets on with it. */
export interface TaskTypeRow {
  type: number;
  /** "%0" stands for how many are asked for. */
  text: string;
  /** The name under which the server counts it. */
  task_type: Deed;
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

type Kind = readonly [type: number, text: string, open_id: number, jump: string];

const kinds = {
  // Heroes
  heroes: [113, "拥有%0名英雄", 20, "home:1"],
  heroLevel: [122, "将任意英雄升至%0级", 20, "home:1"],
  equipment: [112, "为英雄穿戴%0件装备", 20, "home:1"],
  // Exploration
  playerLevel: [101, "指挥官等级达到%0级", 30, "home:3"],
  stage: [121, "通关主线%0关", 30, "home:3"],
  income: [107, "领取%0次挂机收益", 30, "home:3"],
  quickExploration: [120, "快速探索%0次", 32, "view:SpeedExplorationView"],
  towerFloor: [131, "通过神秘基地%0层", 152, "view:NewTowerView"],
} as const satisfies Record<string, Kind>;

/** Something that players do or reach, and tasks of all kinds count. */
export type Deed = keyof typeof kinds;

export const taskType = table(
  "taskType",
  ["type"],
  Object.entries<Kind>(kinds).map(([task_type, [type, text, open_id, jump]]): TaskTypeRow => {
    return { type, text, task_type: task_type as Deed, open_id, jump };
  }),
);

const byDeed = new Map(taskType.rows.map((row) => [row.task_type, row]));
/** The row of what a task counts. */
export const taskTypeOf = (deed: Deed): TaskTypeRow => byDeed.get(deed)!;
