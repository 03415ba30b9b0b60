/*
 * Draws one building for each territory number. `draw` maps a number to a function that returns
 * SVG marks, and `manorHouse` calls it and has `house` turn the marks into a picture. The drawings
 * share the helpers for graves, bare trees, bubbles, domes and gears, and mostly stand around x
 * 120. Order matters within a drawing, as later marks cover earlier ones. Gradients are defined
 * inside the drawing that uses them, so an id such as "h" has to match between the two places.
 */
import { darker, gold, lighter } from "./colors.ts";
import {
  block,
  cone,
  door,
  flag,
  floor,
  house,
  middle,
  roof,
  shieldSign,
  stone,
  tower,
  windows,
  wood,
} from "./houses.ts";
import { across, around, at, circle, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The houses in the territories of the manor. Some are bright cities, others are in dark lands. */

const marble = "#e6e2ee";
/**
 * The origin is the middle of the foot, so `y` is the ground on which the stone stands, and `size`
 * makes it grow upwards from there. Unscaled it is 22 wide and 33 high: straight sides of 22 and a
 * half circle of radius 11. At size 1.1 and `y` 214 the top is at about 178. The second path is
 * the shaded strip on the right, from x 3 to 11.
 */
const grave = (x: number, y: number, size = 1) =>
  at(
    x,
    y,
    `${path("M-11 0V-22a11 11 0 0 1 22 0V0z", "#a9a6c4")}${path("M3 0V-32a11 11 0 0 1 8 10V0z", "#716d92")}${stroke("M-4 -20h8M0 -24v11", "#5a5678", 3)}`,
    size,
  );
/**
 * A single stroke draws the trunk and all branches, from the root at 0 0 up to -74. The line gets
 * thicker with `size` too, because the scale applies to the finished stroke. With size 1.25 and
 * `y` 200, the highest twig ends at 107.5.
 */
const bare = (x: number, y: number, size: number, color: string) =>
  at(
    x,
    y,
    stroke(
      "M0 0Q-4 -26 2 -50M0 -24L-20 -44M2 -34L20 -56M2 -50L-8 -70M2 -50L14 -74M-12 -36L-24 -34",
      color,
      6,
    ),
    size,
  );
/**
 * The highlight has a third of the radius and sits a third of it to the left and above the centre.
 * Its farthest point is about 0.8 of the radius away from the centre, so it stays inside the
 * bubble at every size.
 */
const bubble = (x: number, y: number, size: number) =>
  circle(x, y, size, "#b8f25a", 'opacity=".85"') + circle(x - size / 3, y - size / 3, size / 3, "#f0ffc4");
/**
 * `y` is the height of the left and right ends of the rim, not of the lowest point. The top is
 * 1.08 radii above it, and the rim bulges 0.3 radii below it, which makes the dome look round. For
 * `y` 106 and radius 50 that is 52 and 121, and the mast of territory 1 starts at exactly 52. The
 * second path shades the right side: it goes from the rim up to the top, then back along the
 * outline. It repeats the factors 1.08 and 0.3, so change them in both paths or the shade will
 * leave the dome.
 */
const dome = (x: number, y: number, radius: number, color: string) =>
  `${path(`M${x - radius} ${y}a${radius} ${radius * 1.08} 0 0 1 ${radius * 2} 0a${radius} ${radius * 0.3} 0 0 1 ${-radius * 2} 0z`, color)}${path(`M${x + radius * 0.2} ${y + radius * 0.29}Q${x + radius * 0.7} ${y - radius * 0.5} ${x} ${y - radius * 1.08}A${radius} ${radius * 1.08} 0 0 1 ${x + radius} ${y}a${radius} ${radius * 0.3} 0 0 1 ${-radius * 0.8} ${radius * 0.29}z`, darker(color, 0.22))}`;

/** By the numbers of the territories. */
const draw: Readonly<Record<number, () => string>> = {
  /** Peace: white walls under blue domes. */
  1: () =>
    `${tower(42, 188, 22, 74, marble)}${tower(198, 188, 22, 74, darker(marble, 0.1))}${dome(42, 114, 24, "#4f8fe0")}${dome(198, 114, 24, "#3f78c4")}${block(middle, floor, 82, 60, marble)}${windows(middle, 178, 82, 1, 3, 17)}${door(middle, floor, 82, "#4a5a86")}${block(middle, 152, 50, 34, lighter(marble, 0.3))}${dome(middle, 106, 50, "#5a9cf0")}${stroke("M120 52V26", gold.light, 5)}${circle(120, 24, 7, gold.light)}${flag(42, 90, "#ffffff", 26)}${flag(198, 90, "#ffffff", 26)}${shieldSign(120, 168, "leaf", "#2f9a6a")}`,
  /** War: a camp behind stakes that still smokes. */
  2: () =>
    `${block(142, 168, 52, 74, "#8a5648")}${windows(142, 136, 52, 1, 2, 13)}${path("M90 82L104 66L118 80L132 56L146 78L160 60L176 80L194 70V92L142 108L90 94z", "#5f3a34")}${path("M150 76q-16 -18 2 -36q18 12 12 36z", "#ff8a2a")}${path("M154 74q-6 -10 2 -18q8 8 4 18z", "#ffe08a")}${stroke("M48 178V44M196 178V36", wood, 6)}${path("M50 46h52l-12 17 12 18H50z", "#e03a2c")}${path("M194 38h-44l10 15 -10 15h44z", "#b8261c")}${[20, 40, 60, 80, 100, 120, 140, 160, 180, 200].map((x, index) => path(`M${x} ${186 + 14 * (1 - Math.abs(index - 4.5) / 4.5) + 14}v-40l9 -13 9 13v40z`, index % 2 ? "#8a5c38" : wood)).join("")}${shieldSign(118, 176, "fight", "#b8261c")}`,
  /** Healing: a temple around a spring. */
  3: () =>
    `${block(middle, floor, 94, 16, stone)}${block(middle, 196, 80, 8, marble)}<ellipse cx="120" cy="180" rx="40" ry="12" fill="#3fb8c4"/><ellipse cx="120" cy="178" rx="30" ry="8" fill="#bff6f2"/>${stroke("M120 176V146M110 158q-2 -14 10 -14q12 0 10 14", "#dffcff", 5)}${[48, 76, 164, 192].map((x) => path(`M${x - 8} ${190 - Math.abs(x - 120) * 0.26}v-68h16v68z`, x < 120 ? "#f4f6f2" : "#c3cbc8")).join("")}${roof(middle, 132, 98, 52, "#43b98c")}${at(96, 62, `${circle(24, 24, 25, "#ffffff")}${path("M18 8H30V18H40V30H30V40H18V30H8V18H18z", "#e8504a")}`, 1)}${at(28, 206, circle(0, 0, 12, "#5fc48a") + circle(12, 4, 9, "#3f9a6a") + circle(-3, -4, 3, "#ffd0e0"))}${at(206, 206, circle(0, 0, 12, "#5fc48a") + circle(-12, 4, 9, "#3f9a6a") + circle(3, -4, 3, "#fff2a0"))}`,
  /** Plague: a crooked hut over a brew. */
  4: () =>
    `${stroke("M66 206L74 160M162 210L156 160M116 218V170", "#4a4230", 9)}${path("M54 164L62 96L170 88L184 160L118 180z", "#7a7048")}${path("M118 180L124 92L170 88L184 160z", "#555034")}${path("M74 150v-30l26 -4v40z", "#c8f06a")}${path("M140 150v-32l20 -2v28z", "#9fc44a")}${path("M36 106Q96 92 108 30Q134 84 204 92Q170 112 120 116Q74 118 36 106z", "#5d7a3a")}${path("M108 30Q134 84 204 92Q170 112 120 116Q122 70 108 30z", "#41592a")}${at(190, 206, `${path("M-26 -30h52q6 30 -26 34q-32 -4 -26 -34z", "#3a3f4c")}<ellipse cy="-30" rx="27" ry="8" fill="#8fd83a"/>`)}${bubble(182, 158, 8)}${bubble(200, 142, 6)}${bubble(188, 122, 4)}${bubble(40, 196, 7)}${bubble(30, 180, 4)}${shieldSign(118, 148, "skull", "#5d7a3a")}`,
  /** Hope: a light that is seen from everywhere. */
  5: () =>
    `<defs>${around("h", [0.5, 0.5, 0.5], [0, "#fff6c8", 0.95], [0.4, "#ffdf80", 0.4], [1, "#ffdf80", 0])}${across("b", [0, "#fff2b0", 0], [0.5, "#fff2b0", 0.75], [1, "#fff2b0", 0])}</defs>${path("M120 52L0 10V70zM120 52L240 10V70z", "url(#b)")}${block(middle, floor, 86, 34, stone)}${windows(middle, 200, 86, 1, 4, 12)}${path("M84 176L96 76H144L156 176Q120 190 84 176z", "#fbf4e4")}${path("M124 182L126 76H144L156 176Q142 182 124 182z", "#c9bfa8")}${path("M88 148L91 122Q120 130 149 122L152 148Q120 158 88 148zM94 98L96 78H144L146 98Q120 106 94 98z", "#e8763a")}${block(middle, 78, 34, 8, "#4a5a7a")}${path("M100 68V42H140V68Q120 74 100 68z", "#ffe9a0")}${circle(120, 54, 46, "url(#h)")}${cone(middle, 42, 26, 28, "#d8582e")}${shieldSign(120, 186, "sun", "#e8763a")}`,
  /** Death: a gate among graves. */
  6: () =>
    `${bare(206, 200, 1.25, "#4a4468")}${bare(26, 188, 0.9, "#3d3858")}${block(middle, 206, 74, 30, "#6f6a92")}${path("M56 176V92Q120 36 184 92V176L166 182V104Q120 66 74 104V182z", "#8f8ab4")}${path("M120 64Q154 66 184 92V176L166 182V104Q146 82 120 80z", "#605b86")}<defs>${around("d", [0.5, 0.6, 0.6], [0, "#e8c8ff"], [0.4, "#9a5ce0"], [1, "#2a1a4a"])}</defs>${path("M74 182V104Q120 66 166 104V182Q120 198 74 182z", "url(#d)")}${at(92, 36, `${path("M28 4q26 0 26 24q0 12 -10 17v11H12V45Q2 40 2 28Q2 4 28 4z", "#f0ecff")}${circle(18, 28, 7, "#3a2a5a")}${circle(38, 28, 7, "#3a2a5a")}${path("M25 42l3 -8 3 8z", "#3a2a5a")}`)}${grave(46, 214, 1.1)}${grave(84, 224, 0.9)}${grave(172, 222, 1)}`,
  /** Order: a tower whose wheels never stop. */
  7: () =>
    `${block(middle, floor, 90, 42, "#6f86b0")}${windows(middle, 196, 90, 1, 4, 13)}${block(middle, 172, 52, 96, "#90a5cc")}${at(54, 130, gear(30, "#e0a33a"))}${at(190, 138, gear(24, "#c98424"))}${roof(middle, 78, 64, 46, "#3d5f9e")}${circle(120, 118, 28, "#26395c")}${circle(120, 118, 24, "#f6f0da")}${stroke("M120 118V102M120 118L132 124", "#26395c", 5)}${circle(120, 118, 4, "#e0533a")}${stroke("M120 26V6", "#e6ecf8", 5)}${circle(120, 6, 6, "#4fd2ff")}${shieldSign(120, 186, "gears", "#3d5f9e")}`,
  /** Famine: a mill without grain. */
  8: () =>
    `${bare(34, 206, 1, "#7a5a38")}${path("M78 200L92 92H150L166 200Q122 216 78 200z", "#c9a878")}${path("M126 208L124 92H150L166 200Q148 208 126 208z", "#94764c")}${path("M104 204V172q12 -14 26 0V207z", "#3f2e20")}${path("M96 140l10 14 -6 10 12 12M146 110l-8 14 8 8", "none", 'stroke="#7a5e3a" stroke-width="4"')}${cone(121, 96, 38, 44, "#8f5a3a")}${at(121, 84, `<g transform="rotate(18)">${[0, 90, 180, 270].map((turn) => `<g transform="rotate(${turn})">${stroke("M0 0V-76", wood, 6)}${path(turn === 90 ? "M4 -24h18v-20l-8 -6 6 -10H4z" : "M4 -20h20v-52H4z", "#e8d8b0", 'opacity=".92"')}${stroke("M4 -34h20M4 -50h20", wood, 2)}</g>`).join("")}</g>${circle(0, 0, 9, gold.foot)}`)}${at(196, 210, `${path("M-24 0q-4 -30 10 -36h26q14 8 8 36z", "#b08a58")}${stroke("M-12 -36q12 6 24 0", "#6f4f2c", 5)}`)}`,
  /** Heaven: a gate above the clouds. */
  9: () =>
    `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#fffbe6", 0.95], [1, "#ffe9a0", 0])}</defs>${circle(120, 110, 110, "url(#g)")}${path("M56 196V92Q120 14 184 92V196L158 202V106Q120 62 82 106V202z", "#fff6dc")}${path("M120 53Q152 54 184 92V196L158 202V106Q140 84 120 83z", "#e0b878")}${path("M82 202V106Q120 62 158 106V202Q120 216 82 202z", "#bfe6ff")}${path("M12 214q4 -24 32 -20q18 -22 46 -8q28 -18 54 0q26 -14 44 8q30 -4 40 20q-108 18 -216 0z", "#ffffff")}${shieldSign(120, 48, "wings", gold.dark)}`,
};

/**
 * A toothed wheel around 0 0, which the caller has to move into place. `radius` is that of the
 * disc without the teeth, which reach 8 farther: a wheel of 30 takes up 38 on each side.
 */
function gear(radius: number, color: string): string {
  // Each tooth is drawn at the top and turned around the origin, and 8 turns of 45 degrees make a
  // full round. With radius 30 a tooth goes from -38 to -24, so 6 of its 14 units lie below the
  // edge of the disc and no gap can show. The teeth keep their size whatever the radius is, so a
  // much smaller wheel would have them crowded together.
  const teeth = Array.from(
    { length: 8 },
    (_, index) =>
      `<rect x="-6" y="${-radius - 8}" width="12" height="14" rx="3" fill="${color}" transform="rotate(${45 * index})"/>`,
  );
  // The disc has to follow the teeth to hide their inner ends. The darker ring and the light hub
  // are shares of the radius, 18.6 and 7.8 for a wheel of 30.
  return `${teeth.join("")}${circle(0, 0, radius, color)}${circle(0, 0, radius * 0.62, darker(color, 0.3))}${circle(0, 0, radius * 0.26, lighter(color, 0.4))}`;
}

/**
 * The number must be a key of `draw`. The type accepts any number and the `!` silences the check,
 * so an unknown one such as 10 throws when the missing function is called. The marks are built
 * anew on each call.
 */
export const manorHouse = (territory: number): Picture => house(draw[territory]!());
/**
 * Object keys are strings, so they are turned back into numbers. Integer keys are listed in
 * ascending order wherever they stand in the object, which gives 1 to 9 here. A new entry in
 * `draw` appears in this list by itself.
 */
export const manorHouses = Object.keys(draw).map(Number);
