import type { Answer, BehaviorAction, Done } from "../behaviors/BehaviorList.ts";
import { distanceOf, firstOf, placeOf, pointAround } from "../behaviors/steps.ts";
import type { Entity } from "../Entity.ts";
import { Mover } from "../units/Mover.ts";
import { Warer } from "../units/Warer.ts";
import { Attacker } from "./Attacker.ts";

const rangeOf = (unit: Entity) => unit.getComponent(Attacker)!.attackMode?.range ?? 0;

/** Goes on when the nearest enemy can be struck. Otherwise the unit walks up to it and strikes on its own. */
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
      if (!unit.disposed && !target.disposed) unit.getComponent(Attacker)!.attack(target).then(next);
    });
    done();
  }
}

/** Strikes the nearest enemy, if it stands and is within reach. */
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
