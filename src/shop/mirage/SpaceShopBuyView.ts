/*
 * Sells a merchant's single item. Each time the window is shown it asks the server for the goods,
 * puts the first one into the cell and derives an `Offer` from it, which `buy` then checks and
 * orders. Replies may come late, so the code compares the stage and the current offer before it
 * touches the window.
 */
import type { SpaceShopBuyView as layout } from "#assets/ui/Shop/mirage.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { BagService } from "#services/items/BagService.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { DailyShopItem, goodsOf } from "../goods/DailyShopItem.ts";
import { type Offer, offerOf } from "../goods/offers.ts";

const [look, merchant] = [1, 28];

/** A merchant in the space copy, who offers a single item at a discount. */
export class SpaceShopBuyView extends windowOf<typeof layout, "item">("Shop/SpaceShopBuyView", "DIALOG") {
  override destoryType = 1;
  item = onChild(DailyShopItem);
  private offer: Offer | undefined;

  override onLoad(): void {
    this.addClickListener(this.yesBtn, this.buy);
    this.addClickListener(this.cancleBtn, () => this.close());
  }

  override onShow(): void {
    // The window can be shown again, so the old offer is dropped first. Until the reply arrives
    // `buy` finds no offer and does nothing.
    this.offer = this.item.data = undefined;
    net.GetShopData(look, merchant, ({ params }) => {
      const [goods] = goodsOf(params);
      this.item.data = goods;
      // An empty list leaves both the cell and the offer undefined.
      this.offer = goods && offerOf(goods);
      if (this.stage && this.offer?.cost) showResources(WindowType.SpaceShopBuyView, [this.offer.cost.id]);
    });
  }

  private buy(): void {
    const { offer } = this;
    if (
      !offer?.cost ||
      !BagService.instance.checkEnough(offer.cost.id, offer.cost.count, true, offer.shortage)
    )
      return;
    offer.order(1, () => {
      TipsViewSystem.show("购买成功");
      // Closes only if the window still shows the offer that was bought. If it was shown again in
      // the meantime, the offer is another one and the window stays open.
      if (this.stage && this.offer === offer) this.close();
    });
  }
}
register("SpaceShopBuyView", SpaceShopBuyView);
