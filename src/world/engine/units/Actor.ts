import type { Point } from "#engine/geometry.ts";
import type { ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";

/** The role of a unit's body language: what it does, where it looks, how large it is. */
export abstract class Actor extends EntityComponent {
  /** The skeleton. */
  abstract set resource(name: string);
  /** What it does all the time while it has nothing else to do, as "wait" or "walk". */
  abstract set status(name: string);
  /** In degrees; from 90 to 270 it looks to the right. */
  abstract set face(angle: number);
  abstract set scale(factor: number);
  /** The action that plays, if any. */
  abstract get actionName(): string | undefined;

  /** Plays an action in place of the present one. The handle ends with it and tells of its events. */
  abstract action(name: string, speed?: number, times?: number, startFrame?: number): ActionLike;
  abstract stopAction(): void;
  /** Where a part of the body is, seen from the unit or, `inWorld`, in the world. */
  abstract getKeyPoint(bone: string, inWorld?: boolean): Point;
  /** How many moments an action has at which something happens. */
  abstract getActionKeyFramesNum(name: string): number;
}

/** The `face` of a unit that looks from one point to another. */
export const facing = (from: Point, to: Point): number =>
  (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 180;
