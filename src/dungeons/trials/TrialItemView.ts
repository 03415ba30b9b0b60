/*
 * Draws one adventure with its banner, texts, rewards and lock. `OpenService` decides from the
 * row's `moduleId` whether the entry is grey and which red dot it gets. Taps are handled by the
 * list in `TrialView`, not here.
 */
import type { TrialItemView as layout } from "#assets/ui/TrialView/TrialView.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { TrialConfig } from "./TrialConfig.ts";

/** The entry of an adventure in the list. */
export class TrialItemView extends cellOf<typeof layout, TableRow<"duplicateInfo">>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, info, reward, moduleId } = this.data;
    const isOpen = OpenService.instance.checkOpen(moduleId);
    this.bgImg.url = `ui_1_textbanner_skzy_00${id}_png`;
    this.nameTxt.text = name;
    this.infoTxt.text = info;
    this.lockTxt.text = OpenService.instance.getOpenTips(moduleId);
    this.rewardList.data = TrialConfig.getShowList(reward);
    this.ui.grayed = !isOpen;
    this.pages.lock = isOpen ? "open" : "locked";
    // The cell itself is passed as the owner, and `dispose` gives the same owner to `removeAll`,
    // so the registration does not outlive the cell.
    RedMgr.register(isOpen ? `V_COPY_${id}` : "", this.ui, this);
  }

  override dispose(): void {
    super.dispose();
    RedMgr.removeAll(this);
  }
}
