/*
 * Puts the title on a window that handles no input of its own. Hiding it stops whatever SoundMgr
 * is playing, although no music is started here.
 */
import type { BackLoadingUI as layout } from "#assets/ui/Preload/screens.ts";
import { register } from "#declarations/classes.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { showTitle, startScreen } from "./title.ts";

/** The picture behind the agreement, before the title is shown. */
export class BackLoadingUI extends windowOf<typeof layout>("Preload/BackLoadingUI", startScreen()) {
  override onLoad(): void {
    showTitle(this);
  }

  override onHide(): void {
    SoundMgr.inst.stopMusic();
  }
}

register("BackLoadingUI", BackLoadingUI);
