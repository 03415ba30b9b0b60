import type { DisplayObject } from "#engine/DisplayObject.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

const oneSign = () => (Math.random() < 0.5 ? -1 : 1);

const quakeReach = 20;

/** Shakes objects. Only one in the whole game shakes at a time. */
export class ShakeUtils {
  private static isShake = false;

  private static setShaking(isShaking: boolean): void {
    this.isShake = MyGame.inst.bands.isHeld = isShaking;
  }

  /** Modes: 0 in both directions, 1 only sideways, 2 only up and down, 3 in random directions. */
  static shake(
    target: DisplayObject,
    times = 10,
    offsetX = 20,
    offsetY = 20,
    interval = 15,
    callback?: (() => void) | null,
    owner?: unknown,
    mode = 0,
  ): void {
    if (this.isShake) return;
    this.setShaking(true);
    const { x, y } = target;
    const [across, upright] = [mode !== 2 && offsetX > 0, mode !== 1 && offsetY > 0];
    let tick = 0;
    const move = () => {
      tick++;
      if (tick > 4 * times + 1) {
        TimerManager.ins().remove(move, this);
        this.setShaking(false);
        target.setPosition(x, y);
        callback?.call(owner);
        return;
      }
      const size = tick % 4 < 2 ? 0.5 : 1;
      const [signX, signY] = mode === 3 ? [oneSign(), oneSign()] : [1, 1];
      target.setPosition(
        x + (across ? offsetX * size * signX : 0),
        y + (upright ? offsetY * size * signY : 0),
      );
    };
    TimerManager.ins().doTimer(interval, 0, move, this);
  }

  /** Shakes the whole screen. The screen is slightly enlarged during this, so that no empty edges appear. */
  static quake(screen: DisplayObject, width: number): void {
    if (this.isShake) return;
    const { x, y } = screen;
    screen.setScale(1 + quakeReach / width);
    screen.setPosition(x - quakeReach, y - quakeReach);
    this.shake(screen, 10, quakeReach, quakeReach, 15, () => {
      screen.setScale(1);
      screen.setPosition(x, y);
    });
  }
}
