import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import "#shell/ui/NetReconnectUI.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

/** No request may keep the player from playing for longer. */
const longest = 5000;

/** What covers the game while it is busy. */
export class PreloadSystem extends FairyGUI {
  static readonly inst = new PreloadSystem("preload");

  override init(): void {
    addPackage("LoadingUI");
  }

  /** Keeps touches away, at once or after some milliseconds. Whatever is busy shorter than that shows nothing. */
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

  /** Says that a window is on its way. */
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
