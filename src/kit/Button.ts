import { Emitter, type EngineEvent } from "#engine/Emitter.ts";
import type { Signal } from "#declarations/signals.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Stage } from "#engine/Stage.ts";
import { ignoreSecondTap, type Touch } from "#engine/touch.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { ButtonSource } from "./layout/source.ts";
import { Label } from "./Label.ts";

/** Sends "tap" for every button that is tapped, with the button as its data; used for sounds and reports. */
export const buttons = new Emitter();

/**
 * A control that can be tapped. A tap switches a "check" button on or off and a "radio" button on; both then send
 * "changed". If there is a controller "button", it shows the state on the pages "up", "down", "selected" and "off".
 */
export class Button extends Label {
  mode: NonNullable<ButtonSource["mode"]> = "plain";
  /** The sound of a tap; empty for the usual one. */
  sound: Signal | "" = "";
  /** The red dot, on buttons that can carry one. */
  declare imgRed?: DisplayObject;

  private press: NonNullable<ButtonSource["press"]> = "shrink";
  private isSelected = false;
  private down = false;
  private heldStage: Stage | null = null;

  constructor() {
    super();
    // Runs before other listeners, so that they find the new state.
    this.on("touchTap", this.onTap, this, { priority: 1 });
    this.on("touchBegin", this.onDown, this);
    this.on("removedFromStage", this.onUp, this);
  }

  protected override onBuilt(): void {
    super.onBuilt();
    const { mode, sound, press, tapGroup } = this.source?.button ?? {};
    this.mode = mode ?? "plain";
    this.sound = sound ?? "";
    this.press = press ?? "shrink";
    this.tapGroup = tapGroup ?? "";
    this.touchChildren = this.children.some((child) => child.touchable && child !== this.imgRed);
    this.showState();
  }

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(value: boolean) {
    if (value === this.isSelected) return;
    this.isSelected = value;
    if (this.stage?.touches.isAnswered) ignoreSecondTap(this);
    this.showState();
  }

  /**
   * Whether the button takes taps at all. A grey button can still take them, for example to say why it does nothing.
   */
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

  /** Once the finger has begun to scroll, the button is no longer pressed. */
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

  /** A private field, since a layout may have a child of any name. */
  readonly #face = new PressedFace(this);

  private onTap(): void {
    if (this.mode === "check") this.selected = !this.isSelected;
    else if (this.mode === "radio" && !this.isSelected) this.selected = true;
    else if (this.mode === "radio") return void buttons.emit("tap", this);
    if (this.mode !== "plain") this.emit("changed", this.isSelected);
    buttons.emit("tap", this);
  }
}

/**
 * The target of the button's own tweens. The game can then tween the button, or stop its tweens, without disturbing
 * them.
 */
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
    /** A control has a new value. */
    changed: any;
  }
}
