import { frames } from "#engine/frames.ts";
import type { SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import type { Entity } from "../engine/Entity.ts";
import { Actor } from "../engine/units/Actor.ts";
import type { Blow } from "./hits.ts";

export interface WeaponConfig extends Blow {
  /** The second entry of the first one is the action that fires. */
  actions: readonly (readonly [id: unknown, name: string])[];
  /** Milliseconds between two shots at the least. */
  interval: number;
  actionSpeed: number;
  ani: string;
  /** How far a laser reaches. */
  range: number;
  params: { precision?: number; angle?: number };
}

/** What a unit fires with. Its kinds say what comes out. */
export abstract class Weapon {
  /** 1 shoots straight; below that the height of the shots varies. */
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

  /** Raises the weapon and begins to fire. */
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
    // An action without that moment has raised the weapon when it ends.
    this.play(1, (name) => name === "hitBefore" && fire(), fire);
  }

  /** One shot. */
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

  /** Fires again when it is time; called in every tick. */
  trigger(_unit: Entity, _target: Entity): void {
    const isReady = this.shooting && this.triggerHited;
    if (isReady && frames.now - this.lastShootTime > this.config.interval) this.hitAction();
  }
}
