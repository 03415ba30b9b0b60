import type { SmallLoadingUI as layout } from "#assets/ui/LoadingUI/overlays.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/**
 * Blocks touches during a request. The window takes them itself instead of using the modal mask, which would darken
 * the game.
 */
export class SmallLoadingUI extends windowOf<typeof layout>("LoadingUI/SmallLoadingUI", "LOADING", {
  isTips: true,
  modal: false,
}) {
  override onShow(): void {
    this.ui?.getTransition("t0")?.play({ times: -1 });
  }
}

register("SmallLoadingUI", SmallLoadingUI);
