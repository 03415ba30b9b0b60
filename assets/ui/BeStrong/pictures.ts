/*
 * Supplies two drawn pictures by name: a check sign, and a round golden glow that fades out
 * towards its rim.
 */
import { gold, good } from "#assets/art/colors.ts";
import { around, circle } from "#assets/art/marks.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  lit: sign("check", good, 8),
  glow: {
    svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0, gold.light, 0.9], [0.6, gold.light, 0.45], [1, gold.dark, 0])}</defs>${circle(66, 66, 66, "url(#g)")}`,
    width: 132,
    height: 132,
  },
};
