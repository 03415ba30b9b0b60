import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Loader } from "#kit/Loader.ts";
import { FairyRender, type Flags } from "#kit/renders/FairyRender.ts";
import { BagService } from "#services/items/BagService.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

type Price = readonly [kind: number, id: number, count: number];

/** The bar at the top with the player's amounts of the currencies on the screen. */
interface ResourceBar {
  addResource?(id: number, price: DisplayObject): void;
  delResource?(price: DisplayObject): void;
}

/** Events after which the player's amounts may have changed. */
export const purseEvents = [GameEvent.resourceResult, GameEvent.updateItem, GameEvent.updateItems];

const resourceBar = () => MyGame.inst.resourceBarLayer as ResourceBar;

/** A price, or an amount of something. A price is red if the player cannot pay it. */
export class MoneyCostLabel extends FairyRender {
  declare icon: Loader;
  declare title: TextField;
  /** Whether the number is a price, and whether a price is written in short form. */
  isCost = true;
  isFormat = true;
  /** Whether a total follows the number: `max`, or the player's amount. */
  isShowMax = false;
  /** Whether the currency does not appear in the bar at the top. */
  disabledBar = false;
  /** Returns the whole text instead. */
  labelFunction: ((value: number, max?: number) => string) | null = null;
  private _type?: number;
  private _value = 0;
  private _max?: number;
  private ownColor = 0;
  private written?: string;

  protected override createChildren(): void {
    this.ownColor = this.title.color;
    this.invalidateProperties("bar");
  }

  get type(): number | undefined {
    return this._type;
  }
  set type(id: number | undefined) {
    if (id !== this._type) this.leaveBar();
    this._type = id;
    for (const part of ["bar", "icon", "text"]) this.invalidateProperties(part);
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = value;
    this.invalidateProperties("text");
  }

  get max(): number | undefined {
    return this._max;
  }
  set max(max: number | undefined) {
    this._max = max;
    this.invalidateProperties("text");
  }

  /** A text that stays until the number changes. */
  set text(text: string) {
    this.title.text = text;
  }

  setItemData(price: Price | null | undefined, isCost = true): void {
    if (!price) return;
    this.isCost = isCost;
    [, this.type, this.value] = price;
  }

  get isEnough(): boolean {
    return Boolean(MoneyService.instance.isEnough(this._type!, this._value));
  }

  protected override onUIAdded(): void {
    super.onUIAdded();
    this.invalidateProperties("bar");
    for (const event of purseEvents) EventMgr.addEventListener(event, this.onPurse, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
    this.leaveBar();
  }

  /** A text that the screen has set is kept. */
  private onPurse(): void {
    if (this.title.text === this.written) this.invalidateProperties("text");
  }

  private leaveBar(): void {
    if (this._type && !this.disabledBar) resourceBar().delResource?.(this.ui);
  }

  protected override commitProperties({ bar, icon, text }: Flags): void {
    const type = this._type;
    if (!type) return;
    if (bar && !this.disabledBar) resourceBar().addResource?.(type, this.ui);
    if (icon) this.icon.url = R.getMoneyIcon(type) ?? "";
    if (text) this.write(type);
  }

  private write(type: number): void {
    const { title, isCost, isFormat, isShowMax, labelFunction, _value: value, _max: max } = this;
    if (labelFunction) {
      title.text = labelFunction(value, max);
      return;
    }
    const number = isCost && isFormat ? overLength(value) : String(value);
    this.written = isShowMax ? `${number}/${max ?? MoneyService.instance.getMoneyValue(type)}` : number;
    title.text = this.written;
    if (!isCost) return;
    const isEnough = BagService.instance.checkEnough(type, value);
    title.color = isEnough ? this.ownColor : Color.dark.text_unpass;
  }
}

/** A button with a price. */
export class MoneyCostButton extends MoneyCostLabel {}
