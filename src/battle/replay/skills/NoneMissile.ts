import { frames } from "#engine/frames.ts";
import { BattleEffect } from "./BattleEffect.ts";

/** Hits in the next frame; for blades, which have no missile. */
export class NoneMissile extends BattleEffect {
  protected override start(): void {
    frames.nextFrame(this.endNow, this);
  }

  private endNow(): void {
    if (!this.disposed) this.end();
  }
}
