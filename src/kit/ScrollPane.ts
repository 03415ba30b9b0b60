import { frames } from "#engine/frames.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { Point, Rect } from "#engine/geometry.ts";
import type { Stage } from "#engine/Stage.ts";
import type { Touch } from "#engine/touch.ts";
import { Container as PixiContainer } from "#engine/pixi.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "./Component.ts";
import type { Edges, ScrollSource } from "./layout/source.ts";

/** A finger that moves further than this scrolls and no longer taps. */
const slack = 12;
/** How many milliseconds scrolling by code takes. */
const scrollTime = 300;
/** The number of sixtieths of a second in a millisecond. */
const beats = 0.06;

/**
 * Lets the player drag the content of a component. The component sends "scroll" whenever the content moves and
 * "scrollEnd" when it has come to rest.
 */
export class ScrollPane {
  /** Holds the content; the component shows a part of it. */
  readonly inner = new PixiContainer();
  /** Whether the player can scroll. Code always can. */
  touchable = true;
  direction: ScrollSource["direction"];
  paged: boolean;
  margin: Edges;
  /** Moves the content away from the upper left corner, for lists that align their items. */
  offset = { x: 0, y: 0 };
  /** The share of a throw's speed that is left after each sixtieth of a second. */
  deceleration = 0.935;
  /**
   * Changes the place where a throw comes to rest: gets the place that it would reach and returns a better one nearby.
   */
  restNear: ((x: number, y: number) => Point) | null = null;
  /** Whether the content repeats without end, and so has no edges. */
  endless = false;

  /** The movement while code scrolls. */
  private way: Way | null = null;
  /**
   * Computes the place to which code has scrolled, until somebody scrolls elsewhere. The place can move when more
   * sizes become known.
   */
  private aim: (() => Point) | null = null;
  private x = 0;
  private y = 0;
  private held: { x: number; y: number; posX: number; posY: number; time: number } | null = null;
  private dragging = false;
  /** Whether the content still moves after a throw. */
  private thrown = false;
  private stage: Stage | null = null;
  private speed = { x: 0, y: 0 };

  constructor(
    private readonly owner: Component,
    source: ScrollSource,
  ) {
    this.direction = source.direction;
    this.paged = source.paged ?? false;
    this.margin = source.margin ?? [0, 0, 0, 0];
    owner.on("touchBegin", this.onTouchBegin, this);
    owner.on("wheel", this.onWheel, this);
    owner.on("removedFromStage", this.rest, this);
  }

  get viewWidth(): number {
    return this.owner.width - this.margin[0] - this.margin[2];
  }

  get viewHeight(): number {
    return this.owner.height - this.margin[1] - this.margin[3];
  }

  get maxX(): number {
    return Math.max(0, this.owner.contentSize().width - this.viewWidth);
  }

  get maxY(): number {
    return Math.max(0, this.owner.contentSize().height - this.viewHeight);
  }

  get posX(): number {
    return this.x;
  }
  set posX(value: number) {
    this.endWay();
    this.move(value, this.y);
  }

  get posY(): number {
    return this.y;
  }
  set posY(value: number) {
    this.endWay();
    this.move(this.x, value);
  }

  /** Scrolls to a place, as near as the content allows. */
  scrollTo(x: number, y: number, animated = false): void {
    // A call that scrolls to the end means the end, even if it moves when more sizes become known.
    const goal = (value: number, max: number) =>
      !this.endless && value > 0 && value >= max ? Infinity : value;
    const [toX, toY] = [goal(x, this.maxX), goal(y, this.maxY)];
    const isEnd = toX === Infinity || toY === Infinity;
    this.go(() => this.within(toX, toY), animated ? scrollTime : 0, isEnd);
  }

  /**
   * Scrolls just far enough to make a rectangle of the content visible; with `toStart`, to its beginning. If the
   * rectangle is given as a function, it is asked again when the content changes.
   */
  scrollToSee(target: Rect | (() => Rect), animated = false, toStart = false): void {
    const near = (position: number, start: number, length: number, view: number) => {
      if (toStart || start < position || length > view) return start;
      return Math.max(position, start + length - view);
    };
    const aim = () => {
      const { x, y, width, height } = typeof target === "function" ? target() : target;
      return this.within(near(this.x, x, width, this.viewWidth), near(this.y, y, height, this.viewHeight));
    };
    this.go(aim, animated ? scrollTime : 0, typeof target === "function");
  }

