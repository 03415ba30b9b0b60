/*
 * Builds six pictures of a hooded figure with a question mark sign, one for each number of stars,
 * and files them in a sheet under names like "hero_5_png". The star count picks the colour, from
 * which the cloth, the face and the background are mixed.
 */
import { mix, qualityColors } from "#assets/art/colors.ts";
import { around, at, circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { signs } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

/** A person in a hood, which means "any hero with this many stars". */
function stranger(color: string): Picture {
  // Both tones derive from the one colour, so a new quality colour needs no further changes here.
  // `stars - 1` below turns the count into an index: 1 star reads entry 0.
  const [cloth, dark] = [mix(color, "#22345a", 0.45), mix(color, "#0d1526", 0.75)];
  const svg = `<defs>${around("b", [0.5, 0.4, 0.75], [0, mix(color, "#22345a", 0.2)], [0.6, mix(color, "#16223a", 0.65)], [1, "#0f182b"])}</defs><rect width="128" height="128" fill="url(#b)"/>
    ${path("M8 128 Q10 96 44 88 H84 Q118 96 120 128z", cloth)}${path("M64 12 Q104 16 102 62 Q100 92 64 104 Q28 92 26 62 Q24 16 64 12z", cloth)}
    ${path("M64 26 Q90 30 89 62 Q86 86 64 94 Q42 86 39 62 Q38 30 64 26z", dark)}${circle(64, 60, 27, color, 'opacity=".18"')}${at(35, 31, stroke(signs.help, "#fff6dc", 5.5), 1.2)}`;
  return { svg, width: 128, height: 128 };
}

/** Any hero of five stars, like "hero_5". */
export const sheets: Sheets = {
  anyHero_png: Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((stars) => [`hero_${stars}_png`, stranger(qualityColors[stars - 1])]),
  ),
};
