/*
 * Covers a change of screen with a chain of steps: the doors close, stay shut for a second and
 * open, then the callback runs and the window closes. `setWinData` stores the callback for the end
 * of this chain.
 */
import type { DoorView as layout } from "#assets/ui/Door/DoorView.ts";
import { register } from "#declarations/classes.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const shutTime = 1000;

type Callback = (argument: unknown) => void;

/** Closes two doors over the screen, opens them again and then calls back. */
export class DoorView extends windowOf<typeof layout>("Door/DoorView", "FULL_TOP") {
  override destoryType = 1;
  private _callBack: Callback | null = null;
  private _target: unknown = null;
  private _args: unknown = null;

  override setWinData(callback?: Callback | null, target?: unknown, argument?: unknown): void {
    this._callBack = callback ?? null;
    this._target = target ?? null;
    this._args = argument ?? null;
  }

  override onShow(): void {
    this.ui.getTransition("close")!.play(() => {
      TimerManager.ins().doTimer(shutTime, 1, this.openAgain, this);
    });
  }

  private openAgain(): void {
    // The layout may already be gone when the timer fires.
    this.ui?.getTransition("open")!.play(() => this.doPlayEnd());
  }

  private doPlayEnd(): void {
    this._callBack?.call(this._target, this._args);
    this.close();
  }

  override onHide(): void {
    // Hiding during the pause cancels the rest: the doors do not open again and the callback is
    // not run.
    TimerManager.ins().remove(this.openAgain, this);
  }
}

register("DoorView", DoorView);
declare module "#declarations/classes.ts" {
  interface Classes {
    DoorView: typeof DoorView;
  }
}
