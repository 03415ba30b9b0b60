/*
 * Lists goods left in the space copy, with the time until they are gone, and sells one after a
 * confirmation. The goods come from the `SpaceCopyData` class, not from a request of this window.
 * A cell reports a choice by an event, `ask` opens the confirmation, and the list is read again
 * when the space info changes.
 */
import type { SpaceShopView as layout } from "#assets/ui/Shop/mirage.ts";
import { classNamed, register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { CommonShopItem } from "../goods/DailyShopItem.ts";
import type { ModeGoods } from "../goods/offers.ts";

/** Lists the goods that merchants in the space copy have left behind. They are sold one at a time. */
export class SpaceShopView extends windowOf<typeof layout>("Shop/SpaceShopView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.imgAvatar.url = "ui_yuanhua_freevip_png";
    this.shopList.itemRenderer = CommonShopItem;
  }

  override onLoad(): void {
    this.on(GameEvent.SHOP_BUY_SELECT, this.ask);
    this.on(GameEvent.SPACE_INFO_UP, this.showGoods);
  }

  override onShow(): void {
    this.showGoods();
    // Both times are in seconds. Without mirage info the end counts as 0, so the difference is
    // negative and the fixed text is shown instead of a countdown.
    const left = Math.floor(Number(MyData.user.json.mirageInfo?.endTime ?? 0) - MyData.serverTime);
    if (left > 0) countDown(this.timeTxt, { seconds: left, text: lang(20_067) });
    else this.timeTxt.text = lang(20_068);
  }

  private showGoods(): void {
    const rows = classNamed("SpaceCopyData").getShopData();
    this.shopList.data = rows;
    this.nothing.visible = !rows.length;
  }

  private ask({ params: [goods] }: Event<ModeGoods[]>): void {
    // The order is sent only when the player agrees. It doesn't touch the list, which is redrawn
    // on `SPACE_INFO_UP`.
    const yesFunc = () => net.spaceBuyItem(goods!.id, 1);
    openScreen("AlertTipsView", { text: lang(764), type: 1, yesFunc, callObj: this });
  }
}
register("SpaceShopView", SpaceShopView);
