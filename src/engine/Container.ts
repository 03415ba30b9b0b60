import type { Stage } from "./Stage.ts";
import { DisplayObject } from "./DisplayObject.ts";
import { frames } from "./frames.ts";
import { type Container as PixiContainer, Graphics } from "./pixi.ts";

/** A display object with children. */
export class Container extends DisplayObject {
  readonly children: DisplayObject[] = [];
  /** Whether touches reach the children. */
  touchChildren = true;
  /** Whether the container takes touches on its empty area. Otherwise they go to what lies below. */
  takesEmptyTouches = false;
  /** Keeps the children sorted by their `order`. */
  sorted = false;

  private clip: Graphics | null = null;
  /** Some children keep their colours, so grey is set on each child and not on the whole container. */
  private isGrayInParts = false;
  private sortAsked = false;

  /** The view that holds the children's views. */
  protected get holder(): PixiContainer {
    return this.view;
  }

  /** The number of the container's own views below those of its children. */
  protected get ownViews(): number {
    return 0;
  }

  addChild<Child extends DisplayObject>(child: Child): Child {
    return this.addChildAt(child, this.children.length);
  }

  /** Puts a child at an index, or as near to it as there is room. A child that is here already moves there. */
  addChildAt<Child extends DisplayObject>(child: Child, index: number): Child {
    if (child.disposed) throw new Error(`"${child.name || child.id}" was disposed and cannot be shown again`);
    const { children } = this;
    if (child.parent === this) {
      children.splice(children.indexOf(child), 1);
      this.insert(child, index);
      return child;
    }
    child.parent?.removeChild(child);
    child.parent = this;
    this.insert(child, index);
    if (this.isGrayInParts) child.grayAlong(!child.staysColored);
    child.setStage(this.stage);
    return child;
  }

  private insert(child: DisplayObject, index: number): void {
    const place = Math.max(0, Math.min(index, this.children.length));
    this.children.splice(place, 0, child);
    const above = this.children[place + 1];
    // The neighbour's view gives the place, since a container may hold further views of its own.
    if (above) this.holder.addChildAt(child.view, this.viewIndexBelow(above, child));
    else this.holder.addChild(child.view);
    if (this.clip) this.view.addChild(this.clip);
    if (this.sorted) this.sortLater();
  }

  private viewIndexBelow(above: DisplayObject, child: DisplayObject): number {
    const index = this.holder.getChildIndex(above.view);
    const present = child.view.parent === this.holder ? this.holder.getChildIndex(child.view) : Infinity;
    return present < index ? index - 1 : index;
  }

  removeChild<Child extends DisplayObject>(child: Child): Child {
    const index = this.children.indexOf(child);
    if (index < 0) return child;
    this.children.splice(index, 1);
    child.parent = null;
    child.view.removeFromParent();
    if (this.isGrayInParts) child.grayAlong(false);
    child.setStage(null);
    return child;
  }

  removeChildren(): void {
    for (const child of this.children.toReversed()) this.removeChild(child);
  }

  /** The first child of that name. */
  child(name: string): DisplayObject | undefined {
    return this.children.find((child) => child.name === name);
  }

  /** Brings a child above all others. */
  raise(child: DisplayObject): void {
    if (child.parent === this && this.children.at(-1) !== child) this.addChild(child);
  }

  contains(object: DisplayObject | null): boolean {
    for (; object; object = object.parent) if (object === this) return true;
    return false;
  }

  protected override onGrayed(value: boolean): void {
    const wasInParts = this.isGrayInParts;
    this.isGrayInParts = value && this.children.some((child) => child.staysColored);
    super.onGrayed(value && !this.isGrayInParts);
    if (!wasInParts && !this.isGrayInParts) return;
    for (const child of this.children) child.grayAlong(this.isGrayInParts && !child.staysColored);
  }

  sortLater(): void {
    if (!this.sorted || this.sortAsked) return;
    this.sortAsked = true;
    frames.beforeDraw(this.sortNow, this);
  }

  sortNow(): void {
    this.sortAsked = false;
    const { children, holder } = this;
    if (children.every((child, index) => !index || children[index - 1].order <= child.order)) return;
    children.sort((a, b) => a.order - b.order);
    for (const child of children) holder.addChild(child.view);
    if (this.clip) this.view.addChild(this.clip);
  }

  /** Shows the children only inside a rectangle, or everywhere again. */
  clipTo(rect: { x: number; y: number; width: number; height: number } | null): void {
    if (!rect) {
      if (!this.clip) return;
      this.view.mask = null;
      this.clip.destroy();
      this.clip = null;
      return;
    }
    if (!this.clip) {
      this.clip = new Graphics();
      this.view.addChild(this.clip);
      this.view.mask = this.clip;
    }
    this.clip.clear().rect(rect.x, rect.y, rect.width, rect.height).fill(0xffffff);
    this.clipRect = rect;
  }

  protected clipRect: { x: number; y: number; width: number; height: number } | null = null;

  override hitTest(x: number, y: number): DisplayObject | null {
    if (!this.visible || !this.touchable) return null;
    const point = this.fromStage(x, y);
    const { clip, clipRect } = this;
    if (clip && clipRect) {
      const { x: left, y: top, width, height } = clipRect;
      if (point.x < left || point.y < top || point.x >= left + width || point.y >= top + height) return null;
    }
    if (this.touchChildren) {
      for (let index = this.children.length - 1; index >= 0; index--) {
        const hit = this.children[index].hitTest(x, y);
        if (hit) return hit;
      }
    }
    return this.takesEmptyTouches && this.hitsArea(point.x, point.y) ? this : null;
  }

  override setStage(stage: Stage | null): void {
    if (stage === this.stage) return;
    super.setStage(stage);
    // A listener may have moved the container to another stage; the children were then told of that already.
    for (const child of Array.from(this.children)) if (this.stage === stage) child.setStage(stage);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.removeFromParent();
    for (const child of Array.from(this.children)) child.dispose();
    this.clipTo(null);
    super.dispose();
  }
}
