import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

/** Keeps touches from the game while a request is under way. */
export class SmallLoadingUI extends GameWindow {
  constructor() {
    // It takes all touches itself; the mask would darken the game at every slow answer.
    super(WindowType.SmallLoadingUI, "LoadingUI", {
      ...WindowOptionType.LOADING,
      isTips: true,
      modal: false,
    });
  }

  override onShow(): void {
    this.ui?.getTransition("t0")?.play({ times: -1 });
  }
}

register("SmallLoadingUI", SmallLoadingUI);
