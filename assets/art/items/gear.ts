/*
 * Draws equipment as strings of SVG marks, one function for each thing. Every function takes a
 * colour and derives its shades and highlights from it, while metal, gold and glowing parts mostly
 * keep fixed colours. The marks are painted in the order of the string: first the whole shape,
 * then a darker copy of its right or lower part, then details on top. Moving an outline therefore
 * means moving the matching edge of its shade as well.
 */
import { darker, gold, lighter, mix } from "../colors.ts";
import { circle, path, stroke } from "../marks.ts";

/** Equipment and its parts, on 96 × 96, each in any colour. */

const steel = "#dfe8f7";
/**
 * Steel, its shade and iron don't follow the given colour, so a thing in another quality keeps its
 * metal parts.
 */
const steelShade = "#93a6cc";
const iron = "#4d5f88";

/**
 * Drawn level and then turned by 32 degrees against the clock around the centre, which lifts the
 * muzzle to the upper right.
 */
export const rifle = (color: string) =>
  `<g transform="rotate(-32 48 48)">${path("M2 44 L22 38 H64 V54 H26 L6 62z", color)}${path("M26 47 H64 V54 H26 L6 62 L5 56z", darker(color))}${path("M62 41 H94 V49 H62z", iron)}${path("M88 38 h7 v14 h-7z", steel)}
  ${path("M30 54 H42 L38 72 H27z", iron)}${path("M50 54 H60 L58 74 H48z", mix(color, iron, 0.5))}<rect x="30" y="28" width="30" height="9" rx="3" fill="${iron}"/>${path("M36 28 h8 v9 h-8z", "#4fd2ff")}${stroke("M28 42 H58", lighter(color, 0.5), 3)}</g>`;

/**
 * Drawn upright from -18 to 102, which is longer than the picture. Transforms apply from right to
 * left: turn by 45 degrees, shrink, then move. The tip at 48 -18 thus ends near 85 9, within the
 * 96 units.
 */
export const blade = (color: string) =>
  `<g transform="translate(2 8) scale(.88) rotate(45 48 48)">${path("M40 -6 L48 -18 L56 -6 V58 H40z", steel)}${path("M48 -18 L56 -6 V58 H48z", steelShade)}${path("M26 56 H70 V67 H26z", gold.light)}${path("M48 56 H70 V67 H48z", gold.dark)}${path("M42 67 H54 V90 H42z", color)}${path("M48 67 H54 V90 H48z", darker(color))}${circle(48, 94, 8, gold.light)}${circle(48, 61.5, 6, color)}</g>`;

export const helmet = (color: string) =>
  `${path("M10 62 Q8 12 48 12 Q88 12 86 62 V74 H66 V54 H32 V74 H10z", color)}${path("M62 14 Q88 20 86 62 V74 H66 V54 H62z", darker(color))}${path("M32 54 H66 V74 L60 80 H38 L32 74z", "#16223a")}
  ${stroke("M36 62 H62", "#4fd2ff", 5)}${path("M42 10 H54 V54 H42z", gold.light)}${path("M49 10 H54 V54 H49z", gold.dark)}${stroke("M20 44 Q22 28 33 23", "#fff", 5, 'opacity=".6"')}${path("M8 68 H34 V80 H8z M64 68 H88 V80 H64z", darker(color, 0.4))}`;

/**
 * The gold collar starts with the same curve as the neckline of the body, so both have to change
 * together.
 */
export const armor = (color: string) =>
  `${path("M30 10 Q48 26 66 10 L88 22 L82 46 L74 42 V86 H22 V42 L14 46 L8 22z", color)}${path("M66 10 L88 22 L82 46 L74 42 V86 H52 V24 Q60 18 66 10z", darker(color, 0.25))}
  ${path("M30 10 Q48 26 66 10 L70 12 Q48 40 26 12z", gold.light)}${path("M32 40 H47 V58 H34z M49 40 H64 L62 58 H49z", lighter(color, 0.3))}${path("M22 70 H74 V79 H22z", gold.dark)}${path("M42 67 H54 V82 H42z", gold.edge)}${stroke("M16 27 L26 21", "#fff", 4, 'opacity=".6"')}`;

