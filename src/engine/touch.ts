import type { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import type { Point } from "./geometry.ts";
import type { Stage } from "./Stage.ts";

/**
 * The data of the events "touchBegin", "touchMove", "touchEnd", "touchEndOutside" and "touchTap". The point is in
 * coordinates of the stage.
 */
export interface Touch {
  x: number;
  y: number;
  /** When the finger came down, on the engine's clock. A busy page hears of it later. */
  readonly at: number;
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

/** The control whose tap is being handled. */
let tappedControl: DisplayObject | null = null;

/**
 * The second of two quick taps on a control does not count: it neither buys again nor switches back what the first one
 * has switched. If the control shows one subject after another, give the subject: then a tap that was meant for the last
 * one does not count for the next.
 */
export function ignoreSecondTap(control = tappedControl, subject: unknown = {}): void {
  if (control && control.tapPlace?.subject !== subject) control.tapPlace = { subject, cameAt: frames.now };
}

/**
 * In milliseconds: how long after a tap, and after the tapped control has gone, another tap at the same place still
 * means that control.
 */
const secondTap = 600;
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

/** A tap on a control. */
interface Tap extends Meaning, Point {
  at: number;
}

const noTapYet: Tap = { x: -Infinity, y: 0, at: -Infinity, place: null, control: null };

/** Something of the page that lies over the stage, such as a film. */
const page: TapPlace = { cameAt: -Infinity };

/**
 * Turns the pointer into events of the touched objects. The game follows one finger at a time. A finger that moves and
 * ends elsewhere still reports to the object on which it began.
 *
 * A tap counts only for what the player can have meant. The second of two quick taps at the same place never hits
 * another window or control than the first: neither one that the first tap has opened there, nor one that lay below.
 * When a window comes or goes by itself, a finger that is already on its way hits nothing.
 */
export class TouchInput {
  private touch: Touch | null = null;
  private begun: DisplayObject | null = null;
  /** What the finger meant when it came down. */
  private meant = meaningOf(null);
  /** The last tap that hit a control, if nothing was scrolled or dragged since then. */
  private tapped = noTapYet;
  /** Whether the tapped control is still where it was tapped, and when it last went away from there. */
  private isInPlace = false;
  private goneAt = -Infinity;
  /** Whether a tap was ignored since then: a player who goes on tapping only has to see what lies there now. */
  private insists = false;
  /** When a window last went by itself. */
  private uncoveredAt = -Infinity;
  /** When the last frames were on the screen. */
  private readonly drawnAt: number[] = [];
  /** Whether an object is handling the finger right now; whatever happens meanwhile is its reaction. */
  isAnswered = false;
  /** Whether this tap hits the same control as the last one: the player asks for the same thing again. */
  isAgain = false;

  constructor(private readonly stage: Stage) {
    frames.endOfFrame(this.watch, this);
  }

  get active(): boolean {
    return this.touch !== null;
  }

  /** The finger came down; `at` is the time on the engine's clock. */
  begin(x: number, y: number, at = frames.now): void {
    if (this.touch) this.cancel();
    if (this.isUnmeant(x, y, at)) {
      this.insists = true;
      return;
    }
    this.touch = { x, y, at, noTap: false, takenBy: null };
    this.begun = this.targetAt(x, y);
    this.tell(this.begun, "touchBegin", this.touch);
    this.meant = meaningOf(this.begun);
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
    const { meant } = this;
    // Whoever scrolls sees what comes under his finger. Otherwise he could not scroll on from the same place.
    if (touch.takenBy) this.tapped = noTapYet;
    // Under the resting finger, a row may have got another player, or the dark background another window.
    if (!isSame(meant, meaningOf(begun))) touch.noTap = true;
    this.isAgain = !touch.noTap && isSame(meant, this.tapped);
    if (!touch.noTap && meant.control) this.remember(x, y, at, meant);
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

  /** Runs what follows only now from a second tap on the same control. */
  followAgain(follow: () => void): void {
    const before = this.isAgain;
    this.isAgain = true;
    follow();
    this.isAgain = before;
  }

  private remember(x: number, y: number, at: number, meaning: Meaning): void {
    this.tapped = { x, y, at, ...meaning };
    this.isInPlace = true;
    this.goneAt = -Infinity;
    this.insists = false;
  }

  private watch(): void {
    this.lookAfterTapped();
    this.drawnAt.push(frames.now);
    if (this.drawnAt.length > keptFrames) this.drawnAt.shift();
    frames.endOfFrame(this.watch, this);
  }

  /** The tapped control can go in many ways: it is removed or hidden, moves away, or takes no more taps. */
  private lookAfterTapped(): void {
    const { isInPlace, touch } = this;
    const { x, y, control } = this.tapped;
    this.isInPlace = !control || (isInSight(control) && control.hitTest(x, y) !== null);
    // A player who drags the control away knows what comes in its place.
    if (isInPlace && !this.isInPlace && !touch?.takenBy) this.goneAt = frames.now;
  }

  /** A window that covered everything has gone. */
  uncover(): void {
    if (frames.now - this.tapped.at > byItself) this.uncoveredAt = frames.now;
  }

  /** When the player could first see what has happened at the given time. On a slow phone, a frame can take long. */
  private seenAt(time: number): number {
    const { drawnAt } = this;
    return time >= drawnAt[0] ? (drawnAt.find((drawn) => drawn >= time) ?? Infinity) : time;
  }

  /** Whether a finger that comes down here cannot have meant what lies here now. Such a tap is ignored. */
  isUnmeant(x: number, y: number, at = frames.now): boolean {
    const { tapped } = this;
    const { place, control } = meaningOf(this.targetAt(x, y));
    const placeCameAt = place?.cameAt ?? -Infinity;
    const isNew = (cameAt: number) => at - this.seenAt(cameAt) < aim;
    if (isNew(this.uncoveredAt)) return true;
    // Scrolling brings new rows all the time.
    const isRow = place?.subject !== undefined;
    if (!isRow && isNew(placeCameAt) && placeCameAt - tapped.at > byItself) return true;

    if (Math.hypot(x - tapped.x, y - tapped.y) > samePlace) return false;
    // If the first tap's point still hits the same control, the second tap was aimed at the neighbour.
    const isMeant = [control, meaningOf(this.targetAt(tapped.x, tapped.y)).control].includes(tapped.control);
    if (place === tapped.place && isMeant) return false;
    this.lookAfterTapped();
    // 返回 on the next screen has the same name as on this one: a player who goes back step by step is heard sooner.
    const pause = control?.name === tapped.control?.name || this.insists ? secondTap : longPause;
    if (at - tapped.at < pause || at - this.goneAt < (this.insists ? aim : pause)) return true;
    // After a slow answer, a window that was open and empty gets its controls.
    return isNew(Math.max(placeCameAt, control?.cameAt ?? -Infinity));
  }

  private tell(
    object: DisplayObject,
    type: "touchBegin" | "touchEnd" | "touchEndOutside" | "touchTap",
    touch: Touch,
  ): void {
    this.isAnswered = true;
    tappedControl = this.tapped.control;
    object.dispatch(type, touch);
    tappedControl = null;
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

const isSame = (a: Meaning, b: Meaning) => a.place === b.place && a.control === b.control;

function isInSight(object: DisplayObject): boolean {
  for (let above: DisplayObject | null = object; above; above = above.parent)
    if (!above.visible) return false;
  return object.stage !== null;
}

function commonAncestor(a: DisplayObject, b: DisplayObject): DisplayObject | null {
  const above = new Set<DisplayObject>();
  for (let object: DisplayObject | null = a; object; object = object.parent) above.add(object);
  for (let object: DisplayObject | null = b; object; object = object.parent)
    if (above.has(object)) return object;
  return null;
}
