/*
 * Draws a single picture, a bag on a steel disc with a dashed rim, as SVG text.
 */
import { ground } from "#assets/art/colors.ts";
import { at, circle, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { signs } from "#assets/art/signs.ts";

/** A bag that waits to be filled. */
function emptyBag(): Picture {
  // Called twice: the dark copy comes first and 5 lower, so it looks like a shadow.
  const sign = (color: string, y: number) => at(54, 50 + y, stroke(signs.bag, color, 3.4), 2.3);
  const svg = `${circle(110, 110, 104, ground.steel, 'opacity=".75"')}${circle(110, 110, 104, "none", `stroke="${ground.line}" stroke-width="3" stroke-dasharray="12 9"`)}
    ${sign(ground.ink, 5)}${sign("#7f9fd6", 0)}`;
  return { svg, width: 220, height: 220 };
}

export const pictures: Pictures = { emptyBag: emptyBag() };
