import type { DisplayObject } from "#engine/DisplayObject.ts";
import { type CameraState, straightTo } from "#world/engine/Camera.ts";
import { EntityComponent } from "#world/engine/Entity.ts";

/** Moves a view by one step. Returns true when it has arrived. */
interface CameraMotion {
  onUpdate(step: number, state: CameraState): boolean;
}

/** A view that can be moved by any motion. Scenes use the camera of their world; this one belongs to an entity. */
export class HookCamera extends EntityComponent {
  readonly state: CameraState = { x: 0, y: 0, scale: 1 };
  /** Stored for motions that need it. */
  followTarget?: DisplayObject;
  private motion?: CameraMotion;

  follow(target: DisplayObject): void {
    this.followTarget = target;
  }

  addMotion(motion: CameraMotion): void {
    this.motion = motion;
  }

  translationToMotion(x: number, y: number, _z: number, speed: number): void {
    const glide = straightTo(x, y, speed);
    this.addMotion({ onUpdate: (_, state) => glide(state) });
  }

  protected override onUpdate(): void {
    const { motion } = this;
    if (motion?.onUpdate(30, this.state) && this.motion === motion) this.motion = undefined;
  }
}
