import { table } from "#declarations/tables.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { bands } from "./bands.ts";
import { unlockTaskRows } from "./superWeapons/unlockTasks.ts";
import { chains } from "./tasks/chains.ts";
import { giftOf } from "./tasks/gifts.ts";
import { lists } from "./tasks/lists.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";

/** A task that the server counts and the player claims. */
export interface TaskRow {
  id: number;
  /** The list with the task: a `TaskType`. */
  type: number;
  /** "%0" stands for the required number. */
  name: string;
  /** The same text with the number. */
  desc: string;
  /** The deed that the server counts. */
  task_type: Deed;
  /** The kind of condition, if lists show it in a special way, otherwise 0. */
  condition: number;
  /** The required value, if it is a single number. */
  param: string;
  reward: string;
  /** The player level from which lists show the task. */
  limitLv: number;
  /** The first row of the same task. From `limitStage` cleared stages on, this row replaces it. */
  place: number;
  limitStage: number;
  /** The points for the chests of its list. */
  activeValue: number;
  /** The row of `taskType` that leads to the place of the task; 0 for none. */
  oldTaskType: number;
  /** The next step after this one has been claimed. "-1" for the last step. */
  nextId: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    task: TaskRow;
  }
}

type Plan = Pick<TaskRow, "id" | "type" | "reward"> &
  Partial<Pick<TaskRow, "activeValue" | "nextId" | "limitStage" | "place">>;

function taskOf(deed: Deed, aim: number, plan: Plan): TaskRow {
  const { type, text, jump } = taskTypeOf(deed);
  const oldTaskType = jump ? type : 0;
  const texts = { name: text, desc: text.replace("%0", String(aim)) };
  const usual = { condition: 0, limitLv: 0, limitStage: 0, place: plan.id, activeValue: 0, nextId: "-1" };
  return { ...usual, ...texts, task_type: deed, param: String(aim), oldTaskType, ...plan };
}

/**
 * The id 101 is the first daily task, and 1101 is the same task for players of the second band. If any reward in a
 * list grows, the list has rows of all its tasks for each band, because screens find them by their ids.
 */
const listed = Object.entries(lists).flatMap(([type, [first, tasks]]) => {
  const grows = tasks.some(({ reward }) => typeof reward !== "string");
  return tasks.flatMap(({ deed, name, aim, points = 0, reward }, index) =>
    (grows ? bands : bands.slice(0, 1)).map(({ stage, growth }, band) => {
      const place = first + index;
      const row = taskOf(deed, aim, {
        id: place + 1000 * band,
        type: Number(type),
        reward: typeof reward === "string" ? reward : reward(growth),
        activeValue: points,
        place,
        limitStage: stage,
      });
      return name ? { ...row, name, desc: name } : row;
    }),
  );
});

/** The id 30101 is the first step of the first chain. */
const achievements = chains.flatMap(([deed, gift, aims], chain) =>
  aims.map((aim, index) => {
    const id = 30_000 + 100 * (chain + 1) + index + 1;
    const nextId = index + 1 < aims.length ? String(id + 1) : "-1";
    return taskOf(deed, aim, { id, type: TaskType.ACHIEVEMENT, reward: giftOf(gift, index + 1), nextId });
  }),
);

const unlocking = unlockTaskRows.map(({ deed, aim, id, reward }) =>
  taskOf(deed, aim, { id, type: TaskType.ARTIFACT, reward }),
);

export const task = table("task", ["id"], [...listed, ...achievements, ...unlocking]);
