import type { RedPackageTipView as layout } from "#assets/ui/ActivityQQ/tasks.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Says how much money a packet of the mini-game platform held: its data, in yuan. */
export class RedPackageTipView extends windowOf<typeof layout>("ActivityQQ/RedPackageTipView", "DIALOG") {
  override onShow(): void {
    this.labRMB.text = String(this.data);
  }
}
register("RedPackageTipView", RedPackageTipView);
