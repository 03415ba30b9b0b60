import type { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import type { Stage } from "./Stage.ts";

/**
 * The data of the events "touchBegin", "touchMove", "touchEnd", "touchEndOutside" and "touchTap". The point is in
 * coordinates of the stage.
 */
export interface Touch {
  x: number;
  y: number;
  /** Whether the touch can no longer become a tap. An object that begins to drag or scroll sets this. */
  noTap: boolean;
  /** The object that scrolls or drags with this touch. All others ignore the touch then. */
  takenBy: unknown;
}

/**
 * A place whose taps mean something else than those elsewhere, such as a window, or a row that now shows another
 * player.
 */
export interface TapPlace {
  /** When it came to the stage, on the engine's clock. */
  readonly cameAt: number;
  /** The player or thing that it shows, if that can change. */
  readonly subject?: unknown;
}

/** What a tap means: the control that receives it, and the place to which the control belongs. */
interface Meaning {
  place: TapPlace | null;
  control: DisplayObject | null;
}

/**
 * For an object that shows one subject after the other: a tap that was meant for the last one does not count for the
 * next.
 */
export function showSubject(object: DisplayObject, subject: unknown): void {
  if (object.tapPlace?.subject !== subject) object.tapPlace = { subject, cameAt: frames.now };
}

/** For an object that a tap has switched or unfolded: the second of two quick taps does not switch it back. */
export function keepSwitched(object: DisplayObject): void {
  object.tapPlace = { cameAt: frames.now };
}

/** For this many milliseconds a second tap still means what the first one hit. */
const secondTap = 400;
/** A player who keeps tapping is not held up for longer than this. */
const tapsOn = 1200;
/** How far from the first tap a second one may be, in pixels of the stage. */
const samePlace = 48;

/** Something of the page that lies over the stage, such as a film. */
const page: TapPlace = { cameAt: -Infinity };

/**
 * Turns the pointer into events of the touched objects. The game follows one finger at a time. A finger that moves and
 * ends elsewhere still reports to the object on which it began.
 *
 * The second of two quick taps at the same place never hits another window or control than the first: neither one that
 * the first tap has opened there, nor one that lay below.
 */
export class TouchInput {
  private touch: Touch | null = null;
  private begun: DisplayObject | null = null;
  /** The last tap that hit something, and the time of the last tap after it. */
  private tapped = { x: -Infinity, y: 0, at: -Infinity, ...meaningOf(null) };
  private lastAt = -Infinity;
  /** Whether an object is handling the finger right now; whatever happens meanwhile is its reaction. */
  isAnswered = false;
  /** Whether this tap hits the same control as the last one: the player asks for the same thing again. */
  isAgain = false;

  constructor(private readonly stage: Stage) {}

  get active(): boolean {
    return this.touch !== null;
  }

  /** The finger came down; `at` is the time on the engine's clock. */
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
    // A finger that slips from a button's icon to its title still taps the button.
    const common = begun.stage ? commonAncestor(begun, end) : null;
    const inside = end === begun || common === begun;
    this.tell(receiver, inside ? "touchEnd" : "touchEndOutside", touch);
    if (common && common !== this.stage && !touch.noTap) this.tell(common, "touchTap", touch);
    else if (common === begun && !touch.noTap) this.tell(common, "touchTap", touch);
    this.isAgain = false;
  }

  /** The player tapped something of the page that lies over the stage. */
  endOnPage(x: number, y: number, at: number): void {
    this.remember(x, y, at, { place: page, control: null });
  }

  /** For what nobody means twice, such as a purchase: the second of two quick taps does not do it again. */
  keepDone(): void {
    if (this.isAnswered && this.tapped.control) keepSwitched(this.tapped.control);
  }

  /** Runs what follows only now from a second tap on the same control. */
  followAgain(follow: () => void): void {
    const before = this.isAgain;
    this.isAgain = true;
    follow();
    this.isAgain = before;
  }

  private remember(x: number, y: number, at: number, meaning: Meaning): void {
    this.tapped = { x, y, at, ...meaning };
    this.lastAt = at;
  }

  /**
   * Whether a tap is the second of two quick ones and would hit something else than the first. Such a tap is ignored.
   */
  isSecond(x: number, y: number, at = frames.now): boolean {
    const { tapped, lastAt } = this;
    if (Math.hypot(x - tapped.x, y - tapped.y) > samePlace) return false;
    const { place, control } = meaningOf(this.targetAt(x, y));
    // If the first tap's point still hits the same control, the second tap was aimed at the neighbour.
    const isMeant = [control, meaningOf(this.targetAt(tapped.x, tapped.y)).control].includes(tapped.control);
    if (place === tapped.place && isMeant) return false;
    const tapsOnStill = at - lastAt < secondTap && at - tapped.at < tapsOn;
    // Something that appeared only now, after a slow answer, was not what the finger aimed at. A window may have been
    // open and empty until then.
    const cameAt = Math.max(place?.cameAt ?? -Infinity, control?.cameAt ?? -Infinity);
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

  /** The system has taken the finger away: the touch ends without a tap. */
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
