import { Emitter, type EngineEvent } from "#engine/Emitter.ts";
import type { Signal } from "#declarations/signals.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Stage } from "#engine/Stage.ts";
import { keepSwitched, type Touch } from "#engine/touch.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { ButtonSource } from "./layout/source.ts";
import { Label } from "./Label.ts";

/** Hears the event "tap" of every button, with the button as its data: for sounds and reports. */
export const buttons = new Emitter();

/**
 * A control that is tapped. A "check" button changes its state with a tap, a "radio" button is switched on by one;
 * both then send "changed". A controller "button" shows its state on the pages "up", "down", "selected" and "off".
 */
export class Button extends Label {
  mode: NonNullable<ButtonSource["mode"]> = "plain";
  /** What a tap sounds like; empty for the usual one. */
  sound: Signal | "" = "";
  /** The red dot, on buttons that can carry one. */
  declare imgRed?: DisplayObject;

  private press: NonNullable<ButtonSource["press"]> = "shrink";
  private isSelected = false;
  private down = false;
  private heldStage: Stage | null = null;

  constructor() {
    super();
    // Before anybody else's listener: they find the new state.
    this.on("touchTap", this.onTap, this, { priority: 1 });
    this.on("touchBegin", this.onDown, this);
    this.on("removedFromStage", this.onUp, this);
  }

  protected override onBuilt(): void {
    super.onBuilt();
    const { mode, sound, press } = this.source?.button ?? {};
    this.mode = mode ?? "plain";
    this.sound = sound ?? "";
    this.press = press ?? "shrink";
    this.touchChildren = this.children.some((child) => child.touchable && child !== this.imgRed);
    this.showState();
  }

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(value: boolean) {
    if (value === this.isSelected) return;
    this.isSelected = value;
    if (this.stage?.touches.isAnswered) keepSwitched(this);
    this.showState();
  }

  /** Whether the button answers at all. A button may look grey and still say why it does nothing. */
  get enabled(): boolean {
    return this.touchable;
  }
  set enabled(value: boolean) {
    this.touchable = value;
    this.grayed = !value;
  }

  private showState(): void {
    const controller = this.getController("button");
    if (!controller) return;
    const wanted = this.isSelected ? "selected" : this.down ? "down" : "up";
    const index = controller.pages.indexOf(wanted);
    controller.selectedIndex = index < 0 ? 0 : index;
  }

  private onDown(): void {
    if (!this.stage) return;
    this.heldStage = this.stage;
    this.heldStage.on("touchMove", this.onMove, this);
    this.heldStage.on("touchEnd", this.onUp, this);
    this.heldStage.on("touchEndOutside", this.onUp, this);
    this.setDown(true);
  }

  /** A finger that has begun to scroll no longer presses. */
  private onMove({ data }: EngineEvent<Touch>): void {
    if (data.noTap) this.onUp();
  }

  private onUp(): void {
    this.heldStage?.offAll(this);
    this.heldStage = null;
    this.setDown(false);
  }

  private setDown(down: boolean): void {
    if (down === this.down || this.disposed) return;
    this.down = down;
    this.showState();
    if (this.press !== "shrink") return;
    const face = this.#face;
    stopTweens(face);
    tween(face).to({ squeeze: down ? 0.94 : 1 }, down ? 60 : 160, down ? ease.quadOut : ease.backOut);
  }

  /** Hidden from layouts, which may have a child of that name. */
  readonly #face = new PressedFace(this);

  private onTap(): void {
    if (this.mode === "check") this.selected = !this.isSelected;
    else if (this.mode === "radio" && !this.isSelected) this.selected = true;
    else if (this.mode === "radio") return void buttons.emit("tap", this);
    if (this.mode !== "plain") this.emit("changed", this.isSelected);
    buttons.emit("tap", this);
  }
}

/** Moves by itself, so that the game can move the button and stop that while a finger holds it. */
class PressedFace {
  constructor(private readonly button: Button) {}

  get squeeze(): number {
    return this.button.squeeze;
  }
  set squeeze(value: number) {
    this.button.squeeze = value;
  }
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    /** A control has another value. */
    changed: any;
  }
}
