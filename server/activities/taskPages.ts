/*
 * Runs the activities whose rewards hang on tasks, and keeps a page for each: its rows, whether it
 * is on, the progress and the claimed ids. Most pages follow runs of the calendar and count deeds
 * from the start of the run, while the level race follows the age of each account. Requests,
 * pushes and the mail at the end work on pages alone and need not know this difference. A task's
 * state is never stored but derived from progress and claims each time, so a claim must be entered
 * in the set before anything else looks.
 */
import * as tables from "#assets/tables/activityTasks.ts";
import { type Deed, taskTypeOf } from "#assets/tables/taskType.ts";
import { day, endOfDay, midnight } from "#declarations/days.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { HP_proto, type Task_proto } from "#schema/schema.ts";
import { afterEach, answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { countIn, progressOf } from "#server/tasks/deeds.ts";
import { Told } from "#server/tasks/Told.ts";
import { runActivity } from "./activities.ts";
import { activityRun } from "./calendar.ts";
import { sendLeft } from "./leftRewards.ts";

/**
 * Activities that consist of tasks. The server counts what players do during the activity. Each task has one reward.
 */

const { code } = HP_proto;
type Row = tables.ActivityTaskRow;

/**
 * Both functions take the player, because the level race ends on a different day for each one.
 * Pages of the calendar ignore the player in isOn.
 */
interface TaskPage {
  rows: readonly Row[];
  isOn(player: Player): boolean;
  reached(player: Player, deed: Deed): number;
  /** The ids of tasks whose rewards were taken. */
  claimed(player: Player): Set<number>;
}

/**
 * Filled while the module loads. The key is the activity's id, which the client sends with its
 * requests.
 */
const pages = new Map<number, TaskPage>();

for (const [activity, { rows }] of [
  [105, tables.activity105],
  [204, tables.activity204],
  [205, tables.activity205],
  [206, tables.activity206],
  [207, tables.activity207],
  [208, tables.activity208],
  [209, tables.activity209],
] as const) {
  // The distinct features of the game that the tasks belong to. One open feature is enough to show
  // the page.
  const ways = new Set(rows.map(({ task_type }) => taskTypeOf(task_type).open_id));
  // Only shows tasks if the player can already do some of them.
  const run = activityRun(activity, {
    isFor: (player) => [...ways].some((way) => isOpen(player, way)),
    settle: (player) => endFor(player, activity),
  });
  // The counts belong to the run, like the claimed ids below, so both start empty in the next one
  // and the same tasks can be earned again.
  const reached = countIn(run.perRun(() => new Map()));
  pages.set(activity, { rows, isOn: () => run.isOn(), reached, claimed: run.perRun(() => new Set()) });
}

/** The race for levels takes place in the first days of each player. */
const raceDays = 14;
/**
 * Counts from the midnight before the account was made, so the first day is a full one. An account
 * made at 18:00 has a race of 13 days and 6 hours.
 */
const endOfRace = ({ info }: Player) => midnight(info.genTime) + raceDays * day;
runActivity(104, endOfRace);
pages.set(104, {
  rows: tables.activity104.rows,
  // The race ends at that very moment: at exactly endOfRace it is off.
  isOn: (player) => now() < endOfRace(player),
  reached: progressOf,
  claimed: perPlayer(() => new Set()),
});

atEndOf(endOfDay, (player) => {
  // True on the last day of the player's race only, so the rewards that are left are mailed once.
  if (endOfRace(player) === endOfDay(now())) endFor(player, 104);
});

function dataOf(player: Player, page: TaskPage, { id, type, task_type, param }: Row): Task_proto.TaskData {
  // Progress is cut at the goal, so 70 deeds for a goal of 50 show as 50 of 50.
  const schedule = Math.min(param, page.reached(player, task_type));
  const state = stateOf(page.claimed(player).has(id), schedule, param);
  return { taskId: id, taskType: type, schedule, state, oprState: 0 };
}

const tasksOf = (player: Player, page: TaskPage) => page.rows.map((row) => dataOf(player, page, row));
/**
 * Finished means that the goal is reached and the reward not yet taken, so a row leaves this list
 * once its id is in the claimed set.
 */
const dueOf = (player: Player, page: TaskPage) =>
  page.rows.filter((row) => dataOf(player, page, row).state === TaskState.finished);

/**
 * Rewards are texts, and joined by commas they can be given or mailed as one.
 */
const rewardsOf = (rows: readonly Row[]) => rows.map(({ reward }) => reward).join();

/** Sends unclaimed rewards by mail. */
function endFor(player: Player, activity: number): void {
  const page = pages.get(activity)!;
  const due = dueOf(player, page);
  // Marks the tasks before the mail goes out, so that they are no longer due and cannot be paid a
  // second time.
  for (const { id } of due) page.claimed(player).add(id);
  sendLeft(player, activity, rewardsOf(due));
}

// The client stores all tasks, because their red dots depend on them.

const toldOf = perPlayer(() => new Told<Task_proto.TaskData>(({ taskId }) => taskId));

function tellTasks(player: Player): void {
  const running = [...pages.values()].filter((page) => page.isOn(player));
  // Sends only the tasks that differ from what this client was last told. Pages that are off are
  // left out.
  const TaskData = toldOf(player).changesIn(running.flatMap((page) => tasksOf(player, page)));
  if (TaskData.length) player.push(code.TASK_INFO_SYNC_S, { TaskData });
}

// A client that has just entered knows no tasks, so what it was told before is forgotten and the
// full list goes out. Without a session there is nobody to tell.
onEnter((player) => {
  if (!player.session) return;
  toldOf(player).forget();
  tellTasks(player);
});
// Requests can change progress in many places, so the comparison runs after them instead of in
// each place. A new day can open or close pages without a request.
afterEach(tellTasks);
onNewDay(tellTasks);

// Requests

function pageOf(player: Player, activity: number): TaskPage {
  // An unknown id fails, while a known activity that is off is reported as over.
  const page = pages.get(activity) ?? refuse(ReturnCode.failed);
  return page.isOn(player) ? page : refuse(ReturnCode.activityOver);
}

inform(code.ACTIVITY_TASK_ACTIVITY_INFO_C, (player, { activityId }) => ({
  taskData: tasksOf(player, pageOf(player, activityId)),
}));

/** Gives the rewards of all tasks together. */
function claim(player: Player, page: TaskPage, rows: readonly Row[]): void {
  // The ids go in before the goods, so whatever giving sets off already sees these tasks as
  // claimed.
  for (const { id } of rows) page.claimed(player).add(id);
  show(player, give(player, rewardsOf(rows)));
}

answer(code.ACTIVITY_TASK_ACTIVITY_AWARD_C, (player, { activityId, taskId }) => {
  const page = pageOf(player, activityId);
  const row = page.rows.find(({ id }) => id === taskId) ?? refuse(ReturnCode.failed);
  // Two of the three states are refused with their own codes, so only a finished task gets to the
  // claim.
  const { state } = dataOf(player, page, row);
  if (state === TaskState.running) refuse(ReturnCode.notYet);
  if (state === TaskState.claimed) refuse(ReturnCode.alreadyTaken);
  claim(player, page, [row]);
});

answer(code.ACTIVITY_TASK_ACTIVITY_AWARD_ONE_KEY, (player, { activityId }) => {
  const page = pageOf(player, activityId);
  const due = dueOf(player, page);
  // This also answers a player who has claimed everything, as there is no single task to call
  // already taken.
  if (!due.length) refuse(ReturnCode.notYet);
  claim(player, page, due);
});
