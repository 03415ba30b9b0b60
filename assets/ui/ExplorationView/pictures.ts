/*
 * Draws the pictures for the exploration screen: the shade and the radar as SVG, the others as
 * common signs in their own colours.
 */
import { energy, ground } from "#assets/art/colors.ts";
import { down } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** Dark ground that makes the buttons stand out from the land. */
const shade: Picture = {
  svg: `<defs>${down("f", [0, ground.ink, 0], [0.5, ground.ink, 0.75], [1, ground.ink, 0.9])}</defs><rect width="8" height="376" fill="url(#f)"/>`,
  width: 8,
  height: 376,
  slice: [3, 0, 3, 0],
};

/**
 * The cross ends at the middle of the rim: 80 − 76 = 4 and 80 + 76 = 156.
 */
const radar: Picture = {
  svg: `<circle cx="80" cy="80" r="76" fill="#0e2036" stroke="${energy}" stroke-width="5"/><g fill="none" stroke="${energy}" stroke-width="2" opacity=".6"><circle cx="80" cy="80" r="50"/><circle cx="80" cy="80" r="25"/><path d="M80 4 V156 M4 80 H156"/></g>`,
  width: 160,
  height: 160,
};

/**
 * The layouts use these keys in paths such as `ExplorationView/radar`.
 */
export const pictures: Pictures = {
  shade,
  radar,
  tavern: sign("task", "#ffd36a"),
  world: sign("planet", "#8fd4ff"),
  boss: sign("skull", "#ff9b8a"),
};
