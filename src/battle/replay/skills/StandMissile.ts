/*
 * Lets the frame events of an animation, except sounds, trigger the hits and its completion
 * trigger the end; without an animation it ends in the next frame.
 */
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import type { SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import { BattleEffect } from "./BattleEffect.ts";

/** Plays at its start and hits at the moments in its animation. */
export class StandMissile extends BattleEffect {
  private nums = 1;

  protected override start(): void {
    const { effect } = this;
    if (!effect) {
      frames.nextFrame(this.endNow, this);
      return;
    }
    // Needed before the first hit, because the damage is divided by this number.
    this.nums = effect.getHitNums();
    this.mirror();
    effect.on("frame", this.onFrame, this);
    effect.on("complete", this.end, this);
  }

  private endNow(): void {
    // The effect may have been disposed while it waited for the frame.
    if (!this.disposed) this.end();
  }

  private onFrame({ data }: EngineEvent<SkeletonEvent>): void {
    if (data.name !== "sound") this.hit();
  }

  override getHitNums(): number {
    return this.nums;
  }
}
