/*
 * Draws the images of the smithy as SVG strings and gathers them under the names by which the
 * views load them. The larger shapes are drawn here, and the signs come from the shared helpers.
 * The drawn shapes have the same width and height as the boxes in which the views place them, so a
 * change of size here needs the same change there. The ring is computed from angles.
 */
import { gold, magic } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { around, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

const light = "#eaf1ff";

/** The circle of runes between the medals. */
function ring(): Picture {
  // Forty strokes, 9 degrees apart, that are joined into one path further down.
  const marks = Array.from({ length: 40 }, (_, index) => {
    const turn = (2 * Math.PI * index) / 40;
    // Gives the point at a distance from the center 250, 250, rounded to whole units, with angle 0
    // at the top.
    const point = (far: number) =>
      `${(250 + far * Math.sin(turn)).toFixed(0)} ${(250 - far * Math.cos(turn)).toFixed(0)}`;
    // Every eighth stroke is longer and reaches 240. These five lie at multiples of 72 degrees, in
    // line with the medals. Index 10, a quarter turn, gives M472 250L480 250.
    return `M${point(222)}L${point(index % 8 ? 230 : 240)}`;
  });
  const star = Array.from({ length: 5 }, (_, index) => {
    // Each step turns by two fifths of a circle, so the line skips one point each time and visits
    // them in the order 0, 2, 4, 1, 3. Steps of one fifth would draw a pentagon instead of a star.
    const turn = (4 * Math.PI * index) / 5;
    // The radius has to equal that of the slots in the refine view. Index 1 gives 372 418; with
    // the ring placed at 70, 202 this is 442, 620, the middle of itemRefine2.
    return `${(250 + 208 * Math.sin(turn)).toFixed(0)} ${(250 - 208 * Math.cos(turn)).toFixed(0)}`;
  });
  const svg = `<defs>${around("g", [0.5, 0.5, 0.5], [0, magic, 0.55], [0.55, "#140d2c", 0.75], [0.98, "#140d2c", 0.6], [1, magic, 0])}</defs>
    ${circle(250, 250, 248, "url(#g)")}${circle(250, 250, 208, "none", `stroke="${magic}" stroke-width="4" opacity=".8"`)}
    ${stroke(marks.join(""), "#d9c2ff", 3, 'opacity=".7"')}${stroke(`M${star.join("L")}z`, magic, 3.5, 'opacity=".55"')}${circle(250, 250, 118, "#120c26", `stroke="#d9c2ff" stroke-width="3"`)}`;
  return { svg, width: 500, height: 500 };
}

/** A dial with places for four signs. */
const dial: Picture = {
  svg: `<defs>${down("d", [0, "#5b719f"], [1, "#1b2a45"])}</defs>
    ${circle(88, 92, 85, "#000", 'opacity=".45"')}${circle(88, 88, 84, "url(#d)", 'stroke="#8fa9d8" stroke-width="4"')}${circle(88, 88, 76, "#0f1930", 'stroke="#0b1220" stroke-width="3"')}
    ${stroke("M47 47 L54 54 M129 47 L122 54 M47 129 L54 122 M129 129 L122 122", "#5a77ab", 5)}`,
  width: 176,
  height: 178,
};

/** The hand of the dial. It points upwards, to the first sign. */
const hand: Picture = {
  svg: `<defs>${down("h", [0, gold.light], [1, gold.dark])}</defs>${path("M40 2 L54 26 H46 V44 H34 V26 H26z", "url(#h)", 'stroke="#3a1c00" stroke-width="2.5" stroke-linejoin="round"')}${circle(40, 40, 12, "url(#h)", 'stroke="#3a1c00" stroke-width="2.5"')}`,
  width: 80,
  height: 80,
};

const slot: Picture = {
  svg: `<defs>${around("s", [0.5, 0.45, 0.6], [0, "#3a2c66"], [1, "#120c26"])}</defs>${circle(58, 61, 55, "#000", 'opacity=".45"')}${circle(58, 57, 54, "url(#s)", 'stroke="#c9a6ff" stroke-width="4"')}`,
  width: 116,
  height: 116,
};

/**
 * The light fades to zero opacity at the rim, so the circle shows no hard edge.
 */
const shine: Picture = {
  svg: `<defs>${around("h", [0.5, 0.5, 0.5], [0, gold.light, 0.95], [0.5, gold.light, 0.4], [1, gold.light, 0])}</defs>${circle(68, 68, 68, "url(#h)")}`,
  width: 136,
  height: 136,
};

/**
 * Some views build names such as Smithy/sword from a prefix and a sign, so a search for the full
 * name misses those uses.
 */
export const pictures: Pictures = {
  ring: ring(),
  dial,
  hand,
  slot,
  shine,
  noMedal: emptySign("medal"),

  sword: sign("sword", light, 5),
  boots: sign("boots", light, 5),
  armor: sign("armor", light, 5),
  helmet: sign("helmet", light, 5),

  /** The arrow between the present values and the next ones. */
  arrowSteel: sign("next", "#9fb4d6", 6),
  arrow: {
    svg: `${path("M4 24 H50 V8 L84 31 L50 54 V38 H4z", "#0b1220", 'opacity=".6" transform="translate(0 3)"')}${path("M4 24 H50 V8 L84 31 L50 54 V38 H4z", gold.light)}`,
    width: 88,
    height: 60,
  },
};
