/*
 * Keeps one unit firing at one target. `kill` stores the target and pulls the trigger, and each
 * update then hands the target to the weapon until its hp is gone. A change of weapon, the
 * target's death and the end of the component all lead to `stopShoot`, which also ends the action
 * that `kill` returned.
 */
import { Action, type ActionLike } from "#world/engine/Action.ts";
import { type Entity, EntityComponent } from "#world/engine/Entity.ts";
import { Transformer } from "#world/engine/units/Transformer.ts";
import { Warer } from "#world/engine/units/Warer.ts";
import type { Weapon } from "./Weapon.ts";

/** The shortest distance to a target. */
const nearest = 150;

/** Lets a unit fire at others until they are dead. */
export class WeaponControler extends EntityComponent {
  private present?: Weapon;
  private targetUnit?: Entity;
  private readonly attackAction = new Action();

  get weapon(): Weapon | undefined {
    return this.present;
  }
  set weapon(weapon: Weapon | undefined) {
    // Must come before the assignment: `stopShoot` calls `triggeroff` on `present`, which has to
    // be the old weapon here.
    this.stopShoot();
    this.present = weapon;
  }

  /** The returned action ends when the target is dead. */
  kill(target: Entity): ActionLike {
    this.targetUnit = target;
    this.startShoot();
    return this.attackAction.start();
  }

  private startShoot(): void {
    const { node, targetUnit, weapon } = this;
    const place = node.getComponent(Transformer)!;
    const { x } = targetUnit!.getComponent(Transformer)!;
    // Only a target to the right counts. With the unit at 100 and the target at 200, the unit
    // moves back to 50.
    if (x > place.x && x - place.x < nearest) place.x = x - nearest;
    weapon?.triggeron(node, targetUnit!);
  }

  stopShoot(): void {
    if (!this.targetUnit) return;
    // Cleared first, so a nested call from the lines below returns at once.
    this.targetUnit = undefined;
    this.present?.triggeroff();
    this.attackAction.result();
  }

  protected override onUpdate(): void {
    const { targetUnit: target, node } = this;
    if (!target) return;
    // A target without a `Warer` counts as dead.
    if ((target.getComponent(Warer)?.hp ?? 0) <= 0) this.stopShoot();
    else this.weapon?.trigger(node, target);
  }

  protected override onStop(): void {
    this.stopShoot();
  }
}
