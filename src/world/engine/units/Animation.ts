import type { Point } from "#engine/geometry.ts";
import type { ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";

/** The role for a unit's visible figure. */
export abstract class Animation extends EntityComponent {
  /** Whether the figure can be hidden in a crowded world. */
  enableCameraVisible = true;
  abstract resource: string;
  abstract visible: boolean;
  abstract rotation: number;
  abstract scaleX: number;
  abstract scaleY: number;
  /** A factor for the speed of all animations. 0 pauses them. */
  abstract timeScale: number;

  /**
   * The returned action ends when the animation has played. It never ends if `times` is 0. Undefined before the
   * skeleton is loaded.
   */
  abstract play(name: string, times?: number, speed?: number, startFrame?: number): ActionLike | undefined;
  abstract stop(name: string): void;
  /**
   * The position of a bone, relative to the unit or (with `inWorld`) in the world. If the skeleton doesn't have the
   * bone, it is the origin.
   */
  abstract getPoint(bone: string, inWorld?: boolean): Point;
  abstract getActionKeyFramesNum(name: string): number;
}
