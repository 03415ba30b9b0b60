/*
 * Builds two pictures for each title while the module loads: a badge with an emblem on a ribbon,
 * and the title's name as lettering. Both have the same size, so the lettering fits when it is
 * laid over the badge without any offset. The loop at the end fills one object with both kinds,
 * and that object becomes the sheet.
 */
import { titles, type Title } from "#assets/tables/players/titles.ts";
import { darker, lighter, mix, qualityColors } from "#assets/art/colors.ts";
import { across, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

/**
 * The badges of players' titles. Each has a round emblem at the start of a ribbon. Higher qualities have more
 * decoration.
 */

const [width, height] = [188, 64];
const ink = "#0a1020";

const ribbon = "M30 16 H169 L182 34 L169 52 H30z";
/** The decoration behind the end of the ribbon, for higher qualities. */
const tails = "M150 12 H176 L187 27 L182 34 L187 41 L176 56 H150z";
const crown = "M15 18 L11 5 L21 11 L29 3 L37 11 L47 5 L43 18z";

/**
 * Has the same id as the plain gradient in badge, because the ribbon is filled with "r" whichever
 * of the two is defined.
 */
const colorful = across("r", [0, "#c2389a"], [0.5, "#7a35c8"], [1, "#2a62c8"]);

/**
 * Decoration adds up with quality: a small diamond from 2, golden tails and rim from 4, a crown
 * from 5, and the three-coloured ribbon at 6 only.
 */
function badge(sign: Sign, quality: number): Picture {
  const color = qualityColors[quality];
  const isRich = quality > 3;
  const rim = isRich ? "#ffe08a" : lighter(color, 0.55);
  const ground =
    quality === 6 ? colorful : across("r", [0, darker(color, 0.2)], [1, mix(color, "#101a2e", 0.72)]);
  // The second pass covers the middle of the wide dark line, so 1.5 units of ink remain outside
  // the coloured edge.
  const edged = (marks: string, paint: string, edge: string) =>
    path(marks, paint, `stroke="${ink}" stroke-width="5" stroke-linejoin="round"`) +
    path(marks, paint, `stroke="${edge}" stroke-width="2" stroke-linejoin="round"`);
  // The emblem's discs come after the ribbon and the crown, and so hide the ribbon's blunt start
  // and the crown's base.
  const svg = `<defs>${ground}${down("e", [0, lighter(color, 0.5)], [0.5, color], [1, darker(color, 0.35)])}${down("g", [0, "#ffe9a8"], [1, "#f08c1a"])}</defs>
    ${isRich ? edged(tails, "url(#g)", "#fff0c0") : ""}${path(ribbon, "#000", 'opacity=".4" transform="translate(0 3)"')}${edged(ribbon, "url(#r)", rim)}
    ${path("M60 18 H118 L96 50 H38z", "#fff", 'opacity=".09"')}${quality > 1 ? path("M163 34 l5 -6 l5 6 l-5 6z", rim) : ""}
    ${quality > 4 ? edged(crown, "url(#g)", "#fff0c0") : ""}
    ${circle(29, 38, 24.5, "#000", 'opacity=".35"')}${circle(29, 36, 25, ink)}${circle(29, 36, 22.5, rim)}${circle(29, 36, 19.5, "url(#e)")}
    ${at(15.5, 23.5, stroke(signs[sign], ink, 8.5, 'opacity=".55"'), 0.56)}${at(15.5, 22.5, stroke(signs[sign], "#fff", 5.6), 0.56)}`;
  return { svg, width, height };
}

/**
 * These are the only pictures with text. It lies on the badge, beside the emblem, and is the same wherever the title
 * is shown.
 */
function lettering({ name, quality }: Title): Picture {
  const font = `font-family="Noto Sans CJK SC, PingFang SC, Microsoft YaHei, sans-serif" font-weight="900" font-size="24" text-anchor="middle"`;
  // Short names are spaced wider to fill the ribbon. The spacing also follows the last letter,
  // which would push centred text to the left, so x moves by half a gap: 111.5 for a gap of 5.
  const gap = name.length < 4 ? 5 : 1.5;
  const svg = `<defs>${down("l", [0, "#ffffff"], [1, quality ? lighter(qualityColors[quality], 0.65) : "#e2eaf8"])}</defs>
    <text x="${109 + gap / 2}" y="42.6" letter-spacing="${gap}" ${font} fill="url(#l)" stroke="${ink}" stroke-width="5" stroke-linejoin="round" paint-order="stroke">${name}</text>`;
  return { svg, width, height };
}

const pictures: Pictures = {};
for (const title of titles) {
  pictures[`title_${title.id}_png`] = badge(title.sign, title.quality);
  pictures[`titleName_${title.id}_png`] = lettering(title);
}

export const sheets: Sheets = { titles_png: pictures };
