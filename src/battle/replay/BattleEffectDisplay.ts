import { Container } from "#engine/Container.ts";
import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";

/** An effect that loads longer than this, in milliseconds, is skipped, so that the fight does not wait for it. */
export const effectTimeout = 1000;

/**
 * A skeleton that plays its first animation once. It sends "loaded" (even if it cannot be loaded), "frame" for the
 * moments of the animation, and "complete".
 */
export class BattleEffectDisplay extends Container {
  /** Draws the effect above fighters at the same height. */
  srcZindex = -500;
  private readonly skeleton = this.addChild(new DragonBonesLoader());
  private speed = 1;

  /** Without a name nothing is shown, and it fails in the next frame. */
  constructor(
    readonly resName: string,
    readonly autoRemoveEffect = false,
  ) {
    super();
    this.touchable = false;
    const { skeleton } = this;
    skeleton.enablePool = true;
    skeleton.timeout = effectTimeout;
    skeleton.on("loaded", this.onLoaded, this);
    skeleton.on("failed", this.onFailed, this);
    skeleton.on("frame", this.forward, this);
    skeleton.on("complete", this.onComplete, this);
    this.onInit();
  }

  get timeScale(): number {
    return this.speed;
  }
  set timeScale(value: number) {
    this.speed = value;
    this.skeleton.timeScale = value;
  }

  private onInit(): void {
    if (!this.resName) {
      frames.nextFrame(this.onFailed, this);
      return;
    }
    this.play();
    this.skeleton.load(this.resName);
  }

  /** Plays the animation again from the beginning. */
  play(): void {
    this.skeleton.play(undefined, null, 1);
  }

  /** How many hits the animation contains. */
  getHitNums(): number {
    return Math.max(this.skeleton.getActionKeyFramesNum(), 1);
  }

  private onLoaded(): void {
    this.emit("loaded");
  }

  private onFailed(): void {
    this.emit("loaded");
    if (this.autoRemoveEffect && !this.resName) this.onComplete();
  }

  private forward({ type, data }: EngineEvent): void {
    this.emit(type as keyof DisplayEvents, data);
  }

  private onComplete(): void {
    this.emit("complete");
    if (this.autoRemoveEffect) this.dispose();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.skeleton.dispose();
    super.dispose();
  }
}
