/*
 * Draws the houses of a city as SVG text, one function per house. Walls, roofs and doors come from
 * shared helpers, and signs, flags and special shapes are added by hand on the same stage. Parts
 * go from back to front and mostly from the ground up, so their order in a template decides what
 * hides what. Nothing is drawn until building calls the function for a name and hands its markup
 * to house, which makes the picture.
 */
import { darker, gold, lighter } from "./colors.ts";
import {
  area,
  block,
  cone,
  door,
  flag,
  floor,
  middle,
  plaster,
  roof,
  shieldSign,
  steel,
  stone,
  tower,
  tree,
  wall,
  windows,
  wood,
  house,
} from "./houses.ts";
import { around, at, circle, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The houses of the home city. */

const draw = {
  /** Recruitment: an office with an antenna that calls the heroes. */
  recruitment: () =>
    `${block(middle, floor, 84, 84, wall)}${windows(middle, 168, 84, 2, 3)}${door(middle, floor, 84)}${roof(middle, 132, 98, 56, "#d65a4a")}${stroke("M120 52 V14", "#e6ecf8", 5)}${stroke("M104 30 a22 22 0 0 1 0 -24 M136 30 a22 22 0 0 0 0 -24", "#4fd2ff", 5)}${circle(120, 12, 7, "#ff5a4e")}${shieldSign(72, 134, "hero", "#d65a4a")}`,

  // A round bowl seen from slightly above: the wall, its darker right part, the rim and the sand,
  // followed by the arches and a gold band on the wall. The wall, rim and band share the half
  // width 102, so they have to be resized together.
  arena: () => {
    // Gives one path with a row of arches that seems to bend round the wall. Towards the sides the
    // arches move closer together, get narrower and rise.
    const arches = (y: number, count: number, width: number) =>
      Array.from({ length: count }, (_, index) => {
        // Runs from below 0 on the left to above 0 on the right. Dividing by half the count keeps
        // it inside -1 and 1: with 9 arches it goes from -0.89 through 0 to 0.89.
        const turn = (index - (count - 1) / 2) / (count / 2);
        // The sine crowds the outer arches. The outermost of 9 lie about 88 from the middle,
        // inside the bowl's half width of 102.
        const x = middle + Math.sin(turn * 1.25) * width;
        // 17 wide in the middle and about 9.5 at the ends, as openings look when a wall turns
        // away.
        const wide = 17 * Math.cos(turn * 1.1);
        // The foot follows the curve of the wall: for y 192 it is at 206 in the middle and about
        // 196 at the ends. Rounding to whole numbers keeps the path text short.
        return `M${(x - wide / 2).toFixed(0)} ${(y + 14 * Math.cos(turn * 1.4)).toFixed(0)}v-26q${(wide / 2).toFixed(0)} -12 ${wide.toFixed(0)} 0v26z`;
      }).join("");
    return `${path("M18 128V180a102 40 0 0 0 204 0V128z", plaster)}${path("M150 140V218A102 40 0 0 0 222 180V128z", darker(plaster, 0.22))}<ellipse cx="120" cy="128" rx="102" ry="38" fill="${lighter(plaster, 0.35)}"/><ellipse cx="120" cy="130" rx="80" ry="27" fill="#8a6a48"/><ellipse cx="120" cy="136" rx="64" ry="19" fill="#e3c084"/>
    ${path(arches(192, 9, 98), "#59432f")}${path("M18 150a102 40 0 0 0 204 0v8a102 40 0 0 1 -204 0z", gold.light)}${flag(30, 122, "#ff5a4e", 46)}${flag(120, 94, "#ffb938", 46)}${flag(206, 122, "#ff5a4e", 46)}${shieldSign(120, 170, "fight", "#d63a2c")}`;
  },

  // The tent comes after the block and the door, so its scalloped hem hangs over the upper part of
  // both. The two sides meet at x 120, the left one lighter than the right.
  blackMarket: () =>
    `${block(middle, floor, 86, 58, "#5a4a6e")}${door(middle, floor, 86, "#1f1830")}${path("M20 150 L120 176 L120 92z", "#7b56b8")}${path("M220 150 L120 176 L120 92z", "#54378a")}${path("M53 159 L86 167.5 L120 92z", "#e6d8ff")}${path("M153 167.5 L187 159 L120 92z", "#b9a2e6")}${path("M20 150l100 26 100 -26v12l-16 14 -17 -6 -17 14 -16 -5 -17 13 -17 0 -17 -13 -16 5 -17 -14 -17 6 -16 -14z", "#8f6ad0")}
    ${circle(120, 88, 9, gold.light)}${circle(42, 196, 13, "#ffb938")}${circle(42, 196, 6, "#fff2c0")}${shieldSign(164, 130, "market", "#54378a")}`,

  // The mouth of the furnace is three shapes inside each other, dark, orange and yellow, and has
  // to keep that order. Their lower edges slope to follow the slanted left wall.
  smithy: () =>
    `${block(middle, floor, 88, 74, stone)}${roof(middle, 142, 100, 42, "#6d5648")}${block(168, 122, 20, 62, "#8a5a4a")}${path("M158 50 q-14 -14 0 -26 q14 -14 2 -24 q26 8 18 30 q-4 12 6 22z", "#e6ecf8", 'opacity=".55"')}${path("M46 198 V158 q18 -22 38 -6 V208z", "#241a1c")}${path("M52 196 V170 q14 -18 28 -2 V204z", "#ff8a2a")}${path("M58 196 V178 q8 -12 16 0 V202z", "#ffe08a")}${windows(middle + 18, 178, 74, 1, 2)}${shieldSign(132, 140, "smithy", "#a8540a")}`,

  // The awning is two sloping areas that meet at x 120, with four stripes on top. The lower
  // corners of the stripes must lie on the awning's edge, which drops 25 over 96 units: at x 48
  // that gives 170 + 24 * 25 / 96 = 176.25, written as 176. The right side mirrors the left, with
  // greyer stripes for the shade.
  shop: () =>
    `${block(middle, floor, 88, 92, plaster)}${windows(middle, 148, 88, 1, 3)}${area(
      [
        [24, 170],
        [120, 195],
        [120, 174],
        [32, 150],
      ],
      "#3fb587",
    )}${area(
      [
        [216, 170],
        [120, 195],
        [120, 174],
        [208, 150],
      ],
      "#2a8a66",
    )}${area(
      [
        [48, 176],
        [72, 182.5],
        [74, 162],
        [54, 156],
      ],
      "#fff",
    )}${area(
      [
        [96, 189],
        [120, 195],
        [120, 174],
        [99, 168],
      ],
      "#fff",
    )}${area(
      [
        [144, 189],
        [168, 182.5],
        [164, 163],
        [142, 168.5],
      ],
      "#d8e0ee",
    )}${area(
      [
        [192, 176],
        [216, 170],
        [208, 150],
        [186, 157],
      ],
      "#d8e0ee",
    )}
    ${door(middle, floor, 60, "#7a4a2a")}${roof(middle, 124, 98, 46, "#3fb587")}${shieldSign(120, 108, "shop", "#1f9a62")}`,

  heroManagement: () =>
    `${block(middle, floor, 96, 70, wall)}${windows(middle, 178, 96, 1, 4)}${door(middle, floor, 60)}${block(middle, 140, 62, 50, lighter(wall, 0.12))}${windows(middle, 122, 62, 1, 3)}${roof(middle, 92, 74, 46, "#e0a33a")}${flag(120, 30, "#ff5a4e", 30)}${shieldSign(120, 150, "heroes", "#2d6dbd")}`,

  // The feet of the columns follow the slanted front of the base: the one at x 50 ends at 167.8
  // and the one at 104 at about 181.8. Columns left of 120 are light and the others shaded. The
  // beam comes later to cover their tops, and the orb floats in front of them.
  inheritance: () =>
    `${block(middle, floor, 94, 16, stone)}${block(middle, 196, 80, 10, lighter(stone, 0.1))}${[50, 78, 104, 136, 162, 190].map((x) => `${path(`M${x - 8} ${186 - Math.abs(x - 120) * 0.26}v-62h16v62z`, x < 120 ? "#eae4f5" : "#b7add0")}`).join("")}${circle(120, 152, 26, "#b06cff", 'opacity=".55"')}${path(starPath(120, 152, 22, 8, 4), "#f0dcff")}${block(middle, 128, 90, 14, "#cfc3e6")}${roof(middle, 114, 96, 44, "#8a5ad0")}${shieldSign(120, 92, "spirit", "#6f42b8")}`,

  /** The training hall of the instructors, with its own yard. */
  academy: () =>
    `${block(middle, floor, 94, 62, wall)}${windows(middle, 172, 94, 1, 4)}${door(middle, floor, 94, "#2a3a4a")}${block(middle, 148, 66, 26, lighter(wall, 0.12))}${roof(middle, 128, 84, 52, "#2f9a8a")}${flag(120, 34, "#ffb938", 34)}${shieldSign(120, 118, "school", "#1f7a6c")}
    ${stroke("M30 206V166", wood, 6)}${circle(30, 160, 17, "#f0e4c8")}${circle(30, 160, 11, "#ff5a4e")}${circle(30, 160, 5, "#f0e4c8")}`,

  // The dark half of the crown repeats the right-hand points of the golden one, so a changed spike
  // has to be changed in both paths.
  throne: () =>
    `${tower(58, 190, 24, 96, stone)}${tower(182, 190, 24, 96, darker(stone, 0.12))}${block(middle, floor, 60, 104, lighter(stone, 0.08))}${cone(58, 96, 30, 46, "#d63a2c")}${cone(182, 96, 30, 46, "#b02c20")}${door(middle, floor, 60, "#3a2a20")}${windows(middle, 148, 60, 1, 2, 20)}${path("M76 96 L66 50 L94 70 L120 36 L146 70 L174 50 L164 96 L120 108z", gold.light)}${path("M120 36 L146 70 L174 50 L164 96 L120 108z", gold.dark)}${circle(120, 82, 10, "#ff5a4e")}`,

  // The thickness of the ring comes from two ellipses that are slightly shifted against each
  // other, with the glowing opening on top. The gradient id r is fixed, so this drawing can hold
  // only one such gradient.
  rift: () =>
    `${block(middle, floor, 88, 14, steel)}<ellipse cx="120" cy="116" rx="62" ry="80" fill="#2d3c60"/><ellipse cx="114" cy="114" rx="60" ry="78" fill="#8ea2cf"/><defs>${around("r", [0.5, 0.5, 0.5], [0, "#fff"], [0.3, "#9fe6ff"], [0.7, "#7b5cf0"], [1, "#2a1a6a"])}</defs><ellipse cx="118" cy="116" rx="46" ry="63" fill="url(#r)"/>
    ${stroke("M118 72 Q150 84 146 118 Q138 152 110 146 Q88 136 96 112 Q108 94 124 108", "#fff", 5, 'opacity=".75"')}${path("M58 96 h14 v34 h-14z M108 34 h18 v14 h-18z M166 98 h14 v32 h-14z", gold.light)}${circle(115, 41, 5, "#ff5a4e")}`,

  // Three storeys from bottom to top, each smaller and 0.08 lighter than the one below.
  trial: () =>
    `${block(middle, floor, 70, 56, stone)}${door(middle, floor, 70)}${block(middle, 152, 54, 48, lighter(stone, 0.08))}${windows(middle, 132, 54, 1, 2)}${block(middle, 100, 40, 40, lighter(stone, 0.16))}${windows(middle, 80, 40, 1, 1)}${roof(middle, 60, 50, 44, "#4a7fe0")}${stroke("M120 6 V0", "#e6ecf8", 4)}${shieldSign(120, 160, "tower", "#2d6dbd")}${tree(34, 204, 0.7)}${tree(208, 204, 0.7)}`,

  // The two banners come from a list that mixes text and numbers, so the compiler sees either type
  // in both places and String makes the colour fit for path. The cloth is 24 wide to the right of
  // its pole, from 34 to 58 for the first, and its lower edge has a notch 8 deep.
  campRecruitment: () =>
    `${path("M22 186 L120 212 L96 78z", "#e8cf9e")}${path("M218 186 L120 212 L96 78 L150 64z", "#b98f58")}${path("M96 78 L120 212 L146 205 L110 76z", "#fff0cf")}${path("M62 197 L86 203 L92 134z", "#4a3426")}${stroke("M96 80 V40 M150 66 V34", wood, 6)}${path("M98 40h44l-9 11 9 11h-44z", "#ff7a45")}${path("M152 34h38l-8 9 8 9h-38z", "#45b7ff")}${[
      ["#5fd068", 34],
      ["#c77dff", 202],
    ]
      .map(
        ([color, x]) =>
          `${stroke(`M${x} 208V150`, wood, 5)}${path(`M${x} 150h24v34l-12 -8 -12 8z`, String(color))}`,
      )
      .join("")}`,

  // The fog comes last and is partly transparent, so the foot of the tower stays faintly visible
  // through it.
  fogTower: () =>
    `${tower(120, 196, 42, 110, "#6f6a94")}${path("M104 200 V168 q16 -20 32 0 V206 q-16 6 -32 0z", "#1c1830")}${path("M96 120h10v22h-10z M134 120h10v22h-10z M115 96h10v22h-10z", "#9ff0d0")}${tower(120, 92, 54, 18, "#5a557e")}${cone(120, 76, 58, 70, "#3e3a62")}
    ${path("M4 196 q8 -24 34 -16 q16 -20 40 -4 q22 -10 32 8 q24 -16 44 0 q20 -14 40 2 q34 -4 40 18 q-18 16 -50 10 q-30 12 -60 2 q-34 10 -62 -2 q-44 8 -58 -18z", "#dfe6f7", 'opacity=".78"')}${path("M30 140 q8 -14 26 -8 q14 -8 26 6 q-24 10 -52 2z M160 118 q10 -12 26 -6 q18 -4 26 10 q-26 8 -52 -4z", "#dfe6f7", 'opacity=".5"')}`,

  // The middle step is drawn after the side steps because it stands in front of them. The cup has
  // its own coordinates with its centre at x 24; moved by 96 it stands at 120.
  ranking: () =>
    `${block(64, 208, 40, 42, "#c9d3e6")}${block(176, 208, 40, 30, "#d98a52")}${block(middle, floor, 44, 76, gold.light)}${at(96, 96, `${path("M6 0 H42 V14 Q42 34 24 34 Q6 34 6 14z M20 32 H28 V44 H20z M12 42 H36 V50 H12z", gold.edge)}${path("M26 0 H42 V14 Q42 34 26 34z M25 32h3v12h-3z", gold.dark)}${stroke("M6 5 H-4 Q-4 20 9 22 M42 5 H52 Q52 20 39 22", gold.dark, 5)}`)}${path(starPath(92, 172, 13), "#fff3c9")}${path(starPath(48, 180, 10), "#8fa3bf")}${path(starPath(160, 186, 9), "#8a4a1c")}`,

  // The chest is drawn in its own coordinates and moved as a whole, after the palm, so that it
  // stands in front of the trunk.
  treasure: () =>
    `<ellipse cx="120" cy="186" rx="106" ry="36" fill="#e8c88a"/><ellipse cx="120" cy="180" rx="92" ry="29" fill="#f6dfaa"/>${stroke("M176 184 Q190 140 172 96", wood, 11)}${path("M172 96 Q140 74 118 100 Q146 90 172 100 Q154 108 148 132 Q168 110 176 102 Q196 118 196 142 Q208 112 180 98 Q206 88 224 104 Q208 70 172 96z", "#3fa56a")}
    ${at(52, 110, `${path("M4 40 H84 V74 q0 6 -6 6 H10 q-6 0 -6 -6z", "#b8692e")}${path("M60 40 H84 V74 q0 6 -6 6 H60z", "#854318")}${path("M10 36 Q14 18 30 22 Q44 8 58 20 Q76 18 80 36z", gold.light)}${path("M4 40 Q-4 4 24 0 H66 Q92 4 84 40 Q84 14 62 12 H26 Q6 14 4 40z", "#d08240")}${path("M0 36 H88 V46 H0z M36 40 h16 v20 h-16z", gold.edge)}${circle(44, 50, 4, "#5a2c06")}`)}`,
} satisfies Record<string, () => string>;

/**
 * The table is checked with satisfies instead of a type annotation, which keeps its exact keys. A
 * new function in it therefore extends this type and the list below by itself.
 */
export type Building = keyof typeof draw;
/**
 * Object.keys returns plain strings, hence the cast. The order is that of the table, since none of
 * its keys is a number.
 */
export const buildings = Object.keys(draw) as Building[];

export const building = (name: Building): Picture => house(draw[name]());
