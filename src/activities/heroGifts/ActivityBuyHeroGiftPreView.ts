import type { ActivityBuyHeroGiftPreView as layout } from "#assets/ui/ActivityBuyHeroGiftView/ActivityBuyHeroGiftPreView.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

export interface ActivityBuyHeroGiftPreView extends Children<typeof layout> {}

/** Shows what comes with a hero that is bought: the items of `data.gift`. */
export class ActivityBuyHeroGiftPreView extends GameWindow {
  constructor() {
    super("ActivityBuyHeroGiftPreView", "ActivityBuyHeroGiftView", WindowOptionType.DIALOG);
  }

  override onShow(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.itemList.data = this.data.gift;
  }
}

register("ActivityBuyHeroGiftPreView", ActivityBuyHeroGiftPreView);
