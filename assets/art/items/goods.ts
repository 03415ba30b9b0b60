/*
 * Draws the things of the bag as strings of SVG marks, which the caller wraps into pictures. Each
 * function derives its shades from one colour, and some also take a sign, which small centres on
 * the thing. Marks are painted in the order of the string, so shadows and rear parts come first,
 * then the main shape, its darker side, and highlights or signs at the end. Many outlines appear
 * twice, once whole and once as the shaded part, and the edges they share have to stay equal.
 */
import { darker, gold, lighter, mix } from "../colors.ts";
import { at, circle, path, starPath, stroke } from "../marks.ts";
import { type Sign, signs } from "../signs.ts";

/** Things in the bag, on 96 × 96, each in any colour. */

const paper = "#fff4dc";
const wood = "#9a6236";
/**
 * x and y are the middle of the sign. Half of its 48 units, scaled, is taken off to get the corner
 * that at needs: at 60, 48.5 with a scale of 0.6 that is 14.4, which gives 45.6, 34.1.
 */
const small = (sign: Sign, x: number, y: number, color: string, scale = 0.6) =>
  at(x - 24 * scale, y - 24 * scale, stroke(signs[sign], color, 5.5), scale);

export const ticket = (color: string, sign: Sign) => {
  // The arcs cut a notch into each short side. Their ends are 17 apart, just under the 18 of a
  // full diameter, so each notch is almost a half circle. Both run inwards because the outline
  // goes round with the clock and the arcs against it.
  const form = "M8 27 H88 V40 a9 9 0 0 0 0 17 V70 H8 V57 a9 9 0 0 0 0 -17z";
  // The same form is used for the shadow, 5 units lower, and for the ticket above it. The light
  // and dark bands end at 33 and start at 62, clear of the notches between 40 and 57, so they can
  // run straight across the full width.
  return `<g transform="rotate(-9 48 48)">${at(0, 5, path(form, darker(color, 0.5)))}${path(form, color)}${path("M8 27 H88 V33 H8z", lighter(color, 0.4))}
    ${path("M8 62 H88 V70 H8z", darker(color, 0.2))}${stroke("M30 33 V65", "#fff", 3.5, 'stroke-dasharray="1 8" opacity=".85"')}
    ${circle(60, 48.5, 17, darker(color, 0.3))}${small(sign, 60, 48.5, paper)}</g>`;
};

/**
 * The layers go from back to front: rear cover, pages, front cover, spine. The front cover ends at
 * 71 and the rear one at 84, and the pages show in the strip between them.
 */
export const book = (color: string, sign: Sign) =>
  `${path("M18 20 q0 -9 9 -9 H78 V84 H27 q-9 0 -9 -9z", darker(color, 0.45))}${path("M24 72 H76 V80 H27 q-5 0 -5 -4 q0 -4 5 -4z", paper)}${path("M24 76 H76 V80 H27 q-5 0 -5 -4z", "#d9c9a6")}
  ${path("M18 20 q0 -9 9 -9 H78 V71 H27 q-9 0 -9 7z", color)}${path("M18 20 q0 -9 9 -9 H32 V71 H27 q-9 0 -9 7z", darker(color, 0.28))}
  ${stroke("M38 17 H72", lighter(color, 0.45), 3)}${path("M62 71 h9 V92 l-4.5 -5 -4.5 5z", "#ff5a4e")}${small(sign, 55, 42, gold.light, 0.72)}`;

/**
 * The paper runs from 18 to 78. The rods come after it and cover 9 to 25 and 71 to 87, which hides
 * both of its ends. The sign has a darkened form of the colour to stand out on the paper.
 */
export const scroll = (color: string, sign: Sign) =>
  `<g transform="rotate(8 48 48)">${path("M22 18 H74 V78 H22z", paper)}${path("M60 18 H74 V78 H60z", "#eadbb8")}${small(sign, 47, 48, mix(color, "#1b2233", 0.2), 0.78)}
  <rect x="13" y="9" width="70" height="16" rx="8" fill="${color}"/><rect x="13" y="17" width="70" height="8" rx="4" fill="${darker(color)}"/>
  <rect x="13" y="71" width="70" height="16" rx="8" fill="${color}"/><rect x="13" y="79" width="70" height="8" rx="4" fill="${darker(color)}"/>
  ${path("M9 11 h9 v12 h-9z M78 11 h9 v12 h-9z M9 73 h9 v12 h-9z M78 73 h9 v12 h-9z", gold.light)}</g>`;

