/*
 * Draws the pictures of the battlefield in its two basic colors: plates and shades that layouts
 * stretch, signs for buttons, and medals for the places. The medals are generated from the shared
 * rank colors, then merged with the fixed pictures under the names by which they are loaded.
 */
import { darker, lighter } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { at, circle, down, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign, signs } from "#assets/art/signs.ts";
import { rankColors } from "../common/ranks.ts";

/** The light of the battlefield: dusk with pale blue flames. */
const [flame, dusk] = ["#a8d8ff", "#141736"];

/**
 * The rounded corners reach about 16 inwards, so they lie within the slices of 20. Thus the plate
 * can be stretched to 424 by 194 or 524 by 90 without deforming them.
 */
const clear: Picture = {
  svg: `<defs>${down("p", [0, "#2a2f60", 0.82], [1, dusk, 0.86])}</defs><rect x="1.5" y="1.5" width="61" height="61" rx="14" fill="url(#p)" stroke="${flame}" stroke-opacity=".5" stroke-width="2"/>`,
  width: 64,
  height: 64,
  slice: [20, 20, 20, 20],
};

/**
 * `top` and `bottom` are opacities. The color changes only from top to bottom, so 8 in width are
 * enough for a screen of 640.
 */
const shade = (top: number, bottom: number): Picture => ({
  svg: `<defs>${down("s", [0, dusk, top], [1, dusk, bottom])}</defs><rect width="8" height="160" fill="url(#s)"/>`,
  width: 8,
  height: 160,
  slice: [2, 0, 2, 0],
});

const line = { svg: `<rect width="4" height="2" fill="${flame}" opacity=".3"/>`, width: 4, height: 2 };

/**
 * The shadow's center is 3 lower than that of the disc, so it shows at the lower edge. The mark is
 * drawn last, on top of the inner ring.
 */
const medal = (color: string, mark: string): Picture => ({
  svg: `<defs>${down("m", [0, lighter(color, 0.35)], [1, darker(color, 0.2)])}</defs>${circle(32, 34, 28, "#000", 'opacity=".35"')}
    ${circle(32, 31, 27, "url(#m)", `stroke="${darker(color, 0.45)}" stroke-width="3"`)}${circle(32, 31, 20, "none", `stroke="${darker(color, 0.3)}" stroke-width="2"`)}${mark}`,
  width: 64,
  height: 64,
});

/**
 * Strokes for 1, 2 and 3. They run from 20 to 42 in height, around the center of the disc at 31.
 */
const numerals = [
  "M27 24L33 20V42",
  "M25 26Q26 20 32 20T39 27Q38 32 25 42H40",
  "M26 21H38L31 29Q39 29 39 35.5T25 40",
];

/**
 * Index 0 gives the name ending in 1 and the first numeral. There must be a numeral for each rank
 * color, because the `!` hides a missing one from the type check.
 */
const medals = Object.fromEntries(
  rankColors.map((color, index) => [
    `ui_icon_paihang_paiming_${index + 1}`,
    medal(color, stroke(numerals[index]!, "#2a1c10", 5)),
  ]),
);

/**
 * The gift on the lucky medal starts 17 to the left of and above the disc's center (32, 31), thus
 * at (15, 14).
 */
export const pictures: Pictures = {
  clear,
  shadeTop: shade(0.85, 0),
  shadeBottom: shade(0, 0.95),
  line,
  ranking: sign("crown", "#ffffff"),
  rewards: sign("gift", "#ffffff"),
  watch: sign("play", "#ffffff"),
  nobody: emptySign("fight"),
  ...medals,
  ui_icon_paihang_paiming_lucky: medal(
    "#5fd08a",
    at(32 - 17, 31 - 17, stroke(signs.gift, "#0d3a22", 5), 0.7),
  ),
};
