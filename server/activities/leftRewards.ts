import { activity as activities } from "#assets/tables/activity.ts";
import type { Player } from "#server/core/Player.ts";
import { type Goods, together } from "#server/services/goods.ts";
import { sendMail } from "#server/social/mail.ts";

const nameOf = (activity: number) =>
  activities.rows.find(({ activityId }) => Number(activityId) === activity)!.name;

/**
 * What a player has earned by deeds or money and not taken comes by mail when its time ends: `sendLeft(player, 108, goods)`.
 * What is no single row of the table `activity` is given by its name.
 */
export function sendLeft(player: Player, activity: number | string, awards: Goods): void {
  if (!awards.length) return;
  const name = typeof activity === "string" ? activity : nameOf(activity);
  const goods = together(awards).map(({ type, itemID, count }) => [type, itemID, count].join("_"));
  sendMail(player, {
    title: `${name}-未领奖励`,
    text: `城主：\n\n本期${name}已经结束，您还有奖励没有领取。\n它们随信送到，请当面点清。`,
    goods: goods.join(),
  });
}
