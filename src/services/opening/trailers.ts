import { ConfigType } from "#declarations/ConfigType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** What the player gets when a module opens: a reward, and then some tasks for a limited time. */

/** The player's progress in a task. */
export interface TrailerTask {
  status: TaskState;
  process: number;
  /** The end of the task, in seconds. */
  endTime: number;
}

interface FunctionNotice {
  /** The modules whose reward was taken. */
  rewardmap: readonly number[];
  curTaskMap: { readonly [taskid: number]: TrailerTask | undefined };
}

type Trailer = TableRow<"openTrailer">;

const notice = (): Partial<FunctionNotice> => MyData.user?.json?.functionNotice ?? {};

export const isRewardTaken = ({ openid }: Trailer) => notice().rewardmap?.includes(openid) ?? false;

/** The player's record for a row of `openTrailerTask`. It exists once the reward of its trailer was taken. */
export function taskOf(id: number): TrailerTask | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.openTrailerTask, id);
  return row && notice().curTaskMap?.[row.taskid];
}

export const tasksOf = ({ taskID }: Trailer): TrailerTask[] => taskID.flatMap((id) => taskOf(id) ?? []);

export const isOver = ({ endTime }: TrailerTask) => endTime <= MyData.serverTime;

/** Whether nothing is left for the player: everything was taken, or the time is over. */
export const isThrough = (trailer: Trailer) =>
  isRewardTaken(trailer) &&
  !tasksOf(trailer).some(
    (task) => task.status === TaskState.finished || (task.status === TaskState.running && !isOver(task)),
  );

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    functionNotice?: Partial<FunctionNotice>;
  }
}
