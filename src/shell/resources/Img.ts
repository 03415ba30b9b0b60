import { register } from "#declarations/classes.ts";
import { Container } from "#engine/Container.ts";
import { Picture } from "#engine/Picture.ts";
import type { Texture } from "#engine/pixi.ts";
import { loadLater } from "#engine/resources/missing.ts";
import { ResMgr } from "./ResMgr.ts";

/**
 * A picture by resource name or address. It is loaded only while the object is on the stage. It sends "loaded" after
 * each answer.
 */
export class Img extends Container {
  readonly bitmap = this.addChild(new Picture());
  private _url = "";
  private release: (() => void) | null = null;
  private readonly anchor = { x: 0, y: 0 };
  private readonly offset = { x: 0, y: 0 };
  private readonly align: { x?: number; y?: number } = {};
  private hasOwnSize = false;

  /** With `autoDestory` the picture is released whenever the object leaves the stage. */
  constructor(readonly autoDestory = true) {
    super();
    this.on("addedToStage", this.invalidateProperties, this);
    this.on("removedFromStage", () => this.autoDestory && this.destroy());
  }

  get url(): string {
    return this._url;
  }
  set url(value: string) {
    this.loadUrl(value);
  }

  loadUrl(address: string | null | undefined): void {
    const next = address ?? "";
    if (next === this._url) return;
    this.destroy();
    this._url = next;
    if (!next) this.bitmap.texture = null;
    this.invalidateProperties();
  }

  /** Loads the picture, if the object is on the stage. */
  invalidateProperties(): void {
    if (!this.stage || !this._url) return;
    this.destroy();
    this.release = ResMgr.hold(this._url);
    void ResMgr.getResAsync(this._url, this.onImgLoadComplete, this, "image");
  }

  onImgLoadComplete(texture: Texture | undefined, name: string): void {
    if (!this.stage) return;
    if (name === this._url) {
      if (!texture) loadLater(name, this, () => name === this._url && this.invalidateProperties());
      else {
        this.bitmap.texture = texture;
        this.updateTransform();
      }
    }
    this.emit("loaded");
  }

  /** Releases the picture. If it is still in memory when the object is shown again, it is visible at once. */
  destroy(): void {
    this.release?.();
    this.release = null;
  }

  override dispose(): void {
    this.destroy();
    super.dispose();
  }

  // Size and place

  override setSize(width: number, height: number): void {
    this.hasOwnSize = true;
    super.setSize(width, height);
    this.updateTransform();
  }

  /** The point of the picture that stands at x, y: a fraction of its size, not pixels as with other objects. */
  override get anchorX(): number {
    return this.anchor.x;
  }
  override set anchorX(value: number) {
    this.anchor.x = value;
    this.updateTransform();
  }
  override get anchorY(): number {
    return this.anchor.y;
  }
  override set anchorY(value: number) {
    this.anchor.y = value;
    this.updateTransform();
  }

  /** Moves the picture by a fraction of its size. */
  get offsetX(): number {
    return this.offset.x;
  }
  set offsetX(value: number) {
    this.offset.x = value;
    this.updateTransform();
  }
  get offsetY(): number {
    return this.offset.y;
  }
  set offsetY(value: number) {
    this.offset.y = value;
    this.updateTransform();
  }

  /**
   * The share of the free space that lies left of the picture. Once an alignment is set, the picture keeps its own
   * size instead of filling the object.
   */
  get alginX(): number {
    return this.align.x ?? 0;
  }
  set alginX(value: number) {
    this.align.x = value;
    this.updateTransform();
  }
  get alginY(): number {
    return this.align.y ?? 0;
  }
  set alginY(value: number) {
    this.align.y = value;
    this.updateTransform();
  }

  /** How many pixels of the picture lie left of its place, and above it. */
  set bmOffsetX(value: number) {
    this.bitmap.anchorX = value;
  }
  set bmOffsetY(value: number) {
    this.bitmap.anchorY = value;
  }

  private updateTransform(): void {
    const { bitmap, anchor, offset, align } = this;
    if (!bitmap.texture) return;
    const { width, height } = bitmap.texture;
    super.setSize((this.hasOwnSize && this.width) || width, (this.hasOwnSize && this.height) || height);
    const isAligned = align.x !== undefined || align.y !== undefined;
    if (isAligned) bitmap.setSize(width, height);
    else bitmap.setSize(this.width, this.height);
    bitmap.setPosition(
      (this.width - bitmap.width) * this.alginX + bitmap.width * (offset.x - anchor.x),
      (this.height - bitmap.height) * this.alginY + bitmap.height * (offset.y - anchor.y),
    );
  }
}

register("ak.Img", Img);
declare module "#declarations/classes.ts" {
  interface Classes {
    "ak.Img": typeof Img;
  }
}
