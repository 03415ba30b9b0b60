import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Point, Rect } from "#engine/geometry.ts";
import { TextField } from "#engine/text/TextField.ts";
import { Button } from "#kit/Button.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** Below the money, in the foot beside a window's title, and at the sides. The first free one is taken. */
const places = (stageHeight: number): Point[] => [
  { x: 270, y: 68 },
  { x: 530, y: 68 },
  { x: 530, y: stageHeight - 98 },
  { x: 330, y: stageHeight - 98 },
  { x: 4, y: 560 },
  { x: 536, y: 560 },
];

/** So far the button reaches beyond its plate, above and below. */
const rim = 6;

/** Puts the way out of a lesson where it covers least of what the player reads, and nothing of what is in use. */
export function placeSkip(button: DisplayObject, inUse: readonly Rect[] = []): void {
  const { width, height } = button;
  const covers = coveredBelow(button);
  const covered = ({ x, y }: Point) => {
    const plate = { x, y: y + rim, width, height: height - 2 * rim };
    return covers(plate) + 100 * sumOf(plate, inUse);
  };
  const [best] = places(MyGame.inst.stageHeight)
    .map((place) => ({ place, area: covered(place) }))
    .sort((one, other) => one.area - other.area);
  button.setPosition(best!.place.x, best!.place.y);
}

/** Tells how much of the texts and buttons below an object of the tutorial a place beside it would cover. */
export function coveredBelow(object: DisplayObject): (place: Rect) => number {
  const { parent } = object;
  const read = FairyGUI.getOpenUIList().flatMap((window) => (window.contains(object) ? [] : readIn(window)));
  const inView = read.map(({ x, y, width, height }) => {
    const [start, end] = [parent!.fromStage(x, y), parent!.fromStage(x + width, y + height)];
    return { ...start, width: end.x - start.x, height: end.y - start.y };
  });
  return (place) => sumOf(place, inView);
}

const sumOf = (place: Rect, others: readonly Rect[]) =>
  others.reduce((area, other) => area + shared(place, other), 0);

/** The texts and buttons that are seen in an object, where they stand on the stage. */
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
