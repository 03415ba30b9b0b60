/*
 * Queues picture addresses and shows them one by one on a timer, each in a pooled image that
 * floats up beside the source object. The timer runs only while there is work: `add` starts it,
 * and `next` ends it once the queue is empty.
 */
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { ease, tween } from "#engine/Tween.ts";
import "#shell/resources/Img.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

const pause = 500;

/** Pictures that rise from an object one after the other and fade. */
export class RisingPictures {
  private readonly waiting: string[] = [];

  constructor(private readonly source: () => DisplayObject) {}

  add(picture: string): void {
    this.waiting.push(picture);
    // While the timer runs, a new picture only waits its turn, which keeps the distance between
    // two pictures.
    if (TimerManager.ins().isExists(this.next, this)) return;
    TimerManager.ins().doTimer(pause, 0, this.next, this);
    // Shows the first picture without a pause. The timer must already exist, so that `next` can
    // remove it.
    this.next();
  }

  stop(): void {
    this.waiting.length = 0;
    TimerManager.ins().remove(this.next, this);
  }

  private next(): void {
    const { x, y, parent } = this.source();
    const picture = this.waiting.shift();
    if (picture === undefined || !parent) return this.stop();
    const icon = ObjectPool.pop("ak.Img", false);
    // A pooled image comes back faded out, so its state is set anew.
    icon.anchorX = icon.anchorY = 0.5;
    icon.touchable = false;
    icon.setScale(1);
    icon.alpha = 1;
    icon.order = 99_999;
    icon.setPosition(x, y - 50);
    icon.url = picture;
    parent.addChild(icon);
    tween(icon)
      .to({ y: y - 70, scaleX: 1.1, scaleY: 1.1 }, 500, ease.circIn)
      .to({ y: y - 90, scaleX: 1, scaleY: 1, alpha: 0 }, 500, ease.circOut)
      .call(() => {
        icon.removeFromParent();
        icon.url = "";
        ObjectPool.push(icon);
      });
  }
}
