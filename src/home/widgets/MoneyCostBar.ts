import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** After this many single taps, the player is told once that he can hold the button. */
const patientTaps = 10;
const hintTime = 2000;
const shortageInterval = 1000;

/** Lets the player choose an amount to spend. While a button is held, the amount changes faster and faster. */
export class MoneyCostBar extends FairyRender {
  /** Whether the player was told about holding in this run. */
  static hasNoticed = false;

  declare btnAdd: DisplayObject;
  declare btnSub: DisplayObject;
  declare title: TextField;
  /** What is spent. With 0, reaching the highest amount does not count as a shortage. */
  itemCode = 0;
  /** Milliseconds until a touch counts as holding, and between the steps while holding. */
  loogTapTimeout = 200;
  loogTapInterval = 100;
  labelFunction = (value: number, max: number) => `${value}/${max}`;
  loogTapFunction = (step: number, _value: number, _max: number) => step + 1;
  private _value = 0;
  private _min = 0;
  private _max = 100;
  private _disabled = false;
  private step = 1;
  private isAdding = false;
  /** When the present touch began; -1 if there is none. */
  private pressed = -1;
  private taps = 0;
  private lastShortage = -Infinity;

  protected override createChildren(): void {
    for (const button of [this.btnAdd, this.btnSub]) {
      button.on("touchBegin", () => this.press(button === this.btnAdd), this);
      button.on("touchEnd", this.release, this);
      button.on("touchEndOutside", this.release, this);
    }
    this.invalidateProperties();
  }

  get value(): number {
    return this._value;
  }
  /** A value that is not a number is ignored. */
  set value(value: number) {
    if (!Number.isFinite(value)) return;
    const { _max: max, _min: min } = this;
    if (!max || value > max) this.reachTop();
    this._value = Math.min(Math.max(min, value), max);
    this.invalidateProperties();
  }

  get max(): number {
    return this._max;
  }
  set max(max: number) {
    if (max === this._max) return;
    this._max = max;
    this.write();
  }

  get min(): number {
    return this._min;
  }
  set min(min: number) {
    if (min === this._min) return;
    this._min = min;
    this.write();
  }

  get disabled(): boolean {
    return this._disabled;
  }
  set disabled(disabled: boolean) {
    this._disabled = disabled;
    this.turnTo("disabled", disabled);
    this.ui.touchable = !disabled;
  }

  protected override commitProperties(): void {
    this.write();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.letGo();
  }

  private write(): void {
    if (this.title) this.title.text = this.labelFunction(this._value, this._max);
  }

  // Touches

  private press(isAdding: boolean): void {
    this.isAdding = isAdding;
    this.pressed = frames.now;
    this.hideHint();
    TimerManager.ins().doTimer(this.loogTapInterval, 0, this.repeat, this);
  }

  private repeat(): void {
    if (frames.now - this.pressed <= this.loogTapTimeout) return;
    this.step = this.loogTapFunction(this.step, this._value, this._max);
    this.move(this.step);
  }

  private move(step: number): void {
    this.value += this.isAdding ? step : -step;
  }

  private release(): void {
    if (this.pressed < 0) return;
    if (frames.now - this.pressed <= this.loogTapTimeout) {
      this.move(1);
      this.countTap();
    }
    this.letGo();
  }

  private letGo(): void {
    TimerManager.ins().remove(this.repeat, this);
    this.pressed = -1;
    this.step = 0;
    this.isAdding = false;
  }

  /** If the player wants more than he has, he is told where to get it. */
  private reachTop(): void {
    const isTooSoon = frames.now - this.lastShortage < shortageInterval;
    if (!this.itemCode || !this.isAdding || isTooSoon) return;
    this.lastShortage = frames.now;
    UIUtils.checkItemOrMoneyCount(this.itemCode, this.itemCode < 100 ? Shortage.warn : Shortage.offer);
    this.letGo();
  }

  // The hint

  private countTap(): void {
    if (MoneyCostBar.hasNoticed || ++this.taps <= patientTaps) return;
    MoneyCostBar.hasNoticed = true;
    this.turnTo("cNotice", true);
    TimerManager.ins().doTimer(hintTime, 1, this.hideHint, this);
  }

  private hideHint(): void {
    TimerManager.ins().remove(this.hideHint, this);
    this.turnTo("cNotice", false);
  }

  private turnTo(controller: string, isOn: boolean): void {
    const found = this.ui.getController(controller);
    if (found) found.selectedIndex = isOn ? 1 : 0;
  }
}
