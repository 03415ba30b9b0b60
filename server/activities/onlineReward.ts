/*
 * Gives rewards for time spent online, one after another in the order of the table. The time of
 * earlier sessions is kept as a sum and the running session is added when it is read. Entering and
 * leaving both go through keepTime, and the last reward taken decides which one comes next.
 */
import { activity103 } from "#assets/tables/activity103.ts";
import { redNewType } from "#declarations/activities.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { answer, inform, onEnter, onLeave, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { runActivity } from "./activities.ts";

const { ACTIVITY103_LOGIN_TIME_INFO_C, ACTIVITY_103_REWARD_C } = HP_proto.code;
const { UPDATE_ONLINE_REWARD_DATA } = Const_proto.UpdatePlayerAttrType;

/** How long the player was online before, since when the player is online now, and the last reward that was taken. */
const stateBy = perPlayer(() => ({ before: 0, since: 0, taken: 0 }));

/**
 * A since of 0 means offline. With 300 from before, a start at 1000 and the clock at 1060, the
 * result is 360.
 */
const secondsOf = (player: Player) => {
  const { before, since } = stateBy(player);
  return since ? before + now() - since : before;
};
/**
 * The id of the last reward serves as index of the next row, so ids must run from 1 in table
 * order. After the last row this is undefined.
 */
const nextOf = (player: Player) => activity103.rows[stateBy(player).taken];
/**
 * Without a next reward the wait is infinite, so the red dot stays off.
 */
const waits = (player: Player) => (nextOf(player)?.time ?? Infinity) <= secondsOf(player);

/**
 * The sum is worked out before the assignment, so it still uses the old start.
 */
const keepTime = (player: Player, since: number) =>
  void Object.assign(stateBy(player), { before: secondsOf(player), since });

// A player who logs in on another device has not logged out before, so the time is stored here too.
onEnter((player) => keepTime(player, now()));
onLeave((player) => keepTime(player, 0));
runActivity(103, (player) => (nextOf(player) ? -1 : undefined));
onRedDot(redNewType.online_reward, waits);

inform(ACTIVITY103_LOGIN_TIME_INFO_C, (player) => ({
  gotAwardId: stateBy(player).taken,
  onlineTime: secondsOf(player),
  canGetReward: waits(player),
}));

answer(ACTIVITY_103_REWARD_C, (player) => {
  // The request names no reward, so none can be skipped. The online time is not reset, which makes
  // the times in the table totals.
  const { id, reward } = nextOf(player) ?? refuse(ReturnCode.alreadyTaken);
  if (!waits(player)) refuse(ReturnCode.notYet);
  stateBy(player).taken = id;
  // The old marks are copied along, because the client is sent the whole map.
  player.json.onlineReward = { idMap: { ...player.json.onlineReward?.idMap, [id]: 1 } };
  tell(player, UPDATE_ONLINE_REWARD_DATA, JSON.stringify(player.json.onlineReward));
  show(player, give(player, reward));
  return { gotAwardCfgId: id, activityId: 103 };
});
