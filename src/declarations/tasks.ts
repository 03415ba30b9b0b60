/** What has become of a task of any kind. */
export enum TaskState {
  running,
  finished,
  claimed,
}

export function stateOf(isClaimed: boolean, schedule: number, aim: number): TaskState {
  if (isClaimed) return TaskState.claimed;
  return schedule < aim ? TaskState.running : TaskState.finished;
}

/** The points of a day's and of a week's tasks, as items, by the type of the list. */
export const pointItems: Readonly<Partial<Record<number, number>>> = { 1: 1016, 2: 1017 };
