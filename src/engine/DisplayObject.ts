import type { Container } from "./Container.ts";
import type { DisplayEvents } from "./displayEvents.ts";
import type { Stage } from "./Stage.ts";
import { Emitter, EngineEvent } from "./Emitter.ts";
import { frames } from "./frames.ts";
import { around, type Point, type Rect } from "./geometry.ts";
import { looks } from "./looks.ts";
import { Container as PixiContainer, type Filter, Matrix } from "./pixi.ts";
import type { TapPlace } from "./TapGuard.ts";

let lastId = 0;

/** Why the engine hides an object that the game shows: its component is on another page, or its group is hidden. */
export enum Veil {
  page = 1,
  group = 2,
}

/**
 * Anything that can stand on the stage. It has its own place and size, and a view of the drawing library that draws
 * it.
 */
export class DisplayObject extends Emitter<DisplayEvents> {
  /** A whole number that no other object has. */
  readonly id = ++lastId;
  name = "";
  /** Whether touches reach the object and its children. */
  touchable = true;
  /** The place to which taps on the object and its children belong. Without one it is the parent's. */
  tapPlace: TapPlace | null = null;
  /**
   * Controls with the same word are tapped one after another, even if the next one comes to the same place, like the
   * back buttons of several screens. It counts for the children, too. Without one, `tapLook` counts.
   */
  tapGroup = "";
  /** For what a tap anywhere closes, like a reward. Players tap it away and repeat what they did before. */
  isPassing = false;
  /** When it came into sight, by the engine's clock. */
  cameAt = -Infinity;
  /** Keeps its colours when its parent turns grey. */
  staysColored = false;
  parent: Container | null = null;
  stage: Stage | null = null;
  disposed = false;

  view: PixiContainer;
  protected _width = 0;
  protected _height = 0;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _anchorX = 0;
  private _anchorY = 0;
  private _pivotX = 0;
  private _pivotY = 0;
  private _pivotIsOrigin = false;
  private _squeeze = 1;
  private _order = 0;
  private _grayed = false;
  private isWanted = true;
  private veils = 0;

  constructor(view: PixiContainer = new PixiContainer()) {
    super();
    this.view = view;
  }

  /** What the control looks like. Controls that look the same do the same when they are tapped. */
  get tapLook(): string {
    return this.name;
  }

  private shownData: any = undefined;

  /** Any data for the object to show; lists put their items here. */
  get data(): any {
    return this.shownData;
  }
  set data(value: any) {
    this.shownData = value;
  }

