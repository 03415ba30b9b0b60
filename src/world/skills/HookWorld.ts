import { Animation } from "../engine/units/Animation.ts";
import { World } from "../engine/World.ts";

const viewWidth = 640;
/** How far a figure may reach beyond its position. */
const margin = 120;

export enum Camp {
  HERO,
  ENEMY,
}

/** A world whose view moves to the right. */
export class HookWorld extends World {
  /** Runs one frame. The scene calls it for each frame of the engine, unless it is frozen. */
  step(): void {
    const { x } = this.camera.state;
    this.tick();
    this.entityContainer.x = -this.camera.state.x;
    // Hides units outside the view, because whole waves wait there.
    for (const unit of this.getUnits()) {
      unit.visible = unit.x > x - margin && unit.x < x + viewWidth + margin;
    }
  }

  /** Pauses the animations of all figures, or continues them. */
  hold(isHeld: boolean): void {
    for (const unit of this.getUnits()) unit.getComponent(Animation)!.timeScale = isHeld ? 0 : 1;
  }
}