/**
 * The glass is translucent and comes first. The liquid stops at 84 while the bottle goes down to
 * 88, so a rim of glass stays visible around it. Bubbles and reflection have to follow the liquid,
 * or it would cover them.
 */
export const potion = (color: string) =>
  `${path("M38 18 H58 V34 Q82 42 80 64 Q77 88 48 88 Q19 88 16 64 Q14 42 38 34z", "#cfe2ff", 'opacity=".38"')}
  ${path("M19 58 Q34 50 48 57 Q64 64 78 56 Q82 84 48 84 Q16 84 19 58z", color)}${path("M52 84 Q80 82 78 56 Q74 59 69 59 Q70 78 52 84z", darker(color))}
  ${circle(36, 70, 4, "#fff", 'opacity=".55"')}${circle(47, 76, 2.5, "#fff", 'opacity=".55"')}${circle(58, 68, 3, "#fff", 'opacity=".4"')}
  ${stroke("M27 50 Q30 43 37 40", "#fff", 5, 'opacity=".85"')}${path("M34 22 H62 V30 H34z", "#e8f1ff")}<rect x="36" y="7" width="24" height="16" rx="5" fill="${wood}"/>${path("M50 7 h5 q5 0 5 5 V23 H50z", darker(wood))}`;

/**
 * Glass and liquid end in half circles of radius 16 and 13 around nearly the same middle, which
 * keeps the rim even. The whole vial is drawn upright and then turned.
 */
export const vial = (color: string) =>
  `<g transform="rotate(28 48 48)"><rect x="32" y="14" width="32" height="76" rx="16" fill="#cfe2ff" opacity=".4"/>${path("M35 42 H61 V73 a13 13 0 0 1 -26 0z", color)}${path("M52 42 H61 V73 a13 13 0 0 1 -9 12z", darker(color))}
  ${stroke("M40 26 V66", "#fff", 5, 'opacity=".75"')}<rect x="27" y="6" width="42" height="13" rx="5" fill="#dfe8f7"/>${path("M52 6 h12 q5 0 5 5 v3 q0 5 -5 5 H52z", "#a9b9d6")}</g>`;

export const chest = (color: string) => {
  // Body and lid share this shade, so their dark right sides look like one surface although the
  // lid's front is lighter.
  const shade = darker(color, 0.3);
  // The gold band from 40 to 52 covers the joint between lid and body at 44, so it has to come
  // after both. The lock lies over the band, and the keyhole over the lock.
  return `${path("M10 44 H86 V82 q0 5 -5 5 H15 q-5 0 -5 -5z", color)}${path("M66 44 H86 V82 q0 5 -5 5 H66z", shade)}${path("M10 44 Q8 14 30 14 H66 Q88 14 86 44z", lighter(color, 0.14))}${path("M66 14 Q88 14 86 44 H66 Q70 26 62 14z", shade)}
  ${path("M6 40 H90 V52 H6z M18 14.8 h10 V87 H18z M68 14.8 h10 V87 H68z", gold.light)}${path("M6 47 H90 V52 H6z M24 52 h4 V87 h-4z M74 52 h4 V87 h-4z", gold.dark)}
  <rect x="38" y="36" width="20" height="26" rx="5" fill="${gold.edge}"/><rect x="38" y="50" width="20" height="12" rx="5" fill="${gold.light}"/>${path("M48 43 a4 4 0 0 1 2 7.5 v6 h-4 v-6 a4 4 0 0 1 2 -7.5z", "#5a2c06")}${stroke("M24 23 Q28 19 36 19", "#fff", 4, 'opacity=".5"')}`;
};

/**
 * The lid is 6 units wider than the box on either side. The ribbon comes after both and runs
 * across them in one piece, down to the box's lower edge at 87.
 */
export const giftBox = (color: string) =>
  `${path("M14 42 H82 V82 q0 5 -5 5 H19 q-5 0 -5 -5z", color)}${path("M60 42 H82 V82 q0 5 -5 5 H60z", darker(color))}${path("M8 28 H88 V46 H8z", lighter(color, 0.25))}${path("M60 28 H88 V46 H60z", color)}
  ${path("M40 28 H56 V87 H40z", gold.light)}${path("M50 28 H56 V87 H50z", gold.dark)}
  ${stroke("M48 28 Q22 28 24 15 Q30 6 48 28 Q66 6 72 15 Q74 28 48 28", gold.light, 8)}${stroke("M48 28 Q66 6 72 15 Q74 28 48 28", gold.dark, 3)}`;

