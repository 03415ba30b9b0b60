import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, show, take } from "#server/services/goods.ts";
import { goodsOf, type Triple } from "./triples.ts";

interface Offer {
  id: number;
  goods: Triple;
  cost: Triple[];
  /** How often a player can buy it. 0 means any number of times. */
  limit: number;
}

/** Sells some of an offer. `bought` contains how many of each the player has already bought, by id. */
export function buy(
  player: Player,
  { id, goods, cost, limit }: Offer,
  count: number,
  bought: Record<number, number>,
): void {
  const total = (bought[id] ?? 0) + count;
  if (limit && total > limit) refuse(ReturnCode.soldOut);
  take(player, goodsOf(cost), count);
  bought[id] = total;
  show(player, give(player, goodsOf([goods]), count));
}
