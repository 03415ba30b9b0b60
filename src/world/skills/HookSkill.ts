/*
 * Turns a skill row into an action of the user and missiles that hurt the targets. `start` plays
 * the action, and its hit events lead through `effect` to `send`, which launches one missile per
 * target or one for all. A missile deals its share of the damage when it hits and reports its end.
 * The use is over when the action is complete and no missile is left in flight, and `onOver` is
 * then called.
 */
import {
  BattleEffectSpeedType,
  BattleHeroMoveType,
  BattleHitEffectType,
  BattleSkillMovieType as Movie,
} from "#declarations/battle.ts";
import type { TableRows } from "#declarations/tables.ts";
import type { SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import { BattleUtils } from "#battle/replay/BattleUtils.ts";
import type { BattleEffect } from "#battle/replay/skills/BattleEffect.ts";
import { makeEffect } from "#battle/replay/skills/effects.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import type { Entity } from "../engine/Entity.ts";
import { EffectComponent } from "../engine/looks/EffectComponent.ts";
import { Actor } from "../engine/units/Actor.ts";
import { Animation } from "../engine/units/Animation.ts";
import { Warer } from "../engine/units/Warer.ts";
import type { World } from "../engine/World.ts";
import { keyPoint } from "./keyPoints.ts";

const speeds: Record<number, number> = { [BattleEffectSpeedType.NORMAL]: 1, [BattleEffectSpeedType.FAST]: 2 };
const slow = 0.5;
const missileOrder = 20_000;
const toTheRight = 6;
/** Damage is stored in whole ten-thousandths, so that the effects of one use add up exactly. */
const parts = 10_000;

/** A skill from the tables, as units of the idle world use it: an action, and missiles that cause the damage. */
export class HookSkill {
  /** The total damage of one use to each target. */
  hurtPoint = 1;
  onOver?: () => void;

  private readonly movie: readonly unknown[];
  private readonly action: string;
  private user!: Entity;
  private targets: readonly Entity[] = [];
  private curEffectTime = 0;
  private numSkillEffect = 0;
  /**
   * Missiles in flight. `start` does not reset it, because each missile lowers it again when it
   * ends.
   */
  private numEffect = 0;
  private actionCompleted = false;

  constructor(
    private readonly world: World,
    cfg: Pick<TableRows["skillActive"], "movie">,
    skinID = 0,
  ) {
    // An unknown skin falls back to the first movie. Without any, the empty list makes `number`
    // give 0 and `name` give an empty string.
    this.movie = cfg.movie[skinID] ?? cfg.movie[0] ?? [];
    this.action = BattleUtils.getActionName(this.movie[Movie.action]);
  }

  private number(place: Movie): number {
    return Number(this.movie[place]) || 0;
  }
  /** 0 and "0" mean that there is none. */
  private name(place: Movie): string {
    const value = this.movie[place];
    return value && value !== "0" ? String(value) : "";
  }

  /** Whether the user has to stand beside the target. */
  get isBlade(): boolean {
    return this.number(Movie.moveType) === BattleHeroMoveType.TARGET;
  }

  /** How near the user goes to a target. */
  get range(): number {
    return this.isBlade ? 100 : 250;
  }

  /** How far behind the first target others are hit. With a blade it is only a short distance. */
  get reach(): number {
    return this.isBlade ? 220 : 640;
  }

  start(user: Entity, targets: readonly Entity[]): void {
    const actor = user.getComponent(Actor)!;
    this.user = user;
    this.targets = targets;
    this.curEffectTime = 0;
    this.actionCompleted = false;
    this.numSkillEffect = actor.getActionKeyFramesNum(this.action);
    actor.action(this.action, 1, 1).then(() => this.complete(), this.onFrameEvent, this);
  }

  private onFrameEvent({ name }: SkeletonEvent): void {
    if (name !== "hit" && name !== this.action) return;
    this.effect();
    const times = this.number(Movie.times);
    // Checked after `effect`, so the missiles of the last hit are already counted and `complete`
    // waits for them. With `times` 0 only the end of the action completes the use.
    if (times > 0 && this.curEffectTime >= times) this.complete();
  }

  private effect(): void {
    const { targets } = this;
    // The table's `times` comes first, then the key frames of the action, and otherwise 1, so the
    // division below never meets zero.
    const count = this.number(Movie.times) || this.numSkillEffect || 1;
    this.curEffectTime++;
    // Example: 1 damage in 3 hits gives 3333 parts for each of the first two and 10000 - 6666 =
    // 3334 for the last.
    const whole = Math.floor((this.hurtPoint / count) * parts);
    const isLast = this.curEffectTime === count;
    const power = isLast ? Math.round(this.hurtPoint * parts) - whole * (count - 1) : whole;
    const isShared = this.number(Movie.effectMultiple) === 1;
    // A shared effect sends one missile at the first target and hurts all with it. The power is
    // not divided among them.
    for (const target of isShared ? targets.slice(0, 1) : targets) {
      if (target.getComponent(Actor)) this.send(target, isShared ? targets : [target], power);
    }
  }

  private send(target: Entity, targets: readonly Entity[], power: number): void {
    const { user, movie, action, world } = this;
    const missile = makeEffect(this.number(Movie.effectType));
    // Counted before the missile starts, since `onEnd` lowers the count and may end the use.
    this.numEffect++;
    missile.order = missileOrder;
    missile.speed = speeds[this.number(Movie.effectSpeed)] ?? slow;
    missile.dir = toTheRight;
    missile.setScale(user.getComponent(Animation)!.scaleY);
    missile.startPoint = keyPoint(movie[Movie.effectStart] as number, user, target, action);
    missile.endPoint = keyPoint(movie[Movie.effectEnd] as number, user, target, action);
    missile.onHit = (hitter) => this.onMissileHit(hitter, targets, power);
    missile.onEnd = () => {
      this.numEffect--;
      this.checkSkillOver();
    };
    world.entityContainer.addChild(missile);
    missile.setResource(this.name(Movie.effectRes));
    missile.$start();
  }

  private onMissileHit(missile: BattleEffect, targets: readonly Entity[], power: number): void {
    // A missile that hits more than once splits its share: 3333 parts in 2 hits cause 0.16665
    // each. The lower bound of 1 prevents a division by zero.
    const damage = power / Math.max(missile.getHitNums(), 1) / parts;
    for (const target of targets) {
      const warer = target.getComponent(Warer);
      if (!warer) continue;
      this.playHit(target);
      warer.hurt(this.user.hashCode, damage);
    }
  }

  private playHit(target: Entity): void {
    const hitAni = this.name(Movie.hitAni);
    if (!hitAni) return;
    const isAtBody = this.number(Movie.hitAniType) !== BattleHitEffectType.FOOT;
    const { x, y } = isAtBody ? target.getComponent(Actor)!.getKeyPoint("body") : { x: 0, y: 0 };
    // At the body, repeated hits are scattered by up to 20 in each direction. At the foot the
    // effect stays at 0, 0.
    const spread = isAtBody ? 20 : 0;
    target.getComponent(EffectComponent)?.play(hitAni, {
      x: x + Mathf.randomRange(-spread, spread),
      y: y + Mathf.randomRange(-spread, spread),
    });
  }

  private complete(): void {
    this.actionCompleted = true;
    this.checkSkillOver();
  }

  private checkSkillOver(): void {
    if (this.actionCompleted && this.numEffect <= 0) this.onOver?.();
  }
}
