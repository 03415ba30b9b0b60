import type { LoginRepairView as layout } from "#assets/ui/LoadingUI/notices.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Children } from "#kit/layout/layout.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

export interface LoginRepairView extends Children<typeof layout> {}

/** Says why the player has to choose another server. */
export class LoginRepairView extends GameWindow {
  constructor() {
    super(WindowType.LoginRepairView, "LoadingUI", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    this.addClickListener(this.btnCancel, () => this.close());
    this.addClickListener(this.btnNotice, () => {
      FairyGUI.open(WindowType.GameNoticeView);
      this.close();
    });
  }
}

register("LoginRepairView", LoginRepairView);