  // Place and size

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    this.setPosition(value, this._y);
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    this.setPosition(this._x, value);
  }

  setPosition(x: number, y: number): void {
    if (x === this._x && y === this._y) return;
    this._x = x;
    this._y = y;
    this.move();
    this.emit("moved");
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.onSize();
    this.place();
    this.emit("sizeChanged");
  }

  /** Called after the size has changed, to fit what is drawn. */
  protected onSize(): void {}

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this.setScale(value, this._scaleY);
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this.setScale(this._scaleX, value);
  }

  /** A negative scale mirrors. */
  setScale(x: number, y = x): void {
    this._scaleX = x;
    this._scaleY = y;
    this.place();
  }

  /** In degrees, clockwise. */
  get rotation(): number {
    return this.view.angle;
  }
  set rotation(value: number) {
    this.view.angle = value;
  }

  /** Pixels from the upper left corner to the point that stands at x, y. */
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this._anchorX = value;
    this.place();
  }

  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this._anchorY = value;
    this.place();
  }

  get pivotX(): number {
    return this._pivotX;
  }

  get pivotY(): number {
    return this._pivotY;
  }

  /**
   * The point around which the object turns and grows, as a fraction of its size. With `isOrigin` it is also the
   * point that stands at x, y.
   */
  setPivot(x: number, y: number, isOrigin = false): void {
    this._pivotX = x;
    this._pivotY = y;
    this._pivotIsOrigin = isOrigin;
    this.place();
  }

  /** Draws the object smaller around its middle, as under a finger. Its place, size and scale stay what they are. */
  get squeeze(): number {
    return this._squeeze;
  }
  set squeeze(value: number) {
    this._squeeze = value;
    this.place();
  }

  /**
   * How many pixels of the view make one pixel of the object: a picture can be drawn larger or smaller than its
   * texture.
   */
  protected get stretchX(): number {
    return 1;
  }
  protected get stretchY(): number {
    return 1;
  }

  protected place(): void {
    // A tween may go on after its object was disposed.
    if (this.disposed) return;
    const pivotX = this._pivotX * this._width;
    const pivotY = this._pivotY * this._height;
    const { stretchX, stretchY, view, _squeeze: squeeze } = this;
    view.scale.set(this._scaleX * stretchX * squeeze, this._scaleY * stretchY * squeeze);
    view.pivot.set((this._anchorX + pivotX) / (stretchX || 1), (this._anchorY + pivotY) / (stretchY || 1));
    this.move();
  }

  /** The part of `place` that has to run in every frame while an object moves. */
  private move(): void {
    if (this.disposed) return;
    const { position } = this.view;
    if (this._pivotIsOrigin) position.set(this._x, this._y);
    else position.set(this._x + this._pivotX * this._width, this._y + this._pivotY * this._height);
    if (this._squeeze !== 1) this.keepMiddle();
  }

  private keepMiddle(): void {
    const { position, pivot, scale, rotation } = this.view;
    const lost = 1 / this._squeeze - 1;
    const x = (this._width / 2 / (this.stretchX || 1) - pivot.x) * scale.x * lost;
    const y = (this._height / 2 / (this.stretchY || 1) - pivot.y) * scale.y * lost;
    const [sin, cos] = [Math.sin(rotation), Math.cos(rotation)];
    position.set(position.x + x * cos - y * sin, position.y + x * sin + y * cos);
  }

  // Look

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
  }

  /** Whether the object can be seen. While a veil hides it, setting this takes effect only when the veil is gone. */
  get visible(): boolean {
    return this.view.visible;
  }
  set visible(value: boolean) {
    this.isWanted = value;
    this.showOrHide();
  }

  /** Hides the object for a reason of the engine's own, or ends that. Without any such reason, `visible` decides. */
  veil(reason: Veil, isVeiled: boolean): void {
    this.veils = isVeiled ? this.veils | reason : this.veils & ~reason;
    this.showOrHide();
  }

  private showOrHide(): void {
    const visible = this.isWanted && !this.veils;
    if (visible === this.view.visible) return;
    this.view.visible = visible;
    if (visible) this.cameAt = frames.now;
    this.emit("visibleChanged");
  }

  get grayed(): boolean {
    return this._grayed;
  }
  set grayed(value: boolean) {
    if (value === this._grayed) return;
    this._grayed = value;
    this.onGrayed(value);
  }

  protected onGrayed(value: boolean): void {
    looks.set(this.view, "gray", value);
  }

  /** Called by the parent: under a grey parent the object is grey as well, otherwise its own `grayed` decides. */
  grayAlong(isParentGray: boolean): void {
    this.onGrayed(this._grayed || isParentGray);
  }

  /** A dark shape in place of the picture, for what the player does not have yet. */
  set silhouette(value: boolean) {
    looks.set(this.view, "silhouette", value);
  }

  /** Adds the object's light to what lies below it. */
  set glowing(value: boolean) {
    this.view.blendMode = value ? "add" : "inherit";
  }

  /** The place among the children of a container that sorts them. */
  get order(): number {
    return this._order;
  }
  set order(value: number) {
    if (value === this._order) return;
    this._order = value;
    this.parent?.sortLater();
  }

  // Coordinates

  /** The matrix from the object's own coordinates to the stage's. */
  matrixToStage(target = new Matrix()): Matrix {
    target.identity();
    for (let object: DisplayObject | null = this; object && object !== object.stage; object = object.parent) {
      if (object !== this) target.prepend(object.holderMatrix());
      const { view } = object;
      view.updateLocalTransform();
      target.prepend(view.localTransform);
      if (object === this && (this.stretchX !== 1 || this.stretchY !== 1)) {
        target.append(new Matrix(1 / (this.stretchX || 1), 0, 0, 1 / (this.stretchY || 1), 0, 0));
      }
    }
    return target;
  }

  /** Where the children's coordinates begin, seen from the object's own; scrolling moves it. */
  protected holderMatrix(): Matrix {
    return Matrix.IDENTITY;
  }

  toStage(x = 0, y = 0): Point {
    const point = this.matrixToStage(scratch).apply({ x, y });
    return { x: point.x, y: point.y };
  }

  fromStage(x: number, y: number): Point {
    const point = this.matrixToStage(scratch).applyInverse({ x, y });
    return { x: point.x, y: point.y };
  }

  /** The rectangle on the stage around a rectangle of the object, by default around all of it. */
  rectToStage(rect: Rect = { x: 0, y: 0, width: this.width, height: this.height }): Rect {
    const { x, y, width, height } = rect;
    return around([
      this.toStage(x, y),
      this.toStage(x + width, y),
      this.toStage(x, y + height),
      this.toStage(x + width, y + height),
    ]);
  }

  // Touch

  /** The deepest object under a point of the stage that takes touches: the object itself, a descendant, or nothing. */
  hitTest(x: number, y: number): DisplayObject | null {
    if (!this.visible || !this.touchable) return null;
    const point = this.fromStage(x, y);
    return this.hitsArea(point.x, point.y) ? this : null;
  }

  protected hitsArea(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Sends an event down from the stage to this object and back up again. */
  dispatch(type: keyof DisplayEvents, data?: unknown): void {
    const path: DisplayObject[] = [];
    for (let object: DisplayObject | null = this; object; object = object.parent) {
      if (object.hasListener(type)) path.push(object);
    }
    const event = new EngineEvent(type, this, data);
    for (const object of path.toReversed()) if (!event.stopped) object.deliver(event, true);
    for (const object of path) if (!event.stopped) object.deliver(event, false);
  }

  // Life

  removeFromParent(): void {
    this.parent?.removeChild(this);
  }

  /** Called by the parent when the object comes to or leaves a stage. */
  setStage(stage: Stage | null): void {
    if (stage === this.stage) return;
    this.stage = stage;
    if (stage) this.cameAt = frames.now;
    this.emit(stage ? "addedToStage" : "removedFromStage");
  }

  /** Ends the object for good and frees what it is drawn with. */
  dispose(): void {
    if (this.disposed) return;
    this.removeFromParent();
    this.disposed = true;
    this.emit("disposed");
    this.offAll();
    this.view.destroy();
  }

  /** Puts another drawn object in the place of the present one. */
  protected replaceView(view: PixiContainer): void {
    const old = this.view;
    if (old === view) return;
    view.alpha = old.alpha;
    view.visible = old.visible;
    view.angle = old.angle;
    view.blendMode = old.blendMode;
    view.filters = old.filters as Filter[];
    if (old.parent) {
      old.parent.addChildAt(view, old.parent.getChildIndex(old));
      old.removeFromParent();
    }
    this.view = view;
    old.destroy();
    this.place();
  }
}

const scratch = new Matrix();
