/*
 * Adds up what each player pays, notes the day on which the sum reaches a tier, and lets the
 * player claim that tier's rewards as days pass. Payments write the sum and the days of reaching
 * into the record, and claims add to its list of awards. How many days have passed is not stored
 * but worked out from the record on each use.
 */
import { activity314 } from "#assets/tables/rechargeGoals.ts";
import { day, midnight } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { runActivity } from "#server/activities/activities.ts";
import { answer, inform, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { needPlaceFor } from "#server/services/room.ts";
import { onPayment } from "./payments.ts";

/** After the first payments, the player gets rewards on some days. There are two tiers. */

const { ACTIVITY_314_GET_AWARD, ACTIVITY_314_INFO_C } = HP_proto.code;

const rechargeOf = perPlayer(() => ({
  rechargeNum: 0,
  awardIds: [] as number[],
  /** The day on which the player has reached each tier. */
  reached: new Map<number, number>(),
}));

const daysOf = (player: Player, tier: number): number => {
  const begin = rechargeOf(player).reached.get(tier);
  // The day of reaching the tier is day 1: reached on Monday, it gives 1 + 2 = 3 on Wednesday. 0
  // means not reached yet.
  return begin === undefined ? 0 : 1 + (midnight(now()) - begin) / day;
};

const infoOf = (player: Player) => {
  const { rechargeNum, awardIds, reached } = rechargeOf(player);
  const fristRechargeData = [...reached.keys()].map((type) => ({ type, day: daysOf(player, type) }));
  return { rechargeNum, awardIds, fristRechargeData };
};
const send = (player: Player) => player.push(ACTIVITY_314_INFO_C, infoOf(player));
onEnter(send);
onNewDay(send);

onPayment((player, price) => {
  const recharge = rechargeOf(player);
  recharge.rechargeNum += price;
  for (const { type, minRmb } of activity314.rows) {
    // A tier keeps its first day, so later payments do not restart its count. One large payment
    // can reach several tiers.
    if (recharge.rechargeNum >= minRmb && !recharge.reached.has(type))
      recharge.reached.set(type, midnight(now()));
  }
  send(player);
});

/** The activity lasts until all rewards are claimed. */
runActivity(314, (player) => (rechargeOf(player).awardIds.length < activity314.rows.length ? -1 : undefined));

inform(ACTIVITY_314_INFO_C, infoOf);
answer(ACTIVITY_314_GET_AWARD, (player, { awardId }) => {
  const { awardIds } = rechargeOf(player);
  const row = activity314.rows.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  if (awardIds.includes(awardId)) refuse(ReturnCode.alreadyTaken);
  // A tier not reached counts as day 0, so its rows from day 1 on are refused here too.
  if (row.day > daysOf(player, row.type)) refuse(ReturnCode.notYet);
  needPlaceFor(player, readDropText(row.award));
  // Recorded only after the checks, so a refused claim does not use up the award.
  awardIds.push(awardId);
  show(player, give(player, row.award));
  return infoOf(player);
});
