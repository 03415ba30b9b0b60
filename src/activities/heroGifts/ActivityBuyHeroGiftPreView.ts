import type { ActivityBuyHeroGiftPreView as layout } from "#assets/ui/ActivityBuyHeroGiftView/ActivityBuyHeroGiftPreView.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Shows what the player gets together with a hero: the items in `data.gift`. */
export class ActivityBuyHeroGiftPreView extends windowOf<typeof layout>(
  "ActivityBuyHeroGiftView/ActivityBuyHeroGiftPreView",
  "DIALOG",
) {
  override onShow(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.itemList.data = this.data.gift;
  }
}

register("ActivityBuyHeroGiftPreView", ActivityBuyHeroGiftPreView);
