import { ConfigType } from "#declarations/ConfigType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** What new modules have for the player: a reward for each, then some tasks for a time. */

/** The player's record of a task. */
export interface TrailerTask {
  status: TaskState;
  process: number;
  /** When it runs out, in seconds. */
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

/** The record of a row of `openTrailerTask`, once its trailer's reward was taken. */
export function taskOf(id: number): TrailerTask | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.openTrailerTask, id);
  return row && notice().curTaskMap?.[row.taskid];
}

export const tasksOf = ({ taskID }: Trailer): TrailerTask[] => taskID.flatMap((id) => taskOf(id) ?? []);

export const isOver = ({ endTime }: TrailerTask) => endTime <= MyData.serverTime;

/** Nothing of it waits for the player any more: all was taken, or there is no time left. */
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
