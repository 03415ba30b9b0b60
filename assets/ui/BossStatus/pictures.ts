/*
 * Draws the boss bar's own pictures: a plate, a face card and a shield fill.
 */
import { bad } from "#assets/art/colors.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { barFill, card, panel } from "#assets/art/plates.ts";

export const pictures: Pictures = {
  plate: panel({ line: "#a8443a", round: 14 }),
  face: card(bad, "#5a2a2c"),
  shield: barFill("#dff2ff"),
};