export const boots = (color: string) =>
  `${path("M40 10 H66 V46 L86 60 V76 H42z", darker(color, 0.35))}${path("M18 12 H48 V52 L74 64 Q80 68 80 78 H18z", color)}${path("M36 12 H48 V52 L74 64 Q80 68 80 78 H60 Q40 66 36 12z", darker(color, 0.22))}${path("M14 78 H82 V88 H14z", iron)}${path("M14 12 H52 V24 H14z", gold.light)}${path("M38 12 H52 V24 H38z", gold.dark)}${stroke("M24 36 H42 M24 47 H44", lighter(color, 0.5), 4)}`;

/**
 * The coloured spokes start where the dark circle ends: 48 - 23 = 25 for the upper one. Another
 * radius needs other spokes.
 */
export const core = (color: string) =>
  `${path("M48 6 L84 27 V69 L48 90 L12 69 V27z", iron)}${path("M48 6 L84 27 V69 L48 90z", darker(iron))}${stroke("M48 12 L79 30 V66 L48 84 L17 66 V30z", steelShade, 4)}${circle(48, 48, 23, darker(color, 0.5))}${circle(48, 48, 18, color)}${circle(48, 48, 10, lighter(color, 0.55))}
  ${circle(42, 41, 4, "#fff")}${stroke("M48 25 V12 M68 60 L79 66 M28 60 L17 66", color, 4)}`;

/**
 * The pins come first and reach 4 units under the body, from 16 to 20 at the top, so no gap shows
 * where they enter.
 */
export const chip = (color: string) =>
  `${stroke("M32 20 V6 M48 20 V6 M64 20 V6 M32 90 V76 M48 90 V76 M64 90 V76 M20 32 H6 M20 48 H6 M20 64 H6 M90 32 H76 M90 48 H76 M90 64 H76", gold.light, 6)}<rect x="16" y="16" width="64" height="64" rx="9" fill="${darker(color, 0.55)}"/><rect x="26" y="26" width="44" height="44" rx="6" fill="${color}"/>
  ${path("M60 26 h4 q6 0 6 6 V64 q0 6 -6 6 h-4z", darker(color))}${stroke("M36 36 H46 V46 H56 V58", "#fff", 4, 'opacity=".85"')}${circle(36, 36, 4, "#fff")}${circle(56, 58, 4, "#fff")}`;

/**
 * SVG leaves out an arc that ends exactly where it starts. The band therefore ends .1 further
 * right, and z closes the rest. The stone comes later and covers that place.
 */
export const ring = (color: string) =>
  `${stroke("M48 40 a24 22 0 1 0 .1 0z", gold.dark, 10)}${stroke("M30 48 a24 22 0 0 0 -5 22", gold.edge, 5)}${path("M32 10 H64 L74 24 L48 46 L22 24z", color)}${path("M32 10 H48 L38 24 H22z", lighter(color, 0.5))}${path("M64 10 L74 24 L48 46 L58 24z", darker(color))}${path("M38 24 H58 L48 46z", lighter(color, 0.2))}`;

/**
 * Drawn upright down to 116, then turned, shrunk and moved like the blade, so its lower tip ends
 * near 7 87.
 */
export const shovel = (color: string) =>
  `<g transform="translate(7 9) scale(.81) rotate(45 48 48)">${stroke("M32 -3 H64 L48 18z", "#b57440", 8)}${path("M42 14 H54 V62 H42z", "#b57440")}${path("M49 18 H54 V62 H49z", "#85522a")}${path("M22 58 H74 V82 Q72 102 48 116 Q24 102 22 82z", color)}${path("M48 58 H74 V82 Q72 102 48 116z", darker(color))}
  ${path("M39 44 H57 V64 L48 76 L39 64z", gold.light)}${path("M48 44 H57 V64 L48 76z", gold.dark)}${stroke("M30 68 V82 Q31 90 36 95", "#fff", 5, 'opacity=".7"')}</g>`;

/**
 * The spark reaches x 101, beyond the edge. Scaled by .92 and moved by 2, that becomes about 95.
 */
export const bomb = (color: string) =>
  `<g transform="translate(2 6) scale(.92)">${circle(44, 56, 33, darker(color, 0.2))}${path("M56 26 a33 33 0 0 1 -30 58 Q66 82 56 26z", darker(color, 0.5))}${path("M52 18 L68 10 L76 26 L60 34z", steelShade)}${stroke("M70 16 Q80 4 90 14", "#c9a067", 5)}${path("M90 4 l3 8 8 2 -7 5 1 9 -7 -6 -8 3 3 -8 -5 -7 8 0z", "#ffb938")}${stroke("M20 52 Q23 38 34 34", "#fff", 6, 'opacity=".6"')}</g>`;
