import type {
  GiftPackItem as giftLayout,
  PackItem as layout,
} from "#assets/ui/ActivityWonderfulView/packs.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf, fromLayout } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";

/** A pack in an activity. */
export interface Pack {
  id: number;
  name: string;
  reward: string;
  /** In yuan. 0 means free. */
  price: number;
  goodsId: string;
  /** How many more times it can be bought. */
  left: number;
  /** Whether it was paid for but not claimed yet. */
  isPaid: boolean;
  isRecommended?: boolean;
  claim(): void;
}

export class PackRow extends cellOf<typeof layout, Pack | null>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.buyBtn.on("touchTap", this.order, this);
    for (const button of [this.freeBtn, this.getBtn]) button.on("touchTap", () => this.data!.claim(), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, reward, price, left, isPaid, isRecommended } = this.data;
    this.nameTxt.text = name;
    this.itemList.data = readDropText(reward);
    this.countTxt.setVar("count", left);
    this.buyBtn.title = lang(20141, price);
    this.pages.advice = this.buyBtn.pages.advice = isRecommended ? "recommended" : "none";
    this.pages.price = price ? "money" : "free";
    this.pages.recive = isPaid ? "paid" : left > 0 ? "open" : "soldOut";
  }

  private order(): void {
    const { goodsId, price, name } = this.data!;
    net.genPayOrder(goodsId, price, name);
  }
}

/** A pack with the picture of its gift. There are three pictures, one for each row of the page. */
export class GiftPackRow extends fromLayout<typeof giftLayout, PackRow>(PackRow) {
  protected override dataChanged(): void {
    super.dataChanged();
    this.giftImg.url = `ui://ActivityTheme/gift${this.index + 1}`;
  }
}
