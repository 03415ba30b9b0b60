/*
 * Hands out one gift per login day, strictly in order. A single number, the count of gifts taken,
 * is compared with the login days to decide the red dot, the answer to the client and each claim.
 */
import { activity101 } from "#assets/tables/activity101.ts";
import { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { runActivity } from "./activities.ts";

const { FRESH_INFO_EIGHT_LOGIN_REWARDS_C, FRESH_GET_EIGHT_LOGIN_REWARDS_C } = HP_proto.code;

const activity = 101;
const lastDay = activity101.rows.length;

/** The number of gifts that a player has taken. They must be taken in their order, each on its login day or later. */
const takenBy = perPlayer(() => ({ days: 0 }));
/**
 * Login days beyond the last gift don't count. With 8 gifts, a player with 11 login days has
 * reached 8.
 */
const reached = ({ info }: Player) => Math.min(info.loginDays, lastDay);
const waits = (player: Player) => takenBy(player).days < reached(player);

runActivity(activity, (player) => (takenBy(player).days < lastDay ? -1 : undefined));
onRedDot(redNewType.activity101, waits);

inform(FRESH_INFO_EIGHT_LOGIN_REWARDS_C, (player) => ({
  firstLoginTime: player.info.genTime,
  gotAwardDays: takenBy(player).days,
  canGetReward: waits(player),
  ingDays: reached(player),
}));

answer(FRESH_GET_EIGHT_LOGIN_REWARDS_C, (player, { awardId }) => {
  const taken = takenBy(player);
  // With 2 gifts taken and 5 days reached, 2 is already taken, 6 is too early, 4 skips a gift and
  // 3 passes. The accepted number is thus never above `lastDay`, and its row exists.
  if (awardId <= taken.days) refuse(ReturnCode.alreadyTaken);
  if (awardId > reached(player)) refuse(ReturnCode.notYet);
  if (awardId !== taken.days + 1) refuse(ReturnCode.earlierFirst);
  taken.days = awardId;
  show(player, give(player, activity101.rows[awardId - 1]!.reward));
  return { gotAwardCfgId: awardId, activityId: activity };
});