/**
 * The neck ends at 32 and the bag starts at 30. The gold cord from 27 to 36 hides this overlap.
 */
export const pouch = (color: string) =>
  `${path("M32 30 H64 Q88 52 84 72 Q80 88 48 88 Q16 88 12 72 Q8 52 32 30z", color)}${path("M64 30 Q88 52 84 72 Q80 88 52 88 Q70 70 56 30z", darker(color))}${path("M28 10 Q38 16 48 10 Q58 16 68 10 Q64 22 64 32 H32 Q32 22 28 10z", lighter(color, 0.2))}
  <rect x="27" y="27" width="42" height="9" rx="4.5" fill="${gold.light}"/>${stroke("M24 52 Q27 43 33 39", "#fff", 5, 'opacity=".45"')}${circle(48, 62, 15, gold.light)}${path(starPath(48, 62, 10), "#b8680e")}`;

/** A piece of a hero or of equipment. */
export const fragment = (color: string, sign: Sign) => {
  // A puzzle piece with a knob at the top and one on the right. The ends of each arc are 20 apart
  // on a circle of radius 11, and the large arc is chosen, so the knob is wider than its neck.
  // They bulge outwards because they turn the same way as the outline.
  const form = "M14 34 H34 a11 11 0 1 1 20 0 H74 V52 a11 11 0 1 1 0 20 V88 H14z";
  // Shadow, piece and dark strip need the same scale and the same shift to the side, or their
  // edges would no longer match. The shadow just lies 4 units lower.
  return `${at(2, 4, path(form, darker(color, 0.5)), 0.96)}${at(2, 0, path(form, color), 0.96)}${at(2, 0, path("M14 72 H74 V88 H14z", darker(color, 0.25)), 0.96)}
  ${stroke("M20 39 H36", "#fff", 4, 'opacity=".6"')}${small(sign, 44, 59, paper, 0.78)}`;
};

/**
 * The shank starts at 44, inside the round head, which reaches to 50 and is drawn over it, so no
 * joint is visible. The hole is a dark circle and not a real opening: the background doesn't shine
 * through.
 */
export const key = (color: string) =>
  `<g transform="rotate(-42 48 48)">${path("M44 40 H90 V52 H84 V66 H74 V56 H68 V64 H58 V52 H44z", color)}${path("M44 47 H90 V52 H44z", darker(color))}
  ${circle(26, 46, 24, color)}${path("M26 22 a24 24 0 0 1 0 48 Q38 48 26 22z", darker(color, 0.22))}${circle(26, 46, 11, "#16223a")}${stroke("M9 38 Q13 29 22 27", "#fff", 4.5, 'opacity=".7"')}${circle(46, 46, 5, "#ff5a4e")}</g>`;

/**
 * The facets cover the whole outline and meet in shared corners such as 34 36 and 62 60. A corner
 * has to be moved in each facet that uses it. The full shape beneath them keeps the background
 * from showing through the fine seams between them.
 */
export const gem = (color: string) =>
  `${path("M48 6 L78 26 V66 L48 90 L18 66 V26z", color)}${path("M48 6 L78 26 L62 36 H34 L18 26z", lighter(color, 0.5))}${path("M18 26 L34 36 V60 L18 66z", lighter(color, 0.25))}${path("M78 26 L62 36 V60 L78 66z", darker(color, 0.2))}
  ${path("M18 66 L34 60 H62 L78 66 L48 90z", darker(color, 0.4))}${path("M34 36 H62 V60 H34z", lighter(color, 0.12))}${path("M38 40 H52 L38 54z", "#fff", 'opacity=".65"')}`;

/**
 * The two small crystals at the sides come first, so the tall one in the middle stands in front of
 * them.
 */
