import { frames } from "#engine/frames.ts";
import { Action, type ActionLike } from "../Action.ts";
import { type Entity, EntityComponent } from "../Entity.ts";
import { Actor, facing } from "../units/Actor.ts";
import { Transformer } from "../units/Transformer.ts";
import { Warer } from "../units/Warer.ts";

/** How a unit attacks. */
export class AttackMode {
  /** The distance from which the unit attacks. */
  range = 150;
  /** The shortest time between two attacks, in milliseconds. */
  interval = 0;
  /** The possible actions. The second value of each is its name. */
  actions: readonly (readonly [id: unknown, name: string])[] = [];
  damage = 100;

  /** Called after each attack. */
  onAttack(_unit: Entity, _target: Entity): void {}
  /** Called in every tick during a series of attacks. */
  onUpdate(): void {}
}

/** Lets a unit attack others with its attack mode. */
export class Attacker extends EntityComponent {
  /** Must be set before the first attack. */
  attackMode?: AttackMode;
  /** Whether the attacks are repeated until the target is dead. */
  toggleAttack = false;
  private readonly attackAction = new Action();
  private lastAttackTime = -Infinity;

  /** The returned action ends with the last attack. */
  attack(target: Entity): ActionLike {
    const handle = this.attackAction.start();
    const strike = () =>
      this.doAttack(target, (goesOn) => {
        if (goesOn) strike();
        else frames.beforeDraw(() => handle === this.attackAction.curLike && this.attackAction.result());
      });
    strike();
    return handle;
  }

  stopAttack(): void {
    this.attackAction.stop();
  }

  private doAttack(target: Entity, done: (goesOn: boolean) => void): void {
    const { node, attackMode: mode } = this;
    const isReady = mode && frames.now - this.lastAttackTime >= mode.interval;
    const action = mode?.actions[Math.floor(Math.random() * mode.actions.length)]?.[1];
    if (!isReady || !action || target.disposed || target.getComponent(Warer)!.hp <= 0) return done(false);
    this.lastAttackTime = frames.now;
    const actor = node.getComponent(Actor)!;
    actor.face = facing(node.getComponent(Transformer)!, target.getComponent(Transformer)!);
    actor.action(action).then((next) => {
      next();
      mode.onAttack(node, target);
      done(this.toggleAttack);
    });
  }

  protected override onUpdate(): void {
    if (this.toggleAttack) this.attackMode?.onUpdate();
  }
}
