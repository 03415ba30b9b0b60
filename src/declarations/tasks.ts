/** The state of a task of any kind. */
export enum TaskState {
  running,
  finished,
  claimed,
}

export function stateOf(isClaimed: boolean, schedule: number, aim: number): TaskState {
  if (isClaimed) return TaskState.claimed;
  return schedule < aim ? TaskState.running : TaskState.finished;
}

/** The items that count the points of daily and weekly tasks, by the type of the list. */
export const pointItems: Readonly<Partial<Record<number, number>>> = { 1: 1016, 2: 1017 };
