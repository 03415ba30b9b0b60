/*
 * Draws the glow and the three signs for the dialogs in tasks.ts, which ask for them by these
 * keys.
 */
import { around, path } from "#assets/art/marks.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  light: {
    svg: `<defs>${around("l", [0.5, 0.5, 0.5], [0, "#ffd36a", 0.7], [1, "#ffb13a", 0])}</defs>${path("M0 0H260V180H0z", "url(#l)")}`,
    width: 260,
    height: 180,
  },
  bell: sign("bell", "#ffe1a0"),
  star: sign("star", "#ffe1a0"),
  ticket: sign("ticket", "#ffe1a0"),
};
