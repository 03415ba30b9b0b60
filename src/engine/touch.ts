import type { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import type { Stage } from "./Stage.ts";
import { isSame, meaningOf, TapGuard, type TapPlace } from "./TapGuard.ts";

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

/** The control whose tap is being handled. */
let tappedControl: DisplayObject | null = null;

/**
 * The second of two quick taps on a control does not count: it neither buys again nor switches back what the first one
 * has switched. If the control shows one subject after another, give the subject: then a tap that was meant for the last
 * one does not count for the next. Without arguments, call it while the tap is being handled, not when an answer comes.
 */
export function ignoreSecondTap(control = tappedControl, subject: unknown = {}): void {
  if (control && control.tapPlace?.subject !== subject) control.tapPlace = { subject, cameAt: frames.now };
}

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
  readonly guard: TapGuard;
  private touch: Touch | null = null;
  private begun: DisplayObject | null = null;
  /** What the finger meant when it came down. */
  private meant = meaningOf(null);
  /** Whether an object is handling the finger right now; whatever happens meanwhile is its reaction. */
  isAnswered = false;
  /** Whether this tap hits the same control as the last one: the player asks for the same thing again. */
  isAgain = false;

  constructor(private readonly stage: Stage) {
    this.guard = new TapGuard(stage);
  }

  get active(): boolean {
    return this.touch !== null;
  }

  /** The finger came down; `at` is the time on the engine's clock. */
  begin(x: number, y: number, at = frames.now): void {
    if (this.touch) this.cancel();
    if (this.guard.isUnmeant(x, y, at)) return;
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
    // Otherwise the player could not scroll on from the same place.
    if (touch.takenBy) this.guard.forget();
    // Under the resting finger, a row may have got another player, or the dark background another window.
    if (!isSame(meant, meaningOf(begun))) touch.noTap = true;
    this.isAgain = !touch.noTap && this.guard.isAgain(meant);
    if (!touch.noTap && meant.control) this.guard.remember(x, y, at, meant);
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
    this.guard.remember(x, y, at, { place: page, control: null });
  }

  /** Runs what follows only now from a second tap on the same control. */
  followAgain(follow: () => void): void {
    const before = this.isAgain;
    this.isAgain = true;
    follow();
    this.isAgain = before;
  }

  private tell(
    object: DisplayObject,
    type: "touchBegin" | "touchEnd" | "touchEndOutside" | "touchTap",
    touch: Touch,
  ): void {
    this.isAnswered = true;
    tappedControl = type === "touchTap" ? this.meant.control : null;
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

function commonAncestor(a: DisplayObject, b: DisplayObject): DisplayObject | null {
  const above = new Set<DisplayObject>();
  for (let object: DisplayObject | null = a; object; object = object.parent) above.add(object);
  for (let object: DisplayObject | null = b; object; object = object.parent)
    if (above.has(object)) return object;
  return null;
}
