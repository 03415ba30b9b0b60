import type { Point, Rect } from "#engine/geometry.ts";
import { tween } from "#engine/Tween.ts";
import type { Entity } from "../Entity.ts";
import { Mover } from "../units/Mover.ts";
import { Transformer } from "../units/Transformer.ts";
import { Warer } from "../units/Warer.ts";
import { type Position, Vector3 } from "../Vector3.ts";
import type { Answer, BehaviorAction, Done } from "./BehaviorList.ts";

/** The position of a unit. */
export const placeOf = (unit: Entity): Transformer => unit.getComponent(Transformer)!;
export const distanceOf = (a: Entity, b: Entity): number =>
  Vector3.distance(placeOf(a).posistion, placeOf(b).posistion);

/** The first of the units found by the last step, if it still exists. */
export const firstOf = (unit: Entity, ids: Answer): Entity | undefined =>
  unit.world.getUnit((ids as number[] | null)?.[0] ?? -1);

const isEnemy = (unit: Entity, other: Entity) => {
  const warer = other.getComponent(Warer);
  return other !== unit && !!warer && warer.camp !== unit.getComponent(Warer)!.camp;
};

const found = (units: readonly Entity[]): number[] | null =>
  units.length ? units.map(({ hashCode }) => hashCode) : null;

/** The point at a distance from a centre, in the direction of a unit. */
export function pointAround(centre: Position, somebody: Point, distance: number): Point {
  const { x = 0, y = 0 } = centre;
  const angle = Math.atan2(somebody.y - y, somebody.x - x);
  return { x: x + Math.cos(angle) * distance, y: y + Math.sin(angle) * distance };
}

/** Makes a step from a function. */
export class CallbackBehavior implements BehaviorAction {
  constructor(readonly execute: BehaviorAction["execute"]) {}
}

/** Finds the enemies within sight and sorts them by distance. It searches the units found before, or all units. */
export class GetUnitsInAlert implements BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void {
    const { world } = unit;
    const candidates = (input as number[] | null)?.map((id) => world.getEntity(id)) ?? world.getUnits();
    const { alerDistance } = unit.getComponent(Warer)!;
    const near = candidates
      .filter((other) => other !== null && isEnemy(unit, other))
      .map((other) => ({ other: other!, distance: distanceOf(unit, other!) }))
      .filter(({ distance }) => distance < alerDistance)
      .sort((a, b) => a.distance - b.distance);
    done(found(near.map(({ other }) => other)));
  }
}

/** Finds the living enemies in a rectangle beside the unit. The rectangle is as wide as the unit can see. */
export class GetEnemiesInRect implements BehaviorAction {
  constructor(private readonly offsetRect: Rect) {}

  execute(unit: Entity, _input: Answer, done: Done): void {
    const { offsetRect } = this;
    offsetRect.width = unit.getComponent(Warer)!.alerDistance;
    const { x, y } = placeOf(unit);
    const area = { ...offsetRect, x: x + offsetRect.x, y: y + offsetRect.y - 50 };
    const isAlive = (other: Entity) => isEnemy(unit, other) && other.getComponent(Warer)!.hp > 0;
    done(found(unit.world.getUnitsInRect(area, isAlive)));
  }
}

/** The unit stands still for a moment. */
export class StopMove implements BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void {
    unit.getComponent(Mover)!.stopMove();
    tween(unit).wait(100).call(done, null, input);
  }
}

/** The unit walks near a point. This step has no result, so the next choice also runs. */
export class NearPoint implements BehaviorAction {
  constructor(
    private readonly point: () => Position,
    private readonly isWait = false,
  ) {}

  execute(unit: Entity, _input: Answer, done: Done): void {
    const { alerDistance } = unit.getComponent(Warer)!;
    const mover = unit.getComponent(Mover)!;
    const point = this.point();
    const { x, y } = placeOf(unit);
    if (Math.hypot((point.x ?? 0) - x, (point.y ?? 0) - y) <= alerDistance) {
      mover.stopMove();
      done();
      return;
    }
    const goal = pointAround(point, { x, y }, alerDistance);
    const walk = mover.moveTo(goal.x, goal.y);
    if (this.isWait) walk.then(() => done());
    else done();
  }
}
