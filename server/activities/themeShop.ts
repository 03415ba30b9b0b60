/*
 * Sells a fixed list of twenty offers during the run of activity 315. The same list goes to the
 * client as the configuration and serves the purchase handler, which finds an offer by its
 * position. A purchase passes the checks of the run, the id and the VIP level, then goes to the
 * shared buying code with the player's counters, and earns score at the end. The counters are part
 * of the player's progress, and a new day replaces them with an empty record.
 */
import type { DailyShopRules } from "#activities/theme/ThemeDailyShopView.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { buy } from "./limitedOffer.ts";
import { gold, heroCoins, heroPieces, silver } from "./theme.ts";
import { earnScore } from "./themeScore.ts";
import { bars, item, money, type Triple } from "./triples.ts";

/** The daily shop of a theme. Some goods need a higher VIP level. */

const run = activityRun(315);
const points = 5;
/** The value that means that goods have no discount. */
const fullPrice = 10;

type Offer = DailyShopRules["gift"][number];
type Plan = [vip: number, prize: Triple, cost: Triple, times: number, discount?: number];

/**
 * The id is the position plus 1, so the order of the rows matters: a row put in the middle would
 * shift the ids after it, and the counters of the day would belong to other goods. The ninth row,
 * for example, has id 9 and needs VIP 3. The discount is only passed on as `count`. The cost is
 * already the price to pay, and nothing here multiplies the two.
 */
const offers = (): Offer[] =>
  (
    [
      [0, silver(5), bars(0), 1],
      [0, heroCoins(1), bars(30), 3, 5],
      [0, heroCoins(1), bars(60), 0],
      [0, heroPieces(1), heroCoins(2), 5],
      [0, item(20_004, 2), bars(48), 5, 6],
      [0, item(20_005, 1), heroCoins(3), 2],
      [0, money(MoneyType.GOLD, 90_000), bars(24), 5, 8],
      [0, item(20_002, 1), heroCoins(1), 3],
      [3, item(20_005, 1), bars(120), 2, 6],
      [3, item(20_122, 1), bars(60), 2, 6],
      [3, heroCoins(2), bars(80), 2, 7],
      [3, silver(10), bars(30), 3, 6],
      [6, heroPieces(2), heroCoins(3), 3],
      [6, item(20_009, 1), bars(300), 1, 6],
      [6, heroCoins(5), bars(180), 1, 6],
      [6, gold(2), bars(36), 3, 6],
      [9, heroPieces(5), heroCoins(7), 2],
      [9, item(20_009, 2), bars(500), 1, 5],
      [9, heroCoins(10), bars(300), 1, 5],
      [9, gold(5), bars(75), 3, 5],
    ] satisfies Plan[]
  ).map(([vip, prize, cost, times, count = fullPrice], index) => ({
    id: index + 1,
    vip,
    cost,
    prize,
    times,
    count,
  }));

const { progressOf, send } = dynamicActivity(315, {
  run,
  conf: () => ({ gift: offers() }),
  start: () => ({ score: 0, data: { dailyshop: {} as Record<number, number> }, gift: [] }),
  beginDay: ({ data }) => void (data.dailyshop = {}),
});

answer(NetConst.GW_CLIENT_THEME_DAILY_SHOP, (player, { m_nShopId: id, m_nNum: count }) => {
  run.mustBeOn();
  // Ids start at 1. An id of 0 or 21 finds no row and is refused.
  const { vip, cost, prize: goods, times: limit } = offers()[id - 1] ?? refuse(ReturnCode.failed);
  if (player.info.VipLevel < vip) refuse(ReturnCode.notYet);
  buy(player, { id, goods, cost: [cost], limit }, count, progressOf(player).data.dailyshop);
  // Score follows the purchase, so one that is refused earns nothing. Buying 3 pieces gives 15
  // points.
  earnScore(player, points * count);
  send(player);
});
