/*
 * Shows a claimed milestone with its decoration, and a button that leads to the view where it can
 * be used.
 */
import type { GainAchievementItem as layout } from "#assets/ui/AchievementView/cells.ts";
import { MDIGraphRender } from "#home/widgets/MDIGraphRender.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import type { MilestoneRow } from "./AchievementConfig.ts";
import { showLook } from "./looks.ts";

/** A claimed milestone whose decoration can be used. */
export class GainAchievementItem extends cellOf<typeof layout, MilestoneRow | null, "badge" | "look">() {
  badge = onChild(UserTitleItem);
  look = onChild(MDIGraphRender);

  protected override createChildren(): void {
    // The row is read at the time of the tap, so a cell that was given another row opens the view
    // of that one.
    this.wearBtn.on("touchTap", () => UIUtils.openView(this.data!.jumpID), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.nameText.text = this.data.text2;
    this.descText.text = lang(this.data.languageID);
    // showLook fills the badge or the look and returns the page that makes it visible.
    this.pages.type = showLook(this, this.data);
  }
}
