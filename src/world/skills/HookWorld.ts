import { Animation } from "../engine/units/Animation.ts";
import { World } from "../engine/World.ts";

export enum Camp {
  HERO,
  ENEMY,
}

/** A world through which the view moves to the right. */
export class HookWorld extends World {
  /** One frame: the scene calls it for each frame of the engine, unless it is frozen. */
  step(): void {
    this.tick();
    this.entityContainer.x = -this.camera.state.x;
  }

  /** Holds the figures in the middle of their movements, or lets them go on. */
  hold(isHeld: boolean): void {
    for (const unit of this.getUnits()) unit.getComponent(Animation)!.timeScale = isHeld ? 0 : 1;
  }
}
