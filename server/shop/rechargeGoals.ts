/*
 * Keeps one weekly record of payments for each player and builds three sets of goals on it.
 * Activities 311 and 315 look at the number of days with a large enough payment, 312 at the total.
 * `weeklyGoals` keeps what was claimed for each set, and the answers here only put its results
 * into the fields that the client expects.
 */
import { activity311, activity312, activity315 } from "#assets/tables/rechargeGoals.ts";
import { redNewType } from "#declarations/activities.ts";
import { midnight } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { weeklyGoals } from "#server/activities/goals.ts";
import { answer, inform } from "#server/core/answers.ts";
import { perWeek } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { onPayment } from "./payments.ts";

/** Activities with rewards for payments in a week: for the number of days with a payment, and for the total. */

const { code } = HP_proto;

const paidBy = perWeek(() => ({ days: new Set<number>(), total: 0 }));
const least = activity311.rows[0]!.limitPrice;

// Each payment adds to the total, but only one of at least `least` adds a day. Two such payments
// on one day add one day, because both have the same midnight.
onPayment((player, price) => {
  const paid = paidBy(player);
  paid.total += price;
  if (price >= least) paid.days.add(midnight(now()));
});

const daysOf = (player: Player) => paidBy(player).days.size;

/** The answer when a player claims a reward. */
const claimOf =
  ({ claim }: ReturnType<typeof weeklyGoals>) =>
  (player: Player, { awardId }: { awardId: number }) => {
    claim(player, awardId);
    return { awardId };
  };

const days = weeklyGoals(
  311,
  redNewType.activity311,
  activity311.rows.map(({ id, award }) => ({ id, aim: id, award })),
  daysOf,
);
inform(code.ACTIVITY_RECHARGE_DAY_INFO_C, (player) => {
  return { rechargeDay: daysOf(player), getAwardIds: days.claimed(player) };
});
answer(code.ACTIVITY_RECHARGE_DAY_AWARD_C, claimOf(days));

const totals = weeklyGoals(
  312,
  redNewType.activity312,
  activity312.rows.map(({ id, param: aim, award }) => ({ id, aim, award })),
  (player) => paidBy(player).total,
);
/** The total of a player's payments, and the claimed rewards. */
export const paidTotals = (player: Player) => ({
  total: paidBy(player).total,
  claimed: totals.claimed(player),
});
inform(code.ACTIVITY_RECHARGE_VALUE_INFO_C, (player) => {
  const { total: rechargeValue, claimed: getAwardIds } = paidTotals(player);
  return { rechargeValue, getAwardIds };
});
answer(code.ACTIVITY_RECHARGE_VALUE_AWARD_C, claimOf(totals));

/**
 * The days are the same as for 311, including its lowest price, but claims are kept apart. One
 * paid day can therefore count towards a reward in both.
 */
const series = weeklyGoals(
  315,
  redNewType.activity315,
  activity315.rows.map(({ id, day: aim, award }) => ({ id, aim, award })),
  daysOf,
);
inform(code.ACTIVITY_315_INFO, (player) => {
  return { totalDay: daysOf(player), awardIds: series.claimed(player) };
});
answer(code.ACTIVITY_315_GET_AWARD, claimOf(series));
