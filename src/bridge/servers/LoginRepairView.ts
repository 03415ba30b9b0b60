/*
 * A small dialog with two ways out: one button just closes it, the other opens the game notices
 * first. `platform.repairGame` opens it right after the server list, where the player then makes
 * the choice.
 */
import type { LoginRepairView as layout } from "#assets/ui/LoadingUI/notices.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Tells the player why he has to choose another server. */
export class LoginRepairView extends windowOf<typeof layout>("LoadingUI/LoginRepairView", "DIALOG") {
  override onLoad(): void {
    this.addClickListener(this.btnCancel, () => this.close());
    this.addClickListener(this.btnNotice, () => {
      FairyGUI.open(WindowType.GameNoticeView);
      this.close();
    });
  }
}

register("LoginRepairView", LoginRepairView);
