import { frames } from "#engine/frames.ts";
import type { SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import type { Entity } from "#world/engine/Entity.ts";
import { Actor } from "#world/engine/units/Actor.ts";
import type { Blow } from "./hits.ts";

export interface WeaponConfig extends Blow {
  /** The second value of the first entry is the name of the firing action. */
  actions: readonly (readonly [id: unknown, name: string])[];
  /** The shortest time between two shots, in milliseconds. */
  interval: number;
  actionSpeed: number;
  ani: string;
  /** The range of a laser. */
  range: number;
  params: { precision?: number; angle?: number };
}

/** The base class of the weapons of units. The subclasses decide what is fired. */
export abstract class Weapon {
  /** 1 means that shots fly straight. With less, their height varies. */
  accuracy = 1;
  protected unit?: Entity;
  protected target?: Entity;
  private shooting = false;
  /** Whether the last shot is over. */
  private triggerHited = false;
  private lastShootTime = 0;

  constructor(readonly config: WeaponConfig) {}

  protected onTriggerOn(): void {}
  protected onTriggerOff(): void {}
  protected onCreateBullet(_unit: Entity, _target: Entity): Entity[] {
    return [];
  }
  protected onJetBullet(_unit: Entity, _target: Entity, _bullets: readonly Entity[]): void {}

  /** Raises the weapon and starts to fire. */
  triggeron(unit: Entity, target: Entity): void {
    this.unit = unit;
    this.target = target;
    this.shooting = true;
    this.triggerBefore();
    this.onTriggerOn();
  }

  private play(speed: number, onEvent: (name: string) => void, onEnd: () => void): void {
    const action = this.config.actions[0]![1];
    this.unit!.getComponent(Actor)!
      .action(action, speed, 1)
      .then(onEnd, ({ name }: SkeletonEvent) => onEvent(name));
  }

  private triggerBefore(): void {
    const fire = () => this.hitAction();
    // If the action has no event "hitBefore", the shot follows at its end.
    this.play(1, (name) => name === "hitBefore" && fire(), fire);
  }

  /** Fires one shot. */
  private hitAction(): void {
    if (!this.shooting) return;
    this.triggerHited = false;
    const end = () => {
      this.triggerHited = true;
      this.lastShootTime = frames.now;
    };
    const onEvent = (name: string) => {
      if (name === "hit") this.triggerHit();
      else if (name === "hitAfter") end();
    };
    this.play(this.config.actionSpeed, onEvent, end);
  }

  private triggerHit(): void {
    const { unit, target } = this;
    if (!unit || !target || target.disposed) return;
    this.onJetBullet(unit, target, this.onCreateBullet(unit, target));
  }

  triggeroff(): void {
    this.shooting = false;
    this.onTriggerOff();
  }

  /** Called in every tick. Fires again when the interval is over. */
  trigger(_unit: Entity, _target: Entity): void {
    const isReady = this.shooting && this.triggerHited;
    if (isReady && frames.now - this.lastShootTime > this.config.interval) this.hitAction();
  }
}
