/*
 * Keeps the tavern tasks of each player and answers the requests to list, refresh, start, speed up
 * and collect them. A task goes from ready to running to done inside one list per player and
 * leaves it when its reward is collected, while a refresh replaces just the ready ones. Running
 * tasks are ended by settle, which is called on entering, by a timer and before lists, payments
 * and rewards are handled, so it has to cope with being called again. Heroes are marked as away at
 * the start of a task, and settle removes the mark.
 */
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { expedition, type ExpeditionRow } from "#assets/tables/expedition.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto, Voyage_proto } from "#schema/schema.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { heroesOf, heroOf, sendHeroes } from "#server/heroes/heroes.ts";
import { amountOf, give, oneOf, show, take, together } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { holds, Right } from "#server/services/rights.ts";
import { onChances } from "./chances.ts";
import { searchTokens, Place } from "./commission.ts";
import { did } from "./deeds.ts";

/**
 * The numbers are sent to the client inside the tasks, so their order matters: running is 2 and
 * done is 3.
 */
enum State {
  ready = 1,
  running,
  done,
}

/** How many tasks are offered at once, and how many free refreshes there are per day. */
const offers = 5;
const freeRefreshes = 2;
/**
 * A price text consists of a type, an id and a count. This one takes a single ticket, and the next
 * takes 30 of its money.
 */
const ticket = `30000_${MoneyType.qingbaoshuaxinjuan}_1`;
const refreshPrice = `10000_${MoneyType.DIADOM}_30`;

const rows = new Map(expedition.rows.map((row) => [row.id, row]));
const cards = new Map(card.rows.map((row) => [row.id, row]));
/**
 * A hero refers to a row of this table and not to a number of stars, so the number has to be
 * looked up.
 */
const stars = new Map(cardStar.rows.map(({ id, star }) => [id, star]));

const campOf = ({ DefId }: CardInfo) => Number(cards.get(DefId)!.camp);
const starOf = ({ StarDefId }: CardInfo) => stars.get(StarDefId)!;
const isFighter = ({ DefId }: CardInfo) => cards.get(DefId)!.type !== 0;

/** The tasks of each player, and how many there have ever been. */
const tavernOf = perPlayer(() => ({ tasks: [] as Voyage_proto.VoyageItem[], count: 0 }));

/**
 * Reads the first part of the cost, which is compared with the player's points below.
 */
const priceOf = ({ VoyageId }: Voyage_proto.VoyageItem) => together(rows.get(VoyageId)!.cost)[0]!.count;

// The player can start as many tasks as there are points for.
onChances("tavernTasks", (player) => {
  // The points are spent in list order. With 10 points and prices of 4, 5 and 3, the rest is 6, 1
  // and -2, so two tasks count.
  let points = amountOf(player, MoneyType.XUANSHANGJIFEN);
  const offered = tavernOf(player).tasks.filter((task) => task.State === State.ready);
  return offered.filter((task) => (points -= priceOf(task)) >= 0).length;
});

/**
 * The first number is what is left of the free refreshes. The second grows with paid refreshes
 * too, because it decides which refresh of the day gets the certain quality.
 */
const refreshesOf = perDay(() => ({ free: freeRefreshes, count: 0 }));

/** With the privilege, one task of each day has at least this quality. */
const certain: Readonly<Record<number, readonly [Right, quality: number]>> = {
  1: [Right.firstTask, 3],
  3: [Right.thirdTask, 4],
};

// Offers

function drawn(least = 0): ExpeditionRow {
  // The rows are given the form of drop entries so that oneOf can choose among them. Just itemID
  // is read from the result, so type and count are fillers.
  const entries = expedition.rows
    .filter(({ quality }) => quality >= least)
    .map(({ id, rate }) => ({ type: 0, itemID: id, count: 1, rate }));
  return rows.get(oneOf(entries).itemID)!;
}

/** Chooses camps of which the player has heroes, so that the task can be done. */
function campsFor(player: Player, { cardNum }: ExpeditionRow): number[] {
  const heroes = [...heroesOf(player).byId.values()].filter(isFighter);
  // For larger teams, one place has no condition, so that it can be used for the hero with the needed star.
  const asked = Math.max(1, cardNum - 1);
  // Heroes are drawn without putting them back, so a camp is asked for twice only if the player
  // has two heroes of it. A task for three heroes asks for two camps, but for one if the player
  // has a single fighter, and for none without fighters.
  return Array.from({ length: Math.min(asked, heroes.length) }, () => {
    const [hero] = heroes.splice(Math.floor(Math.random() * heroes.length), 1);
    return campOf(hero!);
  }).toSorted();
}

