import { Container } from "#engine/Container.ts";
import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import type { Skeleton, SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import { SkeletonData } from "#engine/skeleton/SkeletonData.ts";
import { loadLater } from "#engine/resources/missing.ts";
import { skeletons } from "#engine/skeleton/skeletons.ts";
import { type Tween, tween } from "#engine/Tween.ts";
import { ResourceLoader } from "#shell/resources/ResourceLoader.ts";
import { TooLate } from "#shell/resources/timeLimit.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { error, log } from "#shell/util/log.ts";
import {
  clearDisplayPool,
  filesOf,
  freeSkeletons,
  getDisplayFromPool,
  markSkeleton,
  putDisplayToPool,
} from "./skeletonUse.ts";

/**
 * Loads a skeleton by name and plays its animations. An animation that is asked for during the loading begins as soon
 * as the skeleton is there.
 *
 * Events: "loaded" and "failed"; "start", "frame" (with names such as "hit") and "complete" of the animations, each
 * with a `SkeletonEvent`. Fights wait for the last two, so they are also sent if an animation cannot be loaded.
 */
export class DragonBonesLoader extends Container {
  /** Whether displays are kept for other loaders of the same skeleton when they are taken down. */
  enablePool = false;
  /** Whether a hit and an end are reported for animations that cannot be loaded. */
  playActionWithNoLoaded = true;
  /** Whether the last load failed. */
  ioerror = false;

  private readonly loader = new ResourceLoader();
  private _resource = "";
  private source: SkeletonData | null = null;
  private _display: Skeleton | null = null;
  private _animation = "";
  private _times?: number;
  private _speed = 1;
  private _timeScale = 1;
  private substitute: Tween<object> | null = null;
  /**
   * Whether the animation was already reported because the skeleton was missing. If the skeleton still comes, it plays
   * without events.
   */
  private isTold = false;
  /** Is increased to invalidate answers that are still on their way. */
  private turn = 0;

  /** Frees the skeletons that nobody has shown for three minutes. */
  static gc(): void {
    freeSkeletons();
  }

  static clearDisplayPool(): void {
    clearDisplayPool();
  }

  // Loading

  get resource(): string {
    return this._resource;
  }
  set resource(name: string) {
    this.load(name);
  }

  /** Milliseconds until a load fails; 0 waits for ever. */
  get timeout(): number {
    return this.loader.timeout;
  }
  set timeout(value: number) {
    this.loader.timeout = value;
  }

  /** The skeleton that is shown, once it is loaded. */
  get display(): Skeleton | null {
    return this._display;
  }

  /** Shows the named armature of a skeleton, or its first one. */
  load(name: string, armatureName?: string): void {
    if (!name || name === this._resource) return;
    this.unload();
    this._resource = name;
    this.ioerror = this.isTold = false;
    void this.fetch(name, armatureName);
  }

  private async fetch(name: string, armatureName?: string): Promise<void> {
    const { turn } = this;
    try {
      const [file, atlas, sheet] = await this.loader.loadList(filesOf(name));
      if (turn !== this.turn) return;
      this.source = skeletons.get(name) ?? new SkeletonData(file, atlas, sheet);
      skeletons.set(name, this.source);
      frames.nextFrame(this.build, this, turn, armatureName);
    } catch (reason) {
      if (turn !== this.turn) return;
      if (!this.ioerror) this.fail(reason);
      // A loader with a time limit shows something that can be left out, so it is not tried again.
      if (!this.timeout)
        loadLater(name, this, () => turn === this.turn && void this.fetch(name, armatureName));
    }
  }

  private build(turn: number, armatureName?: string): void {
    if (turn !== this.turn) return;
    // If the end of this animation is just being reported in place of the skeleton, the skeleton appears only after
    // that.
    if (this.substitute) return frames.nextFrame(this.build, this, turn, armatureName);
    const { isTold } = this;
    try {
      this.show(armatureName);
      Object.assign(this, { ioerror: false, isTold });
    } catch (reason) {
      this.fail(reason);
      return;
    }
    this.onLoad();
    this.emit("loaded");
  }

  /** Called after each build, before "loaded". */
  protected onLoad(): void {}

  private fail(reason: unknown): void {
    // A loader with a time limit shows something that can be left out, so its failure is no error.
    const tell = reason instanceof TooLate ? log : error;
    if (!faulty.has(this._resource)) tell(`The skeleton "${this._resource}" cannot be shown:`, reason);
    faulty.add(this._resource);
    this.ioerror = true;
    this.onFail();
    this.emit("failed");
    this.reportInstead();
  }

  /** Called when the skeleton cannot be shown, before "failed". */
  protected onFail(): void {}

  /** The name of the armature that is shown. Setting it replaces the armature at once. */
  get armature(): string {
    return this._display?.armature.name ?? "";
  }
  set armature(name: string) {
    if (this._display) this.show(name);
  }

  private show(armatureName?: string): void {
    const name = this._resource;
    const source = this.source!;
    const armature = source.armature(armatureName);
    this.takeDown();
    const display = getDisplayFromPool(name, armature) ?? source.create(armature.name);
    markSkeleton(name, 1);
    this._display = this.addChild(display);
    this.setSize(display.width, display.height);
    for (const type of eventTypes) display.on(type, this.onDisplayEvent, this);
    this.play(this._animation, null, this._times, this._speed);
  }

  private takeDown(): void {
    const display = this._display;
    if (!display) return;
    this._display = null;
    display.offAll(this);
    this.removeChild(display);
    if (this.enablePool) putDisplayToPool(this._resource, display);
    else display.dispose();
    markSkeleton(this._resource, -1);
  }

  unload(): void {
    this.turn++;
    this.stopSubstitute();
    this.takeDown();
    this.loader.unload();
    this.source = null;
    this._resource = "";
  }

  /** Frees the skeleton. The loader itself stays where it is and can load again. */
  override dispose(): void {
    this.unload();
  }

  // Playing

  /** A factor for the speed of all animations. */
  get timeScale(): number {
    return this._timeScale;
  }
  set timeScale(value: number) {
    this._timeScale = value;
    if (this._display) this._display.speed = this._speed * value;
  }

  /**
   * Plays an animation from its beginning, or the first one if the name is unknown. `times` 0 plays without end, −1 as
   * often as the data says.
   */
  play(name?: string, _unused?: unknown, times = -1, speed = 1): void {
    this._animation = name ?? "";
    this._times = times;
    this._speed = speed > 0 ? speed : 1;
    this.isTold = false;
    const display = this._display;
    if (display) {
      display.speed = this._speed * this._timeScale;
      this._animation = display.play(name, times);
    } else if (this.ioerror) this.reportInstead();
  }

  /** Plays an animation as often as the data says, if there is one of that name. */
  playConfig({ animation }: { animation: string }): void {
    if (!this._display || this.isExistAction(animation)) this.play(animation);
  }

  /** The animation that was asked for last. */
  get animation(): string {
    return this._animation;
  }
  set animation(name: string) {
    this.play(name);
  }

  /** Stops the named animation if it is playing. Without a name, stops any animation. */
  stop(name?: string): void {
    if (!name || name === this._display?.animation) this._display?.stop();
  }

  isExistAction(name: string): boolean {
    return this._display?.has(name) ?? false;
  }

  /** The number of events of an animation, by default of the first one. Events that only play a sound do not count. */
  getActionKeyFramesNum(name?: string): number {
    const animations = this._display?.armature.animations ?? [];
    const animation = name ? animations.find((one) => one.name === name) : animations[0];
    return animation?.events.filter((event) => event.name !== "sound").length ?? 0;
  }

  /** The place of a bone, in the coordinates of this object's parent. */
  getBonePoint(name: string): { x: number; y: number } | undefined {
    const place = this._display?.bone(name);
    return place && { x: place.x * this.scaleX, y: place.y * this.scaleY };
  }

  private onDisplayEvent({ type, data }: EngineEvent<SkeletonEvent>): void {
    // Off the stage the animation goes on without sound.
    if (data.sound && this.stage) SoundMgr.inst.playSound(data.sound);
    if (!this.isTold) this.report(type as keyof DisplayEvents, data);
  }

  protected report(type: keyof DisplayEvents, event: SkeletonEvent): void {
    this.emit(type, event);
  }

  /** Reports a hit and the end of an animation that cannot be shown, so that nobody waits for it in vain. */
  private reportInstead(): void {
    if (!this.playActionWithNoLoaded || !this._times || this._times < 0) return;
    const animation = this._animation;
    this.stopSubstitute();
    // The tween has a target of its own, so that stopping the figure's tweens does not stop these reports.
    this.substitute = tween({})
      .wait(substituteDelay)
      .call(() => this.report("frame", { animation, name: "hit" }))
      .wait(substituteDelay)
      .call(() => {
        this.substitute = null;
        this.isTold = true;
        this.report("complete", { animation, name: "" });
      });
  }

  private stopSubstitute(): void {
    this.substitute?.stop();
    this.substitute = null;
  }
}

/** The skeletons that failed, so that each is logged only once. */
const faulty = new Set<string>();
const eventTypes = ["start", "frame", "complete"] as const;
/** Milliseconds to the hit, and again from the hit to the end. */
const substituteDelay = 100;
