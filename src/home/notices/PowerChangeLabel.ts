import type { UI_PowerChange } from "#assets/ui/Home/changes.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { newsLayer } from "./newsLayer.ts";

/** The values that the label can show, with its distance above the middle of the screen. */
export const counted = { power: 300, score: 260 };

/** A number that counts up to its new value and then fades out. A newer label replaces it. */
export class PowerChangeLabel {
  readonly ui = packages.create("Home/UI_PowerChange") as View<typeof UI_PowerChange>;
  /** The number that it counts up to. */
  target = 0;
  private shown = 0;

  constructor() {
    this.ui.touchable = false;
    this.ui.setPivot(0.5, 0.5, true);
  }

  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    this.shown = value;
    this.ui.lblValue.text = String(Math.ceil(value));
  }

  get alpha(): number {
    return this.ui.alpha;
  }
  set alpha(alpha: number) {
    this.ui.alpha = alpha;
  }

  show(kind: keyof typeof counted, from: number, to: number): void {
    const { ui } = this;
    const { stageWidth, stageHeight } = MyGame.inst;
    ui.getController("c1").page = kind;
    ui.lblAdd.text = `+${to - from}`;
    newsLayer().addChild(ui);
    stopTweens(this);
    stopTweens(ui);
    ui.setPosition(stageWidth / 2, stageHeight / 2 - counted[kind]);
    ui.setScale(0.9);
    tween<Component>(ui).to({ scaleX: 1.2, scaleY: 1.2 }, 200).to({ scaleX: 1, scaleY: 1 }, 150);
    this.target = to;
    this.value = from;
    this.alpha = 1;
    tween<PowerChangeLabel>(this)
      .to({ value: to }, 500)
      .wait(1500)
      .to({ alpha: 0 }, 100)
      .call(() => ui.removeFromParent());
  }
}
