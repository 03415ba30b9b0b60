/*
 * Gives the reward of an opened module and runs the timed tasks that come with it. Taking the
 * reward records the module and starts its tasks, count then brings their progress up to date from
 * the player's deeds, and a second request claims the finished ones. All of this is held in one
 * object per player, which goes to the client as JSON text.
 */
import { openTrailer } from "#assets/tables/openTrailer.ts";
import { openTrailerTask } from "#assets/tables/openTrailerTask.ts";
import { taskType } from "#assets/tables/taskType.ts";
import { day } from "#declarations/days.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import type { TrailerTask } from "#services/opening/trailers.ts";
import { afterEach, answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { progressOf } from "./deeds.ts";

/** In seconds: how long the tasks for a new module can be done. */
const time = day;
/**
 * The value of nOpt that asks for a reward. Requests with another value are refused.
 */
const claiming = 2;

const rows = new Map(openTrailerTask.rows.map((row) => [row.id, row]));
/**
 * Progress is stored under taskid, while the client and the trailers name a task by its row id, so
 * both lookups are needed.
 */
const rowsByKey = new Map(openTrailerTask.rows.map((row) => [row.taskid, row]));
const deeds = new Map(taskType.rows.map(({ type, task_type }) => [type, task_type]));

/** The modules whose rewards a player has taken, and what the player has done in them since. */
const noticeOf = perPlayer(() => ({
  rewardmap: [] as number[],
  curTaskMap: {} as Record<number, TrailerTask>,
}));

onEnter((player) => {
  // Counting first puts the latest progress into the data the player enters with.
  count(player);
  player.json.functionNotice = noticeOf(player);
}, Moment.server);

const tellNotice = (player: Player) =>
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_FUNCTION_NOTICE, JSON.stringify(noticeOf(player)));

/** Updates the tasks that still have time. Returns whether something has changed. */
function count(player: Player): boolean {
  let hasChanged = false;
  for (const [key, task] of Object.entries(noticeOf(player).curTaskMap)) {
    // A task that runs out of time stays running and can no longer finish. One that finished in
    // time is skipped too, so it can still be claimed later.
    if (task.status !== TaskState.running || task.endTime <= now()) continue;
    const { taskType: type, num } = rowsByKey.get(Number(key))!;
    // Progress stops at the needed number: with 1 needed and 3 done it is 1, so more deeds cause
    // no further messages.
    const process = Math.min(num, progressOf(player, deeds.get(type)!));
    hasChanged ||= process !== task.process;
    Object.assign(task, { process, status: stateOf(false, process, num) });
  }
  return hasChanged;
}
afterEach((player) => {
  if (count(player)) tellNotice(player);
});

answer(HP_proto.code.FUNCTION_GET_REWARD_C, (player, { m_nOpenId }) => {
  const { rewardmap, curTaskMap } = noticeOf(player);
  const trailer = openTrailer.rows.find(({ openid }) => openid === m_nOpenId);
  // Refuses modules without a trailer, modules still locked and rewards already taken.
  if (!trailer || !isOpen(player, m_nOpenId) || rewardmap.includes(m_nOpenId)) refuse(ReturnCode.failed);
  rewardmap.push(m_nOpenId);
  for (const id of trailer.taskID)
    curTaskMap[rows.get(id)!.taskid] = { status: TaskState.running, process: 0, endTime: now() + time };
  // Counts at once, so that the first notice already shows the progress that the deeds report.
  count(player);
  tellNotice(player);
  show(player, give(player, trailer.drop));
});

answer(HP_proto.code.FUNCTION_OPEN_TASK_C, (player, { nOpt, vecTaskID }) => {
  const { curTaskMap } = noticeOf(player);
  // Repeated, unknown and unfinished ids are dropped, and the rest is claimed. The ids [3201,
  // 3201] give one reward.
  const due = [...new Set(vecTaskID)].flatMap((id) => {
    const row = rows.get(id);
    return row && curTaskMap[row.taskid]?.status === TaskState.finished ? row : [];
  });
  if (nOpt !== claiming || !due.length) refuse(ReturnCode.failed);
  // The status changes before the reward is given, so the same task is not due again.
  for (const { taskid } of due) curTaskMap[taskid]!.status = TaskState.claimed;
  tellNotice(player);
  show(player, give(player, due.map(({ drop }) => drop).join()));
});
