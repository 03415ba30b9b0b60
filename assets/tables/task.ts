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
  /** The list in which it stands: a `TaskType`. */
  type: number;
  /** "%0" stands for how many are asked for. */
  name: string;
  /** The same with the number in its place. */
  desc: string;
  /** What the server counts. */
  task_type: Deed;
  /** The kind of condition, where it is one that lists show in a way of their own, else 0. */
  condition: number;
  /** How many, if it is a single number. */
  param: string;
  reward: string;
  /** The player level from which it is listed. */
  limitLv: number;
  /** The first row of the same task. From so many cleared stages on, this one takes its place. */
  place: number;
  limitStage: number;
  /** The points that it brings for the chests of its list. */
  activeValue: number;
  /** The row of `taskType` that leads to where it is done; 0 for none. */
  oldTaskType: number;
  /** The step that follows a claimed one, "-1" after the last. */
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
 * 101 is the first daily task, 1101 the same for players of the second band. A list in which any reward grows has all of its
 * tasks for each band, as screens show them by their ids.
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

/** 30101 is the first step of the first chain. */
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
