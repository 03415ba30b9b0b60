/*
 * Runs an action as a chain of callbacks: `start` leads through the announcement and the walk to
 * `heroAction`, which listens to the fighter's animation. Its hit frames send waves through
 * `effect`, and `send` hands each effect its damage and keeps it in `effects`. The action is over
 * when the animation is done and `effects` is empty, in whichever order this happens, so
 * `complete` and `onMissileEnd` both check it. `giveUp` deals the remaining damage and finishes,
 * while `stop` breaks off without a call of `onOver`. The public fields have to be set before
 * `start`.
 */
import {
  BattleEffectSpeedType,
  BattleHeroMoveType,
  type BattleHitEffectType,
  BattleSkillMovieType as Movie,
} from "#declarations/battle.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { Point } from "#engine/geometry.ts";
import type { SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import type { SkillConfig } from "../ActionPlayer.ts";
import type { BattleField } from "../BattleField.ts";
import { BattleUtils } from "../BattleUtils.ts";
import type { Hero } from "../units/Hero.ts";
import type { BattleEffect } from "./BattleEffect.ts";
import { BattleSkillEvent, SkillKind } from "./BattleSkillEvent.ts";
import { makeEffect } from "./effects.ts";
import { effectPoint } from "./effectPoints.ts";
import { hitsOf, waveDamage } from "./shares.ts";

/** The distance between an attacker and his target. */
const reach = 100;
/**
 * In pixels per millisecond; other speed types get `slow`. At a time scale of 1, a way of 300
 * pixels takes 300 ms, 150 ms or 600 ms.
 */
const speeds: Record<number, number> = { [BattleEffectSpeedType.NORMAL]: 1, [BattleEffectSpeedType.FAST]: 2 };
const slow = 0.5;
const [aboveAll, amongUnits] = [-10_000, -100];

/** A name in the movie data. 0 and "0" mean none. */
const named = (value: unknown): string => (value && value !== "0" ? String(value) : "");

/**
 * Plays one action of a fighter: the announcement, the way to the targets, the attack, and an effect for each wave and
 * target, which deals a share of the damage. The action always ends, even if parts of it are missing.
 */
export class BattleSkill {
  cfg: SkillConfig = { movie: {} };
  skinID = 0;
  skillID = 0;
  skillType = SkillKind.attack;
  onOver: ((event: BattleSkillEvent) => void) | null = null;

  /**
   * Set by `start`, which must come before `giveUp` and `stop`, because `leave` needs the fighter
   * to remove the listeners.
   */
  private user!: Hero;
  private targets: readonly Hero[] = [];
  /** The number of waves. It is known when the first one is sent. */
  private waves = 0;
  /**
   * The number of waves sent so far; while a wave is being sent, it includes that wave.
   */
  private curEffectTime = 0;
  /** The effects that have not ended yet. */
  private readonly effects = new Set<BattleEffect>();
  /**
   * The fighter's own part is done, though effects may still be on their way.
   */
  private actionCompleted = false;
  private isOver = false;

  constructor(private readonly scene: BattleField) {}

  /**
   * A skin without an entry gives an empty list. Then `canAct` refuses, and the damage is dealt
   * without a show.
   */
  private get movie(): readonly unknown[] {
    return this.cfg.movie[this.skinID] ?? [];
  }
  private number(place: Movie): number {
    return Number(this.movie[place]) || 0;
  }
  private name(place: Movie): string {
    return named(this.movie[place]);
  }

  start(user: Hero, targets: readonly Hero[]): void {
    this.user = user;
    this.targets = targets;
    if (this.canAct()) this.heroActionPre();
    else this.strikeAtOnce();
  }

  /**
   * Asked at the start and again after the walk, since the fighter may have died in between.
   */
  private canAct(): boolean {
    const { user, movie } = this;
    const move = this.number(Movie.moveType);
    // The other moves read the first target in `destination`, so they need at least one.
    const isAimed = move !== BattleHeroMoveType.STAND && move !== BattleHeroMoveType.STAND_AREA_CENTER;
    if (!movie.length || !user.model.exists || user.died || !(move in BattleHeroMoveType)) return false;
    return !isAimed || this.targets.length > 0;
  }

  /** The damage counts even if nothing can be shown. */
  private strikeAtOnce(): void {
    // Set before `effect`, which keeps a number that is not 0. A single wave carries the whole
    // damage.
    this.waves = 1;
    this.effect();
    this.complete();
  }

  // Before the attack

  private heroActionPre(): void {
    const { user, scene } = this;
    const effect = this.name(Movie.preEffect);
    if (!effect) return this.heroActionPre2();
    scene.playSound("yingxiongdazhao_mp3");
    user.playEffect(effect, user.getKeyPoint("body", false), 0, () => this.heroActionPre2());
  }

  private heroActionPre2(): void {
    const { user, scene, cfg } = this;
    const movie = this.name(Movie.preMovie);
    const pose = named(cfg.skillpose);
    const next = () => this.heroMove();
    // A movie takes precedence over a pose; with neither, the walk begins at once.
    if (movie) scene.playMovie(movie, next);
    else if (pose) {
      const fast = this.name(Movie.preEffect) ? 1 : 0;
      scene.playSkillpose(`${pose}_png`, user.teamID, user.heroID, user.skinID, fast, next, cfg.name);
    } else next();
  }

  private heroMove(): void {
    // The callback of an announcement can come after `giveUp` or `stop`, and then the fighter must
    // not set off.
    if (this.isOver) return;
    const goal = this.destination();
    if (goal) this.user.walkTo(goal, () => this.heroAction());
    else this.heroAction();
  }

  /**
   * Null means that the fighter stays where he is; a point may also name just one coordinate.
   */
  private destination(): Partial<Point> | null {
    const { user, scene } = this;
    // This can be undefined for the two standing moves, whose branches do not read it.
    const target = this.targets[0]!;
    const centre = scene.getSceneAreaCenter();
    switch (this.number(Movie.moveType)) {
      case BattleHeroMoveType.TARGET:
        // He stops on his own side of the target: for a target at x 500, side 1 goes to 400 and
        // side 2 to 600.
        return { x: target.x + (user.teamID === 1 ? -reach : reach), y: target.y };
      case BattleHeroMoveType.TARGET_ROW:
        return { y: target.y };
      case BattleHeroMoveType.TARGET_AREA_CENTER:
        return scene.getTeamAreaCenter(target.teamID);
      case BattleHeroMoveType.STAND_AREA_CENTER:
        return scene.getTeamAreaCenter(user.teamID);
      case BattleHeroMoveType.AREA_CENTER:
        return { x: centre.x - 50, y: centre.y };
      case BattleHeroMoveType.TARGET_ROW_CENTER:
        return { x: centre.x - 50, y: scene.getPointByPos(target.teamID, target.pos).y };
      default:
        return null;
    }
  }

  // The attack

  private heroAction(): void {
    const { user } = this;
    if (this.isOver) return;
    if (!this.canAct()) return this.strikeAtOnce();
    const action = BattleUtils.getActionName(this.movie[Movie.action]);
    // The listeners and `atkAction` are in place before the action begins, so that a hit in its
    // first frame is recognised.
    user.on("frame", this.onFrameEvent, this);
    user.on("complete", this.onComplete, this);
    user.stopAction();
    user.atkAction = action;
    user.setAction(action, 1);
  }

  /**
   * Without a number of times in the movie data, the animation plays on and each hit frame sends a
   * wave. With 3 times, it is cut off at its hit and restarted after waves 1 and 2; after wave 3
   * the fighter rests.
   */
  private onFrameEvent({ data }: EngineEvent<SkeletonEvent>): void {
    const { user } = this;
    if (data.name !== "hit" && data.name !== user.atkAction) return;
    this.effect();
    const times = this.number(Movie.times);
    if (!times) return;
    user.stopAction();
    if (this.curEffectTime < times) {
      user.setAction(user.atkAction, 1);
      return;
    }
    user.rest();
    this.complete();
  }

  private onComplete({ data }: EngineEvent<SkeletonEvent>): void {
    // The fighter's other animations report their end here too.
    if (data.animation !== this.user.atkAction) return;
    // The missing waves go out first; otherwise `complete` could find no effects and finish before
    // their damage is dealt.
    this.sendRest();
    this.complete();
  }

  /** If an animation contains no hits, or does not come to them, the damage is dealt at its end. */
  private sendRest(): void {
    // `waves` is still 0 before the first wave, so the first condition makes sure that one is
    // sent. With 3 waves and 1 sent, two more follow.
    while (!this.curEffectTime || this.curEffectTime < this.waves) this.effect();
  }

  /** One wave, with an effect for each target or a single one for all. */
  private effect(): void {
    const { user, scene, targets } = this;
    // Fixed at the first wave, so that the shares of all waves refer to the same total.
    this.waves ||= this.number(Movie.times) || user.getActionKeyFramesNum(user.atkAction) || 1;
    this.curEffectTime++;
    const isShared = this.number(Movie.effectMultiple) === 1;
    // With three targets, a shared effect goes to the first one and carries three damages;
    // otherwise three effects carry one each. Without targets nothing is sent.
    for (const target of isShared ? targets.slice(0, 1) : targets) {
      this.send(target, isShared ? targets : [target]);
    }
    const sound = this.name(Movie.se);
    if (sound) scene.playSound(`${sound}_mp3`);
  }

  private send(target: Hero, targets: readonly Hero[]): void {
    const { user, scene, movie } = this;
    const start = effectPoint(movie[Movie.effectStart], user, target, scene);
    const end = effectPoint(movie[Movie.effectEnd], user, target, scene);
    const effect = makeEffect(this.number(Movie.effectType));
    // Added before it starts: if it were added after its end, it would stay in the set and the
    // action would never finish.
    this.effects.add(effect);
    effect.srcZindex = this.number(Movie.effectZ) === 1 ? aboveAll : amongUnits;
    effect.timeScale = scene.timeScale;
    effect.speed = speeds[movie[Movie.effectSpeed] as number] ?? slow;
    effect.targets = targets;
    // The order matches `targets`, as `onMissileHit` finds the damage by index.
    effect.powers = targets.map(({ hurtPoint }) => waveDamage(hurtPoint, this.waves, this.curEffectTime));
    effect.dir = target.teamID === 1 ? 4 : 6;
    effect.startPoint = start;
    effect.endPoint = end;
    effect.onHit = (hitter) => this.onMissileHit(hitter);
    effect.onEnd = () => this.onMissileEnd(effect);
    scene.roleLayer.addChild(effect);
    // `setResource` passes the time scale on to the animation, so it comes after the fields are
    // set.
    effect.setResource(this.name(Movie.effectRes));
    effect.$start();
  }

  private onMissileHit(effect: BattleEffect): void {
    const { scene, user } = this;
    const shake = this.number(Movie.shake);
    const sound = this.name(Movie.hitSE);
    for (const [index, target] of effect.targets.entries()) {
      target.hitEffect = this.name(Movie.hitAni);
      target.hitEffectType = this.movie[Movie.hitAniType] as BattleHitEffectType;
      // `hits` grows only after this callback, so it is 0 at the first hit.
      target.hurt(hitsOf(effect.powers[index]!, effect.getHitNums(), effect.hits), user);
      if (shake === 2) scene.shake2();
      else if (shake === 3) scene.shake3();
      else if (shake > 0) scene.shake();
      if (sound) scene.playSound(`${sound}_mp3`);
    }
  }

  // The end

  private onMissileEnd(effect: BattleEffect): void {
    this.effects.delete(effect);
    this.checkSkillOver();
  }

  private complete(): void {
    this.actionCompleted = true;
    this.checkSkillOver();
  }

  private checkSkillOver(): void {
    if (this.actionCompleted && !this.effects.size) this.finish();
  }

  /** Ends an action that does not end by itself. */
  giveUp(): void {
    if (this.isOver) return;
    this.sendRest();
    // Each `end` deals the hits that are left and removes the effect from the set during the loop,
    // which a `Set` permits.
    for (const effect of this.effects) effect.end();
    // Has no effect if the last `end` has already finished the action.
    this.finish();
  }

  /** Stops the action in its present state. */
  stop(): void {
    this.leave();
    // Unlike `end`, this deals no further hits and does not call `onEnd`.
    for (const effect of this.effects) effect.dispose();
    this.effects.clear();
  }

  private leave(): void {
    this.isOver = true;
    this.user.off("frame", this.onFrameEvent, this);
    this.user.off("complete", this.onComplete, this);
  }

  private finish(): void {
    if (this.isOver) return;
    // Done before `onOver`, so that the handler can begin the fighter's next action without its
    // frames arriving here.
    this.leave();
    const { user, targets, skillID, skillType } = this;
    this.onOver?.(new BattleSkillEvent("unit_skill_over", skillID, user, targets, skillType));
  }
}
