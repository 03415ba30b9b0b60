/*
 * Restarts the transition "t0" on every showing and repeats it without end; a layout that lacks it
 * shows still.
 */
import type { NetReconnectUI as layout } from "#assets/ui/LoadingUI/overlays.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Covers the game while it reconnects. */
export class NetReconnectUI extends windowOf<typeof layout>("LoadingUI/NetReconnectUI", "LOADING") {
  override onShow(): void {
    this.ui?.getTransition("t0")?.play({ times: -1 });
  }
}

register("NetReconnectUI", NetReconnectUI);
