import { register } from "#declarations/classes.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

/** Covers the game while a lost connection is made again. */
export class NetReconnectUI extends GameWindow {
  constructor() {
    super("NetReconnectUI", "LoadingUI", WindowOptionType.LOADING);
  }

  override onShow(): void {
    this.ui?.getTransition("t0")?.play({ times: -1 });
  }
}

register("NetReconnectUI", NetReconnectUI);
