import type { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import type { Point } from "./geometry.ts";
import type { Stage } from "./Stage.ts";

/**
 * A place whose taps mean something else than those elsewhere, such as a window, or a row that now shows another
 * player.
 */
export interface TapPlace {
  /** When it came to the stage, on the engine's clock. */
  readonly cameAt: number;
  /** What the taps are about, such as the player in a row. A window has none. */
  readonly subject?: unknown;
}

/** What a tap means: the control that receives it, and the place to which the control belongs. */
interface Meaning {
  place: TapPlace | null;
  control: DisplayObject | null;
}

export function meaningOf(object: DisplayObject | null): Meaning {
  let control = object;
  while (control && !control.hasListener("touchTap")) control = control.parent;
  while (object && !object.tapPlace) object = object.parent;
  return { place: object?.tapPlace ?? null, control };
}

export const isSame = (a: Meaning, b: Meaning) => a.place === b.place && a.control === b.control;

/** In milliseconds: how long after a tap another one at the same place still means the same control. */
const secondTap = 480;
/** The same if what lies there now does something else: nobody wants a screen that he has not asked for. */
const longPause = 1000;
/** For how many milliseconds something must have been in sight before a finger can have aimed at it. */
const aim = 400;
/** What happens this many milliseconds after the last tap was not caused by it. */
const byItself = 1000;
/** How many frames are remembered: more than the game draws while the player takes aim. */
const keptFrames = 60;
/** How far from the first tap a second one may be, in pixels of the stage. */
const samePlace = 48;

interface Tap extends Meaning, Point {
  at: number;
  /** The group of the last control that was more than passing. */
  group: string;
}

const noTapYet: Tap = { x: -Infinity, y: 0, at: -Infinity, place: null, control: null, group: "" };

/**
 * Finds taps that the player cannot have meant: what they hit has just come there, by itself or by the tap before.
 * Such taps are ignored.
 */
export class TapGuard {
  /** The last tap that hit a control, if nothing was scrolled or dragged since then. */
  private tapped = noTapYet;
  /** Whether the tapped control is still where it was tapped, and when it last went away from there. */
  private isInPlace = false;
  private goneAt = -Infinity;
  /** When a window last came or went by itself. */
  private surprisedAt = -Infinity;
  /** When the last frames were on the screen. */
  private readonly drawnAt: number[] = [];

  constructor(private readonly stage: Stage) {
    frames.endOfFrame(this.watch, this);
  }

  remember(x: number, y: number, at: number, meaning: Meaning): void {
    const group = meaning.control?.isPassing ? this.tapped.group : groupOf(meaning.control);
    this.tapped = { x, y, at, ...meaning, group };
    this.isInPlace = true;
    this.goneAt = -Infinity;
  }

  /** For a player who sees what comes under his finger, or is told what to tap. */
  forget(): void {
    this.tapped = noTapYet;
  }

  /** Whether a tap hits the same control as the last one: the player asks for the same thing again. */
  isAgain(meaning: Meaning): boolean {
    return isSame(meaning, this.tapped);
  }

  /** A window that covered everything has gone. */
  uncover(): void {
    if (frames.now - this.tapped.at > byItself) this.surprise();
  }

  /** Something comes or goes that the player has not asked for. */
  surprise(): void {
    this.surprisedAt = frames.now;
  }

  /** Whether a finger that comes down here cannot have meant what lies here now. Such a tap is ignored. */
  isUnmeant(x: number, y: number, at = frames.now): boolean {
    const { tapped } = this;
    const { place, control } = this.meaningAt(x, y);
    const placeCameAt = place?.cameAt ?? -Infinity;
    const isNew = (cameAt: number) => at - this.seenAt(cameAt) < aim;
    if (isNew(this.surprisedAt)) return true;
    // Scrolling brings new rows all the time, but new windows are worth a look.
    const isWindow = place?.subject === undefined;
    if (isWindow && isNew(placeCameAt) && placeCameAt - tapped.at > byItself) return true;

    if (Math.hypot(x - tapped.x, y - tapped.y) > samePlace) return false;
    // If the first tap's point still hits the same control, the second tap was aimed at the neighbour.
    const isMeant = [control, this.meaningAt(tapped.x, tapped.y).control].includes(tapped.control);
    if (place === tapped.place && isMeant) return false;
    this.lookAfterTapped();
    if (at - tapped.at < (leadsOn(tapped, control) ? secondTap : longPause)) return true;
    // After a slow answer, a window that was open and empty gets its controls.
    return isNew(Math.max(this.goneAt, placeCameAt, control?.cameAt ?? -Infinity));
  }

  private meaningAt(x: number, y: number): Meaning {
    return meaningOf(this.stage.hitTest(x, y) ?? this.stage);
  }

  private watch(): void {
    this.lookAfterTapped();
    this.drawnAt.push(frames.now);
    if (this.drawnAt.length > keptFrames) this.drawnAt.shift();
    frames.endOfFrame(this.watch, this);
  }

  /** The tapped control can go in many ways: it is removed or hidden, moves away, or takes no more taps. */
  private lookAfterTapped(): void {
    const { isInPlace } = this;
    const { x, y, control } = this.tapped;
    this.isInPlace = !control || (isInSight(control) && control.hitTest(x, y) !== null);
    if (isInPlace && !this.isInPlace) this.goneAt = frames.now;
  }

  /** When the player could first see what has happened at the given time. On a slow phone, a frame can take long. */
  seenAt(time: number): number {
    const { drawnAt } = this;
    return time >= drawnAt[0] ? (drawnAt.find((drawn) => drawn >= time) ?? Infinity) : time;
  }
}

/** Whether players tap one control after the other at the same place, like the back buttons of several screens. */
const leadsOn = ({ control, group }: Tap, next: DisplayObject | null) =>
  control === next || next?.isPassing || (group !== "" && group === groupOf(next));

function groupOf(control: DisplayObject | null): string {
  for (let object = control; object; object = object.parent) if (object.tapGroup) return object.tapGroup;
  return control?.tapLook ?? "";
}

function isInSight(object: DisplayObject): boolean {
  for (let above: DisplayObject | null = object; above; above = above.parent)
    if (!above.visible) return false;
  return object.stage !== null;
}
