import type { SmallLoadingUI as layout } from "#assets/ui/LoadingUI/overlays.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Keeps touches from the game while a request is under way. It takes them itself: the mask would darken the game. */
export class SmallLoadingUI extends windowOf<typeof layout>("LoadingUI/SmallLoadingUI", "LOADING", {
  isTips: true,
  modal: false,
}) {
  override onShow(): void {
    this.ui?.getTransition("t0")?.play({ times: -1 });
  }
}

register("SmallLoadingUI", SmallLoadingUI);
