import { Container } from "#engine/Container.ts";
import type { Point } from "#engine/geometry.ts";
import { stopTweens } from "#engine/Tween.ts";
import { BattleEffectDisplay } from "../BattleEffectDisplay.ts";
import type { Hero } from "../units/Hero.ts";

/** The sides towards which effects go, as their animations know them. */
const toSide1 = 4;

/**
 * What a wave of an attack sends to its targets. It begins once its animation is there or known to be missing, hits, and
 * ends; each kind has its own way to do so.
 */
export class BattleEffect extends Container {
  timeScale = 1;
  /** Pixels in a millisecond. */
  speed = 1;
  srcZindex = 0;
  /** 4 towards side 1, 6 towards side 2. */
  dir = toSide1;
  startPoint: Point = { x: 0, y: 0 };
  endPoint: Point = { x: 0, y: 0 };
  targets: readonly Hero[] = [];
  /** The damage that it carries for each target. */
  powers: number[] = [];
  /** How often it has hit before. */
  hits = 0;
  onHit: ((effect: BattleEffect) => void) | null = null;
  onEnd: (() => void) | null = null;

  protected effect: BattleEffectDisplay | null = null;
  private isReady = false;
  private isAsked = false;

  /** Without a name it is not seen. */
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

  /** Begins as soon as there is something to show. */
  $start(): void {
    this.isAsked = true;
    this.setPosition(this.startPoint.x, this.startPoint.y);
    if (this.isReady) this.start();
  }

  protected start(): void {}

  /** Animations look to the right. */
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

  /** Milliseconds on the way. */
  protected get travelTime(): number {
    return this.distance / this.speed / this.timeScale;
  }

  /** How often it hits in all. */
  getHitNums(): number {
    return 1;
  }

  hit(): void {
    if (this.hits >= this.getHitNums()) return;
    this.onHit?.(this);
    this.hits++;
  }

  end(): void {
    // Whatever its animation has left out is dealt now.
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
