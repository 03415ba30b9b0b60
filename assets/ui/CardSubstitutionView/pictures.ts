/*
 * Draws the page's light and the signs of its two side buttons.
 */
import { magic } from "#assets/art/colors.ts";
import { around, circle } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/**
 * The circle nearly touches top and bottom: 105 - 104 leaves 1 of the height.
 */
const light: Picture = {
  svg: `<defs>${around("l", [0.5, 0.5, 0.5], [0, magic, 0.55], [1, magic, 0])}</defs>${circle(115, 105, 104, "url(#l)")}`,
  width: 230,
  height: 210,
};

export const pictures: Pictures = {
  light,
  shop: sign("coins", "#ffd36a"),
  ticket: sign("ticket", "#ff9bd0"),
};
