import { gold, good } from "#assets/art/colors.ts";
import { around, circle, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { blackHole, planet, ship } from "#assets/art/planets.ts";
import { sign } from "#assets/art/signs.ts";
import { canReach, planetKinds, widthOf } from "#declarations/planets.ts";
import { middleOf, rowHeight, rowNumbers, rowWidth, waysOf } from "./places.ts";

const placesOf = (row: number) => Array.from({ length: widthOf(row) }, (_, place) => place);

/** The distance between the middle of a planet and the beginning of its routes. */
const besidePlanet = 62;

/**
 * The halves of the routes that lie in a row: from each planet halfway to the planets that can be reached from it, and
 * to those from which it can be reached.
 */
function ways(row: number): Picture {
  const lines = rowNumbers.flatMap((other) =>
    placesOf(row).flatMap((place) =>
      placesOf(other)
        .filter((next) => canReach(row, place, other, next) || canReach(other, next, row, place))
        .map((next) => {
          const [from, to] = [middleOf(row, place), middleOf(other, next)];
          const [x, y] = [(to - from) / 2, (other > row ? -rowHeight : rowHeight) / 2];
          const start = besidePlanet / Math.hypot(x, y);
          return `M${from + start * x} ${rowHeight / 2 + start * y}L${from + x} ${rowHeight / 2 + y}`;
        }),
    ),
  );
  const svg = stroke(lines.join(""), "#8fb8ff", 4.5, 'stroke-dasharray="1 14" opacity=".7"');
  return { svg, width: rowWidth, height: rowHeight };
}

const halo = (color: string): Picture => ({
  svg: `<defs>${around("h", [0.5, 0.5, 0.5], [0.58, color, 0], [0.72, color, 0.8], [0.78, color, 0.3], [1, color, 0])}</defs>${circle(80, 80, 80, "url(#h)")}`,
  width: 160,
  height: 160,
});

export const pictures: Pictures = {
  ...Object.fromEntries(
    Array.from({ length: planetKinds }, (_, kind) => [`ui_xqdz_qt${kind + 1}`, planet(kind)]),
  ),
  ...Object.fromEntries(rowNumbers.map((row) => [waysOf(row), ways(row)])),
  ship,
  hole: blackHole(),
  near: halo(gold.light),
  check: sign("check", good, 7),
  flag: sign("flag", gold.light, 5),
};
