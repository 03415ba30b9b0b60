/*
 * Draws the pictures which the layouts of this folder name as "LoadingUI/" plus a key.
 */
import { bad, energy, gold, good, lighter } from "#assets/art/colors.ts";
import { circle, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { flag } from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";

/** A ring that turns while the game is busy. */
const ring: Picture = {
  svg:
    circle(48, 48, 36, "none", 'stroke="#0b1220" stroke-width="12" opacity=".5"') +
    stroke("M48 12 A36 36 0 0 1 84 48", gold.light, 9) +
    stroke("M48 84 A36 36 0 0 1 12 48", lighter(energy, 0.1), 9),
  width: 96,
  height: 96,
};

/**
 * The four flag keys must match the pages of `state` in ServerItem, which builds picture names
 * from them.
 */
export const pictures: Pictures = {
  ring,
  offline: sign("warning", gold.light),
  fresh: flag(energy),
  normal: flag(good),
  busy: flag(gold.dark),
  maintenance: flag(bad),
  role: sign("hero", gold.light),
  current: sign("pin", good),
};
