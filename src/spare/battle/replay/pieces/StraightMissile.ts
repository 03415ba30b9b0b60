import { Container } from "#engine/Container.ts";
import type { Point } from "#engine/geometry.ts";
import { tween } from "#engine/Tween.ts";

/** Flies straight to the first target. This always takes the same time. */
class StraightMissile extends Container {
  atkEffectTime = 200;

  constructor(readonly scene: Container) {
    super();
  }

  /** There is nothing to configure. */
  setup(_config: unknown): void {}

  jet({ x, y }: Point, targets: readonly Point[]): void {
    const [target] = targets;
    this.setPosition(x, y);
    if (target) tween<StraightMissile>(this).to({ x: target.x, y: target.y }, this.atkEffectTime);
  }
}

export class BattleFlyMissile extends StraightMissile {}
export class BattleStandMissile extends StraightMissile {}
