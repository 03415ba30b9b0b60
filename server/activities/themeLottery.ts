/*
 * Lets players draw prizes from the ring of a theme and spend crystals in its shop. A draw takes
 * the price first, then chooses the places one after another, passing blessing, doubling and place
 * levels from each to the next, and finally gives all goods together. Levels and counts are kept
 * in the activity's record, but blessing is kept on the player. Inhabitants draw through the same
 * request as players.
 */
import { priceIn } from "#assets/tables/shops/worth.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { act } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";
import { often } from "#server/inhabitants/inhabitants.ts";
import { give, oneOf, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { buy } from "./limitedOffer.ts";
import { heroCoins, heroPieces } from "./theme.ts";
import { blessingOfPlace, greatPrize, HoleType, places, ring } from "./themeRing.ts";
import { earnScore } from "./themeScore.ts";
import { goodsOf, item, type Triple } from "./triples.ts";

/** The draws of a theme. A light runs around a ring of prizes and stops at one. */

const run = activityRun(313);
const help = 313;
const pointsPerDraw = 10;
const crystalsPerDraw = 10;
/** With this much blessing, the next draw gives the great prize. */
const fullBlessing = 100;
const [single, ten] = [1, 10];
/**
 * The keys are the two permitted numbers of draws, so `price[count]` needs a count that has been
 * checked.
 */
const price = { [single]: heroCoins(1), [ten]: heroCoins(10) };

/** Additional rewards after a number of ten-draws. */
const milestones: { id: number; reward: Triple }[] = [
  { id: 1, reward: item(20_005, 1) },
  { id: 3, reward: item(20_005, 2) },
  { id: 6, reward: item(20_009, 1) },
  { id: 10, reward: item(20_009, 2) },
  { id: 20, reward: item(20_208, 1) },
];

/**
 * The cost is worked out from the goods and their number, so it changes with the table of prices.
 */
const crystals = (goods: number, count: number): Triple =>
  item(MoneyType.shuijin, priceIn(MoneyType.shuijin, goods, count, false));
const shop = () =>
  [
    { goods: heroPieces(1), limit: 30 },
    { goods: item(20_009, 1), limit: 3 },
    { goods: item(20_005, 1), limit: 10 },
    { goods: item(20_122, 1), limit: 10 },
    { goods: item(20_002, 1), limit: 20 },
    { goods: item(20_004, 1), limit: 0 },
    { goods: item(20_003, 1), limit: 0 },
    { goods: item(20_001, 4), limit: 0 },
  ].map(({ goods, limit }, index) => ({
    id: index + 1,
    goods,
    cost: crystals(goods[1], goods[2]),
    limit,
  }));

interface Draws {
  /** The level of each place, by its number. */
  updateHole: Record<number, number>;
  /** How many single draws the player has made today. The first one is free. */
  dailyDrawCount: number;
  /** 2 while the next prize counts double. */
  double: number;
  /**
   * Not reset with the day, so the milestones count the ten-draws of several days.
   */
  tenDrawCount: number;
  shopBuy: Record<number, number>;
}

const { progressOf, send } = dynamicActivity(313, {
  run,
  conf: () => ({
    common: { cost1: price[single], cost10: price[ten], help },
    reward: ring(),
    tentimes: milestones,
    shop: shop(),
  }),
  start: () => ({
    data: {
      themeDraw: {
        updateHole: {},
        dailyDrawCount: 0,
        double: 1,
        tenDrawCount: 0,
        shopBuy: {},
      } as Draws,
    },
  }),
  // This brings back the free draw. Levels, a pending doubling, milestones and shop purchases stay
  // as they are.
  beginDay: ({ data }) => void (data.themeDraw.dailyDrawCount = 0),
});

const blessingOf = ({ jsonExt }: Player): number => jsonExt.bless ?? 0;

/**
 * Blessing can pass 100 within a ten-draw, for example from 95 to 105 at the blessing place. It is
 * stored as 100 at most.
 */
function setBlessing(player: Player, blessing: number): void {
  player.jsonExt.bless = Math.min(fullBlessing, blessing);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_THEME_DRAW_BLESS, player.jsonExt.bless);
}