export const crystal = (color: string) =>
  `${path("M30 42 L18 54 L22 84 L42 86z M68 36 L82 50 L76 84 L54 86z", darker(color, 0.25))}${path("M30 42 L18 54 L22 84 L30 84z", color)}${path("M68 36 L60 52 L62 85 L54 86z", color)}
  ${path("M48 6 L64 26 L60 88 H36 L32 26z", lighter(color, 0.2))}${path("M48 6 L64 26 L60 88 H50z", darker(color, 0.15))}${path("M48 6 L32 26 L36 88 H40 L42 28z", lighter(color, 0.6))}`;

/**
 * Light and dark faces meet at 58 50, which makes this point look like the edge nearest to the
 * viewer.
 */
export const stone = (color: string) =>
  `${path("M22 26 L50 10 L78 24 L88 58 L66 86 H28 L8 60z", color)}${path("M50 10 L78 24 L88 58 L66 86 L58 50z", darker(color, 0.32))}${path("M22 26 L50 10 L58 50 L30 46z", lighter(color, 0.35))}
  ${path("M30 46 L58 50 L66 86 H28z", darker(color, 0.12))}${path("M40 58 l6 -7 6 7 -6 9z M66 40 l4 -5 4 5 -4 7z M24 60 l4 -5 4 5 -4 6z", "#fff", 'opacity=".7"')}`;

export const ingot = (color: string) => {
  // One bar in its own coordinates, 52 wide and 30 high with its front, so the pile below just has
  // to name three positions.
  const bar = (x: number, y: number) =>
    at(
      x,
      y,
      `${path("M12 0 H40 L52 24 H0z", color)}${path("M12 0 H40 L43 6 H9z", lighter(color, 0.6))}${path("M40 0 L52 24 H42 L33 6z", darker(color))}${path("M0 24 H52 V30 H0z", darker(color, 0.45))}`,
    );
  // One bar lies centred above two: its middle is at 22 + 26 = 48, and the lower ones reach from
  // -2 to 98. The scale of 0.9 and the shift by 5 bring that to about 3 to 93, inside the picture.
  return at(5, 6, bar(22, 18) + bar(-2, 52) + bar(46, 52), 0.9);
};

/**
 * The cap at the top reaches down to 20 but the case starts at 15 and is drawn over it, so the cap
 * seems to come out of the case.
 */
export const battery = (color: string) =>
  `<rect x="36" y="6" width="24" height="14" rx="4" fill="#a9b9d6"/><rect x="22" y="15" width="52" height="74" rx="10" fill="#dfe8f7"/>${path("M60 15 h4 q10 0 10 10 V79 q0 10 -10 10 h-4z", "#a9b9d6")}
  <rect x="29" y="28" width="38" height="48" rx="5" fill="${color}"/>${path("M58 28 h4 q5 0 5 5 V71 q0 5 -5 5 h-4z", darker(color))}${path("M52 30 L36 54 H46 L43 74 L60 48 H50z", "#fff")}`;

/**
 * The tip of the flap at 48 58 lies under the seal. The seal is two circles 1.5 units apart, and
 * the lower, darker one shows as its edge.
 */
export const letter = (color: string) =>
  `<g transform="rotate(-6 48 48)">${path("M8 22 H88 V78 H8z", paper)}${path("M8 78 L40 48 H56 L88 78z", "#e3d2ab")}${path("M8 22 H88 L48 58z", "#fffdf6")}${stroke("M8 22 L48 58 L88 22", "#d0bc8e", 3)}${circle(48, 56, 13, color)}${circle(48, 54.5, 13, lighter(color, 0.15))}${path(starPath(48, 54.5, 8), paper)}</g>`;

export const redPacket = (color: string) =>
  `<rect x="20" y="8" width="56" height="82" rx="8" fill="${color}"/>${path("M64 8 h4 q8 0 8 8 V82 q0 8 -8 8 h-4z", darker(color))}${path("M20 16 q0 -8 8 -8 H68 q8 0 8 8 V26 Q48 50 20 26z", lighter(color, 0.2))}${stroke("M20 28 Q48 52 76 28", gold.light, 3.5)}
  ${circle(48, 43, 13, gold.light)}${path("M43 38 h10 v10 h-10z", "#b8680e")}${stroke("M33 74 H63", gold.light, 4)}`;

/**
 * The bone comes first, so that the meat covers its inner end.
 */
