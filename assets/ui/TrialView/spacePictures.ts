/*
 * Draws the pictures of the space copy as SVG text and exports them as one record, which the
 * pictures of the trial screens spread into their own. Small makers for panels, rings and bubbles
 * take a colour, so that related pictures share a shape and differ in hue.
 */
import { chestPictures } from "#assets/art/chests.ts";
import { gold, lighter } from "#assets/art/colors.ts";
import { dreamIsles, seal } from "#assets/art/dreamIsles.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { around, circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign, signs } from "#assets/art/signs.ts";

/**
 * Rose sets the boss apart: its ring has this colour, while the guards stand on turquoise.
 */
const [deep, turquoise, rose] = ["#123a50", "#52dcd0", "#ff9ac4"];

/** A panel of the dream world. It is so transparent that the things that drift behind it stay visible. */
const panel = (edge: string, alpha: number): Picture => ({
  svg: `<rect x="2" y="2" width="56" height="56" rx="17" fill="${deep}" opacity="${alpha}"/><rect x="2" y="2" width="56" height="56" rx="17" fill="none" stroke="${edge}" stroke-width="2.5" opacity=".75"/>`,
  width: 60,
  height: 60,
  slice: [20, 20, 20, 20],
});

/** A round frame around a supply. */
const socket: Picture = {
  svg: `<defs>${around("s", [0.5, 0.35, 0.7], [0, "#3f8ba0"], [1, "#0f2f44"])}</defs>${circle(48, 51, 44, "#06202c", 'opacity=".5"')}${circle(48, 48, 44, "url(#s)", `stroke="${lighter(turquoise, 0.4)}" stroke-width="4"`)}`,
  width: 96,
  height: 98,
};

/** The light on the ground below a monster that can be fought. */
const ring = (color: string, wide: number): Picture => ({
  svg: `<ellipse cx="${wide / 2}" cy="${wide * 0.17}" rx="${wide / 2 - 3}" ry="${wide * 0.17 - 3}" fill="${color}" opacity=".35"/><ellipse cx="${wide / 2}" cy="${wide * 0.17}" rx="${wide / 2 - 3}" ry="${wide * 0.17 - 3}" fill="none" stroke="${lighter(color, 0.5)}" stroke-width="4"/>`,
  width: wide,
  height: Math.ceil(wide * 0.34),
});

/**
 * The tip is drawn first, so that the circle, which reaches down to 38 + 35 = 73, covers its upper
 * edge at 68 and both look like one shape. The inside comes last and lies on top.
 */
const bubble = (color: string, inside: string): Picture => ({
  svg: `${path("M40 86L30 68H50z", color)}${circle(40, 38, 35, color)}${circle(40, 38, 29, "#ffffff", 'opacity=".25"')}${inside}`,
  width: 80,
  height: 88,
});

/**
 * The transforms bring the contents to the middle of a bubble at 40, 38: for the question mark,
 * the point 24, 24 lands at 13 + 27.1 and 11 + 27.1. The box reads the svg of boxReady at once, so
 * without that key the module would fail to load.
 */
export const spacePictures: Pictures = {
  isles: dreamIsles(),
  seal: seal(),
  dreamPanel: panel(turquoise, 0.82),
  dreamChosen: panel(rose, 0.95),
  socket,
  ring: ring(turquoise, 112),
  bossRing: ring(rose, 150),
  fightSign: sign("fight", "#fff1c2", 6),
  quiz: bubble(
    "#b06cff",
    `<g transform="translate(13 11) scale(1.13)">${stroke(signs.help, "#ffffff", 6)}</g>`,
  ),
  box: bubble(
    gold.dark,
    `<g transform="translate(11 8) scale(.6)">${chestPictures(gold.dark).boxReady!.svg}</g>`,
  ),
  spaceRewards: chestPictures(rose).boxReady!,
  right: sign("check", "#3ecf8e", 8),
  wrong: sign("close", "#ff5a4e", 8),
  noExplorer: emptySign("hero"),
};
