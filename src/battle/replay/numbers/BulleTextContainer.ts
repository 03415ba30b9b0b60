import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { tween } from "#engine/Tween.ts";
import { packages } from "#kit/packages.ts";
import { BulleText } from "./BulleText.ts";

interface Request {
  text: string;
  x: number;
  y: number;
  font: string;
}

/** Milliseconds between two numbers that rise from one point. */
const gap = 50;
const lineHeight = 38;
const highest = 3;
const around = (reach: number) => (Math.random() * 2 - 1) * reach;

/**
 * The layer of the floating numbers. Those that rise from one point at once follow each other. Where the layer has a width,
 * they stay inside.
 */
export class BulleTextContainer extends Container {
  /** Numbers that have faded and wait to be used again. */
  readonly pool: BulleText[] = [];
  /** All that were made. */
  readonly bulleList: BulleText[] = [];
  private readonly pupopList: Request[] = [];
  /** How many numbers still rise from a point, which is known by the sum of its places. */
  private readonly bullePointMap = new Map<number, number>();
  private running = false;
  private lastTime = 0;
  private lastCount = 0;

  /** `component` is the number's address; the direction changes nothing. */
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
    // The outlines of the letters lie over each other.
    num.letterSpacing = -9;
    num.text = text;
    num.alpha = 1;
    number.visible = true;
    const point = x + y;
    const others = this.bullePointMap.get(point) ?? 0;
    // The first one jumps to any side. Those that follow stand above each other, so that all can be read.
    const place = Math.min(others, highest);
    const across = this.inside(x + around(place ? 12 : 40), num.textWidth / 2);
    number.setPosition(across, y - 80 + around(10) - place * lineHeight);
    this.raise(number);
    this.bullePointMap.set(point, others + 1);
    number.getTransition("t0")!.play(() => {
      number.visible = false;
      this.pool.push(number);
      this.release(point);
    });
  }

  private inside(x: number, reach: number): number {
    return this.width ? Math.min(Math.max(x, reach), this.width - reach) : x;
  }

  private release(point: number): void {
    const left = this.bullePointMap.get(point)! - 1;
    if (left) this.bullePointMap.set(point, left);
    else this.bullePointMap.delete(point);
  }
}
