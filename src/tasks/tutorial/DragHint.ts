/*
 * Moves a finger picture again and again between the centres of two controls. The loop runs from
 * begin until end, which also drops the listener for the closing of the window.
 */
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Picture } from "#engine/Picture.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Step } from "./GuideDates.ts";

const [moveTime, rest, raise] = [1000, 300, 20];

/** Shows with a moving finger how to drag something from one place of a window to another. */
export class DragHint {
  /** Called when the player has closed the window. */
  onLeft = () => {};

  constructor(private readonly finger: Picture) {}

  begin({ ui, fingerFather, extra }: Step): void {
    // Registered before the places are looked up, so that closing the window is reported even if
    // one is missing and no finger appears.
    EventMgr.addEventListener(`${GameEvent.closeUI}${ui}`, () => this.onLeft(), this);
    const { location1, location2 } = extra || {};
    // A location1 of 3 leads to the control `pos13` inside fingerFather. Its centre goes through
    // stage coordinates into those of the finger's parent.
    const [from, to] = [location1, location2].map((place) => {
      const spot = FairyGUI.control(ui, [...fingerFather, `pos1${place}`].join("/"));
      const { x, y } = spot?.toStage(spot.width / 2, spot.height / 2) ?? {};
      return x === undefined ? undefined : this.finger.parent!.fromStage(x, y!);
    });
    if (!from || !to) return;
    this.finger.visible = true;
    const goAgain = () => {
      this.finger.setPosition(from.x, from.y - raise);
      tween<Picture>(this.finger).to({ x: to.x, y: to.y }, moveTime).wait(rest).call(goAgain);
    };
    goAgain();
  }

  end(): void {
    EventMgr.removeEvents(this);
    stopTweens(this.finger);
    this.finger.visible = false;
  }
}
