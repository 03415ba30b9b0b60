import { stopTweens, tween, type Tween } from "#engine/Tween.ts";
import type { Label } from "#kit/Label.ts";
import { packages } from "#kit/packages.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { newsLayer } from "./newsLayer.ts";

export interface AttributeGain {
  type: number;
  /** The value in the attribute's internal units. */
  value: number;
  /** The style of the label. */
  uitype?: number;
  /** Its place on the stage. By default it is above the middle. */
  x?: number;
  y?: number;
}

interface Shown {
  label: Label;
  base: number;
  climb?: Tween<Label>;
}

const lineHeight = 30;
/** Milliseconds between two labels. */
const interval = 200;

/**
 * A column of small labels. Each new label moves the earlier ones up. A group of gains waits until the column is
 * empty. In a group, the last gain is shown first.
 */
export class AttributeGains {
  private waiting: (AttributeGain | AttributeGain[])[] = [];
  /** The gains that are being shown. The next one is at the end. */
  private run: AttributeGain[] = [];
  private shown: Shown[] = [];
  private readonly pool: Label[] = [];
  private isResting = false;

  add(entry: AttributeGain | AttributeGain[]): void {
    this.waiting.push(entry);
    this.nextRun();
  }

  clear(): void {
    this.waiting = [];
  }

  private nextRun(): void {
    const newest = this.waiting.at(-1);
    const mustWait = Array.isArray(newest) && this.shown.length > 0;
    if (newest && !this.run.length && !mustWait) {
      this.waiting.pop();
      this.run = [newest].flat();
    }
    this.next();
  }

  private next(): void {
    if (!this.run.length || this.isResting) return;
    this.show(this.run.pop()!);
    this.isResting = true;
    TimerManager.ins().doTimer(interval, 1, this.goOn, this);
  }

  private goOn(): void {
    this.isResting = false;
    this.next();
  }

  private show(gain: AttributeGain): void {
    const label = this.pool.pop() ?? makeLabel();
    const attribute = Attribute.create(gain.type, gain.value);
    label.getController("cType")!.selectedIndex = gain.uitype ?? 0;
    label.titleText!.setVar("name", attribute.toNameString(false));
    label.titleText!.setVar("value", (gain.value > 0 ? "+" : "") + attribute.toValueString());
    const { x, y } = placeOf(gain);
    label.setPosition(x, y);
    label.alpha = 1;
    newsLayer().addChildAt(label, 0);
    const shown: Shown = { label, base: y };
    this.shown.push(shown);
    this.stack();
    tween(label)
      .wait(1000)
      .to({ alpha: 0 }, 200)
      .call(() => this.takeDown(shown));
  }

  private stack(): void {
    for (const [index, shown] of this.shown.entries()) {
      const newer = this.shown.length - 1 - index;
      shown.climb?.stop();
      shown.climb = tween(shown.label).to({ y: shown.base - lineHeight * newer }, 200);
    }
  }

  private takeDown(shown: Shown): void {
    const { label } = shown;
    stopTweens(label);
    label.removeFromParent();
    this.pool.push(label);
    this.shown = this.shown.filter((other) => other !== shown);
    this.nextRun();
  }
}

function makeLabel(): Label {
  const label = packages.create<Label>("CommonPlus/UI_AttrChange");
  label.touchable = false;
  label.setPivot(0.5, 0.5, true);
  return label;
}

function placeOf({ x, y }: AttributeGain): { x: number; y: number } {
  const { topLayer, stageWidth, stageHeight } = MyGame.inst;
  const usual = topLayer.toStage(stageWidth / 2, stageHeight / 2 - 180);
  return topLayer.fromStage(x ?? usual.x, y ?? usual.y);
}
