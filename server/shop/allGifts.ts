import { activity212 } from "#assets/tables/rechargeGoals.ts";
import { redNewType } from "#declarations/activities.ts";
import { endOfWeek, monday } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { everyWeek, runActivity } from "#server/activities/activities.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, perWeek } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { often } from "#server/inhabitants/inhabitants.ts";
import { give, show } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { onPayment } from "./payments.ts";

const { code } = HP_proto;

/** In seconds: the time between two purchases by the town's people, before the start of the server and now. */
const [pace, paceNow] = [4 * 3600, 240];

/** How many gifts the whole server has bought this week. */
const together = { week: 0, count: 0 };
function purchases(): typeof together {
  const week = monday(now());
  if (together.week !== week) Object.assign(together, { week, count: Math.floor((now() - week) / pace) });
  return together;
}

const shareOf = perWeek(() => ({ freeAwardIds: [] as number[], highAwardIds: [] as number[], isBuy: 0 }));
const infoOf = (player: Player) => ({ ...shareOf(player), buyNum: purchases().count });
const tellShare = (player: Player) => player.push(code.ACTIVITY_212_INFO, infoOf(player));

onPayment((player) => {
  purchases().count++;
  shareOf(player).isBuy = 1;
  everybody().forEach(tellShare);
});
runActivity(212, everyWeek);
/** The red dot depends on the last gift that was reached. */
onRedDot(redNewType.activity212, (player) => {
  const { freeAwardIds, highAwardIds, isBuy } = shareOf(player);
  const last = activity212.rows.findLast(({ param }) => param <= purchases().count)?.id;
  return !!last && (!freeAwardIds.includes(last) || (!!isBuy && !highAwardIds.includes(last)));
});

inform(code.ACTIVITY_212_INFO, infoOf);
/** The gifts of a row that the player can take now. The second one is for players who have bought something. */
function dueOf(player: Player, { id, param, reward1, reward2 }: (typeof activity212.rows)[number]) {
  const { freeAwardIds, highAwardIds, isBuy } = shareOf(player);
  if (param > purchases().count) return [];
  return [
    { ids: freeAwardIds, reward: reward1 },
    ...(isBuy ? [{ ids: highAwardIds, reward: reward2 }] : []),
  ].filter(({ ids }) => !ids.includes(id));
}

// The rewards for the purchases of others are only for players who log in. Players who have bought something get
// theirs in any case.
atEndOf(endOfWeek, (player) => {
  if (!shareOf(player).isBuy) return;
  const left = activity212.rows.flatMap((row) => dueOf(player, row));
  sendLeft(player, 212, left.map(({ reward }) => reward).join());
});

answer(code.ACTIVITY_212_AWARD, (player, { awardId }) => {
  const row = activity212.rows.find(({ id }) => id === awardId) ?? refuse(ReturnCode.failed);
  if (row.param > purchases().count) refuse(ReturnCode.notYet);
  const due = dueOf(player, row);
  if (!due.length) refuse(ReturnCode.alreadyTaken);
  for (const { ids } of due) ids.push(awardId);
  show(player, give(player, due.map(({ reward }) => reward).join()));
  tellShare(player);
  return { awardId };
});

/** From time to time, one of the town's people buys something. */
often(paceNow, (inhabitant) => void act(inhabitant, code.SHOP_ORDER_C, { GoodsId: "1" }));
