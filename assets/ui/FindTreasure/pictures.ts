/*
 * Builds the pictures of a treasure board as SVG strings with a width, a height and, for panels
 * that stretch, slice insets. Small helpers compose marks into larger shapes, and later marks
 * cover earlier ones, so the order inside a string is the stacking order. The effect icons share a
 * square of 96, while plants, panels and buttons bring their own sizes. Everything ends up in one
 * flat record of names, into which the icons, die faces and rolling frames are spread. The clip at
 * the end refers to the rolling frames by those same names.
 */
import { cornerDie, dieFace, rollingDie } from "#assets/art/boardDice.ts";
import { darker, gold, lighter, magic } from "#assets/art/colors.ts";
import { growth, type Growth } from "#assets/art/growth.ts";
import { chest } from "#assets/art/items/goods.ts";
import { coin } from "#assets/art/items/tokens.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { signs } from "#assets/art/signs.ts";
import { beside, cloudShadow, platform } from "#assets/art/treasureIsland.ts";

/**
 * Icons for the effects of the cells. They have large shapes and different colours, so that they can be told apart
 * from afar.
 */

const icon = (svg: string): Picture => ({ svg, width: 96, height: 96 });

/** Bold white marks with a dark rim. */
const bold = (marks: string, rim: string, width = 9, ink = "#fff") =>
  stroke(marks, rim, width + 8) + stroke(marks, ink, width);

/**
 * The dark disc lies 5 lower than the coloured one of the same radius, so only a crescent of it
 * shows below, as a foot. It ends at 52 + 42 = 94, just inside the 96 of an icon.
 */
const plate = (color: string) =>
  `${circle(48, 52, 42, darker(color, 0.45))}${circle(48, 47, 42, color)}${circle(48, 47, 34, darker(color, 0.14))}${stroke("M17 33Q25 16 44 12", lighter(color, 0.65), 5)}`;

/**
 * A wheel of fortune made of eight equal sectors. The first one is centred at the top, under the
 * pointer, and the others follow clockwise.
 */
const wheel = () => {
  // The number of colours is tied to the angle step in point: eight sectors of 45 degrees close
  // the circle. Another number of colours needs another divisor there, or sectors overlap or leave
  // a gap.
  const colors = ["#ff6b5a", "#ffc94f", "#55c878", "#4aa8ff", "#b06cff", "#ff9f43", "#3cc3d6", "#ff7fb0"];
  // Gives a place on the rim, counted in eighths of a circle clockwise from the top. Sine goes to
  // x and the negated cosine to y, because y grows downwards in SVG: point(0) is "48.0 13.0" and
  // point(2) is "85.0 50.0".
  const point = (turn: number) => {
    const angle = (Math.PI * turn) / 4;
    return `${(48 + 37 * Math.sin(angle)).toFixed(1)} ${(50 - 37 * Math.cos(angle)).toFixed(1)}`;
  };
  // Half a step to each side centres a sector on its index. Sector 0 runs from 33.8 15.8 to 62.2
  // 15.8. The arc's radius of 37 must equal the one in point, or the edge no longer follows the
  // circle around the hub.
  const parts = colors.map((color, index) =>
    path(`M48 50L${point(index - 0.5)}A37 37 0 0 1 ${point(index + 0.5)}z`, color),
  );
  // The sectors reach 37 and the light disc 43, which leaves a golden rim 6 wide. The hub comes
  // after the sectors to hide where their tips meet, and the pointer comes last because its tip at
  // y 25 reaches into the top sector, which begins at y 13.
  return `${circle(48, 52, 44, gold.foot)}${circle(48, 50, 43, gold.light)}${parts.join("")}${circle(48, 50, 9, "#fff6d2")}${path("M36 2H60L48 25z", "#f0413a")}${stroke("M36 2H60L48 25z", "#fff", 3)}`;
};

/**
 * A glow that fades out towards its edge, so the circle shows no border. The gradient's id is
 * fixed, so a picture can hold only one shine; a second would define the same id again.
 */
const shine = (color: string) =>
  `<defs>${around("g", [0.5, 0.5, 0.5], [0, color, 0.9], [0.6, color, 0.45], [1, color, 0])}</defs>${circle(48, 50, 48, "url(#g)")}`;

