/*
 * Sells goods for the crystals won in the draws. The list is filled from ActivityThemeData on
 * loading and again whenever an activity is updated, so a purchase shows once the new progress has
 * arrived. Choosing goods is reported by an event and leads to the purchase dialog, whose callback
 * sends the order.
 */
import type { ThemeLotteryShopView as layout } from "#assets/ui/ActivityTheme/ThemeLotteryView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { CommonShopItem } from "#shop/goods/DailyShopItem.ts";
import type { ModeGoods } from "#shop/goods/offers.ts";
import { ActivityThemeData } from "./ActivityThemeData.ts";
import { ActivityThemeServices } from "./ActivityThemeServices.ts";

/** The shop for the crystals that the player gets from the draws of a theme. */
export class ThemeLotteryShopView extends windowOf<typeof layout>(
  "ActivityTheme/ThemeLotteryShopView",
  "DIALOG",
  {
    packages: ["Shop"],
  },
) {
  override onInit(): void {
    super.onInit();
    this.shopList.itemRenderer = CommonShopItem;
  }

  override onLoad(): void {
    // Both events are bound before the first filling of the list.
    this.on(GameEvent.SHOP_BUY_SELECT, this.choose);
    this.on(GameEvent.ACTIVITY_DYNAMIC_UPDATE, this.showGoods);
    this.showGoods();
  }

  override onShow(): void {
    showResources(WindowType.ThemeLotteryShopView, [MoneyType.DIADOM, MoneyType.shuijin]);
  }

  private showGoods(): void {
    this.shopList.data = ActivityThemeData.getShopData();
  }

  private choose({ params: [goods] }: Event<ModeGoods[]>): void {
    // The callback keeps the chosen goods, so the dialog has to supply nothing but the number.
    const buy = (count: number) => ActivityThemeServices.ins.shopBuy(goods!.id, count);
    // The 0 is the number already bought. The limit from `getShopData` already has the purchases
    // taken off, with 3 of 3 bought leaving 0, so passing them here would count them twice.
    openScreen(WindowType.ShopBuyTipView, goods, ShopType.THEME_SHOP, 0, buy);
  }
}
register("ThemeLotteryShopView", ThemeLotteryShopView);
