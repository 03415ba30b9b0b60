import {
  activity403,
  activity403Base,
  activity403Gift,
  type WheelPrizeRow,
} from "#assets/tables/luckyWheel.ts";
import { costOfDraws } from "#activities/draws/costOfDraws.ts";
import { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { amountOf, give, oneOf, take } from "#server/services/goods.ts";
import { onRedDot } from "#server/services/redDots.ts";
import { Shelf } from "#server/shop/Shelf.ts";
import { activityRun } from "./calendar.ts";

/** The lucky wheel. One draw per day is free, others cost tokens. Gold bars can replace missing tokens. */

const { ACTIVITY_403_DRAW, ACTIVITY_403_DRAWINFO, ACTIVITY_403_SHOPINFO } = HP_proto.code;

const run = activityRun(403);
const [{ dailyFreeTimes, dailyLimit }] = activity403Base.rows as [(typeof activity403Base.rows)[0]];
const price = readDropText(activity403.rows[0]!.cost);
const [token, bars] = price as [ShowItem, ShowItem];

/** How often each player has won each prize in the present run. */
const winsOf = run.perRun(() => new Map<number, number>());
/** How many draws today were free or paid with gold bars. */
const todayOf = perDay(() => ({ free: 0, paid: 0 }));

const leftToday = (player: Player) => {
  const { free, paid } = todayOf(player);
  return { dailyFreeTimes: dailyFreeTimes - free, dailyLimit: dailyLimit - paid };
};

onRedDot(redNewType.activity403, (player) => run.isOn() && leftToday(player).dailyFreeTimes > 0);

inform(ACTIVITY_403_DRAWINFO, (player) => {
  run.mustBeOn();
  const wins = winsOf(player);
  return {
    items: activity403.rows.map(({ id }) => id),
    itemData: activity403.rows.map(({ id }) => ({ id, num: wins.get(id) ?? 0 })),
    ...leftToday(player),
  };
});

/** Uses the free draw, or takes tokens and gold bars for missing ones. */
function pay(player: Player, draws: number): void {
  const today = todayOf(player);
  const left = leftToday(player);
  if (draws === 1 && left.dailyFreeTimes > 0) return void today.free++;
  const cost = costOfDraws(price, draws, amountOf(player, token.itemID));
  const missing = (cost.find(({ itemID }) => itemID === bars.itemID)?.count ?? 0) / bars.count;
  if (missing > left.dailyLimit) refuse(ReturnCode.noMoreToday);
  take(player, cost);
  today.paid += missing;
}

/** Chooses a prize by weight. Prizes that can be won only once are left out after that. */
function drawFor(player: Player): WheelPrizeRow {
  const wins = winsOf(player);
  const left = activity403.rows.filter(({ id, limitNum }) => !limitNum || !wins.has(id));
  const { row } = oneOf(left.map((row) => ({ row, rate: row.weightValue })));
  wins.set(row.id, (wins.get(row.id) ?? 0) + 1);
  return row;
}

answer(ACTIVITY_403_DRAW, (player, { num }) => {
  run.mustBeOn();
  if (num !== 1 && num !== 10) refuse(ReturnCode.failed);
  pay(player, num);
  const prizes = Array.from({ length: num }, () => drawFor(player));
  give(player, prizes.map(({ reward }) => reward).join());
  const drawn = new Map<number, number>();
  for (const { id } of prizes) drawn.set(id, (drawn.get(id) ?? 0) + 1);
  return { goodsId: [...drawn].map(([id, count]) => ({ id, num: count })), ...leftToday(player) };
});

// Packs

const shelf = new Shelf(
  activity403Gift.rows.map((row) => ({ ...row, goodsId: String(row.goodsId), reward: row.award })),
  (_player, time) => (run.isOn() && time >= run.begin() ? run.end() : 0),
);

inform(ACTIVITY_403_SHOPINFO, (player) => {
  run.mustBeOn();
  const bought = shelf.bought(player);
  return { items: activity403Gift.rows.map(({ id }) => ({ id, times: bought.get(id) ?? 0 })) };
});
