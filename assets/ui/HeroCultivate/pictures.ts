/*
 * Defines the pictures of this folder as a table from name to drawing. The `shade` helper builds a
 * strip whose ink runs from one opacity at the top to another at the bottom, so `headShade` fades
 * downwards from 0.85 and `footShade` grows to 0.9. Nearly all other entries come from the shared
 * sign helpers, which take a sign's name and a color.
 */
import { around, circle, down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { coloredSign, emptySign } from "#assets/art/emblems.ts";
import { good, ground } from "#assets/art/colors.ts";
import { sign } from "#assets/art/signs.ts";

/** A shade at the edges of a scene. It makes texts readable on any background. */
const shade = (from: number, to: number): Picture => ({
  svg: `<defs>${down("s", [0, ground.ink, from], [1, ground.ink, to])}</defs><rect width="16" height="120" fill="url(#s)"/>`,
  width: 16,
  height: 120,
  slice: [4, 0, 4, 0],
});

/**
 * The circle's radius of 60 fills the 120 by 120 picture, and the gradient reaches opacity 0 at
 * its rim, so no hard edge shows.
 */
const glow: Picture = {
  svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#ffd36a", 0.55], [1, "#ffd36a", 0])}</defs>${circle(60, 60, 60, "url(#g)")}`,
  width: 120,
  height: 120,
};

/**
 * `tick` is drawn here as an open stroke without a fill. At a width of 5 its lower corner reaches
 * about 23.7 of the 24 units, so a thicker stroke would be cut off.
 */
export const pictures: Pictures = {
  headShade: shade(0.85, 0),
  footShade: shade(0, 0.9),
  glow,
  refresh: sign("refresh", "#cfe0ff"),
  link: sign("link", "#ffd36a"),
  power: sign("fight", "#ffd56b", 5.5),
  share: sign("share", "#cfe0ff"),
  more: sign("more", "#cfe0ff", 8),
  skin: sign("crown", "#ffd36a"),
  lock: sign("lock", "#ffd36a"),
  unlock: sign("unlock", "#cfe0ff"),
  tick: {
    svg: path("M4 12 L12 20 L26 4", "none", 'stroke="#3ecf8e" stroke-width="5"'),
    width: 30,
    height: 24,
  },
  unlocked: sign("unlock", "#7f9fd6", 5),
  lockedAttribute: sign("lock", "#ffd36a", 5.5),

  nothingToWear: emptySign("armor"),
  noCore: emptySign("core"),

  ui_text_attType_201: coloredSign("sword", "#ff8a6a"),
  ui_text_attType_202: coloredSign("heart", good),
  ui_text_attType_203: coloredSign("shield", "#8fc0ff"),
  ui_text_attType_204: coloredSign("boots", "#ffe08a"),
};
