import { activity as activities } from "#assets/tables/activity.ts";
import type { Player } from "#server/core/Player.ts";
import { type Goods, together } from "#server/services/goods.ts";
import { sendMail, takeBack } from "#server/social/mail.ts";

const nameOf = (activity: number) =>
  activities.rows.find(({ activityId }) => Number(activityId) === activity)!.name;

/**
 * Sends unclaimed rewards by mail at the end of an activity: `sendLeft(player, 108, goods)`. Rewards that don't belong
 * to a row of the table `activity` are given by a name. If a player is away for long, each name only gets one mail.
 */
export function sendLeft(player: Player, activity: number | string, awards: Goods): void {
  const left = together(awards);
  if (!left.length) return;
  const name = typeof activity === "string" ? activity : nameOf(activity);
  const title = `${name}-未领奖励`;
  const goods = together([...together(takeBack(player, title)), ...left]);
  sendMail(player, {
    title,
    text: `指挥官：\n\n您在${name}中还有奖励没有领取。\n它们随信送到，请当面点清。`,
    goods: goods.map(({ type, itemID, count }) => [type, itemID, count].join("_")).join(),
  });
}
