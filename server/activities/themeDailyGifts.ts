/*
 * Offers the gifts of a theme that are renewed each day and keeps count of those taken. Free gifts
 * are claimed by request, while the others are registered as goods of the shop when the module
 * loads and delivered after payment. Both ways end in `count`, which notes the gift, earns points
 * and sends the progress. A reset clears the notes of the paid gifts.
 */
import { midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { sell } from "#server/shop/payments.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { gold, heroCoins, heroPieces, silver } from "./theme.ts";
import { earnScore } from "./themeScore.ts";
import { bars, goodsOf, type Triple } from "./triples.ts";

/** The daily gifts of a theme, by VIP level. One is free. The others are sold for money and can be bought again. */

const run = activityRun(312);
const points = 20;
const resetsPerDay = 1;
const [takeFree, reset] = [1, 2];

interface Gift {
  repeatTimes: number;
  /** The id of the ordered goods, or 0 for a free gift. */
  score: number;
  prize: Triple[];
  /** In yuan. */
  Price: number;
}

/** For each range of VIP levels there is a free gift, a small one and a great one. */
const bands = [
  { lvMin: 0, lvMax: 4, giftID: [1, 2, 3] },
  { lvMin: 4, lvMax: 9, giftID: [4, 5, 6] },
  { lvMin: 9, lvMax: 100, giftID: [7, 8, 9] },
];
/**
 * The position gives the id, starting at 1. The order of free, small and great must repeat,
 * because `bands` and the texts in `conf` rely on it. These are functions because the coins and
 * the hero depend on the theme at the time of the call.
 */
const plans: (() => [price: number, ...prize: Triple[]])[] = [
  () => [0, heroCoins(1), silver(10)],
  () => [6, bars(120), heroCoins(4), silver(20)],
  () => [30, bars(600), heroCoins(20), gold(10), heroPieces(2)],
  () => [0, heroCoins(2), silver(15)],
  () => [12, bars(240), heroCoins(8), silver(40)],
  () => [68, bars(1360), heroCoins(45), gold(25), heroPieces(5)],
  () => [0, heroCoins(3), silver(20)],
  () => [30, bars(600), heroCoins(22), silver(100)],
  () => [128, bars(2560), heroCoins(90), gold(50), heroPieces(10)],
];
const goodsId = (gift: number) => 31_200 + gift;

/**
 * The first element of a plan is the price and the rest is the prize. Gift 2 costs 6 and gets the
 * goods id 31_202, while gift 1 costs 0 and keeps the score 0. The id must be one of `ids`.
 */
function giftOf(id: number): Gift {
  const [Price, ...prize] = plans[id - 1]!();
  return { repeatTimes: 1, score: Price ? goodsId(id) : 0, prize, Price };
}

const [free, small, great] = [
  [29_120, 29_123],
  [29_121, 29_124],
  [29_122, 29_125],
];
const ids = plans.map((_, index) => index + 1);

const { progressOf, send } = dynamicActivity(312, {
  run,
  conf: () => ({
    common: { updateNum: resetsPerDay },
    lvLimit: bands,
    gift: Object.fromEntries(ids.map((id) => [id, giftOf(id)])),
    languageConfig: { gift: Object.fromEntries(ids.map((id) => [id, [free, small, great][(id - 1) % 3]])) },
  }),
  start: () => ({
    score: 0,
    gift: {},
    modifyTime: 0,
    data: { resetTimes: 0, repeatTimes: {} as Record<number, number> },
  }),
  beginDay: ({ data }) => void Object.assign(data, { resetTimes: 0, repeatTimes: {} }),
});

/**
 * A gift without a note has been taken 0 times.
 */
const takenOf = (player: Player, id: number) => progressOf(player).data.repeatTimes[id] ?? 0;

function count(player: Player, id: number): void {
  progressOf(player).data.repeatTimes[id] = takenOf(player, id) + 1;
  earnScore(player, points);
  send(player);
}

for (const id of ids.filter((one) => giftOf(one).Price))
  sell(goodsId(id), {
    price: giftOf(id).Price,
    // No more than one can be bought until the reset, and none while the activity is off.
    left: (player) => (run.isOn() ? giftOf(id).repeatTimes - takenOf(player, id) : 0),
    deliver(player, ordered) {
      show(player, give(player, goodsOf(giftOf(id).prize)));
      // An order from before midnight that is delivered today still brings its goods, but it must
      // not use up today's gift. It earns no points either.
      if (ordered >= midnight(now())) count(player, id);
    },
  });

answer(NetConst.GW_CLIENT_DAILY_GIFT_OPT, (player, { m_nType }) => {
  run.mustBeOn();
  if (m_nType === takeFree) claim(player);
  else if (m_nType === reset) renew(player);
  else refuse(ReturnCode.failed);
});

function claim(player: Player): void {
  const vip = player.info.VipLevel;
  // The upper end is exclusive, so neighbouring bands do not overlap: VIP level 4 belongs to the
  // second band and gets the free gift 4.
  const band = bands.find(({ lvMin, lvMax }) => lvMin <= vip && vip < lvMax);
  const id = band?.giftID.find((one) => !giftOf(one).Price) ?? refuse(ReturnCode.failed);
  if (takenOf(player, id) >= giftOf(id).repeatTimes) refuse(ReturnCode.alreadyTaken);
  show(player, give(player, goodsOf(giftOf(id).prize)));
  count(player, id);
}

/** Packs that were bought can be bought again. */
function renew(player: Player): void {
  const { data } = progressOf(player);
  if (data.resetTimes >= resetsPerDay) refuse(ReturnCode.noMoreToday);
  data.resetTimes++;
  // The free gift stays taken. With one reset, a paid gift can be bought twice a day, but the free
  // one is claimed once.
  for (const id of ids) if (giftOf(id).Price) delete data.repeatTimes[id];
  send(player);
}
