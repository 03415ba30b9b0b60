import type { DisplayObject } from "#engine/DisplayObject.ts";
import { ease, stopTweens, tween, type EaseFunction } from "#engine/Tween.ts";
import { Label } from "./Label.ts";

/** A filled bar that the layout draws narrower than this is widened to the whole length. */
const narrow = 36;

/** A title for the progress towards a goal. It never shows more than the goal. */
export const upToGoal = (value: number, goal: number) => `${Math.min(value, goal)}/${goal}`;

interface Fillable extends DisplayObject {
  fillMethod?: string;
  fillAmount?: number;
}

/** Shows a value between a minimum and a maximum as the length of its child "bar" and as a text in its "title". */
export class ProgressBar extends Label {
  private wordsFor: ((value: number, max: number) => string) | null = null;
  private low = 0;
  private high = 100;
  private current = 0;
  private bar: Fillable | null = null;
  private fullWidth = 0;
  private room = 0;

  protected override onBuilt(): void {
    super.onBuilt();
    this.bar = this.child("bar") ?? null;
    if (!this.bar) return;
    this.room = this.width - this.bar.width;
    this.fullWidth = this.bar.width;
    this.update();
  }

  get min(): number {
    return this.low;
  }
  set min(value: number) {
    this.low = value;
    this.update();
  }

  get max(): number {
    return this.high;
  }
  set max(value: number) {
    this.high = value;
    this.update();
  }

  get value(): number {
    return this.current;
  }
  set value(value: number) {
    this.current = value;
    this.update();
  }

  /** Makes the text of the title; by default it shows the value and the maximum. */
  get titleOf(): ((value: number, max: number) => string) | null {
    return this.wordsFor;
  }
  set titleOf(words: ((value: number, max: number) => string) | null) {
    this.wordsFor = words;
    this.update();
  }

  /** The value as a share of its range, from 0 to 1. */
  get share(): number {
    const range = this.high - this.low;
    return range > 0 ? Math.min(Math.max((this.current - this.low) / range, 0), 1) : 0;
  }

  /** Moves to a value in the given number of milliseconds. */
  moveTo(value: number, duration: number, easing: EaseFunction = ease.linear): void {
    stopTweens(this);
    tween<ProgressBar>(this).to({ value }, duration, easing);
  }

  protected override onSize(): void {
    super.onSize();
    if (this.bar) this.fullWidth = this.width - this.room;
    this.update();
  }

  protected update(): void {
    const { bar } = this;
    if (!bar) return;
    const { share } = this;
    const isLevel = bar.fillMethod === "right" || bar.fillMethod === "left";
    if (isLevel && bar.width < narrow) bar.width = this.width - 2 * bar.x;
    if (bar.fillMethod) bar.fillAmount = share;
    else bar.width = Math.round(this.fullWidth * share);
    // A bar with fixed edges cannot become shorter than they are, so it is hidden at 0.
    bar.visible = share > 0;
    if (!this.titleText) return;
    const value = Math.round(this.current);
    this.title = this.wordsFor ? this.wordsFor(value, this.high) : `${value}/${this.high}`;
  }

  override dispose(): void {
    stopTweens(this);
    super.dispose();
  }
}