/** Replaces the tasks that were not started. */
function offer(player: Player, least = 0): void {
  const tavern = tavernOf(player);
  const begun = tavern.tasks.filter(({ State: state }) => state !== State.ready);
  const offered = Array.from({ length: offers }, (_, place) => {
    // The least quality applies to the first of the five places. The others are drawn from all
    // rows.
    const row = drawn(place ? 0 : least);
    // The default message supplies the fields that matter only after the start. The count never
    // goes back, so an id is not used twice for a player, even after its task was replaced.
    return {
      ...Voyage_proto.VoyageItem(),
      TaskId: ++tavern.count,
      VoyageId: row.id,
      State: State.ready,
      CampId: campsFor(player, row),
    };
  });
  tavern.tasks = [...begun, ...offered];
}

/** Refuses the request if the tavern is locked. */
function needOpen(player: Player): void {
  if (!isOpen(player, ModuleId.TAVERN)) refuse(ReturnCode.failed);
}

/**
 * Expects that the caller has checked the lock and taken the price, since nothing here can refuse
 * the refresh for lack of either.
 */
function refresh(player: Player): { success: boolean } {
  did(player, "tavernRefreshes");
  // The count is raised before the lookup, so the first refresh of a day finds entry 1 and the
  // third entry 3. The second finds nothing, and the empty list leaves the least quality at 0.
  const [right, quality] = certain[++refreshesOf(player).count] ?? [];
  offer(player, right && holds(player, right) ? quality : 0);
  return { success: true };
}

function tellRefreshes(player: Player): void {
  player.push(HP_proto.code.STATE_INFO_SYNC_S, { voyageTimes: refreshesOf(player).free });
}
onEnter(tellRefreshes);
onNewDay(tellRefreshes);

answer(HP_proto.code.TASK_VOYAGE_REFRESH_FREE_C, (player) => {
  needOpen(player);
  const refreshes = refreshesOf(player);
  if (!refreshes.free) refuse(ReturnCode.notEnough);
  refreshes.free--;
  tellRefreshes(player);
  return refresh(player);
});

for (const [id, price] of [
  [HP_proto.code.TASK_VOYAGE_REFRESH_PROP_C, ticket],
  [HP_proto.code.TASK_VOYAGE_REFRESH_DIAMONDS_C, refreshPrice],
] as const) {
  inform(id, (player) => {
    needOpen(player);
    // Payment comes first, so a player who cannot pay keeps the present offers and the refresh is
    // not counted.
    take(player, price);
    return refresh(player);
  });
}

// Heroes on tasks

function setAway(player: Player, ids: readonly string[], isVoyage: 0 | 1): void {
  const heroes = ids.map((id) => heroOf(player, id));
  for (const hero of heroes) hero.isVoyage = isVoyage;
  // The heroes of one task go to the client together in a single message.
  sendHeroes(player, heroes);
}

/** Ends the tasks whose time is over, so that their heroes are free again. */
function settle(player: Player): void {
  // The end itself counts as over, which the paid finish relies on when it sets the end to the
  // present second.
  const over = tavernOf(player).tasks.filter((task) => task.State === State.running && task.Endtime <= now());
  // A second call finds no running task that is over, so the client gets no empty notice.
  if (!over.length) return;
  for (const task of over) {
    task.State = State.done;
    setAway(player, task.CardId, 0);
  }
  player.push(HP_proto.code.TASK_VOYAGE_FINISH_NOTICE_S, { TaskId: over.map(({ TaskId }) => TaskId) });
}
// Covers tasks whose time ran out before the player entered.
onEnter(settle, Moment.server);

