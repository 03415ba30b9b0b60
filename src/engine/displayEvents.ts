import type { SkeletonEvent } from "./skeleton/Skeleton.ts";
import type { Touch } from "./touch.ts";

/**
 * The events of display objects, each with what it carries, so that the compiler knows their names. Whoever sends
 * another one declares it here.
 */
export interface DisplayEvents {
  touchBegin: Touch;
  touchMove: Touch;
  touchEnd: Touch;
  /** The finger left the object, or the system took it away. */
  touchEndOutside: Touch;
  touchTap: Touch;
  /** How far a mouse's wheel was turned. */
  wheel: number;

  addedToStage: undefined;
  removedFromStage: undefined;
  disposed: undefined;
  moved: undefined;
  sizeChanged: undefined;
  visibleChanged: undefined;

  /** The stage, or the game area on it. */
  resize: undefined;
  /** The page is hidden, or seen again. */
  pause: undefined;
  resume: undefined;

  /** An input: its text, the keyboard that comes and goes, and the key that sends a line. */
  change: undefined;
  focusIn: undefined;
  focusOut: undefined;
  submit: undefined;
  /** The name of a link in a text. */
  link: string;

  /** An animation: also a clip sends "complete", without data. */
  start: SkeletonEvent;
  frame: SkeletonEvent;
  complete: SkeletonEvent;
}
