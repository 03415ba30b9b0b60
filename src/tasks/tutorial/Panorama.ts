import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { List } from "#kit/List.ts";
import type { ScrollPane } from "#kit/ScrollPane.ts";

/** The pauses between the movements, in milliseconds. */
const [beforePan, beforeZoom, beforeLast] = [500, 400, 300];

/** Scrolls and zooms through a tall picture. */
export class Panorama {
  constructor(private readonly list: List) {
    this.end();
  }

  /** The times and positions come from the tutorial's table. Positions are those of the scrolled list. */
  begin([
    firstTime = 0,
    lastTime = 0,
    scale = 1,
    first = 0,
    zoomTime = 0,
    last = 0,
    start = 0,
  ]: readonly number[]): void {
    const { list } = this;
    const pane = list.scrollPane!;
    list.data = [0];
    list.visible = true;
    list.setPivot(0.5, 0.5);
    list.setScale(scale);
    pane.posY = start;
    const moves = tween<ScrollPane>(pane)
      .wait(beforePan)
      .to({ posY: first }, firstTime, ease.sineInOut)
      .wait(beforeZoom)
      .call(() => tween<List>(list).to({ scaleX: 1, scaleY: 1 }, zoomTime, ease.sineInOut))
      .wait(zoomTime + beforeLast);
    if (lastTime) moves.to({ posY: last }, lastTime, ease.sineInOut);
  }

  end(): void {
    const { list } = this;
    stopTweens(list);
    if (list.scrollPane) stopTweens(list.scrollPane);
    list.visible = false;
  }
}
