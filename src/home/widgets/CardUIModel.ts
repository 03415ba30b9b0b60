import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import type { Point } from "#engine/geometry.ts";
import { Img } from "#shell/resources/Img.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { error } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { type ModelRecord, modelOfCard, modelOfHero, modelOfOldHero } from "./heroModels.ts";
import { HeroShadow } from "./HeroShadow.ts";

const standInPicture = "ui_yuanhua_yingxiong_heisejiany_png";
/** Most models load faster than this, in milliseconds. Only for slower ones a dark shape is shown meanwhile. */
const standInDelay = 200;

/**
 * A hero with its shadow. It stands and waits, and plays the actions that it gets. A new action interrupts the earlier
 * ones, which then continue. While the model loads, a dark shape is shown. It sends "loaded" when an action begins,
 * and "failed" if that is impossible.
 */
export class CardUIModel extends Container {
  actions: [name: string, playCount: number][] = [];
  skin: Dragonbones | null = null;
  shadow: HeroShadow | null = null;
  miniature: Img | null = null;
  private resource = "";
  private armature = "";
  private _loaded = false;
  private _status = "wait";
  private _scale = 1.25;
  private _dir = 1;

  constructor(withShadow = true) {
    super();
    if (withShadow) this.shadow = this.addChild(new HeroShadow());
    this.on("addedToStage", this.build, this);
    this.on("removedFromStage", this.unload, this);
  }

  // What is shown

  load(resource: string | null | undefined, armature = ""): void {
    if (!resource || resource === this.resource) return;
    this.resource = resource;
    this.armature = armature;
    if (this.stage) this.build();
    this.updateLater();
  }

  /** Shows a hero of the table `hero`, or the skin that it wears. */
  loadByData(record: ModelRecord): void {
    this.load(modelOfOldHero(record));
  }

  /** Shows a hero of the table `card`, as the player owns it or at a given star. */
  loadByData2(record: ModelRecord): void {
    const resource = modelOfCard(record);
    if (resource) this.load(resource);
    else error("龙骨找不到", record);
  }

  /** The same with other fields, for heroes that the player may not own. */
  loadByData3(record: ModelRecord): void {
    this.load(modelOfHero(record));
  }

  loadByConfig({ dragonBones }: { dragonBones: string }): void {
    this.load(dragonBones);
  }

  loadByConfig2(resource: string): void {
    this.load(resource);
  }

  unload(): void {
    this.hideStandIn();
    this.resource = "";
    this.actions = [];
    this._loaded = false;
    this.skin?.removeFromParent();
    this.skin?.clear();
    this.skin = null;
  }

  private build(): void {
    if (!this.resource) return;
    const [skeleton, atlas, sheet] = filesOf(this.resource);
    this._loaded = false;
    this.skin?.removeFromParent();
    this.skin?.clear();
    this.skin = new Dragonbones(skeleton, atlas, sheet, this.armature);
    this.skin.touchable = false;
    this.skin.setActionPlayCompleteCallback(this.onActionEnd, this);
    this.skin.ready(this.onReady, this);
    this.skin.on("failed", () => this.emit("failed"), this);
    this.applyScale();
    this.addChild(this.skin);
    this.showStandInLater();
  }

  private onReady(): void {
    this._loaded = true;
    this.updateLater();
  }

  // Actions

  /**
   * Plays an action `playCount` times, or without end for 0. It interrupts the present actions. A `unique` action is
   * not added twice.
   */
  setAction(name: string, playCount = 0, unique = true): void {
    if (unique && this.actions.some(([other]) => other === name)) return;
    this.actions.push([name, playCount]);
    this.updateLater();
  }

  /** What the hero does while it has no action. */
  setStatus(name: string): void {
    this._status = name;
    this.updateLater();
  }

  private onActionEnd(): void {
    this.actions.pop();
    this.updateLater();
  }

  private updateLater(): void {
    frames.beforeDraw(this.update, this);
  }

  private update(): void {
    const { skin } = this;
    if (!skin) return;
    if (this._loaded) this.hideStandIn();
    else this.showStandInLater();
    const action = this.actions.at(-1);
    if (action && this._loaded) this.emit("loaded");
    // A listener may have removed the model.
    if (skin === this.skin) skin.setAction(...(action ?? [this._status, 0]));
  }

  // The dark shape

  private showStandInLater(): void {
    const timers = TimerManager.ins();
    if (!this.stage || this.miniature?.visible || timers.isExists(this.showStandIn, this)) return;
    timers.doTimer(standInDelay, 1, this.showStandIn, this);
  }

  private showStandIn(): void {
    this.setMiniatureVisible(true);
  }

  private hideStandIn(): void {
    TimerManager.ins().remove(this.showStandIn, this);
    this.setMiniatureVisible(false);
  }

  setMiniatureVisible(isVisible: boolean): void {
    if (isVisible) this.miniature ??= this.addChild(standIn());
    if (this.miniature) this.miniature.visible = isVisible;
  }

  // Size and place

  /** With one number, only the hero is scaled and its shadow stays as it is. With two, the whole model is scaled. */
  override setScale(x: number, y?: number): void {
    if (y !== undefined) return super.setScale(x, y);
    this._scale = x;
    this.applyScale();
  }

  /** 0 is the normal direction, everything else the opposite one. */
  setDirection(direction: number): void {
    this._dir = direction === 0 ? 1 : -1;
    this.applyScale();
  }

  private applyScale(): void {
    this.skin?.setScale(this._scale * this._dir, this._scale);
  }

  /** The place of a bone, relative to the model's parent or to the model itself. */
  getKeyPoint(bone: string, addOwnPosition = true): Point | undefined {
    const point = this._loaded ? this.skin?.getBonePoint(bone) : undefined;
    return point && addOwnPosition ? { x: point.x + this.x, y: point.y + this.y } : point;
  }

  override dispose(): void {
    this.unload();
    super.dispose();
  }
}

function standIn(): Img {
  const picture = new Img();
  picture.anchorX = 0.5;
  picture.anchorY = 1;
  picture.touchable = false;
  picture.url = standInPicture;
  return picture;
}
