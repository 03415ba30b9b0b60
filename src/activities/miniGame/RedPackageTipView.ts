import type { RedPackageTipView as layout } from "#assets/ui/ActivityQQ/tasks.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Shows how much money was in a red packet of the mini-game platform. The data are the amount in yuan. */
export class RedPackageTipView extends windowOf<typeof layout>("ActivityQQ/RedPackageTipView", "DIALOG") {
  override onShow(): void {
    this.labRMB.text = String(this.data);
  }
}
register("RedPackageTipView", RedPackageTipView);
