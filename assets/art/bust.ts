import { headParts } from "#assets/media/skeletons/figure/head.ts";
import { armsOf } from "#assets/media/skeletons/figure/weapons.ts";
import { darker, gold, lighter, mix } from "./colors.ts";
import type { Camp, HeroLook } from "./heroLook.ts";
import { around, at, circle, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

const size = 128;
const ink = "#1b2233";

/** A hero's portrait before the colour of the camp. Its head is that of the fighter, seen closer. */
export function bust(look: HeroLook, { ground = true } = {}): Picture {
  const { weapon } = armsOf(look);
  const { head, tail } = headParts(look);
  const [gripX, gripY] = weapon.joint;
  const svg = [
    ground ? before(look) : "",
    at(98, 104, at(-gripX, -gripY, weapon.svg), 0.72, look.weapon === "bow" ? -20 : -74),
    tail ? at(16, 44, tail.svg, 0.9) : "",
    shoulders(look),
    at(17, 4, head.svg + (look.headwear === "visor" ? smile(look) : face(look)), 0.86),
  ];
  return { svg: svg.join(""), width: size, height: size };
}

function before({ color }: HeroLook): string {
  const light = mix(color, "#22345a", 0.12);
  return `<defs>${around("b", [0.5, 0.38, 0.75], [0, light], [0.55, mix(color, "#16223a", 0.6)], [1, "#0f182b"])}</defs>
    <rect width="${size}" height="${size}" fill="url(#b)"/>
    ${path("M0 96 L128 34 V58 L0 120z M0 58 L94 12 H118 L0 70z", "#fff", 'opacity=".07"')}`;
}

/** Open eyes with the camp's colour, a little to the right, as the head looks. */
function face(look: HeroLook): string {
  const { skin, hair, color, hairStyle, beard } = look;
  const iris = mix(color, ink, 0.45);
  const eye = (x: number, width: number) =>
    `<ellipse cx="${x}" cy="69" rx="${width}" ry="7.5" fill="#fff"/><ellipse cx="${x + 1}" cy="69.5" rx="${width * 0.72}" ry="6.5" fill="${iris}"/>
    <ellipse cx="${x + 1}" cy="70" rx="${width * 0.4}" ry="4" fill="${ink}"/>${circle(x - 0.5, 66.5, 1.8, "#fff")}`;
  const lashes = !beard && !["short", "bald", "spiky"].includes(hairStyle);
  const brow = hairStyle === "bald" && !beard ? darker(skin, 0.5) : darker(hair, 0.45);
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
    beard ? "" : smile(look),
  ].join("");
}

const smile = ({ skin }: HeroLook) => stroke("M62 86 Q69 90.5 76 85", darker(skin, 0.6), 2.6);

function shoulders(look: HeroLook): string {
  const { cloth, skin } = look;
  return `${path("M2 130 Q2 106 38 99 L60 106 L82 99 Q118 106 124 130z", lighter(cloth, 0.1))}
    ${path("M2 130 Q2 106 38 99 L44 101 Q26 112 26 130z", darker(cloth, 0.3))}
    ${path("M46 96 L74 96 L70 106 Q60 113 50 106z", darker(skin, 0.18))}${dress[look.camp](look)}`;
}

/** What every camp wears, on the shoulders from 2, 99 to 124, 128. */
const dress: Record<Camp, (look: HeroLook) => string> = {
  1: ({ color, cloth }) =>
    `${path("M30 101 L42 98 L46 130 H28z M92 101 L80 98 L76 130 H94z", color)}${path("M30 101 L42 98 L43 104 L30 107z M92 101 L80 98 L79 104 L92 107z", lighter(color))}
    ${path("M40 97 L60 112 L80 97 L86 102 L62 124 L36 102z", darker(cloth, 0.45))}${path(starPath(104, 117, 6), gold.light)}`,
  2: ({ color }) =>
    `${path("M2 130 Q4 108 34 101 L46 130z M124 130 Q122 108 88 101 L76 130z", color)}
    ${path("M14 112 q2 -9 11 -9 q3 -8 13 -6 q6 6 12 8 q10 6 20 0 q6 -2 12 -8 q10 -2 13 6 q9 0 11 9 q-4 8 -12 5 q-6 8 -14 3 q-10 8 -20 2 q-10 6 -20 -2 q-8 5 -14 -3 q-8 3 -12 -5z", "#efe4d0")}
    ${path("M14 112 q2 -9 11 -9 q3 -8 13 -6 q-10 6 -12 20 q-8 3 -12 -5z", "#cdbb9b")}${circle(62, 122, 5, gold.light)}`,
  3: ({ color }) =>
    `${path("M48 100 L60 108 L74 100 L82 130 H40z", color)}${path("M34 98 Q60 116 88 98 L92 108 Q60 126 30 108z", gold.light)}${path("M34 98 Q60 116 88 98 L89 101 Q60 119 33 101z", "#fff3c9")}
    ${path("M2 124 Q4 104 28 102 Q38 106 38 120 Q20 114 2 124z M124 124 Q122 104 98 102 Q88 106 88 120 Q106 114 124 124z", gold.dark)}
    ${path("M2 118 Q6 103 28 102 Q36 104 38 113 Q20 107 2 118z M124 118 Q120 103 98 102 Q90 104 88 113 Q106 107 124 118z", gold.light)}`,
  4: ({ color, cloth }) =>
    `${path("M36 98 L46 96 Q56 112 88 130 H62 Q40 116 36 98z", lighter(color, 0.55))}${path("M90 98 L78 96 Q70 112 34 130 H64 Q86 118 90 98z", "#fff")}
    ${path("M30 100 L38 97 Q48 114 80 130 H54 Q34 118 30 100z M96 100 L86 97 Q76 114 44 130 H70 Q92 118 96 100z", color)}
    ${path("M30 100 L34 98 Q42 116 66 130 H54 Q34 118 30 100z", darker(color, 0.25))}${path("M2 130 Q4 112 20 105 L24 130z M124 130 Q122 112 106 105 L102 130z", cloth, 'opacity=".5"')}`,
  5: ({ color, skin }) =>
    `${path("M2 130 Q2 106 38 99 L60 106 L82 99 Q118 106 124 130z", skin)}${path("M2 130 Q2 106 38 99 L44 101 Q26 112 26 130z", darker(skin, 0.18))}
    ${path("M2 130 Q4 106 36 99 L52 108 L98 130z", "#a8713f")}${path("M8 118 l7 -3 2 7 -7 2z M24 107 l8 -2 1 8 -7 1z M34 120 l7 -3 4 7 -8 2z M56 117 l6 -1 2 6 -7 1z", "#6b4322")}
    ${stroke("M42 101 Q62 122 84 101", "#6b4322", 3)}${path("M47 107 l7 3 -5 8z M58 112 l8 0 -4 10z M70 110 l7 -4 -1 10z", "#fff6e2")}${circle(104, 116, 4.5, color)}`,
  6: ({ color }) =>
    `${path("M34 100 Q36 90 46 93 L60 108 L76 93 Q86 90 88 100 L74 130 H48z", "#dfe8f7")}${path("M34 100 Q36 90 46 93 L60 108 V130 H48z", "#a9b9d6")}
    ${path("M2 128 Q4 106 30 102 L36 116 L30 130 H2z M124 128 Q122 106 96 102 L90 116 L96 130 H124z", "#c9d6ec")}
    ${stroke("M60 112 V130 M14 116 Q20 109 30 108 M112 116 Q106 109 96 108", mix(color, "#4fd2ff", 0.6), 4)}`,
};
