/*
 * Shows one amount of gold bars with its price and bonus, and places the order when the cell is
 * tapped. `Ratio` is the factor on the bars: 2 doubles and 3 triples them.
 */
import type { RechargeItem as layout } from "#assets/ui/RechargeView/items.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { ShopItem } from "#schema/Recharge_proto.ts";
import { lang } from "#shell/start/lang.ts";

/** How many gold bars one yuan buys. */
const rate = 10;
/** How many pictures of heaps there are. */
const heaps = 6;

export interface Amount extends ShopItem {
  isRecommended: boolean;
}

/** An amount of gold bars that is sold for money. */
export class RechargeItemRender extends cellOf<typeof layout, Amount | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.order, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { ProductPrice: price, Ratio: ratio, isRecommended } = this.data;
    this.pages.advice = isRecommended ? "recommended" : "none";
    // Pictures are numbered from 1. Index 0 shows picture 1, and from index 5 on it is always
    // picture 6.
    this.icon.url = `RechargeView/ui_rycz_jinzhuan${Math.min(this.index + 1, heaps)}`;
    this.priceTxt.text = lang(5012, price);
    this.moneyTxt.text = String(rate * price);
    this.nameTxt.text = lang(5013);
    this.pages.bonus = ratio === 2 ? "double" : ratio === 3 ? "triple" : "none";
    // Only the extra bars: a price of 6 at ratio 3 gives 10 * 6 * 2 = 120.
    this.bonusTxt.text = lang(5011, rate * price * (ratio - 1));
  }

  private order(): void {
    const { ProductId, ProductPrice: price, Ratio: ratio } = this.data!;
    // The order names the total including the bonus, here 180 for the same amount. A ratio of 0
    // counts as 1, or the order would name 0 bars.
    net.genPayOrder(ProductId, price, `${rate * price * (ratio || 1)}${lang(5013)}`);
  }
}
