/*
 * Finds overlapping boxes once per tick and calls their `onCollision`. All pairs are collected in
 * a map before the first callback runs, so what a callback changes can't disturb the search.
 */
import type { Rect } from "#engine/geometry.ts";
import type { Entity } from "../Entity.ts";
import { CollisionBox2D, isOverlap } from "../units/boxes.ts";
import { Transformer } from "../units/Transformer.ts";
import { WorldSystem } from "./WorldSystem.ts";

interface Collider {
  entity: Entity;
  box: CollisionBox2D;
  area: Rect;
}

function colliderOf(entity: Entity): Collider | undefined {
  const box = entity.getComponent(CollisionBox2D);
  const place = entity.getComponent(Transformer);
  if (!box || !place) return undefined;
  const { offset, size } = box;
  // The offset is added to the place: a box at 100 with offset −20 and width 40 covers 80 to 120.
  return { entity, box, area: { x: place.x + offset.x, y: place.y + offset.y, ...size } };
}

/** Reports boxes that touch each other. An entity has at most one partner in a tick, and both are informed. */
export class ColliderSystem extends WorldSystem {
  override onTick(): void {
    const colliders = this.world.getEntities().flatMap((entity) => colliderOf(entity) ?? []);
    const partners = new Map<Entity, Collider>();
    for (const one of colliders) {
      if (!one.box.hitLayers || partners.has(one.entity)) continue;
      for (const other of colliders) {
        // The layers need a common bit: `hitLayers` 6 meets layer 2, but not layer 1.
        if (other === one || !(one.box.hitLayers & other.box.layer) || !isOverlap(one.area, other.area))
          continue;
        partners.set(one.entity, other);
        partners.set(other.entity, one);
      }
    }
    if (!partners.size) return;
    const met = [...partners.entries()].sort(([a], [b]) => a.hashCode - b.hashCode);
    for (const [, partner] of met) {
      // Both entities of a pair become keys and none is deleted, so this finds an entry.
      const own = partners.get(partner.entity)!;
      partner.box.onCollision?.(partner.entity, own.entity);
      own.box.onCollision?.(own.entity, partner.entity);
    }
  }
}
