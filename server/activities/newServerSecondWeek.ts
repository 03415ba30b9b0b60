/*
 * Handles the rewards of days 8 to 14 after the server's opening. The counts of a player's deeds
 * and the marks of what was taken go to the client as one block, and the server checks the same
 * numbers again when a reward is requested. Each task, gift or box taken leaves a mark under its
 * id, and the number of marks from tasks and gifts opens the boxes. At the end, players who logged
 * in during the week are sent what they had earned but not claimed.
 */
import { activitySevenDay2, type SecondWeekRow } from "#assets/tables/activitySevenDay2.ts";
import { activitySevenDayPrize2 } from "#assets/tables/activitySevenDayPrize2.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEnd } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { give, show, take } from "#server/services/goods.ts";
import { opened } from "#server/services/player.ts";
import { addBlock } from "#server/tasks/counts.ts";
import { progressOf } from "#server/tasks/deeds.ts";
import { sendLeft } from "./leftRewards.ts";

/**
 * The activity of the server's second week. Its days are the same for all players. The client counts the progress by
 * itself.
 */

const week = 7;
/**
 * Two weeks after the opening, which is the moment when the second week is over.
 */
const end = opened + 2 * week * day;
/**
 * Exactly seven days after the opening this is 7 + 1 - 7 = 1. In the first week it is 0 or less.
 */
const today = () => Math.floor((now() - opened) / day) + 1 - week;
const isOn = () => today() >= 1 && today() <= week;

/**
 * In the marks the presence of a key is what counts, with 1 as its value. The counts by quality
 * and star use the same shape.
 */
type Marks = Record<number, number>;
const stateOf = perPlayer(() => ({
  /** The days on which the player has logged in (starting at 0), and the tasks, gifts and boxes that were taken. */
  loginMap: {} as Marks,
  recvMap2: {} as Marks,
  progressRecvMap2: {} as Marks,
}));

const qualities = [1, 2, 3, 4, 5, 6];
const stars = [4, 5];

/**
 * Reading the marks also enters today's login, as long as the week runs and the player is online.
 * The first day has the key 0.
 */
function marksOf(player: Player) {
  const marks = stateOf(player);
  if (isOn() && player.session) marks.loginMap[today() - 1] = 1;
  return marks;
}

/**
 * The keys are what the client expects, and the values are read from the deeds at each call, so
 * nothing is stored here.
 */
const countsOf = (player: Player) => ({
  friendGiveHeartCount: progressOf(player, "friendGifts"),
  topGetCardCount: progressOf(player, "highDraws"),
  pubFlushCount: progressOf(player, "tavernRefreshes"),
  pubTaskColorMap: Object.fromEntries(
    qualities.map((quality) => [quality, progressOf(player, `tavern${quality}`)]),
  ) as Marks,
  cardStarMap: Object.fromEntries(stars.map((star) => [star, progressOf(player, `star${star}`)])) as Marks,
});

addBlock({
  name: "createUser7Day",
  change: Const_proto.UpdatePlayerAttrType.UPDATE_CREATE_USER7_DAY_DATA,
  counts: countsOf,
  state: marksOf,
});

/** The player's progress for each kind of task. */
const counted: Readonly<Record<number, (player: Player, row: SecondWeekRow) => number>> = {
  // Goes through marksOf, so that today's login is entered before it is looked up. Day 1 is found
  // under 0.
  1: (player, row) => marksOf(player).loginMap[row.day - 1] ?? 0,
  // Gifts need no deed, so they count as done, and the day, the VIP level and the price decide.
  3: () => 1,
  11: (player) => progressOf(player, "stage"),
  12: (player) => countsOf(player).friendGiveHeartCount,
  13: (player) => progressOf(player, "towerFloor"),
  14: (player) => countsOf(player).topGetCardCount,
  16: (player, { value2 }) =>
    [...heroesOf(player).byId.values()].filter(({ LvDefId }) => LvDefId >= value2).length,
  // Adds up the qualities from value2 upwards: with 4 it takes 4, 5 and 6.
  17: (player, { value2 }) =>
    qualities.reduce(
      (sum, quality) => sum + (quality < value2 ? 0 : countsOf(player).pubTaskColorMap[quality]!),
      0,
    ),
  18: (player) => countsOf(player).pubFlushCount,
  // Counts exactly this number of stars. Numbers missing from the list of stars give 0.
  20: (player, { value2 }) => countsOf(player).cardStarMap[value2] ?? 0,
  24: ({ info }) => info.level,
  25: (player) => progressOf(player, "tavernTasks"),
};

answer(NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD, (player, { id }) => {
  const row = activitySevenDay2.rows.find((one) => one.id === id);
  const { recvMap2 } = stateOf(player);
  if (!isOn()) refuse(ReturnCode.activityOver);
  if (!row || player.info.VipLevel < row.vip) refuse(ReturnCode.failed);
  if (id in recvMap2) refuse(ReturnCode.alreadyTaken);
  // Rows of past days can still be claimed. The type must have an entry in counted, or the call
  // fails.
  if (row.day > today() || counted[row.type]!(player, row) < row.value) refuse(ReturnCode.notYet);
  // The price is cut in tenths: 200 with sales at 5 costs 100, and 0 means that nothing is taken.
  // Payment comes before the mark, so a refused payment leaves the gift open.
  if (row.sales) take(player, `10000_${MoneyType.DIADOM}_${(row.zs * row.sales) / 10}`);
  recvMap2[id] = 1;
  show(player, give(player, row.drop));
});

answer(NetConst.GW_CLIENT_7_DAYS_PROGRESS_REWARD, (player, { id }) => {
  const box = activitySevenDayPrize2.rows.find((one) => one.id === id);
  const { recvMap2, progressRecvMap2 } = stateOf(player);
  if (!isOn()) refuse(ReturnCode.activityOver);
  if (!box) refuse(ReturnCode.failed);
  if (id in progressRecvMap2) refuse(ReturnCode.alreadyTaken);
  // Bought gifts count towards a box just as claimed tasks do.
  if (Object.keys(recvMap2).length < box.num) refuse(ReturnCode.notYet);
  progressRecvMap2[id] = 1;
  show(player, give(player, box.drop));
});

/** Things that the player has bought or can get by asking are not sent. */
const gift = 3;

// Sends unclaimed rewards to players who have logged in. Finished tasks also count for the boxes if they were not
// claimed.
atEnd(end, (player) => {
  // Reads the state directly, since no login is to be entered after the week.
  const { loginMap, recvMap2, progressRecvMap2 } = stateOf(player);
  if (!Object.keys(loginMap).length) return;
  // The day of a row is not checked, because all seven have passed by now.
  const due = activitySevenDay2.rows.filter(
    (row) =>
      row.type !== gift &&
      !(row.id in recvMap2) &&
      player.info.VipLevel >= row.vip &&
      counted[row.type]!(player, row) >= row.value,
  );
  // With 10 taken and 4 finished but unclaimed, a box that needs 12 is due.
  const taken = Object.keys(recvMap2).length + due.length;
  const boxes = activitySevenDayPrize2.rows.filter(
    ({ id, num }) => taken >= num && !(id in progressRecvMap2),
  );
  sendLeft(player, "狂欢二期", [...due, ...boxes].map(({ drop }) => drop).join());
});
