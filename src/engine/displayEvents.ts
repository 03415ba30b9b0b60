import type { SkeletonEvent } from "./skeleton/Skeleton.ts";
import type { Touch } from "./touch.ts";

/**
 * The events of display objects and the data that each carries, for the compiler to check. Modules that send other
 * events add them here.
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

  /** The size of the stage, or of the game area on it, has changed. */
  resize: undefined;
  /** The page was hidden, or is shown again. */
  pause: undefined;
  resume: undefined;

  /** Events of input fields: the text has changed, the focus comes and goes, the key that sends a line was pressed. */
  change: undefined;
  focusIn: undefined;
  focusOut: undefined;
  submit: undefined;
  /** The name of the tapped link in a text. */
  link: string;

  /** Events of animations. Frame clips also send "complete", without data. */
  start: SkeletonEvent;
  frame: SkeletonEvent;
  complete: SkeletonEvent;
}
