import type { Point } from "#engine/geometry.ts";
import type { ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";

/** The role for a unit's actions, direction and size. */
export abstract class Actor extends EntityComponent {
  /** The name of the skeleton. */
  abstract set resource(name: string);
  /** The animation that is repeated while the unit has nothing else to do, like "wait" or "walk". */
  abstract set status(name: string);
  /** The direction in degrees. From 90 to 270 the unit looks to the right. */
  abstract set face(angle: number);
  abstract set scale(factor: number);
  /** The name of the action that is playing, if any. */
  abstract get actionName(): string | undefined;

  /** Plays an action instead of the present one. The returned action ends with it and reports its events. */
  abstract action(name: string, speed?: number, times?: number, startFrame?: number): ActionLike;
  abstract stopAction(): void;
  /** The position of a bone, relative to the unit or (with `inWorld`) in the world. */
  abstract getKeyPoint(bone: string, inWorld?: boolean): Point;
  /** How many key moments an action has, for example hits. */
  abstract getActionKeyFramesNum(name: string): number;
}

/** The value of `face` for a unit that looks from one point to another. */
export const facing = (from: Point, to: Point): number =>
  (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 180;
