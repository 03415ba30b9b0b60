import { everybody } from "#server/core/everybody.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { onDynamicGift } from "./dynamicGifts.ts";
import { sendWaitingGifts } from "./waitingGifts.ts";
import { heroCoins, heroPieces, themeHero } from "./theme.ts";
import { bars, goodsOf, item, type Triple } from "./triples.ts";

/**
 * The player gets points for everything done in a theme. There are gifts for numbers of points, but each gift only
 * exists a limited number of times on the server.
 */

const activity = 317;
const run = activityRun(activity, {
  settle: (player) => sendWaitingGifts(player, "积分豪礼", progressOf(player)),
});

interface Gift {
  id: number;
  score: number;
  prize: Triple[];
  /** How many players on the whole server can get it. */
  limit: number;
}

const gifts = (): Gift[] => [
  { id: 1, score: 100, prize: [heroCoins(1), item(20_004, 2)], limit: 500 },
  { id: 2, score: 300, prize: [heroCoins(2), bars(50)], limit: 300 },
  { id: 3, score: 600, prize: [heroCoins(3), item(20_005, 1)], limit: 150 },
  { id: 4, score: 1000, prize: [heroPieces(5), bars(100)], limit: 60 },
  { id: 5, score: 2000, prize: [heroPieces(10), item(20_009, 1)], limit: 30 },
  { id: 6, score: 4000, prize: [heroPieces(25), item(20_009, 2)], limit: 10 },
];

/**
 * How many of each gift are taken. A gift counts as taken when a player has reached it, because it is then reserved.
 */
let taken = new Map<number, number>();
run.onTurn(() => run.isOn() && (taken = new Map()));

interface Progress {
  score: number;
  /** The items of each gift that can be claimed. An empty `dropMap` means that it was claimed. */
  gift: ({ dropMap: Record<number, number> } | null)[];
}

const { progressOf, send, announce } = dynamicActivity(activity, {
  run,
  conf: () => ({
    gift: gifts(),
    common: { jump: [311, 312, 313, 315, 318], show: themeHero() },
  }),
  rankData: () => ({ data: { limit: Object.fromEntries(taken) } }),
  start: (): Progress => ({ score: 0, gift: [] }),
});

/** Adds points for something that the player does in another activity of the theme. */
export function earnScore(player: Player, points: number): void {
  if (!run.isOn()) return;
  const progress = progressOf(player);
  progress.score += points;
  const reached = gifts().filter(
    ({ id, score, limit }) =>
      score <= progress.score && !progress.gift[id - 1] && (taken.get(id) ?? 0) < limit,
  );
  for (const { id, prize } of reached) {
    taken.set(id, (taken.get(id) ?? 0) + 1);
    progress.gift[id - 1] = {
      dropMap: Object.fromEntries(prize.map(([, itemID, count]) => [itemID, count])),
    };
  }
  send(player);
  if (reached.length) for (const one of everybody()) announce(one);
}

onDynamicGift(activity, (player, id) => {
  run.mustBeOn();
  const waiting = progressOf(player).gift[id - 1];
  if (!waiting) refuse(ReturnCode.notYet);
  if (!Object.keys(waiting.dropMap).length) refuse(ReturnCode.alreadyTaken);
  waiting.dropMap = {};
  show(player, give(player, goodsOf(gifts()[id - 1]!.prize)));
  send(player);
});
