/*
 * Sells single items against a daily count per player, which is kept in the player's JSON and sent
 * to the client. A purchase checks the request, takes the cost, records the new total and then
 * gives the goods. Entering and each new day put the current day's counts into the JSON again.
 */
import { shopVirtual } from "#assets/tables/shopVirtual.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { give, take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";

/** Single items for players who lack them, and how many of each the player has bought today. */
const boughtOf = perDay((): Record<number, number> => ({}));

/** The most that can be bought at once. */
const most = 999;

function tellOfPurchases(player: Player): void {
  player.json.quickBuyItemData = boughtOf(player);
  const { UPDATE_QUICK_BUY_ITEM_DATA } = Const_proto.UpdatePlayerAttrType;
  tell(player, UPDATE_QUICK_BUY_ITEM_DATA, JSON.stringify(boughtOf(player)));
}
onEnter((player) => void (player.json.quickBuyItemData = boughtOf(player)), Moment.server);
onNewDay(tellOfPurchases);

answer(HP_proto.code.SHOP_BUY_ITEMS, (player, { id, count }) => {
  const row = shopVirtual.rows.find((item) => item.id === id) ?? refuse(ReturnCode.failed);
  const bought = boughtOf(player);
  const total = (bought[id] ?? 0) + count;
  // The negated comparison also refuses NaN, which count <= 0 would let through.
  if (!(count > 0) || count > most) refuse(ReturnCode.failed);
  // A limit of 0 means no limit. With a limit of 5 and 3 already bought, asking for 3 more makes 6
  // and is refused.
  if (row.limit && total > row.limit) refuse(ReturnCode.noMoreToday);
  take(player, row.cost, count);
  bought[id] = total;
  give(player, row.goods, count);
  tellOfPurchases(player);
});
