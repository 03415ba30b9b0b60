/*
 * Draws one fixed shop whose goods are priced in the currency of a running activity. Showing the
 * window, a shop update and a new day each send two requests, one for the activity and one for the
 * offers. Either answer triggers a redraw, so drawing copes with whichever half has not arrived
 * yet. Choosing goods raises an event that opens the purchase window with those same goods.
 */
import type { LimiteShopMainView as layout } from "#assets/ui/Shop/LimiteShopMainView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { CommonShopItem, goodsOf, inRows } from "./goods/DailyShopItem.ts";
import type { Goods } from "./goods/offers.ts";
import { ShopKeeper } from "./ShopKeeper.ts";

const [look, shop, drops] = [1, 61, 203];

/** The shop of an activity that lets a currency drop everywhere. The shop accepts this currency. */
export class LimiteShopMainView extends windowOf<typeof layout, "counter">(
  "Shop/LimiteShopMainView",
  "FULL",
) {
  counter = onChild(ShopKeeper);
  private offer: OPShopInfoRet | undefined;

  override onInit(): void {
    super.onInit();
    this.guildShopList.itemRenderer = CommonShopItem;
  }

  override onLoad(): void {
    this.on(GameEvent.SHOP_BUY_SELECT, ({ params }: Event<Goods[]>) =>
      openScreen(WindowType.ShopBuyTipView, { params }, shop, 0),
    );
    this.on("shopmainviewUpdate", this.ask);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask);
  }

  override onShow(): void {
    this.ask();
    this.showTime();
  }

  private ask(): void {
    net.GetTimelimiteInfo(() => this.draw());
    net.GetShopData(look, shop, ({ params }) => {
      this.offer = params;
      this.draw();
    });
  }

  /** If the activity has no end or is not running, no time is shown. */
  private showTime(): void {
    // LeftTime is a moment on the server's clock, not a duration, so the present time is
    // subtracted. With LeftTime 1000 and serverTime 940, 60 seconds are left. A missing activity
    // counts as 0 and ends up on the page without a time.
    const left = Number(MyData.limitActivity[drops]?.LeftTime ?? 0) - MyData.serverTime;
    this.pages.time = left > 0 ? "shown" : "none";
    if (left > 0) countDown(this.timeTxt, { seconds: left, format: "days", onEnd: () => this.close() });
  }

  /** Shows the goods. All prices are in the activity's currency, even if the goods don't name it. */
  private draw(): void {
    // The answers arrive later, possibly when the window is no longer on the stage.
    if (!this.stage) return;
    const goods = this.offer ? goodsOf(this.offer) : [];
    // Until the activity's row is known, the goods are still listed, but the resource bar, the
    // note and the currency of the prices stay as they are.
    const row = JsonTableMgr.getByKey(ConfigType.activity203, MyData.Activity203info?.cfgId);
    if (row) {
      const { itemID } = readEntry(row.award);
      showResources(WindowType.LimiteShopMainView, [itemID]);
      this.noteTxt.text = JsonTableMgr.getByKey(ConfigType.item, itemID)?.text ?? "";
      // The currency is written before the rows go to the list below, so the cells get the
      // finished price. Goods without a BuyPrice are skipped.
      for (const { ShopItems } of goods) if (ShopItems.BuyPrice) ShopItems.BuyPrice.ItemId = itemID;
    }
    this.guildShopList.data = inRows(goods);
  }
}
register("LimiteShopMainView", LimiteShopMainView);
