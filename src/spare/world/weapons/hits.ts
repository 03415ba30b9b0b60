import type { Point } from "#engine/geometry.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import type { Entity } from "#world/engine/Entity.ts";
import { EffectComponent } from "#world/engine/looks/EffectComponent.ts";
import { Actor } from "#world/engine/units/Actor.ts";
import { Warer } from "#world/engine/units/Warer.ts";

/** The damage and the effects of a hit. */
export interface Blow {
  minDamage: number;
  maxDamage: number;
  hitAni: string;
  hitPoint: number;
}

/** The position where a hit on a unit is shown. */
export const hitPointOf = ({ hitPoint }: Blow, unit: Entity): Point =>
  (hitPoint === 1 && unit.getComponent(Actor)?.getKeyPoint("body")) || { x: 0, y: 0 };

export const damageOf = ({ minDamage, maxDamage }: Blow): number => Mathf.randomRange(minDamage, maxDamage);

/** Hurts a unit if it is still alive. */
export function strike(
  owner: number,
  blow: Blow,
  target: Entity,
  damage = damageOf(blow),
  point = hitPointOf(blow, target),
): void {
  const warer = target.getComponent(Warer);
  if (!warer || warer.hp <= 0) return;
  target.getComponent(EffectComponent)?.play(blow.hitAni, point);
  warer.hurt(owner, damage);
}
