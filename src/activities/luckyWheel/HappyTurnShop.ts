/*
 * Turns the limited packs of activity 403 into the common form of a pack page, joining the
 * server's purchase counts with the rows of the gift table.
 */
import { register } from "#declarations/classes.ts";
import type { HPActivity403LimitShopInfo } from "#schema/Activity_proto.ts";
import { packPage } from "#shop/offers/packPages.ts";
import { ActivityGroupService } from "../draws/ActivityGroupService.ts";

/** Packs with tokens for the lucky wheel. */
export class HappyTurnShop extends packPage<HPActivity403LimitShopInfo>("ActivityGroup/HappyTurnShop", {
  info: (...callback) => ActivityGroupService.instance.net_403ShopInfo(...callback),
  reward: () => {}, // None of them is free.
  packs: ({ items }) =>
    items.flatMap(({ id, times }) => {
      const row = ActivityGroupService.instance.getConfig403GiftById(id);
      // A pack without a table row is left out.
      if (!row) return [];
      const { name, award, price, limit, goodsId } = row;
      // A limit of 5 with 2 bought leaves 3.
      return { id, name, reward: award, price, goodsId: String(goodsId), left: limit - times, isPaid: false };
    }),
}) {
  static readonly isPaid = true;
}
register("HappyTurnShop", HappyTurnShop);