/**
 * Marks drawn on a smaller grid of their own are moved and scaled into the icon with at. Badges
 * and signs come after the main shape, so they stay on top of it.
 */
const events: Pictures = {
  event_4: icon(
    `${at(-4, 12, coin(), 0.86)}${at(46, 0, bold("M24 46V12M9 25L24 10L39 25", "#0e5334", 10, "#4de08f"), 1.02)}`,
  ),
  event_5: icon(
    `${at(0, 0, cornerDie("#ffe2a8", [2, 6, 4]), 0.74)}${at(44, 44, `${circle(25, 25, 25, "#0e5334")}${circle(25, 24, 22, "#3ecf8e")}${stroke("M14 25L22 33L37 16", "#fff", 7)}`)}`,
  ),
  event_6: icon(
    `${plate("#ff7a45")}${bold("M27 73L48 54L69 73M27 53L48 34L69 53M27 33L48 14L69 33", "#8a2c0c", 8)}`,
  ),
  event_7: icon(
    `${plate("#a25cf0")}${at(9, 20, bold("M6 20L28 42M28 20L6 42", "#4b1d85", 8))}${at(41, 12, bold("M36 8H14L12 26Q18 22 25 22Q40 23 39 36Q38 49 23 50Q15 50 9 45", "#4b1d85", 9))}`,
  ),
  event_8: icon(wheel()),
  event_9: icon(
    `${at(5, 22, cornerDie("#5fb4ff", [1, 3, 5]), 0.6)}${stroke("M44 28V14", "#dcefff", 6)}${circle(44, 10, 7, "#ff5a4e")}${stroke("M60 20Q68 10 60 1M72 25Q84 10 72 -3", "#2a78c9", 6)}`,
  ),
  event_10: icon(`${shine("#ffd45c")}${chest("#e8453a")}`),
  event_11: icon(
    `${shine(magic)}${chest("#8f4fe0")}${at(60, 0, bold(signs.help, "#3f1578", 7, "#ffe9a8"), 0.74)}`,
  ),
};

/** Plants beside the path. The picture is 120 high, with the foot at the bottom. */
const plant = (name: Growth, size: number, color = "#57a85c"): Picture => ({
  svg: growth(name, 60, 112, size, { color, haze: "#fff4d0", share: 0.06 }),
  width: 120,
  height: 120,
});

/**
 * The foot is at x 96, left of the middle of the picture at 106, and 10 above its lower edge. Code
 * that plants the palm by its foot has to allow for both.
 */
const palm: Picture = {
  svg: growth("palm", 96, 196, 150, { color: "#3fa765", haze: "#fff4d0", share: 0.04 }),
  width: 212,
  height: 206,
};

// The controls are made of warm wood like the jetties

const wood = { light: "#a9693a", dark: "#6d3d1c", edge: "#eebd7c", foot: "#43220d" };

/**
 * A panel that can be stretched without bending its corners. The insets grow with the corner
 * radius: a radius of 18 gives 24, 24, 24 and 26, and leaves a middle of at least 22 out of 72.
 * The radius has to stay below 29, where that middle shrinks to nothing.
 */
const board = (round: number): Picture => ({
  svg: `<defs>${down("w", [0, "#7c4a25"], [1, "#54301a"])}</defs><rect x="1" y="4" width="70" height="67" rx="${round}" fill="#1c0f06" opacity=".4"/><rect x="2.5" y="2.5" width="67" height="64" rx="${round - 1}" fill="url(#w)" fill-opacity=".94" stroke="${wood.edge}" stroke-width="3"/><path d="M${round + 2} 7H${70 - round}" stroke="#fff" stroke-width="2" opacity=".25"/>`,
  width: 72,
  height: 72,
  slice: [round + 6, round + 6, round + 6, round + 8],
});

/** Recesses in the wood, for the contents of a board. */
const inlay: Picture = {
  svg: `<rect x="1.5" y="1.5" width="49" height="49" rx="14" fill="#2f190b" fill-opacity=".62" stroke="#a06a3a" stroke-width="2.5"/><path d="M15 5H37" stroke="#000" stroke-width="2.5" opacity=".35"/>`,
  width: 52,
  height: 52,
  slice: [18, 18, 18, 18],
};

