/*
 * Puts together a square portrait of a hero from the parts of the fighter's figure and some drawn
 * only here. The look decides everything: it selects weapon, head and fabrics, and the build sets
 * the proportions. The layers run from the ground through weapon, tail and body to head and face.
 * Weapon and head bring a joint, the point that is moved to the hand or the neck, while the face
 * relies on fixed positions that must fit the head.
 */
import { type Fabrics, fabricsOf, underDress } from "#assets/media/skeletons/figure/fabrics.ts";
import { eyeWear } from "#assets/media/skeletons/figure/faceMarks.ts";
import { headParts } from "#assets/media/skeletons/figure/head.ts";
import { hats } from "#assets/media/skeletons/figure/headwear.ts";
import { armsOf } from "#assets/media/skeletons/figure/weapons.ts";
import { darker, gold, lighter, mix } from "./colors.ts";
import type { Build, Camp, HeroLook } from "./heroLook.ts";
import { around, at, circle, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

const size = 128;
const ink = "#1b2233";

/** The width of the shoulders, the size of the head, and its height. */
const frames: Record<Build, [breadth: number, head: number, down: number]> = {
  even: [1, 0.84, 0],
  slim: [0.82, 0.8, -1],
  broad: [1.32, 0.78, -2],
  stout: [1.18, 0.86, 2],
  small: [0.74, 0.86, 8],
};

/** A hero's portrait on the colour of the camp. The head is that of the fighter, only larger. */
export function bust(look: HeroLook, { ground = true } = {}): Picture {
  const { weapon } = armsOf(look);
  const { head, tail } = headParts(look);
  // The grip is first moved to the origin, so that the weapon is scaled and turned about the hand
  // and not about its own corner.
  const [gripX, gripY] = weapon.joint;
  const [breadth, scale, down] = frames[look.build];
  // A larger down lowers neck, shoulders and head together: the neck of a small hero is at 102,
  // that of an even one at 94.
  const [neckX, neckY] = [60, 94 + down];
  // The extra height of the hat, or 0 if it gives none. Up to 16 the head keeps its size; with 40
  // it shrinks by 128 / 152, so an even build goes from 0.84 to about 0.71.
  const above = hats[look.headwear].above ?? 0;
  // Heroes with high hats are smaller, so that the whole hat is visible.
  const headSize = scale * Math.min(1, 128 / (112 + above));
  const fabrics = fabricsOf(look);
  // The back comes first because the shoulders have to cover it. Both use the same fabrics.
  const body = back(look, fabrics) + shoulders(look, fabrics);
  // The order is the layering. The tail comes before the body, so it hangs behind the shoulders.
  // The body is stretched only sideways, and the shift of 62 - 62 * breadth keeps x 62 in place
  // for every build. Without ground the background stays transparent.
  const svg = [
    ground ? before(look) : "",
    at(98, 104, at(-gripX, -gripY, weapon.svg), 0.72, look.weapon === "bow" ? -20 : -74),
    tail ? at(neckX - 50 * headSize, neckY - 58 * headSize, tail.svg, headSize * 1.05) : "",
    `<g transform="translate(${62 - 62 * breadth} ${down}) scale(${breadth} 1)">${body}</g>`,
    at(neckX - head.joint[0] * headSize, neckY - head.joint[1] * headSize, head.svg, headSize),
    at(neckX - 50 * headSize, neckY - 104 * headSize, face(look), headSize),
  ];
  return { svg: svg.join(""), width: size, height: size };
}

function before({ color }: HeroLook): string {
  const light = mix(color, "#22345a", 0.12);
  return `<defs>${around("b", [0.5, 0.38, 0.75], [0, light], [0.55, mix(color, "#16223a", 0.6)], [1, "#0f182b"])}</defs>
    <rect width="${size}" height="${size}" fill="url(#b)"/>
    ${path("M0 96 L128 34 V58 L0 120z M0 58 L94 12 H118 L0 70z", "#fff", 'opacity=".07"')}`;
}

/** Open eyes in the camp's colour. They are a little to the right, because the head looks that way. */
function face(look: HeroLook): string {
  // A full or long beard covers the mouth, so the lips are an empty string then.
  const lips = ["full", "long"].includes(look.beard) ? "" : smile(look);
  // With the eyes covered, brows, nose, cheeks and eye wear are left out as well, and only the
  // mouth remains.
  if (hats[look.headwear].coversEyes) return lips;
  const { skin, hair, color, hairStyle, beard } = look;
  const iris = mix(color, ink, 0.45);
  // Draws white, iris, pupil and a glint on top of each other. Only the width varies, and the eye
  // on the far side is narrower, 5 instead of 6.2, because the head is turned.
  const eye = (x: number, width: number) =>
    `<ellipse cx="${x}" cy="69" rx="${width}" ry="7.5" fill="#fff"/><ellipse cx="${x + 1}" cy="69.5" rx="${width * 0.72}" ry="6.5" fill="${iris}"/>
    <ellipse cx="${x + 1}" cy="70" rx="${width * 0.4}" ry="4" fill="${ink}"/>${circle(x - 0.5, 66.5, 1.8, "#fff")}`;
  // Lashes need both a face without a beard and a hair style other than the three listed. They
  // also make the brows thinner, 2.6 instead of 3.8.
  const lashes = beard === "none" && !["short", "bald", "spiky"].includes(hairStyle);
  // A bald hero without a beard shows no hair to take the colour from, so the brows are a darker
  // skin tone. A bald hero with a beard still uses the hair colour.
  const brow = hairStyle === "bald" && beard === "none" ? darker(skin, 0.5) : darker(hair, 0.45);
  return [
    eye(57, 6.2),
    eye(79, 5),
    stroke(
      `M50 64 Q57 58.5 64 64 M73.5 63.5 Q79 58.5 84.5 64${lashes ? " M50 64 L46.5 61.5" : ""}`,
      ink,
      2.8,
    ),
    stroke("M49 55 Q56 50 64 54 M74 54 Q80 51 85 55", brow, lashes ? 2.6 : 3.8),
    stroke("M70 77 q3 1.5 4 -1", darker(skin, 0.3), 2.2),
    `<ellipse cx="52" cy="81" rx="6" ry="3.2" fill="#ff7a6a" opacity=".28"/><ellipse cx="83" cy="80" rx="4" ry="3" fill="#ff7a6a" opacity=".28"/>`,
    eyeWear(look, 57, 79),
    lips,
  ].join("");
}

const smile = ({ skin }: HeroLook) => stroke("M62 86 Q69 90.5 76 85", darker(skin, 0.6), 2.6);

/** Capes and similar things behind the shoulders and around the neck. */
function back({ back }: HeroLook, { accent, accentShade }: Fabrics): string {
  // The lower edge is at y 130, just below the picture's 128, so no gap appears at the bottom. The
  // clasps of the cape are added later by neckwear, in front of the clothes.
  if (back === "cape" || back === "longCape")
    return path("M-8 130 Q-4 98 34 90 L60 96 L86 90 Q130 98 134 130z", accentShade);
  if (back === "pack")
    return `${path("M6 130 Q0 100 14 94 H40 V130z", accentShade)}${path("M12 130 Q8 106 20 101 H40 V130z", accent)}${stroke("M10 92 H38", accent, 11)}${stroke("M20 87 V97", accentShade, 5)}`;
  if (back === "quiver")
    return (
      path("M2 96 L26 84 L46 130 H14z", accent) +
      stroke("M8 92 L0 74 M16 88 L12 70 M24 84 L24 68", "#f4efe2", 4)
    );
  return "";
}

function shoulders(look: HeroLook, fabrics: Fabrics): string {
  const [cloth, shade] = underDress(look.clothes, fabrics);
  // From the inside out: cloth with its shaded left side, neck, clothes of the camp, armour plates
  // if worn, and last the scarf or clasps, which must lie over all the others.
  return `${path("M2 130 Q2 106 38 99 L60 106 L82 99 Q118 106 124 130z", cloth)}
    ${path("M2 130 Q2 106 38 99 L44 101 Q26 112 26 130z", shade)}
    ${path("M46 96 L74 96 L70 106 Q60 113 50 106z", fabrics.skinShade)}${dress[look.camp](fabrics)}${look.clothes === "armor" ? plates(fabrics) : ""}${neckwear(look, fabrics)}`;
}

const plates = ({ metal, metalShade, accent }: Fabrics) =>
  `${path("M-2 130 Q-2 102 24 100 Q40 102 38 122 Q18 116 8 130z M128 130 Q128 102 102 100 Q88 102 88 122 Q108 116 118 130z", metal)}
  ${path("M-2 130 Q-2 102 24 100 Q8 106 8 130z", metalShade)}${stroke("M9 129 Q20 116 37 121 M117 129 Q106 116 89 121", accent, 4.5)}`;

/** The clasps of a cape, or a scarf. */
function neckwear({ back }: HeroLook, { accent, accentShade }: Fabrics): string {
  // A scarf is drawn only here, while a cape has a part here and one in back. Other values give an
  // empty string.
  if (back === "scarf")
    return (
      path("M32 96 Q60 116 90 95 Q94 108 84 113 Q60 124 38 113 Q28 108 32 96z", accent) +
      path("M38 108 Q60 120 86 107 L84 113 Q60 124 38 113z", accentShade)
    );
  if (back === "cape" || back === "longCape")
    return (
      path(
        "M24 103 Q32 96 42 97 L36 112 Q26 118 12 126 Q14 110 24 103z M100 103 Q92 96 82 97 L88 112 Q98 118 112 126 Q110 110 100 103z",
        accent,
      ) +
      circle(38, 106, 4, gold.light) +
      circle(86, 106, 4, gold.light)
    );
  return "";
}

/** The clothes of each camp. They start at the shoulders, from 2, 99 to 124, 128. */
const dress: Record<Camp, (fabrics: Fabrics) => string> = {
  // The panels on the left and right mirror each other around x 61, and the lighter strips repeat
  // their upper edge.
  1: ({ color, accent, shade }) =>
    `${path("M30 101 L42 98 L46 130 H28z M92 101 L80 98 L76 130 H94z", color)}${path("M30 101 L42 98 L43 104 L30 107z M92 101 L80 98 L79 104 L92 107z", lighter(color))}
    ${path("M40 97 L60 112 L80 97 L86 102 L62 124 L36 102z", shade)}${path("M44 118 H60 V130 H44z M64 118 H78 V130 H64z", accent)}`,
  // The pale collar covers the upper edge of the coloured cloth. Its darker part starts with the
  // same curves as the whole collar, so both paths have to change together.
  2: ({ color, accent }) =>
    `${path("M2 130 Q4 108 34 101 L46 130z M124 130 Q122 108 88 101 L76 130z", color)}
    ${path("M14 112 q2 -9 11 -9 q3 -8 13 -6 q6 6 12 8 q10 6 20 0 q6 -2 12 -8 q10 -2 13 6 q9 0 11 9 q-4 8 -12 5 q-6 8 -14 3 q-10 8 -20 2 q-10 6 -20 -2 q-8 5 -14 -3 q-8 3 -12 -5z", "#efe4d0")}
    ${path("M14 112 q2 -9 11 -9 q3 -8 13 -6 q-10 6 -12 20 q-8 3 -12 -5z", "#cdbb9b")}${circle(62, 122, 5.5, accent)}`,
  3: ({ color, accent, metal }) =>
    `${path("M48 100 L60 108 L74 100 L82 130 H40z", color)}${path("M34 98 Q60 116 88 98 L92 108 Q60 126 30 108z", metal)}${path("M34 98 Q60 116 88 98 L89 101 Q60 119 33 101z", "#fff3c9")}
    ${path("M61 108 l6 7 -6 8 -6 -8z", accent)}`,
  // The accent and white layers come first, and the crossed bands of the camp's colour leave only
  // parts of them visible.
  4: ({ color, colorShade, accent }) =>
    `${path("M36 98 L46 96 Q56 112 88 130 H62 Q40 116 36 98z", accent)}${path("M90 98 L78 96 Q70 112 34 130 H64 Q86 118 90 98z", "#fff")}
    ${path("M30 100 L38 97 Q48 114 80 130 H54 Q34 118 30 100z M96 100 L86 97 Q76 114 44 130 H70 Q92 118 96 100z", color)}
    ${path("M30 100 L34 98 Q42 116 66 130 H54 Q34 118 30 100z", colorShade)}`,
  5: ({ color, accent }) =>
    `${path("M2 130 Q4 106 36 99 L52 108 L98 130z", color)}${path("M8 118 l7 -3 2 7 -7 2z M24 107 l8 -2 1 8 -7 1z M34 120 l7 -3 4 7 -8 2z M56 117 l6 -1 2 6 -7 1z", "#7a4a28")}
    ${stroke("M42 101 Q62 122 84 101", accent, 3.5)}${path("M47 107 l7 3 -5 8z M58 112 l8 0 -4 10z M70 110 l7 -4 -1 10z", "#fff6e2")}`,
  // The shaded half of the breastplate ends at x 60, and the accent line beside it covers the
  // seam.
  6: ({ color, accent, metal, metalShade }) =>
    `${path("M34 100 Q36 90 46 93 L60 108 L76 93 Q86 90 88 100 L74 130 H48z", metal)}${path("M34 100 Q36 90 46 93 L60 108 V130 H48z", metalShade)}
    ${path("M2 130 Q4 106 30 102 L36 116 L30 130z M124 130 Q122 106 96 102 L90 116 L96 130z", color)}${stroke("M61 112 V130", accent, 5)}`,
};
