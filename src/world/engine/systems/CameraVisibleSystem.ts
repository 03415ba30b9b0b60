import type { Entity } from "../Entity.ts";
import { Animation } from "../units/Animation.ts";
import { WorldSystem } from "./WorldSystem.ts";

/** How many figures are visible at the same time. */
const mostShown = 11;

/** In a crowded world, only shows the figures nearest to the middle of the view. */
export class CameraVisibleSystem extends WorldSystem {
  override onTick(): void {
    const { state, viewport } = this.world.camera;
    const middle = { x: state.x + viewport.width / 2, y: state.y + viewport.height / 2 };
    const distance = ({ x, y }: Entity) => Math.hypot(x - middle.x, y - middle.y);
    const figures = this.world
      .getEntities()
      .filter((entity) => entity.getComponent(Animation)?.enableCameraVisible)
      .map((entity) => [distance(entity), entity] as const)
      .sort(([a], [b]) => a - b);
    for (const [index, [, entity]] of figures.entries()) {
      entity.getComponent(Animation)!.visible = index < mostShown;
    }
  }
}
