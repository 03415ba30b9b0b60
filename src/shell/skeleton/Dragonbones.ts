import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { Skeleton, SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import { DragonBonesLoader } from "./DragonBonesLoader.ts";

type Callback<Data> = (data: Data) => void;

/** A skeleton that is given by the names of its three files. It plays one action at a time. */
export class Dragonbones extends DragonBonesLoader {
  skeJsonUrl = "";
  texJsonUrl = "";
  pngUrl = "";
  armatureName = "";
  dbname = "";
  /** The action whose end will be reported. The ends of other animations are not. */
  lastActionName = "";
  private _isActionPlaying = false;
  private onReady?: () => void;
  private onComplete?: Callback<string>;

  constructor(skeJsonUrl: string, texJsonUrl: string, pngUrl: string, armatureName = "") {
    super();
    this.setUrl(skeJsonUrl, texJsonUrl, pngUrl, armatureName);
  }

  setUrl(skeJsonUrl: string, texJsonUrl: string, pngUrl: string, armatureName = ""): void {
    Object.assign(this, { skeJsonUrl, texJsonUrl, pngUrl, armatureName });
    this.dbname = skeJsonUrl.slice(0, Math.max(skeJsonUrl.lastIndexOf("_ske_json"), 0));
    this.load(this.dbname, armatureName);
  }

  // Actions

  /** Plays an animation as the present action, by default as often as the data says. */
  setAction(name: string, times = -1): void {
    this._isActionPlaying = true;
    this.lastActionName = "";
    this.play(name, null, times);
    this.lastActionName = this.animation;
  }

  /** Plays an animation, by default without end. */
  override play(name?: string, unused?: unknown, times = 0, speed = 1): void {
    super.play(name, unused, times, speed);
  }

  stopAction(): void {
    this._isActionPlaying = false;
    this.lastActionName = "";
    super.stop();
  }

  override stop(): void {
    this.stopAction();
  }

  isActionPlaying(): boolean {
    return this._isActionPlaying;
  }

  getActionName(): string {
    return this.lastActionName;
  }

  /** Calls back with the display each time a display has been built. */
  ready(callback: Callback<Skeleton>, thisObj: unknown): void {
    this.onReady = () => callback.call(thisObj, this.display!);
  }

  /** Calls back with the name of each action that has ended. */
  setActionPlayCompleteCallback(callback: Callback<string>, thisObj: unknown): void {
    this.onComplete = (name) => callback.call(thisObj, name);
  }

  protected override onLoad(): void {
    // If the skeleton does not have the action, it plays its first animation, and the end of that one counts.
    if (this.lastActionName) this.lastActionName = this.animation;
    this.onReady?.();
  }

  protected override onFail(): void {
    this._isActionPlaying = false;
  }

  protected override report(type: keyof DisplayEvents, event: SkeletonEvent): void {
    if (type !== "complete") {
      super.report(type, event);
      return;
    }
    if (this.lastActionName && event.animation !== this.lastActionName) return;
    this._isActionPlaying = false;
    super.report(type, event);
    this.onComplete?.(event.animation);
  }

  override dispose(): void {
    this.stopAction();
    super.dispose();
  }

  clear(): void {
    this.dispose();
  }

  destroy(): void {
    this.dispose();
  }
}
