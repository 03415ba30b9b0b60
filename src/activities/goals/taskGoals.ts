/*
 * Joins the rows of a task table with the server's tasks by id, for use in a list of goals. The
 * result keeps the order and number of `rows`: a row without a task counts as 0 and not taken, and
 * a task without a row is dropped.
 */
import type { ActivityTaskRow } from "#assets/tables/activityTasks.ts";
import { TaskState } from "#declarations/tasks.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import type { Goal } from "../pages/GoalRow.ts";

/** The tasks of an activity as goals, with what the server knows of each. */
export function goalsOf(
  rows: readonly ActivityTaskRow[],
  tasks: readonly TaskData[],
  claim: (task: number) => void,
): Goal[] {
  const known = new Map(tasks.map((task) => [task.taskId, task]));
  return rows.map(({ id, name, param, reward, oldTaskId }) => ({
    ...{ title: name, award: reward, max: param, way: oldTaskId },
    reached: known.get(id)?.schedule ?? 0,
    isTaken: known.get(id)?.state === TaskState.claimed,
    claim: () => claim(id),
  }));
}
