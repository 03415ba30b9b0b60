import { tween } from "#engine/Tween.ts";
import { degreesTo } from "./angles.ts";
import { BattleEffect } from "./BattleEffect.ts";

/** Flies straight to its end. */
export class FlyMissile extends BattleEffect {
  /** With `autoAngle` it points in the direction of its movement. */
  constructor(private readonly autoAngle = false) {
    super();
  }

  protected override start(): void {
    const { startPoint, endPoint } = this;
    this.mirror();
    if (this.autoAngle) this.rotation = degreesTo(startPoint, endPoint) + (this.isToLeft ? 180 : 0);
    tween<FlyMissile>(this).to({ x: endPoint.x, y: endPoint.y }, this.travelTime).call(this.end, this);
  }
}
