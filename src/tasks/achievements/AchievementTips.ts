/*
 * Shows the name of a milestone with the text of its finished task. AchievementService opens the
 * window by name and passes the task's key, which commitProperties looks up in the tables.
 */
import type { AchievementTips as layout } from "#assets/ui/AchievementView/AchievementView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { AlignType } from "#declarations/screens.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { WindowFading } from "#shell/windows/WindowFading.ts";
import { milestoneText } from "./AchievementTaskItem.ts";

/** Announces a finished task of a milestone. It disappears when the player touches the screen. */
export class AchievementTips extends windowOf<typeof layout>("AchievementView/AchievementTips", "VIEW", {
  align: AlignType.BOTTOM_CENTER,
  margin: 220,
  isTips: true,
  overHit: true,
  fadein: WindowFading.SLIDE_IN,
  fadeout: WindowFading.SLIDE_OUT,
}) {
  override onLoad(): void {
    // The listener is on the stage, so a touch outside the window closes it too.
    this.onDisplayEvent(this.stage!, "touchBegin", () => this.close());
  }

  protected override commitProperties(): void {
    const task = JsonTableMgr.getByKey(ConfigType.milestoneTask, this.data);
    if (!task) return;
    // If the milestone isn't found, the name stays empty and the task is still shown.
    this.nameText.text = JsonTableMgr.getByKey(ConfigType.milestone, task.milestoneID)?.text2 ?? "";
    this.descText.text = milestoneText(task);
  }
}

// This name must stay equal to the one that tellReached opens.
register("AchievementTips", AchievementTips);