  private go(aim: () => Point, time: number, staysThere: boolean): void {
    this.stop();
    this.aim = staysThere ? aim : null;
    const { x, y } = aim();
    if (!time) {
      this.move(x, y);
      this.owner.emit("scrollEnd");
      return;
    }
    this.way = new Way({ x: this.x, y: this.y }, { x, y }, (x, y) => this.move(x, y));
    tween<Way>(this.way)
      .to({ share: 1 }, time, ease.cubicOut)
      .call(() => {
        this.way = null;
        this.thrown = false;
        this.owner.emit("scrollEnd");
      });
  }

  private within(x: number, y: number): Point {
    return this.endless ? { x, y } : { x: clamp(x, 0, this.maxX), y: clamp(y, 0, this.maxY) };
  }

  /**
   * Called when the content before the visible part has grown by this much. The visible part stays where it is, and a
   * movement by code ends at the new place of its aim.
   */
  follow(dx: number, dy: number): void {
    const { aim, way } = this;
    if ((dx || dy) && (way || !aim)) this.shift(dx, dy);
    if (!aim) return;
    if (way) way.to = aim();
    else {
      const { x, y } = aim();
      this.move(x, y);
    }
  }

  /** Called when the content was replaced: the place to which code has scrolled no longer counts. */
  forgetAim(): void {
    if (!this.way) this.aim = null;
  }

  get page(): number {
    const sideways = this.direction === "horizontal";
    return Math.round(sideways ? this.x / (this.viewWidth || 1) : this.y / (this.viewHeight || 1));
  }

  showPage(page: number, animated = false): void {
    if (this.direction === "horizontal") this.scrollTo(page * this.viewWidth, 0, animated);
    else this.scrollTo(0, page * this.viewHeight, animated);
  }

  /** Puts the content at its position. Called when the size or the margins have changed. */
  place(): void {
    const [left, top] = this.margin;
    this.inner.position.set(left + this.offset.x - this.x, top + this.offset.y - this.y);
    // Clips at the component's outer edge, so that content may stand out into the margins.
    this.owner.clipTo({ x: 0, y: 0, width: this.owner.width, height: this.owner.height });
  }

  /** Scrolls back to the edge if the content has become too short for the present position. */
  settle(): void {
    if (this.dragging || this.way) return;
    const { x, y } = this.within(this.x, this.y);
    this.move(x, y);
  }

  /**
   * Moves the content together with the finger's hold on it, so that the player does not notice; endless lists jump
   * back this way.
   */
  shift(dx: number, dy: number): void {
    if (this.held) {
      this.held.posX += dx;
      this.held.posY += dy;
    }
    this.way?.shift(dx, dy);
    this.x += dx;
    this.y += dy;
    const [left, top] = this.margin;
    this.inner.position.set(left + this.offset.x - this.x, top + this.offset.y - this.y);
  }

  stop(): void {
    this.endWay();
    this.thrown = false;
    frames.untick(this.glide, this);
  }

  private endWay(): void {
    if (this.way) stopTweens(this.way);
    this.way = null;
    this.aim = null;
  }

  private move(x: number, y: number): void {
    if (x === this.x && y === this.y) return;
    this.x = x;
    this.y = y;
    const [left, top] = this.margin;
    this.inner.position.set(left + this.offset.x - x, top + this.offset.y - y);
    this.owner.emit("scroll");
  }

  private get sideways(): boolean {
    return this.direction !== "vertical";
  }

  private get upright(): boolean {
    return this.direction !== "horizontal";
  }

  private onWheel({ data }: EngineEvent<number>): void {
    if (!this.touchable) return;
    const { x, y } = this.upright ? this.within(this.x, this.y + data) : this.within(this.x + data, this.y);
    this.scrollTo(x, y);
  }

  private onTouchBegin({ data: touch }: EngineEvent<Touch>): void {
    const { stage } = this.owner;
    if (!this.touchable || !stage) return;
    // A finger that stops thrown content does not tap what is moving past.
    if (this.thrown) touch.noTap = true;
    this.stop();
    this.held = { x: touch.x, y: touch.y, posX: this.x, posY: this.y, time: frames.now };
    this.speed = { x: 0, y: 0 };
    // Listens to the stage, since the touched cell may leave it while scrolling.
    this.stage = stage;
    stage.on("touchMove", this.onTouchMove, this);
    stage.on("touchEnd", this.onTouchEnd, this);
    stage.on("touchEndOutside", this.onTouchEnd, this);
  }

