import type { BackLoadingUI as layout } from "#assets/ui/Preload/screens.ts";
import { register } from "#declarations/classes.ts";
import type { Children } from "#kit/layout/layout.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { showTitle, startScreen } from "./title.ts";

export interface BackLoadingUI extends Children<typeof layout> {}

/** The scene behind the agreement, before the title itself is there. */
export class BackLoadingUI extends GameWindow {
  constructor() {
    super("BackLoadingUI", "Preload", startScreen());
  }

  override onLoad(): void {
    showTitle(this);
  }

  override onHide(): void {
    SoundMgr.inst.stopMusic();
  }
}

register("BackLoadingUI", BackLoadingUI);
