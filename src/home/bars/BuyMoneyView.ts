/*
 * Shows the offers of the gold shop and sells them, redrawing from the shop data that comes back
 * with each purchase. `refresh` fetches the shop and `draw` fills the list and starts a countdown,
 * whose end calls `refresh` again. `GoldOffer` only displays an offer and forwards taps through
 * the `buy` function stored in its data; the checks of remaining purchases and price are made in
 * the window. `rpcGetGold` is a separate route that buys from a table and leaves the offers as
 * they are.
 */
import type {
  BuyMoneyView as layout,
  GoldOffer as offerLayout,
} from "#assets/ui/BuyMoneyView/BuyMoneyView.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { secondsUntil } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { OPShopInfoRet, ShopItemInfo } from "#schema/Shop_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { signal } from "#shell/sound/signal.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { Common } from "#shell/util/Common.ts";
import { time } from "#shell/util/serverTime.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { buyGold, fetchGoldShop, goldShop } from "./goldShop.ts";
import type { ResourceBarLayer } from "./ResourceBarLayer.ts";

/**
 * The purchase handler sets this red dot and the first offer displays it, so both must use the
 * same key.
 */
const dot = "M_BUY_MONEY";
/** The free row of `getGold`. */
const freeRow = 1;
/** How many offers fit into the window. */
const room = 4;

/** Sells the common currency. The first offer is free. */
export class BuyMoneyView extends windowOf<typeof layout>("BuyMoneyView/BuyMoneyView", "DIALOG") {
  override onLoad(): void {
    this.offers.itemRenderer = GoldOffer;
    this.on(GameEvent.getGoldDataResult, () => this.draw(MyData.GoldShop));
    this.refresh();
  }

  override onShow(): void {
    const bar = MyGame.inst.resourceBarLayer as ResourceBarLayer;
    bar.showResources(WindowType.BuyMoneyView, [MoneyType.DIADOM]);
  }

  private refresh(): void {
    fetchGoldShop((shop) => this.draw(shop));
  }

  private draw(shop: OPShopInfoRet | undefined): void {
    // The window may have been closed since the request.
    if (!this.stage || !shop) return;
    // Offers beyond the fourth are dropped. Each one is copied before `buy` is added, which leaves
    // the shop data itself unchanged.
    this.offers.data = shop.ShopItems.slice(0, room).map((offer): Offer => {
      return { ...offer, buy: () => this.buy(offer) };
    });
    // The table must have a row for the gold shop; a missing one would throw here, after the list
    // has been filled.
    const { refreshTime } = JsonTableMgr.getByKey(ConfigType.ExchangeType, goldShop)!;
    const left = secondsUntil(refreshTime, time());
    countDown(this.timeTxt, { seconds: left, text: "下次刷新 ${0}", onEnd: () => this.refresh() });
  }

  private buy({ Id, BuyPrice, LeftTimes }: ShopItemInfo): void {
    // Only 0 is refused. A negative number passes, in line with the cell, which then shows no
    // remaining count.
    if (!LeftTimes) return TipsViewSystem.show("没有剩余购买次数，请等待刷新");
    // An offer without a price counts as paid, so the balance is not checked for it.
    const isPaid =
      !BuyPrice || BagService.instance.checkEnough(BuyPrice.ItemId, BuyPrice.ItemCount, true, Shortage.tell);
    if (!isPaid) return;
    buyGold(Id, (shop) => {
      signal("coins");
      // The reply must hold at least one offer, with the free one first. Once its count is 0, the
      // red dot goes out.
      const hasFree = shop.ShopItems[0].LeftTimes > 0;
      lightFlagged(redNewType.gold_free, dot, hasFree);
      this.draw(shop);
    });
  }

  /**
   * Buys a row of `getGold` instead of an offer of the shop. If it costs something, the player is asked first, unless
   * he has turned that off.
   */
  rpcGetGold(id: number): void {
    const row = JsonTableMgr.getByKey(ConfigType.getGold, id);
    // An unknown row or too little currency ends the call before any question is asked.
    if (!row || !BagService.instance.checkEnough(MoneyType.DIADOM, row.zs, true, Shortage.tell)) return;
    const text = row.money === MoneyType.GOLD ? 112 : 752;
    const onConfirm = () =>
      net.getGold(id, ({ m_nGold, m_nVipGold }) => {
        // The bonus is appended only if it is not zero; otherwise the message names just the
        // amount of the row.
        const bonus = m_nVipGold ? lang(114, m_nVipGold) : "";
        TipsViewSystem.show(lang(text, m_nGold) + bonus);
      });
    if (id === freeRow) onConfirm();
    else UIUtils.openConfirmWarnView({ type: "getGold", isWarn: true, content: lang(6000), onConfirm });
  }
}

/**
 * Carrying the action in the data lets a cell start a purchase without knowing the window.
 */
interface Offer extends ShopItemInfo {
  buy(): void;
}

/** An amount of money, its price, and how often it can still be bought. */
class GoldOffer extends cellOf<typeof offerLayout, Offer | null>() {
  protected override createChildren(): void {
    // Attached once per cell. It looks up the data at the time of the tap, so it buys the offer
    // currently shown.
    this.ui.buyBtn.on("touchTap", () => this.data?.buy(), this);
  }

  protected override dataChanged(): void {
    const { data, index } = this;
    if (!data) return;
    const { icon, moneyIcon, moneyTxt, reduceTxt, buyBtn } = this.ui;
    const { ItemInfo, BuyPrice, LeftTimes } = data;
    // The picture follows the position in the list, not the offer. With at most four offers, pile0
    // to pile3 are used.
    icon.url = `BuyMoneyView/pile${index}`;
    moneyIcon.url = R.getMoneyIcon(ItemInfo.ItemId);
    moneyTxt.text = Common.overLength(ItemInfo.ItemCount);
    // 3 is shown as 剩余3次, and 0 still gets a text; a negative count leaves the line empty.
    reduceTxt.text = LeftTimes < 0 ? "" : `剩余${LeftTimes}次`;
    buyBtn.getController("price").page = BuyPrice ? "paid" : "free";
    buyBtn.icon = BuyPrice ? (R.getMoneyIcon(BuyPrice.ItemId) ?? "") : "";
    buyBtn.title = BuyPrice ? String(BuyPrice.ItemCount) : "免费";
    // A grey button still takes taps, to tell why nothing is sold.
    buyBtn.grayed = !LeftTimes;
    // Only the first offer can be the free one, so the other buttons get no red dot.
    if (index === 0) RedMgr.register(dot, buyBtn, this);
    const bob = this.ui.getTransition("bob")!;
    // This method runs again after each purchase or refresh. The check keeps a running animation
    // from being started anew.
    if (!bob.playing) bob.play({ times: -1 });
  }

  override onHide(): void {
    // The animation repeats without end, so it has to be stopped here; the next change of data
    // starts it again.
    this.ui.getTransition("bob")!.stop();
  }
}

register("BuyMoneyView", BuyMoneyView);
