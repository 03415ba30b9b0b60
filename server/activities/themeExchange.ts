/*
 * Trades the silver and gold of the present theme for goods, each deal with its own limit. The
 * list of deals is built anew for each use, so the client's table and the purchase follow the
 * current theme. `buy` gets the player's record of earlier trades, and points are earned after it.
 */
import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { buy } from "./limitedOffer.ts";
import { exchangeRun as run, gold, heroCoins, heroPieces, silver } from "./theme.ts";
import { earnScore } from "./themeScore.ts";
import { bars, item, type Triple } from "./triples.ts";

/** Exchanges the coins of a theme for items. */

const points = 5;

type Deal = [goods: Triple, limit: number, silver: number, gold?: number];
/**
 * The id of a deal is its position plus 1, and the record of trades uses it as key. Moving a deal
 * would therefore assign earlier trades to other goods.
 */
const deals = (): Deal[] => [
  [heroPieces(5), 10, 60, 8],
  [item(20_009, 1), 3, 60, 6],
  [item(20_005, 1), 10, 30, 1],
  [heroCoins(1), 10, 12],
  [item(20_122, 1), 5, 20],
  [item(20_002, 1), 10, 12],
  [item(20_004, 1), 20, 8],
  [item(20_011, 2), 20, 8],
  [bars(10), 30, 2],
];

const { progressOf, send } = dynamicActivity(318, {
  run,
  conf: () => {
    // Only the item ids of the two coins are needed here, so the count of 1 does not matter.
    const [[, item1], [, item2]] = [silver(1), gold(1)];
    return {
      score: [item1, item2],
      convert: deals().map(([[, gift, giftNum], limit, num1, num2 = 0], index) => ({
        id: index + 1,
        item1,
        num1,
        item2,
        num2,
        gift,
        giftNum,
        limit,
      })),
      // The links to the boss, the draws and the daily gifts
      jump: [904, 906, 905],
    };
  },
  start: () => ({ data: { reward: {} as Record<number, number> } }),
});

answer(NetConst.GW_CLIENT_DROP_EXCHANGE, (player, { m_nGiftId: id, m_nNum: count }) => {
  run.mustBeOn();
  const [goods, limit, silvers, golds = 0] = deals()[id - 1] ?? refuse(ReturnCode.failed);
  // Deals without gold leave it out of the cost instead of asking for 0.
  const cost = golds ? [silver(silvers), gold(golds)] : [silver(silvers)];
  buy(player, { id, goods, cost, limit }, count, progressOf(player).data.reward);
  earnScore(player, points * count);
  send(player);
});
