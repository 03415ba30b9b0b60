import type { AndroidLoginUI as layout } from "#assets/ui/Preload/screens.ts";
import { register } from "#declarations/classes.ts";
import { native } from "#engine/device.ts";
import type { Children } from "#kit/layout/layout.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { showTitle, startScreen } from "./title.ts";

export interface AndroidLoginUI extends Children<typeof layout> {}

/** Offers the phone app's login again to a player who has cancelled it. */
export class AndroidLoginUI extends GameWindow {
  constructor() {
    super("AndroidLoginUI", "Preload", startScreen());
  }

  override onLoad(): void {
    showTitle(this);
    this.addClickListener(this.btnLogin, () => native.call("zarvo_loginAgain", "1"));
  }

  override onHide(): void {
    SoundMgr.inst.stopMusic();
  }
}

register("AndroidLoginUI", AndroidLoginUI);
