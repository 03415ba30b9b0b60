/*
 * Draws two small plates that can be stretched to larger sizes.
 */
import { gold, ground } from "#assets/art/colors.ts";
import type { Pictures } from "#assets/art/picture.ts";

/**
 * The rounded corners end 13 from the edge, within the slices of 14, so stretching leaves them
 * undistorted.
 */
const plate = (fill: string, line: string) =>
  `<rect x="1" y="1" width="46" height="46" rx="12" fill="${fill}" stroke="${line}" stroke-width="2"/>`;

export const pictures: Pictures = {
  panel: { svg: plate(ground.light, ground.line), width: 48, height: 48, slice: [14, 14, 14, 14] },
  gold: { svg: plate(gold.dark, gold.edge), width: 48, height: 48, slice: [14, 14, 14, 14] },
};
