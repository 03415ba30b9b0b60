/*
 * Loads the offers of the gold shop and buys from it. Both requests replace `MyData.GoldShop` with
 * the answer before they call back, so a callback can already rely on the stored offers. The
 * window opens only after the offers have arrived.
 */
import { WindowType } from "#declarations/WindowType.ts";
import { net } from "#net/net.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";

/** The shop that sells the common currency. */
export const goldShop = 51;
const [fetch, buy] = [1, 2];

type Answer = (shop: OPShopInfoRet) => void;

/** Requests the shop's present offers and stores them. */
export function fetchGoldShop(answer: Answer): void {
  net.GetShopData(fetch, goldShop, ({ params }) => answer((MyData.GoldShop = params)));
}

/**
 * Buys one unit of an offer. The answer carries the shop's offers after the purchase.
 */
export function buyGold(offer: number, answer: Answer): void {
  net.BuyShopItem(buy, goldShop, offer, 1, ({ params }) => answer((MyData.GoldShop = params)));
}

export function openGoldShop(): void {
  fetchGoldShop(ifStillHere(() => FairyGUI.open(WindowType.BuyMoneyView)));
}

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    /**
     * Undefined until the first answer of the shop.
     */
    GoldShop: OPShopInfoRet | undefined;
  }
}
