/*
 * Shows the assistant's window: tabs with rows from AssistantData, one tab with resources, an
 * animated figure and the daily chest. onLoad fills the resources once, then draws the rows of the
 * first tab and the chest, and a new day draws these two again. The chest's state stays in
 * AssistantService, and showChest reads it afresh each time.
 */
import type { AssistantView as layout } from "#assets/ui/AssistantUI/AssistantView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MediaKind, MDIGraphRender } from "#home/widgets/MDIGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { AssistantData } from "./AssistantData.ts";
import { AssistantMainItem } from "./AssistantMainItem.ts";
import { AssistantService } from "./AssistantService.ts";
import { BeStrongResourceListItem, resourcesOf } from "./BeStrongResourceListItem.ts";

/**
 * The index of the tab that shows the resources instead of rows.
 */
const ways = 2;

/**
 * The window of the assistant. It lists what the player can still do today, what the player has, and where to get
 * more.
 */
export class AssistantView extends pageWindowOf<typeof layout, "figure" | "chest">(
  "AssistantUI/AssistantView",
  "FULL",
  { packages: ["BeStrong"] },
) {
  figure = onChild(MDIGraphRender);
  chest = onChild(DBGraphRender);

  override onInit(): void {
    super.onInit();
    this.mainList.itemRenderer = AssistantMainItem;
    this.resourceList.itemRenderer = BeStrongResourceListItem;
  }

  override onLoad(): void {
    this.addClickListener(this.chestTouch, this.openChest);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, () => {
      this.onPageSelected();
      this.showChest();
    });
    Object.assign(this.figure, { setScaleX: 0.8, setScaleY: 0.8 });
    this.figure.load("ui_xiaomishu", MediaKind.skeleton, "wait");
    this.resourceList.data = resourcesOf();
    this.selectTab(0);
    this.onPageSelected();
    this.showChest();
  }

  override onHide(): void {
    this.figure.unLoad();
  }

  /**
   * Tabs count from 0 but the groups of AssistantData from 1, so tab 0 asks for getShowInfos(1).
   * The resources tab returns early because onLoad has already filled its list.
   */
  override onPageSelected(): void {
    this.pages.page = this.pageIndex === ways ? "ways" : "rows";
    if (this.pageIndex === ways) return;
    this.mainList.data = AssistantData.getShowInfos(this.pageIndex + 1);
    // Without this, a tab would start at the position to which the previous one was scrolled.
    this.mainList.scrollPane!.posY = 0;
  }

  private showChest(): void {
    const { isChestWaiting } = AssistantService.instance;
    const state = isChestWaiting ? "waiting" : "taken";
    this.pages.welfareDaily = state;
    this.chestTouch.getController("state")!.page = state;
    this.chest.ui.visible = isChestWaiting;
    // A taken chest is hidden, so its animation is not loaded.
    if (!isChestWaiting) return;
    this.chest.load("ui_fulibaoxiang");
    this.chest.setAction("ui_fulibaoxiang");
  }

  private openChest(): void {
    AssistantService.instance.openChest(() => {
      // The reply can arrive after the window has left the stage, and then there is nothing to
      // draw.
      if (this.stage) this.showChest();
    });
  }
}

register("AssistantView", AssistantView);
