import { frames } from "#engine/frames.ts";
import { BattleEffect } from "./BattleEffect.ts";

/** Hits on the next frame: for blades, which need no effect on the way. */
export class NoneMissile extends BattleEffect {
  protected override start(): void {
    frames.nextFrame(this.endNow, this);
  }

  private endNow(): void {
    if (!this.disposed) this.end();
  }
}
