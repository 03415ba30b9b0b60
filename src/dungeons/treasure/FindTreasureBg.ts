import type { FindTreasureBg as layout } from "#assets/ui/FindTreasure/board.ts";
import { register } from "#declarations/classes.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";

/** A piece of the island's ground, positioned by its middle. It is taken from the object pool and returned to it. */
export class FindTreasureBg extends renderOf<typeof layout>() {
  posX = 0;
  posY = 0;

  constructor() {
    super();
    this.skinName = "ui://FindTreasure/FindTreasureBg";
    this.ui.setPivot(0.5, 0.5, true);
  }

  setPos(x: number, y: number): void {
    this.posX = x;
    this.posY = y;
    this.ui.setPosition(x, y);
  }

  removeToPool(): void {
    this.posX = this.posY = 0;
    this.ui.removeFromParent();
    ObjectPool.push(this);
  }
}
register("FindTreasureBg", FindTreasureBg);
declare module "#declarations/classes.ts" {
  interface Classes {
    FindTreasureBg: typeof FindTreasureBg;
  }
}
