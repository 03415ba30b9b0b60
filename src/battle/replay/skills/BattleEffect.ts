import { Container } from "#engine/Container.ts";
import type { Point } from "#engine/geometry.ts";
import { stopTweens } from "#engine/Tween.ts";
import { BattleEffectDisplay } from "../BattleEffectDisplay.ts";
import type { Hero } from "../units/Hero.ts";

/** The directions of effects, as numbers in their animations. */
const toSide1 = 4;

/**
 * An effect that a wave of an attack sends to its targets. It begins when its animation is loaded or cannot be loaded,
 * then it hits, and then it ends. The subclasses define how.
 */
export class BattleEffect extends Container {
  timeScale = 1;
  /** Pixels per millisecond. */
  speed = 1;
  srcZindex = 0;
  /** 4 is the direction of side 1, 6 that of side 2. */
  dir = toSide1;
  startPoint: Point = { x: 0, y: 0 };
  endPoint: Point = { x: 0, y: 0 };
  targets: readonly Hero[] = [];
  /** The damage for each target. */
  powers: number[] = [];
  /** How often it has already hit. */
  hits = 0;
  onHit: ((effect: BattleEffect) => void) | null = null;
  onEnd: (() => void) | null = null;

  protected effect: BattleEffectDisplay | null = null;
  private isReady = false;
  private isAsked = false;

  /** Without a name, the effect is invisible. */
  setResource(name: string): void {
    if (!name) {
      this.isReady = true;
      return;
    }
    const effect = new BattleEffectDisplay(name);
    effect.timeScale = this.timeScale;
    effect.once("loaded", this.onLoaded, this);
    this.effect = this.addChild(effect);
  }

  private onLoaded(): void {
    this.isReady = true;
    if (this.isAsked) this.start();
  }

  /** Begins as soon as the animation is available. */
  $start(): void {
    this.isAsked = true;
    this.setPosition(this.startPoint.x, this.startPoint.y);
    if (this.isReady) this.start();
  }

  protected start(): void {}

  /** The animations are drawn for the direction to the right. */
  protected mirror(): void {
    this.effect?.setScale(this.isToLeft ? -1 : 1, 1);
  }

  protected get isToLeft(): boolean {
    return this.dir === toSide1;
  }

  protected get distance(): number {
    const { startPoint: from, endPoint: to } = this;
    return Math.hypot(to.x - from.x, to.y - from.y);
  }

  /** Milliseconds for the whole way. */
  protected get travelTime(): number {
    return this.distance / this.speed / this.timeScale;
  }

  /** The total number of hits. */
  getHitNums(): number {
    return 1;
  }

  hit(): void {
    if (this.hits >= this.getHitNums()) return;
    this.onHit?.(this);
    this.hits++;
  }

  end(): void {
    // If the animation has fewer hits than expected, the rest of the damage is dealt now.
    while (this.hits < this.getHitNums()) this.hit();
    const { onEnd } = this;
    this.dispose();
    onEnd?.();
  }

  override dispose(): void {
    stopTweens(this);
    super.dispose();
  }
}
