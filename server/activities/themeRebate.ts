import { activity312 } from "#assets/tables/rechargeGoals.ts";
import { afterEach } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { paidTotals } from "#server/shop/rechargeGoals.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";

/**
 * The rewards for payments, in the form that the window of a theme needs. The client reads from the record whether one
 * can be claimed.
 */

const run = activityRun(314);

const { progressOf, send } = dynamicActivity(314, { run, conf: {}, start: () => ({ gift: [] as object[] }) });

/** A gift that can be claimed contains items. */
function giftsOf(player: Player): object[] {
  const { total, claimed } = paidTotals(player);
  return activity312.rows
    .filter(({ param }) => param <= total)
    .map(({ id }) => ({ dropMap: claimed.includes(id) ? {} : { [id]: 1 } }));
}

afterEach((player) => {
  if (!run.isOn()) return;
  const progress = progressOf(player);
  const gift = giftsOf(player);
  if (JSON.stringify(gift) === JSON.stringify(progress.gift)) return;
  progress.gift = gift;
  send(player);
});
