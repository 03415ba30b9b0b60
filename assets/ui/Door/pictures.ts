/*
 * Draws the two wings of a door and the round seal for its middle as SVG strings. Both wings come
 * from one function and differ only in where the golden edge lies.
 */
import { gold } from "#assets/art/colors.ts";
import { roundEmblem } from "#assets/art/emblems.ts";
import { at, circle } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/**
 * Size of the drawn wing, shared by the shapes, the edge position and the returned picture.
 */
const [width, height] = [330, 240];

/** A steel wing with rivets. The edge where it meets the other wing is golden. */
function wing(edge: number): Picture {
  // Six rivets: rows at 40 and 200, each with columns at 50, 165 and 280. The columns are
  // symmetric about the middle of the width, so the same pattern suits both wings.
  const rivets = [40, 200].map((y) => [50, 165, 280].map((x) => circle(x, y, 6, "#5c78a8")).join(""));
  const shine = `<linearGradient id="d"><stop stop-color="#1a2946"/><stop offset=".5" stop-color="#31497a"/><stop offset="1" stop-color="#1a2946"/></linearGradient>`;
  // SVG paints in document order, so the golden strip comes last and covers the ends of the dark
  // seams. The thin bright line begins 3 inside the strip of 12.
  const svg = `<defs>${shine}</defs><rect width="${width}" height="${height}" fill="url(#d)"/>
<path d="M0 80.5 H${width} M0 160.5 H${width}" stroke="#0f1a30" stroke-width="5"/>${rivets.join("")}
<rect x="${edge}" width="12" height="${height}" fill="${gold.dark}"/><rect x="${edge + 3}" width="4" height="${height}" fill="${gold.edge}"/>`;
  return { svg, width, height, slice: [20, 82, 20, 82] };
}

const seal = (): Picture => {
  const { svg } = roundEmblem("fight", gold.dark);
  // The dark disc has to come first in the string, or it would cover the emblem. Its radius of 98
  // leaves a margin of 2 in the 200 square.
  return { svg: circle(100, 100, 98, "#0b1220") + at(4, 4, svg, 3), width: 200, height: 200 };
};

/**
 * The left wing has its edge at 330 - 12 = 318 and the right wing at 0, so the golden strips face
 * each other when the door is closed.
 */
export const pictures: Pictures = { left: wing(width - 12), right: wing(0), seal: seal() };
