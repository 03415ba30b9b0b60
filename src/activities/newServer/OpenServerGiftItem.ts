/*
 * Draws one gift of the fourth page and passes taps on to it. The window hands in a DayGift,
 * `dataChanged` shows it, and a tap on either button calls its `buy`. Before the gift's day the
 * buttons take no touches, and a tap on the row tells how long to wait instead.
 */
import type { OpenServerGiftItem as layout } from "#assets/ui/ActivityOpenserverView/OpenServerActivityView.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { MoneyCostButton } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { tellDaysAhead } from "./OpenServerListItem.ts";

/** A gift for one day of a programme, free or for a price. */
export interface DayGift {
  name: string;
  award: string;
  /** Undefined for a free gift. */
  price?: ShowItem;
  fullPrice: number;
  isTaken: boolean;
  daysAhead: number;
  buy(): void;
}

export class OpenServerGiftItem extends cellOf<typeof layout, DayGift | null, "buyBtn">() {
  buyBtn = onChild(MoneyCostButton);

  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    // The handlers are attached once but look up `data` at each tap, so they act on the gift the
    // cell shows at that moment.
    for (const button of [this.buyBtn.ui, this.freeBtn]) button.on("touchTap", () => this.data?.buy(), this);
    this.ui.on("touchTap", this.onRow, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, award, price, fullPrice, isTaken, daysAhead } = this.data;
    this.nameTxt.text = name;
    this.itemList.data = readDropText(award);
    this.pages.price = price ? "money" : "free";
    this.pages.state = isTaken ? "taken" : "open";
    this.oldPriceTxt.text = `原价 ${overLength(fullPrice)}`;
    // A free gift has no price to hand to the money button.
    if (price) this.buyBtn.setItemData([price.type, price.itemID, price.count]);
    for (const button of [this.buyBtn.ui, this.freeBtn]) {
      button.touchable = daysAhead <= 0;
      button.grayed = daysAhead > 0;
    }
  }

  private onRow(): void {
    const { daysAhead, isTaken } = this.data!;
    // Taps that come up from a working button do nothing here, because `daysAhead` is then 0 or
    // less.
    if (daysAhead > 0 && !isTaken) tellDaysAhead(daysAhead, "购买礼包");
  }
}
