/*
 * Shows the title with a login button, which asks the native app to start its login again. No code
 * here waits for an answer or closes the window; hiding it stops the music.
 */
import type { AndroidLoginUI as layout } from "#assets/ui/Preload/screens.ts";
import { register } from "#declarations/classes.ts";
import { native } from "#engine/device.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { showTitle, startScreen } from "./title.ts";

/** Offers the phone app's login again if the player has cancelled it. */
export class AndroidLoginUI extends windowOf<typeof layout>("Preload/AndroidLoginUI", startScreen()) {
  override onLoad(): void {
    showTitle(this);
    this.addClickListener(this.btnLogin, () => native.call("zarvo_loginAgain", "1"));
  }

  override onHide(): void {
    SoundMgr.inst.stopMusic();
  }
}

register("AndroidLoginUI", AndroidLoginUI);
