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
  const { width, height, parent } = button;
  const read = FairyGUI.getOpenUIList().flatMap((window) => (window.contains(button) ? [] : readIn(window)));
  const inView = read.map(({ x, y, width: wide, height: high }) => {
    const [start, end] = [parent!.fromStage(x, y), parent!.fromStage(x + wide, y + high)];
    return { ...start, width: end.x - start.x, height: end.y - start.y };
  });
  const covered = ({ x, y }: Point) => {
    const plate = { x, y: y + rim, width, height: height - 2 * rim };
    const sum = (rects: readonly Rect[]) => rects.reduce((area, rect) => area + shared(plate, rect), 0);
    return sum(inView) + 100 * sum(inUse);
  };
  const [best] = places(MyGame.inst.stageHeight)
    .map((place) => ({ place, area: covered(place) }))
    .sort((one, other) => one.area - other.area);
  button.setPosition(best!.place.x, best!.place.y);
}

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
