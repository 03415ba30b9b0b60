import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Point, Rect } from "#engine/geometry.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { coveredBelow, sumOf } from "./covered.ts";

/**
 * The possible positions: below the currencies, at the bottom beside the window's title, and at the sides. If several
 * are equally good, the first one is used.
 */
const places = (stageHeight: number): Point[] => [
  { x: 270, y: 68 },
  { x: 530, y: 68 },
  { x: 530, y: stageHeight - 98 },
  { x: 330, y: stageHeight - 98 },
  { x: 4, y: 560 },
  { x: 536, y: 560 },
];

/** How far the button's component reaches beyond its visible part, above and below. */
const rim = 6;

/**
 * Places the button for skipping a lesson. It covers as little text as possible, and nothing that the player has to
 * use.
 */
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
