import { ConfigType } from "#declarations/ConfigType.ts";
import type { Container } from "#engine/Container.ts";
import { Emitter } from "#engine/Emitter.ts";
import type { Point } from "#engine/geometry.ts";
import type { SkeletonEvent } from "#engine/skeleton/Skeleton.ts";
import { HeroShadow } from "#home/widgets/HeroShadow.ts";
import { Img } from "#shell/resources/Img.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** The order of drawing, from the ground up. */
const [effectOrder, shadowOrder, standInOrder, modelOrder] = [0, 1, 2, 3];

/**
 * The figure of a fighter and its shadow. Animations that are requested before it has loaded start as soon as it has.
 * It sends "loaded", and "frame" and "complete" with the requested name of the animation.
 */
export class HeroModel extends Emitter {
  /** The last requested animation. */
  action = "";
  isPlaying = false;
  private skeleton: Dragonbones | null = null;
  private standIn: Img | null = null;
  private readonly shadow = new HeroShadow();
  private readonly effects = new Map<number, DragonBonesLoader>();
  private speed = 1;
  private scale: Point = { x: 1, y: 1 };

  constructor(
    private readonly unit: Container,
    skeleton: string,
  ) {
    super();
    this.shadow.order = shadowOrder;
    if (skeleton) this.load(skeleton);
  }

  /** Whether there is a figure that can move. */
  get exists(): boolean {
    return this.skeleton !== null;
  }

  load(name: string): void {
    this.unit.addChild(this.shadow);
    this.skeleton?.removeFromParent();
    this.skeleton?.dispose();
    const [file, atlas, sheet] = filesOf(name);
    const skeleton = new Dragonbones(file!, atlas!, sheet!, "armatureName");
    skeleton.order = modelOrder;
    skeleton.on("frame", ({ data }) => this.tell("frame", data));
    skeleton.on("complete", ({ data }) => this.onComplete(data));
    skeleton.ready(this.onLoaded, this);
    this.skeleton = this.unit.addChild(skeleton);
    this.fit();
    this.showStandIn();
  }

  /** A dark figure, which is shown until the real one is loaded. */
  private showStandIn(): void {
    this.standIn ??= new Img();
    const { standIn } = this;
    standIn.url = "ui_yuanhua_buzhen_heisejianying_png";
    standIn.anchorX = 0.5;
    standIn.anchorY = 1;
    standIn.touchable = false;
    standIn.order = standInOrder;
    this.unit.addChild(standIn);
  }

  private onLoaded(): void {
    this.standIn?.removeFromParent();
    this.fit();
    this.emit("loaded");
  }

  // Playing

  play(name: string, times: number): void {
    this.action = name;
    this.isPlaying = true;
    this.skeleton?.setAction(name, times);
  }

  stop(): void {
    this.isPlaying = false;
    this.skeleton?.stopAction();
  }

  private onComplete(event: SkeletonEvent): void {
    this.isPlaying = false;
    this.tell("complete", event);
  }

  /** A figure without this animation plays another one, but listeners expect the requested name. */
  private tell(type: string, { name }: SkeletonEvent): void {
    this.emit(type, { animation: this.action, name } satisfies SkeletonEvent);
  }

  get timeScale(): number {
    return this.speed;
  }
  set timeScale(value: number) {
    this.speed = value;
    if (this.skeleton) this.skeleton.timeScale = value;
  }

  /** The number of moments in an animation at which something happens; 0 while nothing is loaded. */
  keyFrames(name: string): number {
    return this.skeleton ? this.skeleton.getActionKeyFramesNum(name) : 1;
  }

  // Size and places

  /** With a negative width, it looks to the left. */
  setScale(x: number, y: number): void {
    this.scale = { x, y };
    this.fit();
  }

  private fit(): void {
    const { skeleton, scale } = this;
    skeleton?.setScale(scale.x, scale.y);
    if (skeleton) skeleton.timeScale = this.speed;
    this.shadow.setScale(Math.abs(scale.x), scale.y);
    for (const effect of this.effects.values()) effect.setScale(scale.x, scale.y);
  }

  /** Shows endless effects below the figure, by rows of `modelEffect`. */
  showEffects(ids: readonly number[]): void {
    for (const id of ids) {
      const row = JsonTableMgr.getByKey(ConfigType.modelEffect, id);
      if (this.effects.has(id) || !row || row.pos !== 0) continue;
      const effect = new DragonBonesLoader();
      effect.order = effectOrder;
      effect.touchable = false;
      effect.play("", null, 0);
      effect.load(row.resource);
      this.effects.set(id, this.unit.addChild(effect));
    }
    this.fit();
  }

  bone(name: string): Point | undefined {
    return this.skeleton?.getBonePoint(name);
  }

  /**
   * The place of a point of the body, relative to the feet. It also works for figures that do not define the point.
   */
  keyPoint(name: string): Point {
    const bone = this.bone(name);
    if (bone) return bone;
    const height = (this.skeleton?.height ?? 0) * this.scale.y;
    if (name === "top") return { x: 0, y: -height };
    return { x: name === "front" ? Math.max(0, 120 * this.scale.x) : 0, y: 0 };
  }

  dispose(): void {
    this.skeleton?.dispose();
    for (const effect of this.effects.values()) effect.dispose();
  }
}
