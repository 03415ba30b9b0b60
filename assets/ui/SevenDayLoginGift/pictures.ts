/*
 * Draws the glowing stage behind the hero, with a few faint stars.
 */
import { around, path, starPath } from "#assets/art/marks.ts";
import type { Pictures } from "#assets/art/picture.ts";

/**
 * Each entry holds x, y and the outer radius of a four-pointed star; the inner radius is 0.3 of
 * it, so 9 gives 2.7.
 */
const stars = [
  [60, 54, 9],
  [240, 36, 6],
  [330, 150, 7],
  [46, 190, 6],
  [505, 60, 8],
  [476, 236, 6],
] as const;

/**
 * The rectangle is inset by 1.5, half its line width, so that the border is not cut off at the
 * edges.
 */
export const pictures: Pictures = {
  /** The place where the hero of the last day stands. */
  stage: {
    svg: `<defs>${around("s", [0.7, 0.55, 0.8], [0, "#e0863c"], [0.45, "#8a3f46"], [1, "#2a1a3c"])}</defs><rect x="1.5" y="1.5" width="553" height="267" rx="18" fill="url(#s)" stroke="#c98a4b" stroke-width="3"/>${stars.map(([x, y, size]) => path(starPath(x, y, size, size * 0.3, 4), "#fff", 'opacity=".5"')).join("")}`,
    width: 556,
    height: 270,
  },
};
