/*
 * Draws the backdrop of the recruitment window at 556 by 386, the size of the `scene` that shows
 * it.
 */
import { around, path, starPath } from "#assets/art/marks.ts";
import type { Pictures } from "#assets/art/picture.ts";

/**
 * Each entry is x, y and size; a size of 9 gives 2.7 as the star's second radius.
 */
const sky = [
  [60, 60, 9],
  [250, 40, 6],
  [290, 150, 8],
  [40, 190, 6],
  [520, 60, 7],
  [480, 330, 6],
] as const;

export const pictures: Pictures = {
  stage: {
    svg: `<defs>${around("s", [0.26, 0.6, 0.8], [0, "#6d7fe0"], [0.5, "#33408f"], [1, "#151d44"])}</defs><rect x="1.5" y="1.5" width="553" height="383" rx="18" fill="url(#s)" stroke="#5a74b8" stroke-width="3"/>${sky.map(([x, y, size]) => path(starPath(x, y, size, size * 0.3, 4), "#fff", 'opacity=".5"')).join("")}`,
    width: 556,
    height: 386,
  },
};
