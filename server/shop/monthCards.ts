/*
 * Sells two month cards and gives the reward of each running card once a day, on request or else
 * by mail at the end of the day. A purchase stores only the day on which the card starts; the days
 * left are worked out from it on each use. Together with the set of cards already paid today, they
 * decide what can be claimed, when the red dot is on and what is mailed.
 */
import { activity307, type MonthCardRow } from "#assets/tables/monthCards.ts";
import { redNewType } from "#declarations/activities.ts";
import { day, endOfDay, midnight } from "#declarations/days.ts";
import { MonthlyCardType } from "#declarations/shops.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { runActivity } from "#server/activities/activities.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { dateText, now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { sell } from "./payments.ts";

const { code } = HP_proto;

/** When the player's cards started, and which of them have given today's reward. */
const beginsOf = perPlayer(() => new Map<number, number>());
const paidToday = perDay(() => new Set<number>());

function daysLeft(player: Player, { id, days }: MonthCardRow): number {
  const begin = beginsOf(player).get(id);
  // A card for 30 days has 30 left on its first day, 1 after 29 days and 0 after 30. The lower
  // limit keeps cards that ended long ago at 0.
  return begin === undefined ? 0 : Math.max(0, days - Math.floor((now() - begin) / day));
}

/**
 * The type must be the id of a row, since the result of the search is used unchecked.
 */
export const hasCard = (player: Player, type: MonthlyCardType): boolean =>
  daysLeft(
    player,
    activity307.rows.find(({ id }) => id === type)!,
  ) > 0;

const waits = (player: Player, card: MonthCardRow) =>
  daysLeft(player, card) > 0 && !paidToday(player).has(card.id);

const stateOf = (player: Player, card: MonthCardRow) => ({
  ActiveCfgId: daysLeft(player, card) ? card.id : 0,
  IsTodayRewardGot: paidToday(player).has(card.id),
  LeftDays: daysLeft(player, card),
  TotalMoney: 0,
});

/** Other screens read the start of the cards from the player's record. */
function begin(player: Player, { id }: MonthCardRow): void {
  // Counting from midnight makes days end at midnight: a card bought at 18:00 has one day less
  // from the next morning on.
  beginsOf(player).set(id, midnight(now()));
  const field = id === MonthlyCardType.super ? "bigCardBeginDate" : "smallCardBeginDate";
  // The spread keeps the date of the other card.
  player.json.monthCard = { ...player.json.monthCard, [field]: dateText(midnight(now())) };
  const change = Const_proto.UpdatePlayerAttrType.UPDATE_MONTH_CARD_DATA;
  tell(player, change, JSON.stringify(player.json.monthCard));
}

const requests = [
  [code.MONTHCARD_INFO_LOW_C, code.MONTHCARD_AWARD_LOW_C],
  [code.MONTHCARD_INFO_HIGH_C, code.MONTHCARD_AWARD_HIGH_C],
] as const;

for (const [index, [info, award]] of requests.entries()) {
  // Requests and cards are matched by position, so the first row must be the card of the low
  // requests and the second that of the high ones.
  const card = activity307.rows[index]!;
  sell(card.goodsId, {
    price: card.needCharge,
    // One while no days are left, otherwise zero, so a running card cannot be bought again and
    // lose its remaining days.
    left: (player) => Number(!daysLeft(player, card)),
    deliver: (player) => begin(player, card),
  });
  inform(info, (player) => stateOf(player, card));
  answer(award, (player) => {
    // `waits` is also false without a card, so this check comes first to give the right reason.
    if (!daysLeft(player, card)) refuse(ReturnCode.notYet);
    if (!waits(player, card)) refuse(ReturnCode.alreadyTaken);
    paidToday(player).add(card.id);
    show(player, give(player, card.reward));
    return stateOf(player, card);
  });
}

const dueOf = (player: Player) => activity307.rows.filter((card) => waits(player, card));
runActivity(307, () => -1);
onRedDot(redNewType.activity307, (player) => dueOf(player).length > 0);
// The rewards of days on which the player does not log in are sent by mail.
atEndOf(endOfDay, (player) => {
  // Claimed cards are no longer due, so a day's reward is not given twice.
  const left = dueOf(player).map(({ reward }) => reward);
  sendLeft(player, 307, left.join());
});