export const food = (color: string) =>
  `${path("M62 62 L80 80 q8 -2 8 5 q-1 7 -8 5 q-1 6 -7 4 q-5 -3 -1 -9 L54 68z", "#fff4dc")}${path("M14 22 Q34 2 56 20 Q78 42 64 64 Q44 78 22 60 Q2 42 14 22z", color)}${path("M56 20 Q78 42 64 64 Q44 78 22 60 Q54 62 56 20z", darker(color))}${stroke("M20 30 Q26 18 38 18", "#fff", 5, 'opacity=".55"')}${stroke("M30 44 l6 6 M42 36 l6 6", darker(color, 0.4), 4)}`;

export const fruit = (color: string) =>
  `${path("M48 30 Q66 18 80 34 Q90 56 72 78 Q60 90 48 84 Q36 90 24 78 Q6 56 16 34 Q30 18 48 30z", color)}${path("M80 34 Q90 56 72 78 Q60 90 48 84 Q74 68 66 25 Q75 27 80 34z", darker(color))}${stroke("M48 30 Q46 16 54 8", wood, 6)}${path("M54 18 Q66 4 82 10 Q74 26 54 18z", "#5fd068")}${stroke("M24 46 Q26 36 34 33", "#fff", 5.5, 'opacity=".65"')}`;

/**
 * The ribbons come first and vanish behind the disc. The darker circle lies 3 units lower than the
 * coloured one and shows as the thickness of the medal.
 */
export const medal = (color: string, sign: Sign) =>
  `${path("M22 4 H42 L58 42 L40 48z", "#4a7fe0")}${path("M74 4 H54 L38 42 L56 48z", "#2d5cb0")}${path("M28 4 h7 l17 40 -7 2z", "#fff", 'opacity=".75"')}${circle(48, 63, 27, darker(color, 0.4))}${circle(48, 60, 27, color)}${circle(48, 60, 20, darker(color, 0.2))}${small(sign, 48, 60, paper, 0.66)}${stroke("M26 53 Q30 40 41 36", "#fff", 3.5, 'opacity=".7"')}`;

/**
 * The handles are strokes whose ends lie inside the cup. They have to come before it, or the ends
 * would show on its front.
 */
export const trophy = (color: string) =>
  `${stroke("M24 20 H10 Q10 44 30 46 M72 20 H86 Q86 44 66 46", darker(color, 0.2), 7)}${path("M20 8 H76 V30 Q76 58 48 58 Q20 58 20 30z", color)}${path("M60 8 H76 V30 Q76 58 48 58 Q62 46 60 8z", darker(color))}${path("M42 56 H54 V72 H42z", darker(color, 0.35))}${path("M30 70 H66 L72 88 H24z", darker(color, 0.15))}
  ${path("M16 6 H80 V14 H16z", lighter(color, 0.45))}${path(starPath(46, 33, 12), paper)}${stroke("M27 20 V32", "#fff", 5, 'opacity=".65"')}`;

/**
 * Both cards turn around 48 90, a point below their middle, by -14 and 7 degrees. That spreads
 * them like a hand of cards, 21 degrees apart. The sign is inside the second group, so it tilts
 * with the front card.
 */
export const card = (color: string, sign: Sign) =>
  `<g transform="rotate(-14 48 90)"><rect x="22" y="12" width="52" height="74" rx="8" fill="${darker(color, 0.45)}"/></g><g transform="rotate(7 48 90)"><rect x="22" y="8" width="54" height="78" rx="8" fill="${paper}"/><rect x="27" y="13" width="44" height="68" rx="5" fill="${color}"/>${path("M27 64 L71 28 V46 L27 81z", "#fff", 'opacity=".18"')}${path("M49 24 L66 47 L49 70 L32 47z", darker(color, 0.35))}${small(sign, 49, 47, gold.light, 0.55)}</g>`;

export const hourglass = (color: string) =>
  `${path("M24 14 H72 Q72 36 52 48 Q72 60 72 82 H24 Q24 60 44 48 Q24 36 24 14z", "#dcecff", 'opacity=".55"')}${path("M31 28 H65 Q60 40 48 46 Q36 40 31 28z M48 56 Q66 66 66 80 H30 Q30 66 48 56z", color)}${path("M48 46 v14", color)}${stroke("M48 46 V62", color, 3)}${path("M48 56 Q66 66 66 80 H50z", darker(color))}
  <rect x="16" y="6" width="64" height="11" rx="5" fill="${gold.light}"/><rect x="16" y="79" width="64" height="11" rx="5" fill="${gold.light}"/>${path("M62 6 h13 q5 0 5 5 v1 q0 5 -5 5 H62z M62 79 h13 q5 0 5 5 v1 q0 5 -5 5 H62z", gold.dark)}`;

