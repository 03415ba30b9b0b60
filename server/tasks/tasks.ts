import { task, type TaskRow } from "#assets/tables/task.ts";
import { taskType } from "#assets/tables/taskType.ts";
import { HP_proto, type Task_proto } from "#schema/schema.ts";
import { afterEach, answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { progressOf } from "./deeds.ts";

/** The kinds of task lists that everybody has: daily, weekly and achievements. */
const lists = [1, 2, 3];

enum State {
  running,
  finished,
  claimed,
}

/** The claimed tasks, and how far the player was told that each task is. */
const tasksOf = perPlayer(() => ({
  lists: lists.map((taskType): Task_proto.TaskBaseInfo => ({ taskType, activeValue: 0, awardIds: [] })),
  claimed: new Set<number>(),
  told: new Map<number, string>(),
}));

const deeds = new Map(taskType.rows.map((row) => [row.type, row.task_type]));

const rows = new Map(task.rows.map((row) => [row.id, row]));

function dataOf(player: Player, { id, type, param, oldTaskType }: TaskRow): Task_proto.TaskData {
  const aim = Number(param);
  const schedule = Math.min(aim, progressOf(player, deeds.get(oldTaskType)!));
  const isClaimed = tasksOf(player).claimed.has(id);
  const state = isClaimed ? State.claimed : schedule < aim ? State.running : State.finished;
  return { taskId: id, taskType: type, schedule, state, oprState: 0 };
}

/** The tasks that are no longer as the player was told. */
function changesFor(player: Player): Task_proto.TaskData[] {
  const { told } = tasksOf(player);
  const changed = task.rows
    .map((row) => dataOf(player, row))
    .filter((data) => told.get(data.taskId) !== JSON.stringify(data));
  for (const data of changed) told.set(data.taskId, JSON.stringify(data));
  return changed;
}

onEnter((player) => {
  player.push(HP_proto.code.TASK_BASE_SYNC_S, { TaskBaseInfo: tasksOf(player).lists });
  tasksOf(player).told.clear();
  player.push(HP_proto.code.TASK_INFO_SYNC_S, { TaskData: changesFor(player) });
});

afterEach((player) => {
  // Whoever has not entered the game yet gets everything then.
  if (!tasksOf(player).told.size) return;
  const TaskData = changesFor(player);
  if (TaskData.length) player.push(HP_proto.code.TASK_INFO_SYNC_S, { TaskData });
});

export const hasClaimed = (player: Player, id: number) => tasksOf(player).claimed.has(id);

type Hearer = (player: Player) => void;
const hearers = new Map<number, Hearer[]>();

/** For what follows when a player claims a task of a list. */
export function onClaim(type: number, hearer: Hearer): void {
  hearers.set(type, [...(hearers.get(type) ?? []), hearer]);
}

answer(HP_proto.code.TASK_GET_AWARD_C, (player, { taskType, taskId }) => {
  const row = rows.get(taskId);
  if (row?.type !== taskType || dataOf(player, row).state !== State.finished) refuse(ReturnCode.failed);
  tasksOf(player).claimed.add(taskId);
  const ShowItems = give(player, row.reward);
  show(player, ShowItems);
  for (const hear of hearers.get(taskType) ?? []) hear(player);
  return { RewardInfo: { ShowItems } };
});
