/*
 * Puts finished bullets at the tip of a weapon and gives them their first force. The functions
 * create nothing: each bullet must already have a `Transformer` and a `ForceObjectComponent`.
 */
import type { Entity } from "#world/engine/Entity.ts";
import { Actor } from "#world/engine/units/Actor.ts";
import { Transformer } from "#world/engine/units/Transformer.ts";
import { Vector3 } from "#world/engine/Vector3.ts";
import { ForceObjectComponent } from "../engine/looks/ForceObjectComponent.ts";
import { hitPointOf } from "./hits.ts";
import type { Weapon } from "./Weapon.ts";

const speed = 20;
const gravity = 0.98;
const upwards = 10;

/** The position where a unit's shots start: the tip of its weapon. */
export function muzzleOf(unit: Entity): Vector3 {
  const actor = unit.getComponent(Actor)!;
  // The key point is looked up by the current action, so the tip depends on the unit's pose. It is
  // an offset, to which the unit's position is added.
  const { x, y } = actor.getKeyPoint(actor.actionName ?? "");
  const place = unit.getComponent(Transformer)!;
  return new Vector3(place.x + x, place.y + y);
}

/** Fires bullets straight ahead. */
export function Shoot(weapon: Weapon, unit: Entity, _target: Entity, bullets: readonly Entity[]): void {
  const { x, y } = muzzleOf(unit);
  for (const bullet of bullets) {
    // At an accuracy of 1 each bullet starts exactly 10 above the tip, at 0 anywhere from 10 above
    // to 10 below it.
    bullet
      .getComponent(Transformer)!
      .copyPosition({ x, y: y + (1 - weapon.accuracy) * Math.random() * 20 - 10 });
    bullet.getComponent(ForceObjectComponent)!.force = new Vector3(speed, 0);
  }
}

/** Throws bullets in an arc that ends at the target. */
export function Throw(weapon: Weapon, unit: Entity, target: Entity, bullets: readonly Entity[]): void {
  const start = muzzleOf(unit);
  const aim = target.getComponent(Transformer)!.x + hitPointOf(weapon.config, target).x;
  // With the tip at 100 and the aim at 500 this is (400 - 100) / 2 / 10.2, about 14.7.
  const forwards = (Math.abs(aim - start.x) - 100) / 2 / (upwards / gravity);
  for (const bullet of bullets) {
    bullet.getComponent(Transformer)!.copyPosition(start);
    const motion = bullet.getComponent(ForceObjectComponent)!;
    motion.offset = new Vector3(0, gravity);
    motion.force = new Vector3(forwards, -upwards);
    motion.rforce = new Vector3(0, 0, 10);
  }
}
