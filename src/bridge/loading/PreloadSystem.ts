import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import "#shell/ui/NetReconnectUI.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** After this many milliseconds the player can continue, even if the request is still unanswered. */
const longest = 5000;

/** The overlays that cover the game while it is busy. */
export class PreloadSystem extends FairyGUI {
  static readonly inst = new PreloadSystem("preload");

  override init(): void {
    addPackage("LoadingUI");
  }

  /**
   * Blocks touches, at once or after a delay in milliseconds. If the game is no longer busy by then, nothing is shown.
   */
  showSmallLoading(on: boolean, delay = 0): void {
    const timers = TimerManager.ins();
    if (!on) {
      timers.removeAll(this);
      this.closeFirst(WindowType.SmallLoadingUI);
    } else if (!FairyGUI.isOpenUI(WindowType.SmallLoadingUI)) {
      if (delay > 0) timers.doTimer(delay, 1, this.openSmall, this);
      else this.openSmall();
    }
  }

  private openSmall(): void {
    FairyGUI.open(WindowType.SmallLoadingUI);
    TimerManager.ins().doTimer(longest, 1, this.closeSmall, this);
  }

  private closeSmall(): void {
    this.showSmallLoading(false);
  }

  /** Shows that a window is loading. */
  showWindowLoading(on: boolean): void {
    if (!on) this.closeFirst("WindowLoadingUI");
    else if (!FairyGUI.isOpenUI("WindowLoadingUI")) FairyGUI.open("WindowLoadingUI");
  }

  private closeFirst(className: string): void {
    FairyGUI.getOpenUI(className)[0]?.close();
  }

  showBigLoading(_on: boolean): void {}
}

register("PreloadSystem", PreloadSystem);
declare module "#declarations/classes.ts" {
  interface Classes {
    PreloadSystem: typeof PreloadSystem;
  }
}
