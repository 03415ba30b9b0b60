import type { WindowLoadingUI as layout } from "#assets/ui/LoadingUI/overlays.ts";
import { register } from "#declarations/classes.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** The notice appears only if a window takes longer than this, in milliseconds. */
const patience = 3000;

/** Tells the player that a window is loading. */
export class WindowLoadingUI extends windowOf<typeof layout>("LoadingUI/WindowLoadingUI", "LOADING", {
  isTips: true,
  modal: false,
}) {
  override destoryType = 1;

  override onLoad(): void {
    this.alpha = 0;
    TimerManager.ins().doTimer(patience, 1, this.reveal, this);
  }

  private reveal(): void {
    this.alpha = 1;
    this.ui?.getTransition("t0")?.play({ times: -1 });
  }

  override onHide(): void {
    TimerManager.ins().remove(this.reveal, this);
    this.ui?.getTransition("t0")?.stop();
  }
}

register("WindowLoadingUI", WindowLoadingUI);
