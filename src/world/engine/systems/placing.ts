import { Transformer } from "../units/Transformer.ts";
import { WorldSystem } from "./WorldSystem.ts";

/** Shows the entities where their transformers say. Those without one stand where their owners put them. */
export class PositionSystem extends WorldSystem {
  override onTick(): void {
    for (const entity of this.world.getEntities()) {
      const place = entity.getComponent(Transformer);
      if (!place) continue;
      entity.setPosition(place.x, place.y - place.z);
      if (entity.rotation !== place.rotationZ) entity.rotation = place.rotationZ;
    }
  }
}

/** Whoever stands lower is nearer and covers the others. */
export class ZIndexSystem extends WorldSystem {
  override onTick(): void {
    for (const entity of this.world.getEntities()) entity.order = entity.y + 10_000 - entity.srcZindex;
  }
}