/** A round button. Its foot makes it look raised. */
const knob = (size: number, { light, dark, edge, foot }: typeof wood): Picture => {
  // The disc is centred in the square of the given size; the 12 extra units of height lie below
  // it, for the foot and the shadow.
  const middle = size / 2;
  // The margin of 4 keeps the disc off the edges. With a size of 100 the radius is 46, and the
  // shadow, 9 lower, ends at 105 of 112.
  const radius = middle - 4;
  // Shadow, foot, face, rim and highlight are stacked in this order. The rim is 4 wide on a circle
  // 2 smaller than the face, so its outer side meets the edge of the face exactly.
  return {
    svg: `<defs>${down("k", [0, light], [1, dark])}</defs>${circle(middle, middle + 9, radius, "#1c0f06", 'opacity=".35"')}${circle(middle, middle + 6, radius, foot)}${circle(middle, middle, radius, "url(#k)")}${circle(middle, middle, radius - 2, "none", `stroke="${edge}" stroke-width="4"`)}${stroke(`M${middle - radius * 0.55} ${middle - radius * 0.62}Q${middle} ${middle - radius * 1.02} ${middle + radius * 0.55} ${middle - radius * 0.62}`, "#fff", 4, 'opacity=".55"')}`,
    width: size,
    height: size + 12,
  };
};

/**
 * The two halves of the needle share a base at the origin, so they turn together by 32 degrees
 * about the centre. The small disc at the end covers the seam.
 */
const needle = `${circle(48, 50, 41, "#5a3218")}${circle(48, 48, 40, gold.light)}${circle(48, 48, 32, "#fff8e4")}${stroke("M48 21V26M48 70V75M21 48H26M70 48H75", "#a8703c", 5)}${at(48, 48, `${path("M0 -27L9 0H-9z", "#f0413a")}${path("M0 27L9 0H-9z", "#4a6db0")}`, 1, 32)}${circle(48, 48, 5, "#5a3218")}`;

/** The first fifth of the ring around the compass, beginning at the top. */
const arc: Picture = {
  svg: stroke("M64 7A53 53 0 0 1 107 37", gold.light, 7),
  width: 120,
  height: 120,
};

/**
 * Names are the contract with the code that asks for a picture. The die faces are called "1" to
 * "6", the rolling frames count from 0, and cube_4_1 to cube_4_3 take platforms 0 to 2. A later
 * entry replaces an earlier one of the same name, so a new name must not occur in the records
 * spread here.
 */
export const pictures: Pictures = {
  board: board(18),
  inlay,
  throwPlate: knob(156, { ...gold, edge: gold.edge }),
  knob: knob(100, wood),
  compass: icon(needle),
  light: {
    svg: `<rect x="7" y="7" width="70" height="70" rx="20" fill="#ffd56b" fill-opacity=".34" stroke="#ffb938" stroke-opacity=".5" stroke-width="13"/><rect x="7" y="7" width="70" height="70" rx="20" fill="none" stroke="#fff2c0" stroke-width="5"/>`,
    width: 84,
    height: 84,
    slice: [30, 30, 30, 30],
  },
  ring: { svg: circle(60, 60, 53, "none", 'stroke="#8a5630" stroke-width="8"'), width: 120, height: 120 },
  arc,
  ...events,
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((face) => [String(face), dieFace(face)])),
  ...Object.fromEntries(rollingDie.map((picture, index) => [`rolling${index}`, picture])),
  cube_4_1: platform(0),
  cube_4_2: platform(1),
  cube_4_3: platform(2),
  shadow: {
    svg: `<ellipse cx="36" cy="12" rx="35" ry="11" fill="#5a2f10" opacity=".34"/>`,
    width: 72,
    height: 24,
  },
  palm,
  bush: plant("bush", 82),
  blossoms: plant("blossoms", 82, "#4c9f62"),
  fern: plant("fern", 78, "#4fae5e"),
  boulder: plant("boulder", 70, "#a9a48e"),
  ...beside,
  cloudShadow,
};

/**
 * The frame names are built from the same list and the same pattern as in pictures, so a changed
 * number of frames carries over by itself, but a changed pattern must be changed in both places.
 */
export const clips = { rolling: { rate: 16, frames: rollingDie.map((_, index) => `rolling${index}`) } };
