/*
 * Two steps of a behavior that bring a unit to an enemy and make it strike. Both take the target
 * from the answer of the step before and report through `done`, where a call without a value means
 * failure. In range, `NearTarget` passes the target's number on; otherwise it reports failure at
 * once, while the walk and the attack after it continue on their own.
 */
import type { Answer, BehaviorAction, Done } from "../behaviors/BehaviorList.ts";
import { distanceOf, firstOf, placeOf, pointAround } from "../behaviors/steps.ts";
import type { Entity } from "../Entity.ts";
import { Mover } from "../units/Mover.ts";
import { Warer } from "../units/Warer.ts";
import { Attacker } from "./Attacker.ts";

/**
 * Without an attack mode the range is 0, so `AttackTarget` never strikes.
 */
const rangeOf = (unit: Entity) => unit.getComponent(Attacker)!.attackMode?.range ?? 0;

/** Succeeds if the nearest enemy is within range. Otherwise the unit walks to it and then attacks it. */
export class NearTarget implements BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void {
    const target = firstOf(unit, input);
    if (!target) return done();
    const mover = unit.getComponent(Mover)!;
    const range = rangeOf(unit);
    if (distanceOf(unit, target) <= range) {
      mover.stopMove();
      return done([target.hashCode]);
    }
    const goal = pointAround(placeOf(target), placeOf(unit), range);
    mover.moveTo(goal.x, goal.y).then((next) => {
      // The walk takes many ticks, so either entity may be gone when it ends.
      if (!unit.disposed && !target.disposed) unit.getComponent(Attacker)!.attack(target).then(next);
    });
    done();
  }
}

/** Attacks the nearest enemy if it is alive and within range. */
export class AttackTarget implements BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void {
    const target = firstOf(unit, input);
    const isInReach = target && distanceOf(unit, target) < rangeOf(unit);
    if (!isInReach || target.getComponent(Warer)!.hp <= 0) return done();
    unit
      .getComponent(Attacker)!
      .attack(target)
      .then(() => done(true));
  }
}
