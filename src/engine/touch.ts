import type { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import type { Stage } from "./Stage.ts";

/**
 * What the events "touchBegin", "touchMove", "touchEnd", "touchEndOutside" and "touchTap" carry. The point is one of
 * the stage.
 */
export interface Touch {
  x: number;
  y: number;
  /** Keeps the touch from becoming a tap; whoever begins to drag or scroll says so. */
  noTap: boolean;
  /** Who scrolls or drags with this touch; everybody else leaves it alone. */
  takenBy: unknown;
}

/** A place of its own for taps, as a window, or a row that shows another player than before. */
export interface TapPlace {
  /** When it came to the stage, by the engine's clock. */
  readonly cameAt: number;
  /** Whom or what it shows, where that changes. */
  readonly subject?: unknown;
}

/** What a tap means: the control that hears of it, and the place where that belongs. */
interface Meaning {
  place: TapPlace | null;
  control: DisplayObject | null;
}

/** For what shows one subject after the other at the same place: taps for one do not mean the next. */
export function showSubject(object: DisplayObject, subject: unknown): void {
  if (object.tapPlace?.subject !== subject) object.tapPlace = { subject, cameAt: frames.now };
}

/** For what a tap has switched or unfolded: the second of two quick ones does not take that back. */
export function keepSwitched(object: DisplayObject): void {
  object.tapPlace = { cameAt: frames.now };
}

/** Milliseconds in which a second tap still means what the first one has met. */
const secondTap = 400;
/** Who taps on and on is not held up for longer than this. */
const tapsOn = 1200;
/** How far from the first tap a second one may be, in pixels of the stage. */
const samePlace = 48;

/** What the page shows over the stage, as a film. */
const page: TapPlace = { cameAt: -Infinity };

/**
 * Turns the pointer into events of the touched objects. The game follows one finger at a time. A finger that moves
 * and ends elsewhere still reports to the object on which it began.
 *
 * A second tap at the same place never reaches another window than the first one, nor another control: neither what the
 * first one has brought there, nor what has lain below.
 */
export class TouchInput {
  private touch: Touch | null = null;
  private begun: DisplayObject | null = null;
  /** The last tap that has met something, and when the last one after it came. */
  private tapped = { x: -Infinity, y: 0, at: -Infinity, ...meaningOf(null) };
  private lastAt = -Infinity;
  /** Whether an object hears of the finger right now: what happens meanwhile is the answer to that. */
  isAnswered = false;
  /** Whether that is a tap on the same control as the last one: the player asks for the same again. */
  isAgain = false;

  constructor(private readonly stage: Stage) {}

  get active(): boolean {
    return this.touch !== null;
  }

  /** The finger came down at a time of the engine's clock. */
  begin(x: number, y: number, at = frames.now): void {
    if (this.touch) this.cancel();
    if (this.isSecond(x, y, at)) {
      this.lastAt = at;
      return;
    }
    this.touch = { x, y, noTap: false, takenBy: null };
    this.begun = this.targetAt(x, y);
    this.tell(this.begun, "touchBegin", this.touch);
  }

  move(x: number, y: number): void {
    if (!this.touch) return;
    this.touch.x = x;
    this.touch.y = y;
    this.receiver().dispatch("touchMove", this.touch);
  }

  end(x: number, y: number, at = frames.now): void {
    const { touch, begun } = this;
    if (!touch || !begun) return;
    touch.x = x;
    touch.y = y;
    this.touch = null;
    this.begun = null;
    const { place, control } = meaningOf(begun);
    this.isAgain = !touch.noTap && place === this.tapped.place && control === this.tapped.control;
    if (!touch.noTap) this.remember(x, y, at, { place, control });
    const receiver = begun.stage ? begun : this.stage;
    const end = this.targetAt(x, y);
    // A finger that slips from a button's icon to its title has still tapped the button.
    const common = begun.stage ? commonAncestor(begun, end) : null;
    const inside = end === begun || common === begun;
    this.tell(receiver, inside ? "touchEnd" : "touchEndOutside", touch);
    if (common && common !== this.stage && !touch.noTap) this.tell(common, "touchTap", touch);
    else if (common === begun && !touch.noTap) this.tell(common, "touchTap", touch);
    this.isAgain = false;
  }

  /** Something that the page shows over the stage was tapped. */
  endOnPage(x: number, y: number, at: number): void {
    this.remember(x, y, at, { place: page, control: null });
  }

  private remember(x: number, y: number, at: number, meaning: Meaning): void {
    this.tapped = { x, y, at, ...meaning };
    this.lastAt = at;
  }

  /** Whether a tap would be the second of two quick ones, and meet something else than the first: it is passed over. */
  isSecond(x: number, y: number, at = frames.now): boolean {
    const { tapped, lastAt } = this;
    if (Math.hypot(x - tapped.x, y - tapped.y) > samePlace) return false;
    const { place, control } = meaningOf(this.targetAt(x, y));
    // While the first tap would still meet the same control, a finger beside it means the neighbour.
    const isMeant = [control, meaningOf(this.targetAt(tapped.x, tapped.y)).control].includes(tapped.control);
    if (place === tapped.place && isMeant) return false;
    const tapsOnStill = at - lastAt < secondTap && at - tapped.at < tapsOn;
    // What has come only now, after a slow answer, was not what the finger aimed at.
    const cameAt = (place === tapped.place ? control : place)?.cameAt ?? -Infinity;
    return tapsOnStill || at - cameAt < secondTap;
  }

  private tell(
    object: DisplayObject,
    type: "touchBegin" | "touchEnd" | "touchEndOutside" | "touchTap",
    touch: Touch,
  ): void {
    this.isAnswered = true;
    object.dispatch(type, touch);
    this.isAnswered = false;
  }

  /** The system took the finger away: the touch ends without a tap. */
  cancel(): void {
    const { touch } = this;
    if (!touch) return;
    const receiver = this.receiver();
    this.touch = null;
    this.begun = null;
    touch.noTap = true;
    receiver.dispatch("touchEndOutside", touch);
  }

  private receiver(): DisplayObject {
    return this.begun?.stage ? this.begun : this.stage;
  }

  private targetAt(x: number, y: number): DisplayObject {
    return this.stage.hitTest(x, y) ?? this.stage;
  }
}

function meaningOf(object: DisplayObject | null): Meaning {
  let control = object;
  while (control && !control.hasListener("touchTap")) control = control.parent;
  while (object && !object.tapPlace) object = object.parent;
  return { place: object?.tapPlace ?? null, control };
}

function commonAncestor(a: DisplayObject, b: DisplayObject): DisplayObject | null {
  const above = new Set<DisplayObject>();
  for (let object: DisplayObject | null = a; object; object = object.parent) above.add(object);
  for (let object: DisplayObject | null = b; object; object = object.parent)
    if (above.has(object)) return object;
  return null;
}
