/*
 * Rewards players for the number of days in a week on which they made a large enough payment. Each
 * payment may add a day to the weekly record, and the requests and the red dot read that record,
 * which also holds the awards already taken.
 */
import { activity311 } from "#assets/tables/rechargeGoals.ts";
import { redNewType } from "#declarations/activities.ts";
import { midnight } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { endOfWeek, runActivity } from "#server/activities/activities.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { perWeek } from "#server/core/days.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { onPayment } from "./payments.ts";

/** The days of a week on which each player has paid enough, and what he has taken for them. */
const daysOf = perWeek(() => ({ days: new Set<number>(), getAwardIds: [] as number[] }));
const least = activity311.rows[0]!.limitPrice;

// The midnight of the day is the key in the set, so three payments on one day count as one day.
onPayment((player, price) => {
  if (price >= least) daysOf(player).days.add(midnight(now()));
});
runActivity(311, endOfWeek);
onRedDot(redNewType.activity311, (player) => daysOf(player).days.size > daysOf(player).getAwardIds.length);

answer(HP_proto.code.ACTIVITY_RECHARGE_DAY_INFO_C, (player) => {
  const { days, getAwardIds } = daysOf(player);
  return { rechargeDay: days.size, getAwardIds };
});

answer(HP_proto.code.ACTIVITY_RECHARGE_DAY_AWARD_C, (player, { awardId }) => {
  const { days, getAwardIds } = daysOf(player);
  const row = activity311.rows.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  // The id of a row is also the number of paid days it needs: award 3 is refused while only two
  // days count.
  if (days.size < row.id) refuse(ReturnCode.notYet);
  if (getAwardIds.includes(awardId)) refuse(ReturnCode.alreadyTaken);
  getAwardIds.push(awardId);
  show(player, give(player, row.award));
  return { awardId };
});
