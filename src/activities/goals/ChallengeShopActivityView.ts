/*
 * Lists the goods of one shop and opens the purchase dialog for the goods the player picks. The
 * base page sends `question` with the values of `asked`, and the answer reaches `draw`, which
 * fills the list and starts the countdown. A pick does not come from the list directly but as a
 * global event, which `buy` hears from `onShow` on.
 */
import type { ChallengeShopActivityView as layout } from "#assets/ui/ActivityTimeView/goalPages.ts";
import { register } from "#declarations/classes.ts";
import { secondsUntil } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import { CommonShopItem, goodsOf, inRows } from "#shop/goods/DailyShopItem.ts";
import type { Goods } from "#shop/goods/offers.ts";
import { ShopKeeper } from "#shop/ShopKeeper.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";

/**
 * `asked` sends both numbers in this order. `shop` also goes to the purchase dialog, so the list
 * and the purchase must name the same shop.
 */
const [look, shop] = [1, 99];

/** The shop of the activities. It has new goods every day. */
export class ChallengeShopActivityView extends activityPageOf<
  typeof layout,
  { params: OPShopInfoRet },
  "counter"
>("ActivityTimeView/ChallengeShopActivityView") {
  protected override readonly question = net.GetShopData;
  protected override readonly news = [GameEvent.shopmainviewUpdate];
  counter = onChild(ShopKeeper);

  override get money(): readonly number[] {
    return [MoneyType.DIADOM];
  }

  protected override get asked(): readonly unknown[] {
    return [look, shop];
  }

  protected override createChildren(): void {
    this.itemList.itemRenderer = CommonShopItem;
  }

  override onShow(): void {
    super.onShow();
    EventMgr.addEventListener(GameEvent.SHOP_BUY_SELECT, this.buy, this);
  }

  private buy({ params }: Event<Goods[]>): void {
    openScreen(WindowType.ShopBuyTipView, { params }, shop, 0);
  }

  protected override draw({ params }: { params: OPShopInfoRet }): void {
    // The remaining time is reckoned from the server's time, so a wrong clock on the device does
    // not shift it.
    countDown(this.refreshTxt, { seconds: secondsUntil("00:00", MyData.serverTime) });
    this.itemList.data = inRows(goodsOf(params));
  }
}
register("ChallengeShopActivityView", ChallengeShopActivityView);
