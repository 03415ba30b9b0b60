/*
 * Queues pictures and releases one every 500 ms, so that effects gained together do not cover each
 * other. Each picture is taken from a pool, rises while it fades, and returns to the pool.
 * `dispose` also takes back those still rising.
 */
import type { Container } from "#engine/Container.ts";
import type { Point } from "#engine/geometry.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Img } from "#shell/resources/Img.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

const gap = 500;
/**
 * Six empty ticks in a row, about 3 seconds, end the timer.
 */
const idleTicks = 6;
const tipOrder = 8;
const tipSize = 40;

/** Shows new effects on a fighter as pictures that appear above it, one after another. */
export class BuffTips {
  private readonly waiting: string[] = [];
  private readonly rising = new Set<Img>();
  private idle = 0;

  constructor(
    private readonly unit: Container,
    private readonly head: () => Point | undefined,
  ) {}

  push(picture: string): void {
    // In a background fight, nobody sees them.
    if (!this.unit.stage) return;
    this.waiting.push(picture);
    const timers = TimerManager.ins();
    // A running timer shows the picture at a later tick; an extra `tick` here would break the
    // spacing.
    if (timers.isExists(this.tick, this)) return;
    this.tick();
    timers.doTimer(gap, 0, this.tick, this);
  }

  stop(): void {
    this.waiting.length = 0;
    this.idle = 0;
    TimerManager.ins().remove(this.tick, this);
  }

  dispose(): void {
    this.stop();
    for (const tip of this.rising) this.takeBack(tip);
  }

  private tick(): void {
    const picture = this.waiting.shift();
    if (picture) {
      this.idle = 0;
      this.pop(picture);
    } else if (++this.idle >= idleTicks) this.stop();
  }

  private pop(picture: string): void {
    const { x, y } = this.head() ?? { x: 0, y: 0 };
    const tip: Img = ObjectPool.pop("ak.Img");
    tip.url = picture;
    tip.setSize(tipSize, tipSize);
    tip.anchorX = tip.anchorY = 0.5;
    tip.touchable = false;
    tip.order = tipOrder;
    // A pooled picture may still be faded out from its last use.
    tip.alpha = 1;
    tip.setScale(1);
    // Halfway to the head, but at least 35 above the origin: a head at -150 gives -75, one at -40
    // gives -35.
    tip.setPosition(Math.max(x / 2, 0), Math.min(y / 2, -35));
    this.unit.addChild(tip);
    this.rising.add(tip);
    tween<Img>(tip)
      .to({ y: tip.y - 20, scaleX: 1.1, scaleY: 1.1 }, gap, ease.circIn)
      .to({ y: tip.y - 40, scaleX: 1, scaleY: 1, alpha: 0 }, gap, ease.circOut)
      .call(this.takeBack, this, tip);
  }

  private takeBack(tip: Img): void {
    stopTweens(tip);
    this.rising.delete(tip);
    tip.removeFromParent();
    ObjectPool.push(tip);
  }
}
