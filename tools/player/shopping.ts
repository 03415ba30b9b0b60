import { exchangeType } from "#assets/tables/exchangeType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { isOpen } from "#server/services/modules.ts";
import type { SimulatedPlayer } from "./SimulatedPlayer.ts";

const { SHOP_C } = HP_proto.code;
enum Wish {
  look = 1,
  buy = 2,
  refresh = 4,
}
const shops = exchangeType.rows.filter(({ sort }) => sort);
/** The highest number to buy at once; more would not be worth the taps. */
const most = 10;

/** Visits all shops, with their free refreshes, and buys what is wanted for its currency. */
async function buy(
  player: SimulatedPlayer,
  isWanted: (item: number, currency: number) => boolean,
): Promise<void> {
  const { client, account } = player;
  for (const { id: ShopId, openID, refreshTimes } of shops) {
    if (!isOpen(account, openID)) continue;
    for (let isFresh = true; isFresh;) {
      const { ShopItems, RefreshCount } = await client.ask(SHOP_C, { Type: Wish.look, ShopId });
      for (const { Id: ShopItemId, ItemInfo, BuyPrice, BuyDiscount, LeftTimes } of ShopItems) {
        const currency = (BuyDiscount ?? BuyPrice)?.ItemId ?? 0;
        if (!isWanted(ItemInfo!.ItemId, currency)) continue;
        const order = { Type: Wish.buy, ShopId, ShopItemId, ShopItemNum: 1 };
        for (let left = Math.min(most, LeftTimes); left > 0; left--)
          if (!(await player.quietly(client.ask(SHOP_C, order)))) break;
      }
      isFresh =
        RefreshCount < refreshTimes &&
        (await player.quietly(client.ask(SHOP_C, { Type: Wish.refresh, ShopId })));
    }
  }
}

const isPiece = (item: number) => item > 100_000 && item < 200_000 && Math.floor(item / 100) % 10 === 5;
const contracts: readonly number[] = [MoneyType.putongheyue, MoneyType.gaojiheyue];
const { BADGE, DIADOM, GOLD } = MoneyType;

/**
 * Buys badges for steps, also with gold bars. With other currencies he buys contracts and pieces of heroes with five
 * stars.
 */
export const buySupplies = (player: SimulatedPlayer): Promise<void> =>
  buy(player, (item, currency) => {
    if (item === BADGE) return currency !== DIADOM || player.owns(BADGE) < enoughBadges;
    if (currency === DIADOM) return false;
    return contracts.includes(item) || (isPiece(item) && currency !== GOLD);
  });
/** Enough for the next steps of the whole team. */
const enoughBadges = 2000;

/** Buys pieces of a camp with the common currency, if the heroes do not need it. */
export const buyPieces = (player: SimulatedPlayer, camp: number): Promise<void> =>
  buy(
    player,
    (item, currency) => currency === GOLD && isPiece(item) && Math.floor(item / 10_000) === 10 + camp,
  );
