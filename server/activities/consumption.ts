/*
 * Adds up the gold bars spent during a run and hands out the reward of each row whose sum is
 * reached. Spending raises `spent`, and `dueOf` compares it with the table to serve both the red
 * dot and the mail at the end. Claims are made one row at a time and recorded in the same state,
 * which is cleared with the next run.
 */
import { activity108 } from "#assets/tables/activity108.ts";
import { redNewType } from "#declarations/activities.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { onSpent } from "#server/services/money.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { activityRun } from "./calendar.ts";
import { sendLeft } from "./leftRewards.ts";

/** Gives something back for the gold bars that players spend during the activity. */

const { ACC_CONSUME_INFO_C, GET_ACC_CONSUME_AWARD_C } = HP_proto.code;

const run = activityRun(108, { settle: sendRest });
const stateOf = run.perRun(() => ({ spent: 0, claimed: [] as number[] }));
/**
 * Claims don't lower `spent`, so the same gold bars count for several rows. With sums of 100 and
 * 500, spending 600 makes both due.
 */
const dueOf = (player: Player) => {
  const { spent, claimed } = stateOf(player);
  return activity108.rows.filter(({ id, sum }) => sum <= spent && !claimed.includes(id));
};
/**
 * Called when the run has stopped but its begin is unchanged, so `stateOf` still gives the
 * progress of that run.
 */
function sendRest(player: Player): void {
  const left = dueOf(player).map(({ awards }) => awards);
  sendLeft(player, 108, left.join());
}
const timeLeft = () => Math.max(0, run.end() - now());

onSpent(MoneyType.DIADOM, (player, count) => {
  // Spending between runs must be left out, as it would be added to the state of the last run.
  if (run.isOn()) stateOf(player).spent += count;
});

onRedDot(redNewType.activity108, (player) => run.isOn() && dueOf(player).length > 0);

inform(ACC_CONSUME_INFO_C, (player) => {
  run.mustBeOn();
  const { spent, claimed } = stateOf(player);
  return { AccConsumeGold: spent, GotAwardCfgId: claimed, SurplusTime: timeLeft() };
});

answer(GET_ACC_CONSUME_AWARD_C, (player, { AwardCfgId: id }) => {
  run.mustBeOn();
  const { spent, claimed } = stateOf(player);
  const row = activity108.rows.find((one) => one.id === id) ?? refuse(ReturnCode.failed);
  if (spent < row.sum) refuse(ReturnCode.notYet);
  if (claimed.includes(id)) refuse(ReturnCode.alreadyTaken);
  claimed.push(id);
  show(player, give(player, row.awards));
  return { GotAwardCfgId: id, SurplusTime: timeLeft() };
});
