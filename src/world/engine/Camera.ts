import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Rect } from "#engine/geometry.ts";
import { EntityComponent } from "./Entity.ts";

/** The place of the view's upper left corner in the world. */
export interface CameraState {
  x: number;
  y: number;
  scale: number;
}

/** Moves the view by one step; true when it has arrived. */
type Motion = (state: CameraState) => boolean;

/** A motion that glides to a point. */
export const straightTo =
  (x: number, y: number, speed: number): Motion =>
  (state) => {
    const angle = Math.atan2(y - state.y, x - state.x);
    state.x += Math.cos(angle) * speed;
    state.y += Math.sin(angle) * speed;
    return Math.abs(x - state.x) < speed && Math.abs(y - state.y) < speed;
  };

const clamped = (value: number, from: number, to: number) => (value < from ? from : value > to ? to : value);

/** Where a world is looked at from. It moves nothing itself: scenes and backgrounds follow its state. */
export class Camera extends EntityComponent {
  /** One object for the whole life of the world; others keep it and watch it. */
  readonly state: CameraState = { x: 0, y: 0, scale: 1 };
  /** The size of the view. */
  viewport: Rect = { x: 0, y: 0, width: 0, height: 0 };
  /** What of the world may be seen while the view moves. */
  range?: Rect;
  private motion?: Motion;

  /** Glides to a point by `speed` pixels each tick. */
  translationToMotion(x: number, y: number, _z: number, speed: number): void {
    this.motion = straightTo(x, y, speed);
  }

  /** Keeps an entity in the middle, closing a part of the way each tick. */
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