/** Chooses the place and gives its prize. */
function drawOne(draws: Draws, blessing: number): { place: number; blessing: number; prize?: Triple } {
  const all = places().map((place, index) => ({ ...place, number: index + 1, rate: place.weight }));
  // With full blessing nothing is left to chance, and place 12 is taken directly.
  const { number, prizes, type } = blessing >= fullBlessing ? all[greatPrize - 1]! : oneOf(all);
  // Returns before the doubling is touched, so a pending one waits for the next real prize.
  if (type === HoleType.blessing) return { place: number, blessing: blessing + blessingOfPlace };
  if (type === HoleType.double) {
    // Set and not multiplied: landing here twice in a row still only doubles the next prize.
    draws.double = 2;
    return { place: number, blessing: blessing + 1 };
  }
  // Levels count from 1, and a place that was never won has level 1. With three prizes the level
  // goes 1, 2, 3 and back to 1, since 3 % 3 + 1 is 1.
  const level = draws.updateHole[number] ?? 1;
  const [kind, id, count] = prizes[level - 1]!;
  const prize: Triple = [kind, id, count * draws.double];
  draws.double = 1;
  draws.updateHole[number] = (level % prizes.length) + 1;
  // The great prize uses up all blessing, even when it was won by chance. Other prizes add 1.
  return { place: number, blessing: number === greatPrize ? 0 : blessing + 1, prize };
}

answer(NetConst.GW_CLIENT_THEME_DRAW, (player, { m_nDrawCount: count }) => {
  run.mustBeOn();
  if (count !== single && count !== ten) refuse(ReturnCode.failed);
  const draws = progressOf(player).data.themeDraw;
  // Ten-draws are not counted in `dailyDrawCount`, so they leave the free single draw of the day
  // untouched.
  const isFree = count === single && !draws.dailyDrawCount;
  // Must come before the draws, because `drawOne` already changes levels and doubling. If the
  // payment is refused, nothing has moved yet.
  if (!isFree) take(player, goodsOf([price[count]]));
  let blessing = blessingOf(player);
  const drawn = Array.from({ length: count }, () => {
    const result = drawOne(draws, blessing);
    // Each draw starts with the blessing that the previous one left. With 95 and five ordinary
    // prizes it reaches 100, the sixth draw gives the great prize, and the count starts again from
    // 0.
    ({ blessing } = result);
    return result;
  });
  const goods = [
    ...drawn.flatMap(({ prize }) => (prize ? [prize] : [])),
    item(MoneyType.shuijin, crystalsPerDraw * count),
  ];
  if (count === single) draws.dailyDrawCount++;
  else {
    draws.tenDrawCount++;
    // The ids are numbers of ten-draws. The count rises by 1 each time, so it meets each milestone
    // exactly once.
    goods.push(...milestones.filter(({ id }) => id === draws.tenDrawCount).map(({ reward }) => reward));
  }
  setBlessing(player, blessing);
  const m_jsonDrop = dropOf(give(player, goodsOf(goods)));
  earnScore(player, pointsPerDraw * count);
  send(player);
  // The light stops at the rarest prize of the draw.
  const weights = places().map(({ weight }) => weight);
  // The order of drawing is lost here: the places 1, 14 and 12 with the weights 80, 10 and 4 are
  // returned as 12, 14, 1.
  const m_vecDrawHole = drawn.map(({ place }) => place).sort((a, b) => weights[a - 1]! - weights[b - 1]!);
  return { m_vecDrawHole, m_jsonDrop };
});

answer(NetConst.GW_CLIENT_THEME_DRAW_SHOP, (player, { m_nShopID: id, m_nCount: count }) => {
  run.mustBeOn();
  // Separates the single cost from the offer, because `buy` expects a list of costs.
  const { cost, ...offer } = shop()[id - 1] ?? refuse(ReturnCode.failed);
  buy(player, { ...offer, cost: [cost] }, count, progressOf(player).data.themeDraw.shopBuy);
  send(player);
});

/** People of the town also draw, so fewer gifts for points are left. */
const secondsBetweenDraws = 30;
often(secondsBetweenDraws, (inhabitant) => {
  if (!run.isOn()) return;
  // The request takes the price of a ten-draw, so the inhabitant gets exactly these coins first.
  // Each such draw also earns 100 points.
  give(inhabitant, goodsOf([price[ten]]));
  act(inhabitant, NetConst.GW_CLIENT_THEME_DRAW, { m_nDrawCount: ten });
});
