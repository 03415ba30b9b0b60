/*
 * Animates a window's view as it appears or disappears and reports the end through a callback.
 * Most effects move or scale the view itself with a single tween, whose last step is `done`.
 * `quickInOut` leaves the view as it is and instead moves pictures on the top layer, which `Doors`
 * loads, runs and removes again.
 */
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import { Loader } from "#kit/Loader.ts";
import { MyGame } from "./MyGame.ts";

type Done = () => void;

/** The effects for opening and closing windows. Each calls `done` once at its end. Without a view it does nothing. */
export const WindowFading = {
  SCALE(view: Component, done: Done): void {
    if (!view) return;
    view.setPivot(0.5, 0.5);
    view.setScale(0);
    tween<Component>(view).to({ scaleX: 1, scaleY: 1 }, 150, ease.quintIn).call(done);
  },

  SLIDE_IN(view: Component, done: Done): void {
    if (!view) return;
    // A view 720 wide starts at x = -720, just left of its final place at 0.
    view.x = -view.width;
    tween<Component>(view).to({ x: 0 }, 150, ease.quintIn).call(done);
  },

  SLIDE_OUT(view: Component, done: Done): void {
    if (!view) return;
    view.x = 0;
    tween<Component>(view).to({ x: -view.width }, 150, ease.quintOut).call(done);
  },

  SCALE_OUT(view: Component, done: Done): void {
    if (!view) return;
    view.setPivot(0.5, 0.5);
    tween<Component>(view).to({ scaleX: 0, scaleY: 0 }, 500, ease.quartIn).call(done);
  },

  /** Shrinks into a point of the stage. */
  POINT_OUT(view: Component, done: Done, x: number, y: number): void {
    if (!view) return;
    view.setPivot(0, 0);
    // The tween sets a position within the parent, so the stage point is converted first, and the
    // view must have a parent.
    const point = view.parent!.fromStage(x, y);
    tween<Component>(view)
      .to({ ...point, scaleX: 0, scaleY: 0 }, 500, ease.quintOut)
      .call(done);
  },

  /** Grows out of a point of the stage. */
  POINT_INP(view: Component, done: Done, x: number, y: number): void {
    if (!view) return;
    view.setPivot(0, 0);
    // Read before the view is moved, because the tween has to end here.
    const place = { x: view.x, y: view.y };
    const point = view.parent!.fromStage(x, y);
    view.setPosition(point.x, point.y);
    view.setScale(0);
    tween<Component>(view)
      .to({ ...place, scaleX: 1, scaleY: 1 }, 500, ease.quintOut)
      .call(done);
  },

  /** Two doors close over the screen and open on the new one. */
  quickInOut(view: Component, done: Done): void {
    if (!view) return;
    new Doors(view, done).load();
  },
};

class Doors {
  private readonly upper = new Loader().setUp({ sizing: "stretch" });
  private readonly lower = new Loader().setUp({ sizing: "stretch" });
  private readonly caption = new Loader().setUp({ sizing: "none" });

  constructor(
    private readonly view: Component,
    private readonly done: Done,
  ) {}

  load(): void {
    const { upper, lower, caption, view } = this;
    const { topLayer, stageWidth, stageHeight } = MyGame.inst;
    let loaded = 0;
    // The doors start when both pictures are there. Listening begins before the urls are set, so
    // that a picture that loads at once is counted too.
    for (const door of [upper, lower]) door.once("loaded", () => ++loaded === 2 && this.run());
    view.once("removedFromStage", this.clear, this);
    caption.setPivot(0.5, 0.5, true);
    caption.setPosition(stageWidth / 2, stageHeight / 2);
    caption.visible = false;
    // The caption is added first, so it lies behind the doors and is uncovered as they part.
    for (const part of [caption, upper, lower]) topLayer.addChild(part);
    caption.url = "ui_text_chufakuaisuzhandou_png";
    upper.url = "ui_1_men_shang_png";
    lower.url = "ui_1_men_xia_png";
  }

  private run(): void {
    const { upper, lower, caption, view } = this;
    if (!view.stage) return this.clear();
    const { stageWidth, stageHeight } = MyGame.inst;
    const half = stageHeight / 2;
    for (const door of [upper, lower]) door.setSize(stageWidth, half);
    const ornament = upper.addChild(new Loader().setUp({ sizing: "none", url: "ui_1_men_zhongjian_png" }));
    ornament.setPivot(0.5, 0.5, true);
    ornament.setPosition(stageWidth / 2, half);
    // On a stage 1280 high, `half` is 640: the upper door moves from -640 to 0 and the lower one
    // from 1280 to 640, so they meet in the middle.
    upper.y = -half;
    lower.y = stageHeight;
    tween<DisplayObject>(upper)
      .to({ y: 0 }, 400, ease.cubicOut)
      .wait(500)
      .to({ y: -half }, 400, ease.cubicIn);
    // Shut after 400 ms, it waits until 900, when the caption appears behind it, and is open again
    // at 1300, when `end` runs.
    tween<DisplayObject>(lower)
      .to({ y: half }, 400, ease.cubicOut)
      .wait(500)
      .call(() => (caption.visible = true))
      .to({ y: stageHeight }, 400, ease.cubicIn)
      .call(this.end, this);
  }

  private end(): void {
    this.clear();
    this.done();
  }

  /**
   * Also runs if the view leaves the stage early. Stopping the tweens then keeps `end` from being
   * reached, so `done` is not called.
   */
  private clear(): void {
    this.view.off("removedFromStage", this.clear, this);
    for (const part of [this.caption, this.upper, this.lower]) {
      stopTweens(part);
      part.dispose();
    }
  }
}
