/*
 * Shows the rewards passed in as the window's data and sends the player's choice to the server.
 * The list keeps the selection, and each row passes its selected state on to a button that
 * displays it. The window stores no choice of its own and asks the list when the player confirms.
 */
import type { FindTreasureLunPanRewardView as layout, LunPanItem } from "#assets/ui/FindTreasure/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FindTreasureService } from "./FindTreasureService.ts";

class FindTreasureLunPanItemRender extends cellOf<typeof LunPanItem, ShowItem, "frame">() {
  frame = onChild(ShowItemRender);

  protected override createChildren(): void {
    // A tap chooses the reward and must not open its description.
    this.frame.enableTips = false;
  }

  protected override dataChanged(): void {
    this.frame.data = this.data;
    // A row without data or with an unknown item gets an empty name, so no earlier name remains.
    this.nameTxt.text = this.data ? (getItemConfig(this.data.itemID)?.name ?? "") : "";
  }

  /**
   * Getter and setter are overridden together, since overriding just one would hide the inherited
   * other.
   */
  override get selected(): boolean {
    return this.btnSelected.selected;
  }
  override set selected(value: boolean) {
    this.btnSelected.selected = value;
  }
}

/** The lucky compass. The player takes one of the rewards shown. */
export class FindTreasureLunPanRewardView extends windowOf<typeof layout>(
  "FindTreasure/FindTreasureLunPanRewardView",
  "DIALOG",
) {
  get selectIndex(): number {
    return this.listReward.selectedIndex;
  }

  override onLoad(): void {
    this.listReward.itemRenderer = FindTreasureLunPanItemRender;
    this.listReward.data = this.data;
    // No reward is chosen in advance, so the player has to pick one before confirming.
    this.listReward.selectedIndex = -1;
    this.addClickListener(this.btnOk, this.onOk);
  }

  private onOk(): void {
    // The first reward has index 0, so only a negative index means that nothing is chosen.
    if (this.selectIndex < 0) return TipsViewSystem.show("还未选择要领取的奖励");
    // The place in the list is sent, not the item's id: the third reward sends 2. The rows must
    // therefore keep the server's order.
    FindTreasureService.instance.net_luckChoose(this.selectIndex);
    this.close();
  }
}
register("FindTreasureLunPanRewardView", FindTreasureLunPanRewardView);
