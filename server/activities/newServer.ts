/*
 * Runs two programmes of seven days, one after the other, for each role: 102 on its days 1 to 7
 * and 210 on its days 8 to 14. Both come from runProgramme, which keeps its own state per player
 * and returns the functions that the requests at the end call. Deeds raise the progress of tasks,
 * claimed tasks give points, and points open boxes, while rows without a type are gifts to buy.
 * Entering and each new day lead to beginDay, which tells the client the news or, after the last
 * day, mails what is left.
 */
import { activity102 } from "#assets/tables/activity102.ts";
import { activity210 } from "#assets/tables/activity210.ts";
import type { ProgrammeRow } from "#assets/tables/newServer/programme.ts";
import { type Deed, taskType } from "#assets/tables/taskType.ts";
import { day, midnight } from "#declarations/days.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { HP_proto, type Task_proto } from "#schema/schema.ts";
import { afterEach, answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { Boxes } from "#server/services/boxes.ts";
import { give, show, take } from "#server/services/goods.ts";
import { countIn, progressOf } from "#server/tasks/deeds.ts";
import { addList, reward } from "#server/tasks/tasks.ts";
import { Told } from "#server/tasks/Told.ts";
import { runActivity } from "./activities.ts";
import { sendLeft } from "./leftRewards.ts";

const { code } = HP_proto;
/**
 * Leads from the type number in a programme row to the deed whose progress is read.
 */
const deeds = new Map(taskType.rows.map(({ type, task_type }) => [type, task_type]));

const lastDay = 7;
/**
 * The page decides how progress is measured: by visits, by deeds since the start, or, on other
 * pages, by overall progress.
 */
const [loginPage, taskPage] = [1, 3];
/**
 * An id is made of day, page and number: 20_103 is day 2, page 1.
 */
const dayOf = ({ id }: ProgrammeRow) => Math.floor(id / 10_000);
const pageOf = ({ id }: ProgrammeRow) => Math.floor((id % 10_000) / 100);

/**
 * What differs between the two programmes. Rows with a type are tasks, rows without one are gifts.
 */
interface Programme {
  activity: number;
  /** The day after the role's creation on which it starts. */
  begins: number;
  rows: readonly ProgrammeRow[];
  /** Its list of tasks, and the type in the table `awardBase` of the boxes for their points. */
  list: TaskType;
  boxes: number;
  /**
   * Used both for the push at the start of a day and for the answer when the client asks.
   */
  info: typeof code.ACTIVITY_102_INFO_C | typeof code.ACTIVITY_SEVEN_DAYS_INFO;
  /**
   * Carries just the tasks that have changed since the client was last told.
   */
  tasks: typeof code.TASK_INFO_SYNC_S | typeof code.ACTIVITY210_TASK_INFO_SYNC;
}

/** An activity of seven days for each player. The days are counted from the creation of the role. */
function runProgramme({ activity, begins, rows, list, boxes, info, tasks: news }: Programme) {
  const tasks = rows.filter(({ type }) => type);
  const chests = new Boxes(boxes);
  // Days change at midnight, so a role created in the afternoon has a shorter first day. With
  // begins at 8 the start lies seven days after the midnight of the creation day.
  const begin = ({ info: { genTime } }: Player) => midnight(genTime) + (begins - 1) * day;
  // Gives 1 on the first day and 0 or less before it: for the second programme the creation day is
  // -6.
  const today = (player: Player) => Math.floor((now() - begin(player)) / day) + 1;
  const isOn = (player: Player) => today(player) >= 1 && today(player) <= lastDay;

  const stateBy = perPlayer(() => ({
    /** What the player has done since the start of the activity. */
    counts: new Map<Deed, number>(),
    visits: new Set<number>(),
    claimed: new Set<number>(),
    bought: [] as number[],
    opened: [] as number[],
    isOver: false,
  }));
  // There is no upper limit of days here, because sendRest still reads the counts on day 8 or
  // later. Its flag isOver ends the counting.
  const isCounting = (player: Player) => today(player) >= 1 && !stateBy(player).isOver;
  // Outside the counting time a fresh map is handed out, so deeds leave no trace and reading gives
  // nothing.
  const done = countIn((player) => (isCounting(player) ? stateBy(player).counts : new Map()));

  // Pass tasks only, since a gift has no deed to look up. A login task is 1 if the player was
  // there on that very day, otherwise 0. Other progress is cut at the goal: 8 of 5 is shown as 5.
  function reached(player: Player, row: ProgrammeRow): number {
    if (pageOf(row) === loginPage) return Number(stateBy(player).visits.has(dayOf(row)));
    const reader = pageOf(row) === taskPage ? done : progressOf;
    return Math.min(row.param, reader(player, deeds.get(row.type)!));
  }

  // The state is worked out anew from the claims and the progress, so nothing has to be updated
  // when a deed happens.
  function dataOf(player: Player, row: ProgrammeRow): Task_proto.TaskData {
    const schedule = reached(player, row);
    const state = stateOf(stateBy(player).claimed.has(row.id), schedule, row.param);
    return { taskId: row.id, taskType: list, schedule, state, oprState: 0 };
  }

  // Messages to the client

  const infoOf = (player: Player) => ({
    days: Math.max(0, today(player)),
    gotAwards: isOn(player) ? stateBy(player).bought : [],
  });

  // Points are summed from the claimed tasks and not stored, so they cannot differ from the
  // claims.
  function pointsOf(player: Player): number {
    const { claimed } = stateBy(player);
    return tasks.reduce((sum, { id, activeValue }) => sum + (claimed.has(id) ? activeValue : 0), 0);
  }

  function tellPoints(player: Player): void {
    const points = { taskType: list, activeValue: pointsOf(player), awardIds: stateBy(player).opened };
    player.push(code.TASK_BASE_SYNC_S, { TaskBaseInfo: [points] });
  }

  // Remembers per player what the client has been told, by task, so that tellTasks can leave out
  // what is unchanged.
  const toldOf = perPlayer(() => new Told<Task_proto.TaskData>(({ taskId }) => taskId));

  function tellTasks(player: Player): void {
    const TaskData = toldOf(player).changesIn(tasks.map((row) => dataOf(player, row)));
    if (TaskData.length) player.push(news, { TaskData });
  }

  function beginDay(player: Player): void {
    player.push(info, infoOf(player));
    // Happens at each login after the end too. The flag isOver makes the repeats harmless.
    if (today(player) > lastDay) sendRest(player);
    if (!isOn(player)) return;
    // Must come before tellTasks, or today's login task would be sent as unfinished.
    stateBy(player).visits.add(today(player));
    tellPoints(player);
    tellTasks(player);
  }

  /** Sends unclaimed rewards by mail to players who have logged in during these days. */
  function sendRest(player: Player): void {
    const state = stateBy(player);
    if (state.isOver) return;
    // Has to be read before isOver is set, since the counted deeds read as empty after that.
    const due = tasks.filter((row) => dataOf(player, row).state === TaskState.finished);
    // Marks the tasks first, so that their points count for the boxes in the next step.
    for (const { id } of due) state.claimed.add(id);
    const open = chests.due(pointsOf(player), state.opened);
    state.isOver = true;
    const left = [...due.map(({ reward: goods }) => goods), ...open.map(({ awards }) => awards)];
    // A player without a visit gets no letter, but the programme is closed for him all the same.
    if (state.visits.size) sendLeft(player, activity, left.join());
  }

  // A new session knows nothing yet, so the memory is cleared and the full list is sent again.
  onEnter((player) => {
    toldOf(player).forget();
    beginDay(player);
  });
  onNewDay(beginDay);
  // Any request may have moved a task on, so the changes are looked for after each one.
  afterEach((player) => {
    if (isOn(player)) tellTasks(player);
  });
  // The end is the midnight after the seventh day. Outside the seven days the activity is not
  // listed.
  runActivity(activity, (player) => (isOn(player) ? begin(player) + lastDay * day : undefined));
  inform(info, infoOf);

  // Requests of the player

  /**
   * Returns a row that belongs to a day that has come. Refuses the request for later days, or if the activity is over.
   */
  function due(player: Player, id: number): ProgrammeRow {
    const row = rows.find((one) => one.id === id);
    if (!isOn(player)) refuse(ReturnCode.activityOver);
    if (!row) refuse(ReturnCode.failed);
    // Earlier days stay open: on day 3 the rows of days 1 to 3 pass and day 4 is refused.
    if (dayOf(row) > today(player)) refuse(ReturnCode.notYet);
    return row;
  }

  function claim(player: Player, id: number) {
    const row = due(player, id);
    // A gift must go through buy, otherwise it would be given without payment.
    if (!row.type) refuse(ReturnCode.failed);
    const { state } = dataOf(player, row);
    if (state === TaskState.claimed) refuse(ReturnCode.alreadyTaken);
    if (state === TaskState.running) refuse(ReturnCode.notYet);
    // The claim is entered before tellPoints, which computes the sum from it.
    stateBy(player).claimed.add(id);
    tellPoints(player);
    return reward(player, row.reward);
  }

  function openChest(player: Player, id: number) {
    const chest = chests.rows.find((one) => one.id === id);
    if (!isOn(player)) refuse(ReturnCode.activityOver);
    if (!chest) refuse(ReturnCode.failed);
    const { opened } = stateBy(player);
    if (opened.includes(id)) refuse(ReturnCode.alreadyTaken);
    // Points are compared and not spent, so one sum can open several boxes.
    if (pointsOf(player) < Number(chest.params)) refuse(ReturnCode.notYet);
    opened.push(id);
    tellPoints(player);
    return reward(player, chest.awards);
  }
  addList(list, { claim, openChest });

  // Tasks are turned away here, as gifts are in claim. Each gift can be bought once.
  function buy(player: Player, id: number) {
    const { type, limitVip, cost, reward: goods } = due(player, id);
    const { bought } = stateBy(player);
    if (type || player.info.VipLevel < limitVip) refuse(ReturnCode.failed);
    if (bought.includes(id)) refuse(ReturnCode.soldOut);
    // Payment comes before the entry in bought, so a player who cannot pay does not lose the gift.
    take(player, cost);
    bought.push(id);
    show(player, give(player, goods));
    return infoOf(player);
  }
  return { claim, buy };
}

const first = runProgramme({
  activity: 102,
  begins: 1,
  rows: activity102.rows,
  list: TaskType.SEVEN_DAY,
  boxes: 3,
  info: code.ACTIVITY_102_INFO_C,
  tasks: code.TASK_INFO_SYNC_S,
});
answer(code.ACTIVITY_102_GET_AWARD_C, (player, { awardId }) => first.buy(player, awardId));

const second = runProgramme({
  activity: 210,
  begins: 8,
  rows: activity210.rows,
  list: TaskType.ACTIVITY_TASK_SEVEN_DAYS,
  boxes: 8,
  info: code.ACTIVITY_SEVEN_DAYS_INFO,
  tasks: code.ACTIVITY210_TASK_INFO_SYNC,
});
answer(code.ACTIVITY_SEVEN_DAYS_AWARD, (player, { awardId }) => second.buy(player, awardId));
// The second programme's tasks have a request of their own, besides the shared one served through
// addList.
answer(code.TASK_GET_ACTIVITY210_AWARD, (player, { taskId }) => second.claim(player, taskId));
