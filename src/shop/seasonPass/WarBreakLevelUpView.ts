/*
 * Loads an animated graph beside the frame of levels and closes on a tap. It receives no level
 * from its caller: WarBreakMainView opens it after a purchase is answered, if the level of the
 * pass is then above `oldLv`.
 */
import type { WarBreakLevelUpView as layout } from "#assets/ui/WarBreakView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { warbreakLevelFrame } from "./warbreakLevelFrame.ts";

/** Presents the levels of the season pass that were bought. A tap anywhere continues. */
export class WarBreakLevelUpView extends windowOf<typeof layout, "graph" | "levels">(
  "WarBreakView/WarBreakLevelUpView",
  "DIALOG",
  { sound: "level_up" },
) {
  graph = onChild(DBGraphRender);
  levels = onChild(warbreakLevelFrame);

  override onLoad(): void {
    this.graph.load("ui_zhanlingdengji");
    this.graph.setAction("wait", 1);
    this.closeOnTap();
  }
}
register("WarBreakLevelUpView", WarBreakLevelUpView);
