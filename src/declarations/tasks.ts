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
