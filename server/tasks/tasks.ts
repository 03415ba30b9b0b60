import { forStages } from "#assets/tables/bands.ts";
import { textOf } from "#assets/tables/item.ts";
import { task, type TaskRow } from "#assets/tables/task.ts";
import { taskTypeOf } from "#assets/tables/taskType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { Const_proto, HP_proto, type Reward_proto, type Task_proto } from "#schema/schema.ts";
import { afterEach, answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { Boxes } from "#server/services/boxes.ts";
import { give, rewardItems, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { pointItems, stateOf, TaskState } from "#declarations/tasks.ts";
import { searchTokens, Place } from "./commission.ts";
import { begins, progressOf, type Since } from "./deeds.ts";
import { Told } from "./Told.ts";

/** The state that removes an achievement from the client's list when the next one replaces it. */
const leaves = 2;

const rows = new Map(task.rows.map((row) => [row.id, row]));
/** The step before an achievement. */
const before = new Map(task.rows.map(({ id, nextId }) => [Number(nextId), id]));

/** The times at which the daily and weekly lists start again. */
const periods: Readonly<Partial<Record<number, Since>>> = {
  [TaskType.PLAYER_DAILY]: "today",
  [TaskType.GUILD_DAILY]: "today",
  [TaskType.PLAYER_WEEK]: "thisWeek",
  [TaskType.GUILD_WEEK]: "thisWeek",
};
const sinceOf = (type: number): Since => periods[type] ?? "ever";

const freshList = () => ({ begin: 0, claimed: new Set<number>(), activeValue: 0, awardIds: [] as number[] });
const listsOf = perPlayer(() => new Map<number, ReturnType<typeof freshList>>());

/**
 * The tasks that a player has claimed in a list, and the points for them. For daily and weekly lists, both are reset.
 */
function listOf(player: Player, type: number) {
  const lists = listsOf(player);
  const begin = begins[sinceOf(type)]();
  const list = lists.get(type);
  if (list?.begin === begin) return list;
  const fresh = { ...freshList(), begin };
  lists.set(type, fresh);
  return fresh;
}

export const hasClaimed = (player: Player, id: number) => listOf(player, rows.get(id)!.type).claimed.has(id);

function dataOf(player: Player, { id, type, param, task_type }: TaskRow): Task_proto.TaskData {
  const aim = Number(param);
  const schedule = Math.min(aim, progressOf(player, task_type, sinceOf(type)));
  const state = stateOf(hasClaimed(player, id), schedule, aim);
  return { taskId: id, taskType: type, schedule, state, oprState: 0 };
}

/** The tasks of today whose rewards were claimed. */
export const claimedToday = (player: Player) => listOf(player, TaskType.PLAYER_DAILY).claimed;

/** The lists whose rewards are given without a claim, and the players for whom they run. */
const unasked = new Map<number, (player: Player) => boolean>();

/** Adds a list whose rewards are given as soon as a task is done. */
export function rewardUnasked(type: TaskType, isFor: (player: Player) => boolean): void {
  unasked.set(type, isFor);
}

/** The rows of each task. If the reward depends on the player's progress, there is one for each range of stages. */
const places = new Map<number, TaskRow[]>();
for (const row of task.rows) places.set(row.place, [...(places.get(row.place) ?? []), row]);

/**
 * The row that is used for a player. It stays the same until the next login, because the client keeps all tasks that
 * it has received.
 */
const chosenOf = perPlayer(() => new Map<number, TaskRow>());

function isChosen(player: Player, row: TaskRow): boolean {
  const choices = places.get(row.place)!;
  if (choices.length === 1) return true;
  const chosen = chosenOf(player);
  if (!chosen.has(row.place)) {
    const claimed = choices.find(({ id }) => hasClaimed(player, id));
    chosen.set(row.place, claimed ?? forStages(choices, progressOf(player, "stage")));
  }
  return chosen.get(row.place) === row;
}

/** Tasks that the player can't do yet are left out. Of an achievement's steps, only the present one is included. */
function isThere(player: Player, row: TaskRow): boolean {
  const { id, type, task_type, nextId } = row;
  if (type === TaskType.ARTIFACT) return true;
  if (unasked.get(type)?.(player) === false || !isChosen(player, row)) return false;
  const last = before.get(id);
  if (last && !hasClaimed(player, last)) return false;
  if (nextId !== "-1" && hasClaimed(player, id)) return false;
  return isOpen(player, taskTypeOf(task_type).open_id);
}

function rewardDone(player: Player): void {
  for (const row of task.rows) {
    if (!unasked.has(row.type) || !isDue(player, row)) continue;
    listOf(player, row.type).claimed.add(row.id);
    give(player, row.reward);
  }
}

const toldOf = perPlayer(() => new Told<Task_proto.TaskData>(({ taskId }) => taskId));

function tellTasks(player: Player, left: readonly Task_proto.TaskData[] = []): void {
  if (!player.session) return;
  rewardDone(player);
  const there = task.rows.filter((row) => isThere(player, row)).map((row) => dataOf(player, row));
  const TaskData = [...left, ...toldOf(player).changesIn(there)];
  if (TaskData.length) player.push(HP_proto.code.TASK_INFO_SYNC_S, { TaskData });
}

function tellPoints(player: Player): void {
  const TaskBaseInfo = [TaskType.PLAYER_DAILY, TaskType.PLAYER_WEEK, TaskType.ACHIEVEMENT].map((taskType) => {
    const { activeValue, awardIds } = listOf(player, taskType);
    return { taskType, activeValue, awardIds };
  });
  player.push(HP_proto.code.TASK_BASE_SYNC_S, { TaskBaseInfo });
  const weekActive = activityOfWeek(player);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_WEEK_ACTIVE, JSON.stringify({ weekActive }));
}

export const activityOfWeek = (player: Player): number => listOf(player, TaskType.PLAYER_WEEK).activeValue;

onEnter((player) => {
  tellPoints(player);
  toldOf(player).forget();
  chosenOf(player).clear();
  tellTasks(player);
});
afterEach((player) => tellTasks(player));
onNewDay((player) => {
  tellPoints(player);
  tellTasks(player);
});

// Rewards

type Hearer = (player: Player) => void;
const hearers = new Map<number, Hearer[]>();

/** Calls a function when a player claims a task of a list. */
export function onClaim(type: number, hearer: Hearer): void {
  hearers.set(type, [...(hearers.get(type) ?? []), hearer]);
}

const isDue = (player: Player, row: TaskRow) =>
  isThere(player, row) && dataOf(player, row).state === TaskState.finished;

const pointsOf = (due: readonly TaskRow[]) => due.reduce((sum, { activeValue }) => sum + activeValue, 0);
const goodsOf = (due: readonly TaskRow[]) => due.map(({ reward: goods }) => goods);
/** Each point of a daily or weekly list also gives one experience for the season pass. */
const forPass = (points: number) => (points ? [textOf(MoneyType.WARBREAK_EXP, points)] : []);

/** Claims some tasks of a list, as far as they are finished, and gives all rewards together. */
function claim(player: Player, type: number, wanted: readonly TaskRow[]) {
  const list = listOf(player, type);
  const due: TaskRow[] = [];
  // Claimed one after the other, because the next step of an achievement may then be finished too.
  for (const row of wanted.filter((row) => row.type === type)) {
    if (!isDue(player, row)) continue;
    list.claimed.add(row.id);
    list.activeValue += row.activeValue;
    due.push(row);
  }
  if (!due.length) refuse(ReturnCode.failed);
  const left = due.filter(({ nextId }) => nextId !== "-1").map((row) => dataOf(player, row));
  for (const data of left) toldOf(player).forget(data);
  tellPoints(player);
  tellTasks(
    player,
    left.map((data) => ({ ...data, oprState: leaves })),
  );
  const points = pointsOf(due);
  const counted = points ? rewardItems(`10000_${pointItems[type]}_${points}`) : [];
  const reply = reward(player, [...goodsOf(due), ...forPass(points)].join(), counted);
  for (const hear of hearers.get(type) ?? []) hear(player);
  return reply;
}

/**
 * Returns the unclaimed rewards of a list at its end. Finished tasks also count for the chests if they were not
 * claimed. Experience for the season pass and tokens in chests are given at once, because they belong to the time that
 * is ending.
 */
export function settleList(player: Player, type: TaskType): string[] {
  const due = task.rows.filter((row) => row.type === type && isDue(player, row));
  const { activeValue, awardIds } = listOf(player, type);
  const points = pointsOf(due);
  const chests = new Boxes(type).due(activeValue + points, awardIds);
  give(player, forPass(points).join());
  chests.forEach(() => searchIn(player, type));
  return [...goodsOf(due), ...chests.map(({ awards }) => awards)];
}

/** The chests of a day contain tokens for the commission. */
function searchIn(player: Player, type: TaskType): void {
  if (type === TaskType.PLAYER_DAILY) searchTokens(player, Place.dailyTasks);
}

/** Gives items and shows them together with the new points. */
export function reward(player: Player, goods: string, counted: readonly Reward_proto.RewardItem[] = []) {
  const ShowItems = give(player, goods);
  show(player, [...ShowItems, ...counted]);
  return { RewardInfo: { ShowItems } };
}

/** Adds a list of tasks from a table of its own, which a feature manages by itself. */
interface OwnList {
  claim(player: Player, task: number): ReturnType<typeof reward>;
  openChest(player: Player, chest: number): ReturnType<typeof reward>;
}
const ownLists = new Map<number, OwnList>();

export function addList(type: TaskType, list: OwnList): void {
  ownLists.set(type, list);
}

answer(HP_proto.code.TASK_GET_AWARD_C, (player, { taskType, taskId }) => {
  const own = ownLists.get(taskType);
  return (
    own?.claim(player, taskId) ?? claim(player, taskType, [rows.get(taskId) ?? refuse(ReturnCode.failed)])
  );
});

answer(HP_proto.code.TASK_GET_AWARD_ONE_KEY, (player, { taskType }) => claim(player, taskType, task.rows));

answer(HP_proto.code.TASK_GET_ACTIVE_AWARD_C, (player, { taskType, awardId }) => {
  const own = ownLists.get(taskType);
  if (own) return own.openChest(player, awardId);
  const { activeValue, awardIds } = listOf(player, taskType);
  const due = new Boxes(taskType).due(activeValue, awardIds);
  const chest = due.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  awardIds.push(awardId);
  tellPoints(player);
  searchIn(player, taskType);
  return reward(player, chest.awards);
});
