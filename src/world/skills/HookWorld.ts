import { Animation } from "../engine/units/Animation.ts";
import { World } from "../engine/World.ts";

const viewWidth = 640;
/** What of a figure reaches beyond its place. */
const margin = 120;

export enum Camp {
  HERO,
  ENEMY,
}

/** A world through which the view moves to the right. */
export class HookWorld extends World {
  /** One frame: the scene calls it for each frame of the engine, unless it is frozen. */
  step(): void {
    const { x } = this.camera.state;
    this.tick();
    this.entityContainer.x = -this.camera.state.x;
    // Whole waves wait beyond the edge: nobody has to draw them.
    for (const unit of this.getUnits()) {
      unit.visible = unit.x > x - margin && unit.x < x + viewWidth + margin;
    }
  }

  /** Holds the figures in the middle of their movements, or lets them go on. */
  hold(isHeld: boolean): void {
    for (const unit of this.getUnits()) unit.getComponent(Animation)!.timeScale = isHeld ? 0 : 1;
  }
}
