/*
 * Gives a reward for signing in each day, and a second time on a day with a payment of at least 6
 * yuan. The reward depends on how many days were signed in this month, not on the date. Two
 * records per player hold the state: one starts again each month, the other each day. Claims, the
 * red dot, the info reply and the mail at the end of the day all read these records through the
 * same helpers, so they agree on what is still open.
 */
import { activity202 } from "#assets/tables/activity202.ts";
import { Second } from "#activities/signIn/signInDays.ts";
import { redNewType } from "#declarations/activities.ts";
import { endOfDay, firstOfMonth, monthOf } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, perDay, perPeriod } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { onPayment } from "#server/shop/payments.ts";
import { runActivity } from "./activities.ts";
import { sendLeft } from "./leftRewards.ts";

const { ACTIVITY202_SIGNIN_INFO_C, ACTIVITY_202_REWARD_C } = HP_proto.code;

/** The payment in yuan on a day that gives its reward a second time. It is the price of 60 gold bars. */
const priceOfSecond = 6;

/**
 * signed counts days, not claims, and last is the time of the latest first claim of a day.
 */
const monthBy = perPeriod(firstOfMonth)(() => ({ signed: 0, last: 0 }));
/**
 * claims goes from 0 to 2 at most, and paid adds up the payments of the day, so 1 and 5 yuan
 * together reach the price.
 */
const todayBy = perDay(() => ({ claims: 0, paid: 0 }));

/**
 * The check for claims comes first, because paid stays high after the second claim and would
 * otherwise show it as open again.
 */
function secondOf(player: Player): Second {
  const { claims, paid } = todayBy(player);
  if (claims > 1) return Second.taken;
  return paid < priceOfSecond ? Second.missing : Second.open;
}

/**
 * Something can be claimed if nothing was claimed today or if a payment has opened the second
 * reward.
 */
const waits = (player: Player) => !todayBy(player).claims || secondOf(player) === Second.open;

function recordOf(player: Player) {
  const { signed, last } = monthBy(player);
  return {
    activityId: 202,
    lastSigninTime: last,
    monthTimes: signed,
    canGetReward: waits(player),
    isRecharge: secondOf(player),
  };
}

/** The rewards for a number of days in a month. */
const rewardOf = (signed: number) =>
  activity202.rows.filter((row) => row.month === monthOf(now()) + 1)[signed - 1]!.reward;

runActivity(202, () => -1);
onRedDot(redNewType.activity202, waits);
// Pushes the new state at once, since a payment arrives without a request from the client that
// could be answered.
onPayment((player, price) => {
  todayBy(player).paid += price;
  player.push(ACTIVITY202_SIGNIN_INFO_C, recordOf(player));
});
inform(ACTIVITY202_SIGNIN_INFO_C, recordOf);

answer(ACTIVITY_202_REWARD_C, (player) => {
  const [month, today] = [monthBy(player), todayBy(player)];
  // The code tells apart two claims, so nothing is left today, from one claim without enough
  // payment.
  if (!waits(player)) refuse(today.claims > 1 ? ReturnCode.alreadyTaken : ReturnCode.notYet);
  // Only the first claim of a day moves the month on. After 4 signed days, it makes signed 5 and
  // gives reward 5, and the second claim gives reward 5 again.
  if (!today.claims) Object.assign(month, { signed: month.signed + 1, last: now() });
  today.claims++;
  show(player, give(player, rewardOf(month.signed)));
  return recordOf(player);
});

// Days without signing in are lost, but not rewards that were paid for.
atEndOf(endOfDay, (player) => {
  const { signed } = monthBy(player);
  // A player who paid but never claimed today has not moved signed on yet, so the reward is that
  // of the next number: with 4 signed days, reward 5.
  if (secondOf(player) === Second.open)
    sendLeft(player, 202, rewardOf(todayBy(player).claims ? signed : signed + 1));
});
