/*
 * Builds the SVG pictures for the result screens, which layouts find by folder and key, such as
 * "FightSettlement/beams". The rays are calculated, and the other pictures are put together from
 * shared shapes and signs.
 */
import { bad, energy, gold } from "#assets/art/colors.ts";
import { around, circle, path, starPath } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { panel } from "#assets/art/plates.ts";
import { coloredSign } from "#assets/art/emblems.ts";
import { sign } from "#assets/art/signs.ts";
import { star } from "#assets/art/stars.ts";

/** Wide rays behind the sign of a victory. */
function beams(): Picture {
  const size = 512;
  const middle = size / 2;
  // Twelve triangles that start at the centre, one every 30 degrees. Each is 0.24 radians wide,
  // about 14 degrees, so the gaps are slightly wider than the rays.
  const rays = Array.from({ length: 12 }, (_, index) => {
    const turn = (Math.PI * 2 * index) / 12;
    // Angles run clockwise from the top, because y grows downwards in SVG: 0 gives "256.0 0.0",
    // and a quarter turn gives "512.0 256.0".
    const end = (angle: number) =>
      `${(middle + middle * Math.sin(angle)).toFixed(1)} ${(middle - middle * Math.cos(angle)).toFixed(1)}`;
    return `M${middle} ${middle}L${end(turn - 0.12)} ${end(turn + 0.12)}z`;
  });
  // With userSpaceOnUse the gradient is measured in picture units, so the rays fade to nothing
  // exactly at their tips, 256 from the centre.
  const fade = `<radialGradient id="b" gradientUnits="userSpaceOnUse" cx="${middle}" cy="${middle}" r="${middle}"><stop offset=".1" stop-color="${gold.edge}" stop-opacity=".75"/><stop offset="1" stop-color="${gold.light}" stop-opacity="0"/></radialGradient>`;
  return { svg: `<defs>${fade}</defs>${path(rays.join(""), "url(#b)")}`, width: size, height: size };
}

/** White light that is coloured where it is used. */
const glow: Picture = {
  svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#fff", 0.85], [0.5, "#fff", 0.32], [1, "#fff", 0])}</defs>${circle(100, 100, 100, "url(#g)")}`,
  width: 200,
  height: 200,
};

const scrap = (marks: string): Picture => ({ svg: marks, width: 20, height: 20 });

/**
 * The numbers of scrap0 to scrap3 must stay without gaps, because Scraps picks its picture by
 * index % 4.
 */
export const pictures: Pictures = {
  beams: beams(),
  glow,
  scrap0: scrap(`<rect x="5" y="2" width="10" height="16" rx="2" fill="${gold.light}"/>`),
  scrap1: scrap(`<rect x="3" y="6" width="14" height="8" rx="2" fill="${energy}"/>`),
  scrap2: scrap(path(starPath(10, 10, 10), gold.edge)),
  scrap3: scrap(`<rect x="4" y="4" width="12" height="12" rx="6" fill="${bad}"/>`),
  ash: scrap(circle(10, 10, 5, "#8fa6d0", 'opacity=".7"')),
  cold: panel({ line: "#5d7099" }),
  crown: coloredSign("crown", gold.light),
  starOn: star("gold"),
  starOff: star("empty"),
  heroes: sign("heroes", gold.light, 4),
  smithy: sign("smithy", gold.light, 4),
  ticket: sign("ticket", gold.light, 4),
};
