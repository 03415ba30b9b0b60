import { at } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The positions and sizes of the pieces in a heap. Larger amounts have more pieces, each a little smaller. */
const places = [
  [[0, 0, 1]],
  [
    [-18, 6, 0.78],
    [20, 10, 0.72],
  ],
  [
    [-26, 12, 0.66],
    [28, 12, 0.66],
    [0, -4, 0.86],
  ],
  [
    [-32, 14, 0.58],
    [34, 14, 0.58],
    [-16, -14, 0.62],
    [20, -14, 0.62],
    [2, 12, 0.8],
  ],
  [
    [0, -30, 0.52],
    [-26, -8, 0.56],
    [26, -8, 0.56],
    [-38, 20, 0.56],
    [38, 20, 0.56],
    [0, 16, 0.76],
  ],
  [
    [0, -38, 0.5],
    [-20, -20, 0.52],
    [20, -20, 0.52],
    [-36, 2, 0.54],
    [36, 2, 0.54],
    [0, 0, 0.6],
    [-42, 28, 0.56],
    [42, 28, 0.56],
    [-14, 26, 0.64],
    [16, 28, 0.68],
  ],
] as const;

/** The heaps for amounts that are sold, each on 120 × 120. */
export const piles = ({ svg, width, height }: Picture, count: number): Picture[] =>
  places.slice(0, count).map((pieces) => {
    const marks = pieces.map(([x, y, scale]) =>
      at(x - (width * scale) / 2, y - (height * scale) / 2, svg, scale),
    );
    // The largest heaps are drawn smaller, so that they fit.
    const reach = Math.max(
      ...pieces.flatMap(([x, y, scale]) => [
        Math.abs(x) + (width * scale) / 2,
        Math.abs(y) + (height * scale) / 2,
      ]),
    );
    return { svg: at(60, 60, marks.join(""), Math.min(1, 60 / reach)), width: 120, height: 120 };
  });
