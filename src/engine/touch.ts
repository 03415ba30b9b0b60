import type { DisplayObject } from "./DisplayObject.ts";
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

/**
 * Turns the pointer into events of the touched objects. The game follows one finger at a time. A finger that moves
 * and ends elsewhere still reports to the object on which it began.
 */
export class TouchInput {
  private touch: Touch | null = null;
  private begun: DisplayObject | null = null;
  /** Whether an object hears of the finger right now: what happens meanwhile is the answer to that. */
  isAnswered = false;

  constructor(private readonly stage: Stage) {}

  get active(): boolean {
    return this.touch !== null;
  }

  begin(x: number, y: number): void {
    if (this.touch) this.cancel();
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

  end(x: number, y: number): void {
    const { touch, begun } = this;
    if (!touch || !begun) return;
    touch.x = x;
    touch.y = y;
    this.touch = null;
    this.begun = null;
    const receiver = begun.stage ? begun : this.stage;
    const end = this.targetAt(x, y);
    // A finger that slips from a button's icon to its title has still tapped the button.
    const common = begun.stage ? commonAncestor(begun, end) : null;
    const inside = end === begun || common === begun;
    this.tell(receiver, inside ? "touchEnd" : "touchEndOutside", touch);
    if (common && common !== this.stage && !touch.noTap) this.tell(common, "touchTap", touch);
    else if (common === begun && !touch.noTap) this.tell(common, "touchTap", touch);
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

function commonAncestor(a: DisplayObject, b: DisplayObject): DisplayObject | null {
  const above = new Set<DisplayObject>();
  for (let object: DisplayObject | null = a; object; object = object.parent) above.add(object);
  for (let object: DisplayObject | null = b; object; object = object.parent)
    if (above.has(object)) return object;
  return null;
}
