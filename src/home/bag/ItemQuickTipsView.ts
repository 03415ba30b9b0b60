/*
 * Asks for a number of one item and sends the request that fits the action: sell, compose, use or
 * resolve. setWinData works out the limits and the first count, so it has to run before onLoad
 * shows them. The step buttons and the typed text both go through setCount, which keeps the count
 * in range and redraws it with its price. The requests get a callback that closes the dialog, so
 * it is not closed at the moment of sending.
 */
import type { ItemQuickTipsView as layout } from "#assets/ui/ItemTipsView/uses.ts";
import { register } from "#declarations/classes.ts";
import { ItemBagType, ItemQuickType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Common } from "#shell/util/Common.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { listenToSteps } from "../widgets/listenToSteps.ts";

/** The highest number that can be sold or used at once. */
const mostAtOnce = 99;

/**
 * Maps an action to the lang key of the button's title. For a type that is not listed, the button
 * gets an empty title.
 */
const titles: Readonly<Record<number, number>> = {
  [ItemQuickType.SELL]: 775,
  [ItemQuickType.COMPOUND]: 773,
  [ItemQuickType.USE]: 772,
  [ItemQuickType.RESOLVE]: 798,
};

/** Asks how many of an item to sell, use, resolve or turn into heroes. */
export class ItemQuickTipsView extends windowOf<typeof layout, "itemCom">(
  "ItemTipsView/ItemQuickTipsView",
  "DIALOG",
) {
  itemCom = onChild(ShowItemBaseRender);
  itemID = 0;
  type = ItemQuickType.USE;
  itemBagType?: ItemBagType;
  /**
   * The most that the player's stock allows, counted in results and not in pieces when composing.
   */
  maxCount = 0;
  nowCount = 0;

  override setWinData(itemID: number, type: ItemQuickType): void {
    const data = BagData.inst();
    Object.assign(this, { itemID, type, itemBagType: data.GetBagtypeById(itemID) });
    this.maxCount = BagService.instance.getItemCount(itemID);
    // Only full sets of pieces count: 130 pieces at 50 each make 2, and the 30 left over are
    // ignored.
    if (type === ItemQuickType.COMPOUND)
      this.maxCount = Math.floor(this.maxCount / data.GetPieceMaxNum(itemID));
    // The first count is the highest one possible. Infinity takes the hero places out of the
    // comparison when the action makes no heroes.
    this.nowCount = Math.min(mostAtOnce, this.maxCount, this.makesHeroes ? freeHeroPlaces() : Infinity);
  }

  private get makesHeroes(): boolean {
    // Composing other kinds of pieces yields no heroes, so neither the free places nor hasHeroRoom
    // matter for them.
    return this.type === ItemQuickType.COMPOUND && this.itemBagType === ItemBagType.CARD_DEBRIS;
  }

  override onLoad(): void {
    const { itemID, type, count } = this;
    this.pages.c1 = type === ItemQuickType.SELL ? "sale" : "plain";
    this.frame.title.text = BagData.inst().GetNameById(itemID) ?? "";
    this.btn.title = type in titles ? lang(titles[type]!) : "";
    this.itemCom.data = { type: 1, itemID, count: this.maxCount };
    this.moneyIcon.url = R.getMoneyIcon(MoneyType.GOLD);
    this.showCount();
    const { reduce, add, cutTenBtn, addTenBtn } = count;
    listenToSteps(this, [cutTenBtn, reduce, add, addTenBtn], (step) => this.setCount(this.nowCount + step));
    // Typed text is taken over when the field loses focus, so a half-typed number is not corrected
    // while the player types.
    this.onDisplayEvent(count.count, "focusOut", this.onTyped);
    this.addClickListener(this.btn, this.onConfirm);
  }

  // The count

  private onTyped(): void {
    const { text } = this.count.count;
    // Only plain digits are accepted. An empty field, "-3" or "12a" brings back the current count,
    // while "007" becomes 7.
    if (/^\d+$/.test(text)) this.setCount(Number(text));
    else this.showCount();
  }

  private setCount(count: number): void {
    // With a stock of 40, a wish for 50 gives 40 and one for 0 gives 1, each with its own notice.
    // Free hero places are not part of this limit; onConfirm tests them.
    const most = Math.min(mostAtOnce, this.maxCount);
    if (count < 1) TipsViewSystem.show(lang(42));
    else if (count > most) TipsViewSystem.show(lang(43));
    this.nowCount = Math.max(1, Math.min(count, most));
    this.showCount();
  }

  private showCount(): void {
    this.count.count.text = String(this.nowCount);
    // An item without a price counts as 0, so the sum is still a number.
    this.money.text = Common.overLength(this.nowCount * (BagData.inst().GetitemMoneyById(this.itemID) ?? 0));
  }

  // The actions. After a refusal, the dialog stays open.

  private onConfirm(): void {
    const { itemID, nowCount, type, itemBagType } = this;
    const close = () => this.close();
    switch (type) {
      case ItemQuickType.SELL:
        // Only these two kinds have a sell request. For other kinds nothing is sent and the dialog
        // stays open.
        if (itemBagType === ItemBagType.EQUIP) net.equipSell(itemID, nowCount, close);
        else if (itemBagType === ItemBagType.ITEM) net.itemSell(itemID, nowCount, close);
        return;
      case ItemQuickType.COMPOUND:
        // If there is no room for heroes, the count begins at 0, and the player is told how to get more room.
        if (!this.makesHeroes || hasHeroRoom(Math.max(1, nowCount)))
          net.itemPieceCompose(itemID, nowCount, close);
        return;
      case ItemQuickType.USE:
        net.itemUse(itemID, nowCount, 0, close);
        return;
      case ItemQuickType.RESOLVE:
        // Resolving needs a second confirmation. The method is handed over unbound, so thisObj has
        // to go with it for this.itemID to work.
        FairyGUI.open([
          WindowType.ConfirmView,
          { title: lang(798), content: lang(801), onConfirm: this.resolve, thisObj: this },
        ]);
    }
  }

  private resolve(): void {
    net.shipinResolve(this.itemID, this.nowCount, () => this.close(), this);
  }
}

function freeHeroPlaces(): number {
  // A player may hold more cards than the limit: 103 cards at a limit of 100 give 0 places, not
  // -3, which would make the first count negative.
  return Math.max(0, MyData.user.cardMaxCount - NewCardService.instance.getCardsLength());
}

register("ItemQuickTipsView", ItemQuickTipsView);
