/*
 * Shows short-lived displays at world positions, animates them with tweens and takes them away
 * again. Each popup method builds its display, hands it to `show`, and ends its tween with
 * `remove`. The set `shown` holds what is on the screen, so that `onStop` can clear displays whose
 * tweens are still running.
 */
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { TextField } from "#engine/text/TextField.ts";
import type { NumberText } from "#engine/text/NumberText.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { packages } from "#kit/packages.ts";
import type { Component } from "#kit/Component.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";
import { WorldSystem } from "./WorldSystem.ts";

/**
 * Entities get their `y` plus about 10,000 as their order, so this stays far above them.
 */
const aboveAll = 9_999_999;

/**
 * Texts, pictures and numbers that rise from positions in the world. They keep their place on the screen when the view
 * moves.
 */
export class PopTextSystem extends WorldSystem {
  private readonly shown = new Set<DisplayObject>();
  private running = false;

  override onStart(): void {
    this.running = true;
  }

  override onStop(): void {
    this.running = false;
    for (const item of this.shown) this.remove(item);
  }

  popupText(text: string, x: number, y: number, color = 0xffffff): void {
    if (!this.running) return;
    const field = new TextField(text);
    // A color of 0 also becomes white, so black can't be chosen.
    Object.assign(field, { fontSize: 22, bold: true, color: color || 0xffffff, outlineWidth: 2 });
    // Centers the text on `x`. The width depends on the font size, so this follows the assignment.
    field.anchorX = field.width / 2;
    this.show(field, x, y);
    tween<DisplayObject>(field)
      .to({ y: field.y - 80 }, 1500)
      .wait(500)
      .call(() => this.remove(field));
  }

  popupImage(resource: string, x: number, y: number): void {
    if (!this.running) return;
    const picture = ObjectPool.pop("ak.Img");
    picture.url = resource;
    this.show(picture, x, y);
    tween<DisplayObject>(picture)
      .to({ y: picture.y - 30 }, 250, ease.circOut)
      .wait(50)
      .call(() => this.remove(picture));
  }

  popupBitmapText(text: string, x: number, y: number): void {
    if (!this.running) return;
    const number = packages.create("ui://CrossBoss/BulleText") as Component;
    (number.child("num") as NumberText).text = text;
    this.show(number, x, y);
    // Both heights are reckoned from the start: from 300 the number rises to 280 and then to 240.
    const top = number.y;
    tween<DisplayObject>(number)
      .to({ scaleX: 1.8, scaleY: 1.8, y: top - 20 }, 300)
      .to({ scaleX: 1, scaleY: 1, y: top - 60 }, 300)
      .wait(100)
      .call(() => this.remove(number));
  }

  private show(item: DisplayObject, x: number, y: number): void {
    const { state } = this.world.camera;
    // The camera is subtracted just once: world x 700 with the camera at 500 gives 200, wherever
    // the camera goes later.
    item.setPosition(x - state.x, y - state.y);
    item.order = aboveAll;
    this.shown.add(item);
    this.world.addChild(item);
  }

  private remove(item: DisplayObject): void {
    this.shown.delete(item);
    // Must come before the display is pooled, or an old tween would move it in its next use.
    stopTweens(item);
    item.removeFromParent();
    if (!ObjectPool.push(item)) item.dispose();
  }
}
