import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Rect } from "#engine/geometry.ts";
import { EntityComponent } from "./Entity.ts";

/** The position of the view's upper left corner in the world. */
export interface CameraState {
  x: number;
  y: number;
  scale: number;
}

/** Moves the view by one step. Returns true when it has arrived. */
type Motion = (state: CameraState) => boolean;

/** Makes a motion that moves straight to a point. */
export const straightTo =
  (x: number, y: number, speed: number): Motion =>
  (state) => {
    const angle = Math.atan2(y - state.y, x - state.x);
    state.x += Math.cos(angle) * speed;
    state.y += Math.sin(angle) * speed;
    return Math.abs(x - state.x) < speed && Math.abs(y - state.y) < speed;
  };

const clamped = (value: number, from: number, to: number) => (value < from ? from : value > to ? to : value);

/** The position from which a world is seen. The camera moves nothing itself; scenes and backgrounds read its state. */
export class Camera extends EntityComponent {
  /** This object never changes, so others can keep it and watch its values. */
  readonly state: CameraState = { x: 0, y: 0, scale: 1 };
  /** The size of the view. */
  viewport: Rect = { x: 0, y: 0, width: 0, height: 0 };
  /** The part of the world that may be visible while the view moves. */
  range?: Rect;
  private motion?: Motion;

  /** Moves straight to a point, by `speed` pixels in each tick. */
  translationToMotion(x: number, y: number, _z: number, speed: number): void {
    this.motion = straightTo(x, y, speed);
  }

  /** Keeps an entity in the middle of the view. Each tick covers this share of the remaining way. */
  followTarget(target: DisplayObject, factor = 0.2): void {
    this.motion = (state) => {
      const { width, height } = this.viewport;
      state.x -= (state.x + width / 2 - target.x) * factor;
      state.y -= (state.y + height / 2 - target.y) * factor;
      return false;
    };
  }

  cancelFollow(): void {
    this.motion = undefined;
  }

  protected override onUpdate(): void {
    const { motion, state, range, viewport } = this;
    if (!motion) return;
    const arrived = motion(state);
    if (range) {
      state.x = clamped(state.x, range.x, range.x + range.width - viewport.width);
      state.y = clamped(state.y, range.y, range.y + range.height - viewport.height);
    }
    if (arrived && this.motion === motion) this.motion = undefined;
  }
}
