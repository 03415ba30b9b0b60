/*
 * Draws a paid pack from its table row and starts the payment for it. `checkIsShow` decides
 * whether a pack may be offered, and `setData` then stores its id and requests a redraw.
 * `commitProperties` reads the row and the remaining purchases afresh each time. Buying only sends
 * the order. The panel changes when one of the game events it listens to requests another redraw.
 */
import { rightsOfGifts } from "#assets/tables/activityDropGiftI.ts";
import type { GodGift as layout } from "#assets/ui/common/gifts.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { system } from "#engine/device.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

const packsModule = 324;
/** The keys are the ids of the ordered goods. */
const names: Record<number, string> = { 3001: "招募特权礼包", 3002: "快速决战礼包" };
/** The texts about the limits per day, week and month. */
const limits: Record<number, number> = { 1: 1224, 2: 1225, 3: 1226 };

/**
 * Gives undefined for an id without a row, so callers check the result before reading it.
 */
const rowOf = (gift: number) => JsonTableMgr.getByKey(ConfigType.activityDropGiftI, gift);

/** A paid pack below a dialog whose player lacks items. `GiftOffer` adds it there. */
export class GodGiftRender extends renderOf<typeof layout>() {
  private gift = 0;

  static createObj(): GodGiftRender {
    const panel = new GodGiftRender();
    panel.skinName = "ui://common/GodGift";
    return panel;
  }

  /**
   * The player's level may equal the row's level. `this` is the class here, so the method has to
   * be called on it and not passed on its own.
   */
  static checkIsShow(gift: number): boolean {
    const row = rowOf(gift);
    if (system() === "iOS" || !row || row.level > MyData.user.level) return false;
    return OpenService.instance.checkOpen(packsModule) && this.getBuytTimes(gift) > 0;
  }

  /** How many more times the player can buy it. */
  static getBuytTimes(gift: number): number {
    // The result is 0 or 1, whatever period the row names. A pack without a linked right has
    // nothing that marks it as bought, so it stays at 1.
    if (!rowOf(gift)) return 0;
    const right = rightsOfGifts[gift];
    return right && Vip.getRechargeRight(right) ? 0 : 1;
  }

  protected override createChildren(): void {
    this.list.itemRenderer = ShowItemRender;
    this.btnBuy.on("touchTap", this.buy, this);
  }

  /**
   * The page changes at once, but the texts wait for the next `commitProperties`.
   */
  setData(gift: number, page = 0): void {
    this.gift = gift;
    this.ui.getController("type")!.selectedIndex = page;
    this.invalidateProperties();
  }

  /**
   * The listeners are registered with `this` as their owner, which lets `onUIRemoved` drop them
   * together.
   */
  override onShow(): void {
    const { DROPGIFT_UPDATE, rightPackageDataResult, UPDATERECHARGERIGHT } = GameEvent;
    for (const event of [DROPGIFT_UPDATE, rightPackageDataResult, UPDATERECHARGERIGHT])
      EventMgr.addEventListener(event, this.invalidateProperties, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
  }

  /**
   * Without a row the panel keeps what it showed before.
   */
  protected override commitProperties(): void {
    const row = rowOf(this.gift);
    if (!row) return;
    const left = GodGiftRender.getBuytTimes(this.gift);
    this.title.url = row.img;
    this.nameTxt.text = names[row.pay] ?? "";
    this.discount.text = `${row.sales}%`;
    // With `resetType` 3 and one purchase left, text 1226 is filled with 1. A type outside the
    // table shows the bare number.
    const limit = limits[row.resetType];
    this.limit.text = limit ? lang(limit, left) : String(left);
    this.btnBuy.title = left ? `${row.price}元` : lang(105);
    this.btnBuy.enabled = left > 0;
    this.list.data = readDropText(row.drop);
  }

  /**
   * `row.pay` is both the id of the ordered goods and the key of their name, as in 3002 for 68.
   * Goods missing from `names` are ordered with an empty name.
   */
  private buy(): void {
    const row = rowOf(this.gift);
    if (row) net.genPayOrder(row.pay, row.price, names[row.pay] ?? "");
  }
}
register("GodGiftRender", GodGiftRender);
declare module "#declarations/classes.ts" {
  interface Classes {
    GodGiftRender: typeof GodGiftRender;
  }
}
