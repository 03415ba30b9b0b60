/*
 * Draws the signs and the glow for the weapon and core screens; the ring of the glow has radius 63
 * and stroke 4, so it reaches 65 and stays inside the disc of 72.
 */
import { energy, gold } from "#assets/art/colors.ts";
import { around, circle } from "#assets/art/marks.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  core: sign("core", gold.light, 5),
  rebuild: sign("refresh", "#ffffff", 5),
  arrow: sign("next", gold.light, 6),
  coreGlow: {
    svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0.5, gold.light, 0.9], [0.8, energy, 0.35], [1, energy, 0])}</defs>${circle(72, 72, 72, "url(#g)")}${circle(72, 72, 63, "none", `stroke="${gold.light}" stroke-width="4"`)}`,
    width: 144,
    height: 144,
  },
};
