import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Rect } from "#engine/geometry.ts";
import { TextField } from "#engine/text/TextField.ts";
import { Button } from "#kit/Button.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Window } from "#shell/windows/Window.ts";

/**
 * Returns a function that measures how much text and how many buttons a rectangle would cover. `object` is the part of
 * the tutorial to be placed.
 */
export function coveredBelow(object: DisplayObject): (place: Rect) => number {
  const { parent } = object;
  const windows = FairyGUI.getOpenUIList().filter((window) => !window.contains(object));
  const page = Math.max(...windows.map((window) => (fillsPage(window) ? window.order : 0)));
  const read = windows.flatMap((window) => (window.order < page ? [] : readIn(window)));
  const inView = read.map(({ x, y, width, height }) => {
    const [start, end] = [parent!.fromStage(x, y), parent!.fromStage(x + width, y + height)];
    return { ...start, width: end.x - start.x, height: end.y - start.y };
  });
  return (place) => sumOf(place, inView);
}

/** Whether a window hides everything below it. */
const fillsPage = ({ option }: Window) => (option.fulllsize || option.screen) && !option.isTips;

/** The area that a rectangle shares with others. */
export const sumOf = (place: Rect, others: readonly Rect[]) =>
  others.reduce((area, other) => area + shared(place, other), 0);

/** The visible texts and buttons inside an object, in coordinates of the stage. */
function readIn(object: DisplayObject): Rect[] {
  if (!object.visible || !object.alpha) return [];
  if (object instanceof Button) return [object.rectToStage()];
  if (object instanceof TextField) return object.text ? [object.rectToStage()] : [];
  return "children" in object ? (object.children as DisplayObject[]).flatMap(readIn) : [];
}

function shared(one: Rect, other: Rect): number {
  const wide = Math.min(one.x + one.width, other.x + other.width) - Math.max(one.x, other.x);
  const high = Math.min(one.y + one.height, other.y + other.height) - Math.max(one.y, other.y);
  return Math.max(0, wide) * Math.max(0, high);
}
