/*
 * Draws the thrones and the small signs of the throne windows. One function draws every throne,
 * and the colour passed in is the sole difference between ranks; frame, glow and steps are mixed
 * from it.
 */
import { gold, lighter, mix, qualityColors } from "#assets/art/colors.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { sign, signs } from "#assets/art/signs.ts";

/** The colours of the thrones, from the highest rank to the lowest. */
const colors = [gold.light, qualityColors[4], qualityColors[3], qualityColors[2]] as const;

/** A throne from the front: a high back with a crown, arms, and the steps before it. */
function throne(color: string): Picture {
  // The bright outline comes from the rank's colour, so it stays visible against the darker mixes
  // that fill the shapes.
  const edge = lighter(color, 0.35);
  // SVG paints in the order of the text, so the glow comes first and the steps last, over the feet
  // of the arms. The crown is drawn twice: a dark stroke of 9 under a bright one of 5 leaves a
  // dark rim of 2 on each side.
  const svg = `<defs>${down("b", [0, mix(color, "#1b2a45", 0.25)], [1, mix(color, "#0e172b", 0.72)])}${around("g", [0.5, 0.4, 0.6], [0, color, 0.5], [1, color, 0])}${down("s", [0, mix(color, "#2a3a5e", 0.6)], [1, "#141d33"])}</defs>
    ${circle(130, 110, 120, "url(#g)")}
    ${path("M70 210 V74 Q70 28 130 14 Q190 28 190 74 V210z", "url(#b)", `stroke="${edge}" stroke-width="5" stroke-linejoin="round"`)}
    ${path("M88 196 V82 Q90 50 130 40 Q170 50 172 82 V196z", "#0e172b", 'opacity=".45"')}
    ${at(106, -8, stroke(signs.crown, "#0b1220", 9))}${at(106, -8, stroke(signs.crown, edge, 5))}
    ${path("M44 146 H78 V214 H44z M182 146 H216 V214 H182z", mix(color, "#16223a", 0.45), `stroke="${edge}" stroke-width="4" stroke-linejoin="round"`)}
    ${path("M32 210 H228 L244 236 H16z", "url(#s)", `stroke="${edge}" stroke-width="3"`)}${path("M16 236 H244 L258 264 H2z", "url(#s)", `stroke="${mix(edge, "#101a2e", 0.4)}" stroke-width="3"`)}`;
  // The same size as the `throne` loaders in the layouts, 260 by 268, so one unit of the drawing
  // is one unit on the screen.
  return { svg, width: 260, height: 268 };
}

/**
 * The index counts from 0 and the names from 1, so `gold.light` makes `throne1` and the fourth
 * colour `throne4`. Reordering `colors` changes the look of the ranks.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(colors.map((color, index) => [`throne${index + 1}`, throne(color)])),
  power: sign("fight", gold.light, 5.5),
  shield: sign("shield", "#8fc0ff", 5),
  lineup: sign("heroes", "#ffffff", 4.5),
  noRecord: emptySign("scroll"),
};
