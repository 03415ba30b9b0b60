import { tween } from "#engine/Tween.ts";
import { degreesTo } from "./angles.ts";
import { BattleEffect } from "./BattleEffect.ts";

/** How far a thrown object rises above the higher end of its way. */
const rise = 50;

/** Is thrown in an arc. */
export class DropMissile extends BattleEffect {
  private progress = 0;

  /** With `isActor` it points in the direction of its movement. */
  constructor(private readonly isActor = false) {
    super();
  }

  protected override start(): void {
    this.mirror();
    tween<DropMissile>(this).to({ state: 1 }, this.travelTime).call(this.end, this);
  }

  /** The part of the way that is done, from 0 to 1. */
  get state(): number {
    return this.progress;
  }
  set state(t: number) {
    this.progress = t;
    const before = { x: this.x, y: this.y };
    const { startPoint: from, endPoint: to } = this;
    const aside = (to.x - from.x) * 0.2;
    const top = Math.min(from.y, to.y) - rise;
    const x = along(t, from.x, from.x + aside, to.x - aside, to.x);
    const y = along(t, from.y, top, top, to.y);
    this.setPosition(x, y);
    if (this.isActor && (x !== before.x || y !== before.y)) {
      this.rotation = degreesTo(this, before) + (this.isToLeft ? 0 : 180);
    }
  }
}

/** A coordinate of a cubic curve. */
function along(t: number, from: number, first: number, second: number, to: number): number {
  const rest = 1 - t;
  return from * rest ** 3 + 3 * first * rest * rest * t + 3 * second * rest * t * t + to * t ** 3;
}