  private onTouchMove({ data: touch }: EngineEvent<Touch>): void {
    const { held, owner } = this;
    if (!held || !owner.stage) return;
    const zoom = owner.matrixToStage();
    const dx = this.sideways ? (touch.x - held.x) / (zoom.a || 1) : 0;
    const dy = this.upright ? (touch.y - held.y) / (zoom.d || 1) : 0;
    if (!this.dragging) {
      if (touch.takenBy) return this.letGo();
      if (!this.isMeant(touch.x - held.x, touch.y - held.y)) return;
      this.dragging = true;
      touch.takenBy = this;
      touch.noTap = true;
      owner.emit("dragBegin");
    }
    const time = Math.max(1, frames.now - held.time);
    const x = this.endless ? held.posX - dx : withRubber(held.posX - dx, this.maxX);
    const y = this.endless ? held.posY - dy : withRubber(held.posY - dy, this.maxY);
    const share = Math.min(1, time / 60);
    this.speed.x += ((x - this.x) / time - this.speed.x) * share;
    this.speed.y += ((y - this.y) / time - this.speed.y) * share;
    held.time = frames.now;
    this.move(x, y);
  }

  /** Whether the finger moves in the direction of this pane, and far enough. */
  private isMeant(dx: number, dy: number): boolean {
    const [across, along] = this.sideways ? [dy, dx] : [dx, dy];
    if (this.direction === "both") return Math.hypot(dx, dy) > slack;
    return Math.abs(along) > slack && Math.abs(along) > Math.abs(across);
  }

  private onTouchEnd(): void {
    const { dragging, held } = this;
    this.letGo();
    if (!dragging || !held) return;
    if (frames.now - held.time > 80) this.speed = { x: 0, y: 0 };
    if (this.paged) this.turnPage();
    else if (this.restNear) this.throwNear(this.restNear);
    else frames.tick(this.glide, this);
    this.thrown = true;
  }

  /** Lets a throw end at a place that `restNear` chooses, in about the time that it would take anyway. */
  private throwNear(restNear: (x: number, y: number) => Point): void {
    const reach = -1 / (Math.log(this.deceleration) * beats);
    const { x, y } = restNear(this.x + this.speed.x * reach, this.y + this.speed.y * reach);
    this.go(() => this.within(x, y), clamp(3 * reach, 200, 750), false);
  }

  private letGo(): void {
    this.held = null;
    this.dragging = false;
    this.stage?.offAll(this);
    this.stage = null;
  }

  private rest(): void {
    this.letGo();
    this.stop();
  }

  private glide(elapsed: number): void {
    const { speed } = this;
    const kept = this.deceleration ** (elapsed * beats);
    const inside = this.within(this.x, this.y);
    const outside = inside.x !== this.x || inside.y !== this.y;
    this.move(this.x + speed.x * elapsed, this.y + speed.y * elapsed);
    const loss = outside ? kept * 0.6 : kept;
    speed.x *= loss;
    speed.y *= loss;
    if (Math.hypot(speed.x, speed.y) > 0.03) return;
    this.thrown = false;
    frames.untick(this.glide, this);
    if (outside) this.scrollTo(this.x, this.y, true);
    else this.owner.emit("scrollEnd");
  }

  private turnPage(): void {
    const sideways = this.direction === "horizontal";
    const [position, view, speed] = sideways
      ? [this.x, this.viewWidth, this.speed.x]
      : [this.y, this.viewHeight, this.speed.y];
    const exact = position / (view || 1);
    const page =
      Math.abs(speed) > 0.3 ? (speed > 0 ? Math.ceil(exact) : Math.floor(exact)) : Math.round(exact);
    this.showPage(page, true);
  }
}

/** A movement by code from one place to another. When the content shifts, both places shift with it. */
class Way {
  private done = 0;

  constructor(
    private readonly from: Point,
    public to: Point,
    private readonly move: (x: number, y: number) => void,
  ) {}

  get share(): number {
    return this.done;
  }
  set share(share: number) {
    this.done = share;
    const { from, to } = this;
    this.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
  }

  shift(dx: number, dy: number): void {
    this.from.x += dx;
    this.from.y += dy;
    this.to = { x: this.to.x + dx, y: this.to.y + dy };
  }
}

function clamp(value: number, low: number, high: number): number {
  return Math.min(Math.max(value, low), high);
}

/** Beyond the edge, the content follows the finger by only a third. */
function withRubber(value: number, max: number): number {
  if (value < 0) return value / 3;
  return value > max ? max + (value - max) / 3 : value;
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    scroll: undefined;
    scrollEnd: undefined;
    dragBegin: undefined;
  }
}
