import type { Point } from "#engine/geometry.ts";
import type { ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";

/** The role of what a unit is seen as. */
export abstract class Animation extends EntityComponent {
  /** Whether a crowded world may hide it. */
  enableCameraVisible = true;
  abstract resource: string;
  abstract visible: boolean;
  abstract rotation: number;
  abstract scaleX: number;
  abstract scaleY: number;
  /** Multiplies the speed of all that plays; 0 holds it. */
  abstract timeScale: number;

  /** The handle ends when the animation has played; one without end (`times` 0) never does. Nothing before the load. */
  abstract play(name: string, times?: number, speed?: number, startFrame?: number): ActionLike | undefined;
  abstract stop(name: string): void;
  /** Where a bone is, seen from the unit or, `inWorld`, in the world; its origin for one that it lacks. */
  abstract getPoint(bone: string, inWorld?: boolean): Point;
  abstract getActionKeyFramesNum(name: string): number;
}
