/*
 * Draws ten square frames as SVG, each from one base colour, an ornament and an optional crest.
 * `headFrame` derives a light and a dark shade, passes them to the chosen function in `ornaments`,
 * and stacks the result in a fixed order: ornament, rings, crest. Most ornaments describe only the
 * left side, and `mirrored` adds the right one. All coordinates share the same square of 132
 * units.
 */
import { darker, lighter } from "#assets/art/colors.ts";
import { at, circle, down, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

/**
 * The frames around players' heads. The head in the middle has 92 pixels, and there is room for ornaments around it.
 */

const size = 132;
/**
 * The space between the picture's border and the head: 20 + 92 + 20 gives the `size` of 132.
 */
const edge = 20;
const ink = "#0a1020";

type Ornament = "none" | "studs" | "laurel" | "wings" | "flames" | "thorns" | "gears";

/** The decoration on both sides. It is moved some pixels towards the head, because names are beside it. */
function mirrored(marks: string, closer = 6): string {
  // The shift happens before the mirroring, so both sides move inwards. With `closer` 6, a point
  // at x 17 lands at 23 on the left and at 132 - 23 = 109 on the right.
  const side = `<g transform="translate(${closer} 0)">${marks}</g>`;
  return `${side}<g transform="translate(${size} 0) scale(-1 1)">${side}</g>`;
}

const ornaments: Record<Ornament, (light: string, dark: string) => string> = {
  none: () => "",
  // The studs pass 0 for `closer`, because they are already centred on the ring's corners.
  studs: (light, dark) =>
    mirrored(
      [edge + 2, size - edge - 4]
        .map(
          (y) =>
            circle(edge + 2, y, 8, ink) + circle(edge + 2, y, 6, dark) + circle(edge + 1, y - 1.5, 3, light),
        )
        .join(""),
      0,
    ),
  laurel: (light, dark) =>
    mirrored(
      Array.from({ length: 6 }, (_, index) => {
        const y = 104 - index * 14;
        // The sine bends the branch outwards in the middle: x is 17 for the first and last leaf,
        // but about 11.3 for the third.
        const x = 17 - Math.sin((index / 5) * Math.PI) * 6;
        const leaf = "M0 0 Q-15 -5 -13 -18 Q0 -14 0 0z";
        // The leaf is drawn twice, first in ink with a stroke and then in colour, which leaves an
        // outline. Its stem is at 0 0, so `at` places the stem.
        return at(
          x + 3,
          y,
          `${path(leaf, ink, `stroke="${ink}" stroke-width="3"`)}${path(leaf, index % 2 ? dark : light)}`,
        );
      }).join(""),
    ),
  wings: (light, dark) =>
    mirrored(
      [0, 1, 2]
        .map((index) => {
          const feather = `M24 ${44 + index * 15} Q6 ${40 + index * 14} 1 ${20 + index * 17} Q20 ${22 + index * 15} 28 ${32 + index * 13}z`;
          return path(feather, index % 2 ? dark : light, `stroke="${ink}" stroke-width="2.5"`);
        })
        .join(""),
    ),
  flames: (light, dark) =>
    mirrored(
      `${path("M24 112 Q0 96 10 66 Q12 78 18 80 Q8 52 22 34 Q20 52 30 62 V112z", dark, `stroke="${ink}" stroke-width="2.5"`)}${path("M26 108 Q10 98 15 80 Q20 90 23 88 Q18 70 25 58 V108z", light)}`,
    ),
  thorns: (light, dark) =>
    mirrored(
      [30, 54, 78, 102]
        .map((y, index) =>
          path(
            `M24 ${y - 9} L4 ${y + (index % 2 ? 4 : -4)} L24 ${y + 7}z`,
            index % 2 ? light : dark,
            `stroke="${ink}" stroke-width="2.5"`,
          ),
        )
        .join(""),
    ),
  gears: (light, dark) =>
    mirrored(
      [32, 98]
        .map((y) =>
          at(
            18,
            y,
            `${path(starPath(0, 0, 17, 12, 8), ink)}${path(starPath(0, 0, 14.5, 10, 8), dark)}${circle(0, 0, 5, light)}`,
          ),
        )
        .join(""),
    ),
};

function headFrame(color: string, ornament: Ornament, crest?: Sign): Picture {
  const [light, dark] = [lighter(color, 0.5), darker(color, 0.25)];
  // The radius shrinks with the inset, which keeps the corners of all rings concentric.
  const ring = (inset: number, width: number, paint: string, more = "") =>
    `<rect x="${edge + inset}" y="${edge + inset}" width="${92 - 2 * inset}" height="${91 - 2 * inset}" rx="${17 - inset}" fill="none" stroke="${paint}" stroke-width="${width}" ${more}/>`;
  // The crest is centred on x 66, half of `size`. It is filled with the gradient `f`, so it
  // depends on the `defs` in `svg` below.
  const sign = crest
    ? `${path("M66 2 L86 14 V26 L66 40 L46 26 V14z", ink)}${path("M66 5 L83 15.5 V24.5 L66 36.5 L49 24.5 V15.5z", "url(#f)")}${at(54.5, 8.5, stroke(signs[crest], "#fff", 5.5), 0.48)}`
    : "";
  // The even-odd rule cuts a hole from 25 to 107 into the clip, so ornaments cannot cover the
  // head. The ink ring must come later: its stroke reaches from 17.5 to 27.5 and hides the cut at
  // 25.
  const svg = `<defs>${down("f", [0, light], [0.5, color], [1, dark])}<clipPath id="o"><path clip-rule="evenodd" d="M0 0H132V132H0zM25 25V107H107V25z"/></clipPath></defs><g clip-path="url(#o)">${ornaments[ornament](light, dark)}</g>
    ${ring(2.5, 10, ink)}${ring(2.5, 7, "url(#f)")}${ring(0.5, 1.5, "#fff", 'opacity=".55"')}${ring(6.5, 1.5, ink, 'opacity=".6"')}${sign}`;
  return { svg, width: size, height: size };
}

export const sheets: Sheets = {
  headFrames_png: {
    picframe_1_png: headFrame("#6f93d0", "none"),
    picframe_2_png: headFrame("#ffb52c", "studs", "vip"),
    picframe_3_png: headFrame("#ff9416", "laurel", "crown"),
    picframe_4_png: headFrame("#c3cede", "thorns", "cup"),
    picframe_5_png: headFrame("#ff5a4e", "flames", "fight"),
    picframe_6_png: headFrame("#4aa8ff", "wings", "guild"),
    picframe_7_png: headFrame("#b06cff", "wings", "planet"),
    picframe_8_png: headFrame("#55c878", "laurel", "leaf"),
    picframe_9_png: headFrame("#3cc8e8", "gears", "robot"),
    picframe_10_png: headFrame("#ff6ad5", "flames", "heart"),
  },
};
