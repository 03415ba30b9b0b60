/*
 * Connects a skeleton loader with the actions that the rest of the world waits for. `play` starts
 * a job and returns its handle; the loader's "frame" events then become events of that job, and
 * "complete" becomes its result. Size, rotation, visibility and speed are kept in the loader
 * alone, so there is no second copy to keep in step.
 */
import type { EngineEvent } from "#engine/Emitter.ts";
import type { Point } from "#engine/geometry.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { Action, type ActionLike } from "../Action.ts";
import { Animation } from "./Animation.ts";

/** Shows a unit as a skeleton animation. */
export class DBAnimation extends Animation {
  /**
   * One job serves all animations, so the loader's events go to the animation that was started
   * last.
   */
  private readonly job = new Action();
  private readonly loader = new DragonBonesLoader();

  protected override onLoad(): void {
    const { loader } = this;
    loader.enablePool = true;
    loader.on("frame", this.onFrame, this);
    loader.on("complete", this.onComplete, this);
    this.node.addChild(loader);
  }

  private onFrame({ data }: EngineEvent): void {
    this.job.event(data);
  }

  private onComplete(): void {
    this.job.result();
  }

  /**
   * The start frame is accepted but has no effect here.
   */
  override play(name: string, times = -1, speed = 1, _startFrame = -1): ActionLike | undefined {
    if (!this.loaded) return undefined;
    // The job starts before the loader, so that an event sent during `loader.play` already belongs
    // to the new handle.
    const handle = this.job.start();
    this.loader.play(name, null, times, speed);
    return handle;
  }

  override stop(name: string): void {
    this.loader.stop(name);
    this.job.stop();
  }

  override get resource(): string {
    return this.loader.resource;
  }
  override set resource(name: string) {
    this.loader.load(name);
  }

  override getPoint(bone: string, inWorld = false): Point {
    // Without the bone, the result with `inWorld` is the unit's own position. With a unit at (100,
    // 200), a bone at (10, −50) gives (110, 150).
    const { x, y } = this.loader.getBonePoint(bone) ?? { x: 0, y: 0 };
    const { node } = this;
    return inWorld ? { x: node.x + x, y: node.y + y } : { x, y };
  }

  override getActionKeyFramesNum(name: string): number {
    return this.loader.getActionKeyFramesNum(name);
  }

  override get rotation(): number {
    return this.loader.rotation;
  }
  override set rotation(value: number) {
    this.loader.rotation = value;
  }

  override get scaleX(): number {
    return this.loader.scaleX;
  }
  override set scaleX(value: number) {
    this.loader.scaleX = value;
  }

  override get scaleY(): number {
    return this.loader.scaleY;
  }
  override set scaleY(value: number) {
    this.loader.scaleY = value;
  }

  override get visible(): boolean {
    return this.loader.visible;
  }
  override set visible(value: boolean) {
    this.loader.visible = value;
  }

  override get timeScale(): number {
    return this.loader.timeScale;
  }
  override set timeScale(value: number) {
    this.loader.timeScale = value;
  }

  protected override onUnload(): void {
    this.job.stop();
    // Listeners go before the loader is disposed, so that nothing it sends then can reach the
    // stopped job.
    this.loader.offAll(this);
    this.loader.dispose();
  }
}