for (const [id, state] of [
  [HP_proto.code.TASK_VOYAGE_LIST_READY_C, State.ready],
  [HP_proto.code.TASK_VOYAGE_LIST_START_C, State.running],
  [HP_proto.code.TASK_VOYAGE_LIST_FINISH_C, State.done],
] as const) {
  answer(id, (player) => {
    // Tasks that have just ended must change their state before the filter, or they would still be
    // listed as running.
    settle(player);
    // The count stays above zero after the first offer. A player who has started all five tasks
    // therefore gets new ones by a refresh and not by asking for the list.
    if (!tavernOf(player).count) offer(player);
    return { item: tavernOf(player).tasks.filter((task) => task.State === state) };
  });
}

/** Returns a task of the player that has this state. Refuses the request if there is none. */
const taskOf = (player: Player, id: number, state: State) =>
  tavernOf(player).tasks.find((task) => task.TaskId === id && task.State === state) ??
  refuse(ReturnCode.failed);

answer(HP_proto.code.TASK_VOYAGE_DISPATCH_C, (player, { TaskId, CardId }) => {
  needOpen(player);
  const task = taskOf(player, TaskId, State.ready);
  const row = rows.get(task.VoyageId)!;
  // A hero sent twice counts once, so repeating an id cannot fill a second place.
  const heroes = [...new Set(CardId)].map((id) => heroOf(player, id));
  const fitting = heroes.filter((hero) => task.CampId.includes(campOf(hero))).length;
  // Fewer heroes than cardNum are accepted if the other conditions hold. An empty team fails at
  // the last one, because it has no hero with the needed star.
  const isAllowed =
    heroes.length <= row.cardNum &&
    heroes.every((hero) => isFighter(hero) && !hero.isVoyage) &&
    fitting >= task.CampId.length &&
    heroes.some((hero) => starOf(hero) >= row.star);
  if (!isAllowed) refuse(ReturnCode.failed);
  // The points are taken after the checks and before the first change, so a refused payment leaves
  // the task ready and the heroes free.
  take(player, row.cost);
  const ids = heroes.map(({ Id }) => Id);
  Object.assign(task, { State: State.running, CardId: ids, Endtime: now() + row.time });
  setAway(player, ids, 1);
  // The timer settles whatever is over then and is not tied to this task. If the task was finished
  // early, the timer finds nothing to do for it.
  at(task.Endtime, () => settle(player));
  return { TaskId, Success: true };
});

answer(HP_proto.code.TASK_VOYAGE_SPEED_C, (player, { taskId }) => {
  // A task whose time has just run out becomes done here, so the lookup below refuses it and the
  // player does not pay.
  settle(player);
  const task = taskOf(player, taskId, State.running);
  // The price is taken once per started hour: with 5400 seconds left, 1.5 is rounded up to 2.
  take(player, rows.get(task.VoyageId)!.speedUpCost, Math.ceil((task.Endtime - now()) / 3600));
  // Moving the end to the present lets settle finish the task in the usual way, with free heroes
  // and a notice.
  task.Endtime = now();
  settle(player);
});

// Rewards

function collect(player: Player, tasks: readonly Voyage_proto.VoyageItem[]): { TaskId: number[] } {
  const tavern = tavernOf(player);
  // The tasks leave the list before the reward is given, so a repeated request no longer finds
  // them.
  tavern.tasks = tavern.tasks.filter((task) => !tasks.includes(task));
  const kinds = tasks.map(({ VoyageId }) => rows.get(VoyageId)!);
  // The reward texts are joined with commas into one, so several tasks lead to one display.
  show(player, give(player, kinds.map(({ reward }) => reward).join()));
  did(player, "tavernTasks", tasks.length);
  // Besides the total above, each task counts for its quality, so one of quality 4 adds to
  // tavern4. Tokens are searched for once per task.
  for (const { quality } of kinds) {
    did(player, `tavern${quality}`);
    searchTokens(player, Place.tavern);
  }
  return { TaskId: tasks.map(({ TaskId }) => TaskId) };
}

answer(HP_proto.code.TASK_VOYAGE_GET_REWARD_C, (player, { TaskId }) => {
  // Makes a task collectable in the second it ends, even if its timer has not run yet.
  settle(player);
  collect(player, [taskOf(player, TaskId, State.done)]);
  return { TaskId };
});

answer(HP_proto.code.TASK_VOYAGE_GET_REWARD_ALL_C, (player) => {
  settle(player);
  const done = tavernOf(player).tasks.filter((task) => task.State === State.done);
  // The last task may just have been collected automatically.
  return done.length ? collect(player, done) : { TaskId: [] };
});
