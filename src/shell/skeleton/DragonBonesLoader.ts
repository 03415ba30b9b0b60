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
 * Loads a skeleton by name and plays its animations. What is asked for before it is there plays as soon as it is.
 *
 * Events: "loaded" and "failed"; "start", "frame" (with names as "hit") and "complete" of the animations, each with a
 * `SkeletonEvent`. Fights wait for the last two, so an animation that cannot be loaded reports them all the same.
 */
export class DragonBonesLoader extends Container {
  /** Keeps displays that are taken down for the next loader of the same skeleton. */
  enablePool = false;
  /** Whether animations that cannot be loaded report a hit and their end. */
  playActionWithNoLoaded = true;
  /** The last load failed. */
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
  /** The animation was reported in its place. A skeleton that comes late plays it without a word. */
  private isTold = false;
  /** Changes whenever answers that are still to come lose their meaning. */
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

  /** What is shown, once it has loaded. */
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
      // Whoever sets a time limit can do without.
      if (!this.timeout)
        loadLater(name, this, () => turn === this.turn && void this.fetch(name, armatureName));
    }
  }

  private build(turn: number, armatureName?: string): void {
    if (turn !== this.turn) return;
    // Whoever waits for an animation of a skeleton that comes late hears of its end first.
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
    // Whoever sets a time limit can do without.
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

  /** The armature that is shown; another one of the same skeleton takes its place at once. */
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

  /** Multiplies the speed of everything that plays. */
  get timeScale(): number {
    return this._timeScale;
  }
  set timeScale(value: number) {
    this._timeScale = value;
    if (this._display) this._display.speed = this._speed * value;
  }

  /**
   * Plays an animation from its beginning; the first one if there is none of that name. `times` 0 plays without end,
   * −1 as often as the data says.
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

  /** Stops an animation if it is the one that plays; without a name, whatever plays. */
  stop(name?: string): void {
    if (!name || name === this._display?.animation) this._display?.stop();
  }

  isExistAction(name: string): boolean {
    return this._display?.has(name) ?? false;
  }

  /** The events of an animation, by default of the first one, without those that only sound. */
  getActionKeyFramesNum(name?: string): number {
    const animations = this._display?.armature.animations ?? [];
    const animation = name ? animations.find((one) => one.name === name) : animations[0];
    return animation?.events.filter((event) => event.name !== "sound").length ?? 0;
  }

  /** Where a bone is, in the pixels of whatever holds this object. */
  getBonePoint(name: string): { x: number; y: number } | undefined {
    const place = this._display?.bone(name);
    return place && { x: place.x * this.scaleX, y: place.y * this.scaleY };
  }

  private onDisplayEvent({ type, data }: EngineEvent<SkeletonEvent>): void {
    // What nobody sees plays on, but silently.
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
    // A clock of its own: whoever ends the movements of the figure still waits for these two.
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

/** The skeletons that failed; one line in the log is enough for each. */
const faulty = new Set<string>();
const eventTypes = ["start", "frame", "complete"] as const;
/** Milliseconds to the hit, and from there to the end. */
const substituteDelay = 100;
