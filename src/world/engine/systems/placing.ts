import { Transformer } from "../units/Transformer.ts";
import { WorldSystem } from "./WorldSystem.ts";

/**
 * Moves the displays of entities to the positions in their transformers. Entities without one are positioned by their
 * owners.
 */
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

/** Entities that are further down are nearer, so they are drawn above the others. */
export class ZIndexSystem extends WorldSystem {
  override onTick(): void {
    for (const entity of this.world.getEntities()) entity.order = entity.y + 10_000 - entity.srcZindex;
  }
}
