/*
 * Orders that translate "start" and "stop" into calls to a unit's components. Moving and attacking
 * start an action on `Mover` or `Attacker` and pass its end on as `done`. `AutoAttack` instead
 * installs a list of steps in `Behavior` and ignores `done`, so it runs until `stop` empties that
 * list.
 */
import { Behavior } from "../behaviors/Behavior.ts";
import { GetUnitsInAlert } from "../behaviors/steps.ts";
import type { Entity } from "../Entity.ts";
import { Mover } from "../units/Mover.ts";
import type { Position } from "../Vector3.ts";
import { Attacker } from "./Attacker.ts";
import { AttackTarget, NearTarget } from "./attackSteps.ts";

/** An order for a unit. If it never calls `done`, it lasts until it is stopped. */
export interface Order {
  start(unit: Entity, done: () => void): void;
  stop(unit: Entity): void;
}

/**
 * The action of `moveTo` also ends when the walk is stopped, so `done` can follow a call to
 * `stop`.
 */
export class MoveOrder implements Order {
  constructor(private readonly position: Position) {}

  start(unit: Entity, done: () => void): void {
    // A coordinate that is missing counts as 0.
    const { x = 0, y = 0 } = this.position;
    unit
      .getComponent(Mover)!
      .moveTo(x, y)
      .then(() => done());
  }

  stop(unit: Entity): void {
    unit.getComponent(Mover)!.stopMove();
  }
}

export class AttackOrder implements Order {
  constructor(private readonly target: Entity) {}

  start(unit: Entity, done: () => void): void {
    unit
      .getComponent(Attacker)!
      .attack(this.target)
      .then(() => done());
  }

  stop(unit: Entity): void {
    unit.getComponent(Attacker)!.stopAttack();
  }
}

/** The unit attacks every enemy that comes near. */
export class AutoAttack implements Order {
  start(unit: Entity): void {
    unit.getComponent(Behavior)!.setBehavior([[new GetUnitsInAlert(), new NearTarget(), new AttackTarget()]]);
  }

  stop(unit: Entity): void {
    unit.getComponent(Behavior)!.setBehavior([]);
  }
}
