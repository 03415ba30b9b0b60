import { Container } from "#engine/Container.ts";
import type { Point, Rect } from "#engine/geometry.ts";
import { frames } from "#engine/frames.ts";
import { tween } from "#engine/Tween.ts";
import { packages } from "#kit/packages.ts";
import { BulleText } from "./BulleText.ts";
import { freePlace } from "./freePlace.ts";

interface Request {
  text: string;
  x: number;
  y: number;
  font: string;
}

/** Milliseconds between two numbers that rise from the same point. */
const gap = 50;
/** The height above a fighter's feet at which numbers begin to rise. */
const overHead = 145;
/** A number must be readable for this many milliseconds. Then it fades, and others may cover it. */
const readTime = 640;
/** The height of the letters, as a share of their pictures' height without margins. */
const solid = 0.8;

/**
 * The layer for floating numbers. Numbers from the same point follow each other, and each looks for a place where it
 * covers no other number. If the layer has a width, the numbers stay inside.
 */
export class BulleTextContainer extends Container {
  /** Faded numbers that can be used again. */
  readonly pool: BulleText[] = [];
  /** All numbers that were created. */
  readonly bulleList: BulleText[] = [];
  /** The areas that are covered by something else, where numbers could not be read. */
  covered: readonly Rect[] = [];
  private readonly pupopList: Request[] = [];
  private readonly taken = new Map<BulleText, Rect & { since: number }>();
  /** How many numbers are still rising from a point. The key is the sum of the point's coordinates. */
  private readonly bullePointMap = new Map<number, number>();
  private running = false;
  private lastTime = 0;
  private lastCount = 0;

  /** `component` is the address of the number. The direction is ignored. */
  constructor(private readonly component = "ui://BattleUI/BulleText") {
    super();
    this.touchable = false;
  }

  push(text: string, x: number, y: number, _direction: number, font: string): void {
    if (!this.running) return;
    this.pupopList.push({ text, x, y, font });
    const now = frames.now;
    const follows = this.bullePointMap.has(x + y) && now - this.lastTime < gap;
    this.lastCount = follows ? this.lastCount + 1 : 0;
    this.lastTime = now;
    if (follows)
      tween(this)
        .wait(gap * this.lastCount)
        .call(this.next, this);
    else this.next();
  }

  start(): void {
    this.running = true;
  }

  stop(): void {
    this.running = false;
    for (const number of this.bulleList) number.dispose();
    for (const list of [this.bulleList, this.pool, this.pupopList]) list.length = 0;
    this.bullePointMap.clear();
    this.taken.clear();
  }

  private next(): void {
    const request = this.running && this.pupopList.pop();
    if (request) this.startTween(this.getItemFromPool(), request);
  }

  private getItemFromPool(): BulleText {
    const idle = this.pool.pop();
    if (idle) return idle;
    const made = this.addChild(packages.create(this.component, BulleText));
    this.bulleList.push(made);
    return made;
  }

  private startTween(number: BulleText, { text, x, y, font }: Request): void {
    const { num } = number;
    num.font = font;
    // The outlines of neighbouring letters overlap.
    num.letterSpacing = -9;
    num.text = text;
    num.alpha = 1;
    number.visible = true;
    const point = x + y;
    const place = this.placeFor(number, x, y - overHead);
    number.setPosition(place.x, place.y);
    this.raise(number);
    this.bullePointMap.set(point, (this.bullePointMap.get(point) ?? 0) + 1);
    number.getTransition("stay")!.play(() => {
      number.visible = false;
      this.pool.push(number);
      this.release(point);
    });
  }

  private placeFor(number: BulleText, x: number, y: number): Point {
    const { textWidth: width, children } = number.num;
    const height = (children[0]?.height ?? 0) * solid;
    const now = frames.now;
    const others = [...this.taken.values()].filter(({ since }) => now - since < readTime);
    const place = freePlace({ x, y }, { width, height }, [...others, ...this.covered], this.width);
    this.taken.set(number, {
      x: place.x - width / 2,
      y: place.y - height / 2,
      width,
      height,
      since: now,
    });
    return place;
  }

  private release(point: number): void {
    const left = this.bullePointMap.get(point)! - 1;
    if (left) this.bullePointMap.set(point, left);
    else this.bullePointMap.delete(point);
  }
}
