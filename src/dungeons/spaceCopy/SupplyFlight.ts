/*
 * Flies a supply's icon from one object on the screen to a button, on a layer of its own that
 * takes no touches. Both ends are converted to stage coordinates and from there to the layer's, so
 * the objects may have different parents. On arrival the icon is hidden, the button's transition
 * plays if it has one, and then the caller's callback runs.
 */
import { Container } from "#engine/Container.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Button } from "#kit/Button.ts";
import type { Component } from "#kit/Component.ts";
import { Img } from "#shell/resources/Img.ts";

const merchant = 4;
const pictureOf = (supply: number) =>
  supply === merchant ? "ui_icon_skhj_hjsr_png" : `item_10${supply}_png`;

/** Lets the icons of supplies fly from a monster to their buttons, above the rest of the screen. */
export class SupplyFlight {
  private readonly layer: Container;
  private readonly icons: Record<number, Img> = {};

  constructor(screen: Component) {
    this.layer = screen.addChild(new Container());
    this.layer.touchable = false;
  }

  start(supply: number, from: DisplayObject, to: Button, arrived: () => void): void {
    const icon = (this.icons[supply] ??= this.layer.addChild(new Img()));
    icon.url = pictureOf(supply);
    const place = (object: DisplayObject) => {
      const { x, y } = object.toStage();
      return this.layer.fromStage(x, y);
    };
    const goal = place(to);
    // The icon of a supply is reused, so tweens of an earlier flight must stop before scale and
    // position are set anew.
    stopTweens(icon);
    icon.setScale(1);
    icon.visible = true;
    Object.assign(icon, place(from));
    tween(icon).to({ x: goal.x }, 900, ease.sineOut);
    tween(icon).to({ scaleX: 0.5, scaleY: 0.5 }, 800).to({ scaleX: 0, scaleY: 0 }, 100);
    // Horizontal and vertical movement are separate tweens because only x eases out, which bends
    // the path. Shrinking takes 800 + 100, so it ends together with the movement of 900.
    tween(icon)
      .to({ y: goal.y - 50 }, 900)
      .call(() => {
        icon.visible = false;
        to.getTransition("aniGet")?.play();
        arrived();
      });
  }
}