export const feather = (color: string) =>
  `${path("M80 8 Q90 44 56 68 Q42 76 28 74 Q22 40 50 20 Q64 10 80 8z", color)}${path("M80 8 Q90 44 56 68 Q42 76 28 74z", darker(color))}${stroke("M14 88 Q40 60 72 18", paper, 4)}${path("M42 46 L30 44 L40 56z M70 44 L60 46 L64 56z", "#16223a", 'opacity=".55"')}`;

export const flower = (color: string) => {
  // The petal starts and ends at 48 44, the middle of the flower, so turning it around this point
  // keeps the petals joined there.
  const petal = path("M48 44 Q26 34 34 16 Q48 4 62 16 Q70 34 48 44z", color);
  // Five turns of 72 degrees make a full circle. The shift of 9.6 and 8.8 is a fifth of 48 and 44:
  // it makes up for the scale of .8, so the middle stays at 48 44. Another scale needs another
  // shift.
  return `${stroke("M48 50 Q50 74 44 92", "#3d9a5a", 6)}${path("M46 80 Q24 82 20 64 Q42 60 46 80z", "#5fd068")}${[0, 72, 144, 216, 288].map((turn) => `<g transform="rotate(${turn} 48 44) translate(9.6 8.8) scale(.8)">${petal}</g>`).join("")}${circle(48, 44, 11, gold.light)}${circle(50, 46, 7, gold.dark)}`;
};

/**
 * The light ellipse spans 44 - 34 = 10 to 78, exactly the height of the horn's right edge, and
 * covers it. The smaller dark one inside makes the opening.
 */
export const speaker = (color: string) =>
  `<g transform="rotate(-14 48 48)">${path("M26 34 L78 10 V78 L26 56z", color)}${path("M26 46 H78 V78 L26 56z", darker(color))}<rect x="8" y="32" width="22" height="26" rx="6" fill="${paper}"/>${path("M24 58 H40 L46 82 H32z", "#a9b9d6")}<ellipse cx="78" cy="44" rx="9" ry="34" fill="${lighter(color, 0.45)}"/><ellipse cx="79" cy="44" rx="5" ry="24" fill="${darker(color, 0.5)}"/></g>`;

export const nameCard = (color: string) =>
  `<rect x="8" y="20" width="80" height="58" rx="8" fill="${paper}"/>${path("M8 28 q0 -8 8 -8 H80 q8 0 8 8 V36 H8z", color)}${circle(28, 52, 8, color)}${path("M14 72 Q15 61 28 61 Q41 61 42 72z", color)}${stroke("M52 50 H78 M52 61 H72", "#b3a17c", 5)}`;

export const dice = (color: string) =>
  `${path("M48 6 L86 26 V68 L48 90 L10 68 V26z", color)}${path("M48 6 L86 26 L48 47 L10 26z", lighter(color, 0.45))}${path("M86 26 V68 L48 90 V47z", darker(color))}
  <g fill="#fff"><ellipse cx="48" cy="26" rx="7" ry="4.5"/><ellipse cx="22" cy="46" rx="4" ry="6"/><ellipse cx="36" cy="70" rx="4" ry="6"/><ellipse cx="60" cy="56" rx="4" ry="6"/><ellipse cx="67" cy="62" rx="4" ry="6" opacity="0"/><ellipse cx="74" cy="66" rx="4" ry="6"/><ellipse cx="74" cy="47" rx="4" ry="6"/><ellipse cx="60" cy="75" rx="4" ry="6"/></g>`;

/**
 * The shade repeats the right edge of the outline in the opposite direction, from the tip at 48 86
 * upwards, and then curves back to the tip inside the heart.
 */
export const heart = (color: string) =>
  `${path("M48 86 Q6 56 10 32 Q14 10 34 12 Q44 14 48 26 Q52 14 62 12 Q82 10 86 32 Q90 56 48 86z", color)}${path("M48 86 Q90 56 86 32 Q84 20 75 14 Q80 50 48 86z", darker(color))}${stroke("M20 36 Q21 24 32 22", "#fff", 6, 'opacity=".7"')}`;
