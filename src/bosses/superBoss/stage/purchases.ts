/*
 * Holds the two windows that sell something for diamonds: action points, and new attempts at a
 * stage. Both work alike: the number of purchases already made gives the price of the next one,
 * and the VIP level gives the limit. A purchase checks the limit first, then the money, and only
 * then sends a request. The counts are read from SuperBossData at each redraw and each tap, so the
 * events that report changes only need to invalidate the window.
 */
import type {
  SuperBossBuyPowerView as powerLayout,
  SuperBossResetCopyView as resetLayout,
} from "#assets/ui/SuperBoss/purchases.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostButton, MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { Purchase, SuperBossServices } from "../SuperBossServices.ts";

/**
 * These events arrive with a new day, which gives new purchases and resets. The second one also arrives after a
 * reconnection.
 */
const newDay = [GameEvent.SUPER_BOSS_UPDATE, GameEvent.CLIENT_NEW_DAY_UPDATE];

const { text_quality_green: green, text_quality_red: red } = Color.dark;
const colored = (color: number, value: number) => `[color=${color}]${value}[/color]`;

const priceOf = (count: number) => [ShowItemType.ItemType_1, MoneyType.DIADOM, count] as const;
/**
 * Has a side effect: when there are too few diamonds, the player is warned at once, so callers
 * simply stop.
 */
const canPay = (price: number) => UIUtils.checkItemOrMoneyCount(MoneyType.DIADOM, Shortage.warn, price);

/** Says how many purchases are left, and which VIP level gives more. */
function leftText(left: number, allowed: number, nextVip: number, withNext: number, without: number): string {
  // The number turns red when nothing is left.
  const count = colored(left > 0 ? green : red, left);
  // If the next VIP level equals the player's own, there is no better one to name, and the text
  // without it is used. A player at level 4 whose next level is 6 reads the longer text with a
  // green 6.
  return nextVip === MyData.user.vip
    ? lang(without, count, allowed)
    : lang(withNext, count, allowed, colored(green, nextVip));
}

/** Sells action points. */
export class SuperBossBuyPowerView extends windowOf<typeof powerLayout, "item" | "buyBtn">(
  "SuperBoss/SuperBossBuyPowerView",
  "DIALOG",
) {
  item = onChild(ShowItemBaseRender);
  buyBtn = onChild(MoneyCostButton);

  override onLoad(): void {
    // The button is a wrapper, so the listener goes on the display object inside it.
    this.addClickListener(this.buyBtn.ui, this.buy);
    for (const event of [GameEvent.SUPER_BOSS_ACTION_UP, ...newDay])
      this.on(event, () => this.invalidateProperties());
  }

  private get left(): number {
    // Stays at 0 if more was bought than the limit now allows: with 2 allowed and 3 bought, the
    // result is 0 and not -1. The buy method relies on this, since it tests for zero.
    return Math.max(0, SuperBossData.getVipBuyPowerTimes() - SuperBossData.userBoughtPower);
  }

  private get price(): number {
    return SuperBossData.getBuyPowerPrice(SuperBossData.userBoughtPower);
  }

  protected override commitProperties(): void {
    // Amount and price are both looked up with the same count of past purchases, so they describe
    // the same next purchase.
    const count = SuperBossData.getBuyPower(SuperBossData.userBoughtPower);
    const nextVip = SuperBossData.getNextVipBuyPowerTimes();
    this.item.data = { type: ShowItemType.ItemType_1, itemID: MoneyType.SUPER_BOSS_ACTION };
    this.power.text = `${count}体力`;
    this.desc.text = leftText(this.left, SuperBossData.getVipBuyPowerTimes(), nextVip, 26121, 26122);
    this.buyBtn.setItemData(priceOf(this.price));
  }

  private buy(): void {
    // A player at the limit gets this message even without enough diamonds, as the money is
    // checked afterwards.
    if (!this.left) return TipsViewSystem.show(lang(26123));
    if (!canPay(this.price)) return;
    // Action points belong to no stage, so map and stage stay undefined. The window remains open
    // for another purchase, whose price follows from the new count.
    SuperBossServices.ins().sendBuyPowerOrReset(Purchase.power, undefined, undefined, () =>
      TipsViewSystem.show("购买成功"),
    );
  }
}
register(WindowType.SuperBossBuyPowerView, SuperBossBuyPowerView);

/** Sells new attempts at the stage that was opened last. */
export class SuperBossResetCopyView extends windowOf<typeof resetLayout, "cost">(
  "SuperBoss/SuperBossResetCopyView",
  "DIALOG",
) {
  cost = onChild(MoneyCostLabel);

  override onLoad(): void {
    this.addClickListener(this.btnCancel, () => this.close());
    this.addClickListener(this.btnConfirm, this.reset);
    for (const event of [GameEvent.SUPER_BOSS_COPY_UPDATE, ...newDay])
      this.on(event, () => this.invalidateProperties());
  }

  private get left(): number {
    return Math.max(0, SuperBossData.getVipResetTimes() - SuperBossData.userResetedTimes);
  }

  private get price(): number {
    // The price follows from the resets already bought, so it can change after a purchase or with
    // a new day.
    return SuperBossData.getResetPrice(SuperBossData.userResetedTimes);
  }

  protected override commitProperties(): void {
    const nextVip = SuperBossData.getNextVipResetTimes();
    this.cost.setItemData(priceOf(this.price));
    this.desc.text = leftText(this.left, SuperBossData.getVipResetTimes(), nextVip, 26124, 26125);
  }

  private reset(): void {
    if (!this.left) return TipsViewSystem.show(lang(26126));
    if (!canPay(this.price)) return;
    // The ids come from the stage window, which stores them when it is drawn. They are read at the
    // tap, just before the request.
    const { mapId, copyId } = SuperBossData;
    SuperBossServices.ins().sendBuyPowerOrReset(Purchase.reset, mapId, copyId, () => {
      TipsViewSystem.show("重置成功");
      // Unlike the sale of action points, this window closes after a success. If the callback does
      // not run, it stays open.
      this.close();
    });
  }
}
register(WindowType.SuperBossResetCopyView, SuperBossResetCopyView);
