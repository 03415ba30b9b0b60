/*
 * Draws the pictures of this folder as SVG: the advertising strips, the marks below them, and the
 * nodes of the level strip. The keys of `pictures` are the last part of addresses such as
 * "WarBreakView/ad0", so they must match the names that the layouts use.
 */
import { bust } from "#assets/art/bust.ts";
import { heroLook } from "#assets/art/heroLook.ts";
import { across, circle, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";

/**
 * The same size as the strips in promotion.ts.
 */
const [width, height] = [640, 150];

/** A strip of a landscape. It is darker behind the words. */
function strip(land: keyof typeof scenes, marks = ""): Picture {
  // Moves the landscape up by 410, so that the picture shows its part from 410 to 560.
  const ground = `<g transform="translate(0 -410)">${scene(scenes[land], 3).svg}</g>`;
  // At 0.7 of the width, x 448, the shade is down to 0.3. The hero starts at 470, to the right of
  // that.
  const shade = across("s", [0, "#0b1220", 0.78], [0.7, "#0b1220", 0.3], [1, "#0b1220", 0]);
  // The marks come last, so the shade does not darken them.
  return {
    svg: `${ground}<defs>${shade}</defs><rect width="${width}" height="${height}" fill="url(#s)"/>${marks}`,
    width,
    height,
  };
}

/** The hero that the player gets with the pass. */
const captain = bust(heroLook(20_510, 2), { ground: false });

/**
 * The radius of 5 around (6, 6) leaves a margin of 1 within the 12.
 */
const mark = (color: string, alpha = 1): Picture => ({
  svg: circle(6, 6, 5, color, `opacity="${alpha}"`),
  width: 12,
  height: 12,
});

/**
 * Each node is two shapes: the larger one remains visible as a rim around the smaller one. Its 58
 * by 36 equals the box `node` in track.ts.
 */
export const pictures: Pictures = {
  ad0: strip("coast", `<g transform="translate(470 6) scale(1.14)">${captain.svg}</g>`),
  ad1: strip("crystal"),
  ad2: strip("volcano"),
  markOff: mark("#eaf1ff", 0.4),
  markOn: mark("#ffd36a"),
  node: {
    svg: path("M8 0H50L58 18L50 36H8L0 18z", "#3f5a8c") + path("M9 2H49L56 18L49 34H9L2 18z", "#16233d"),
    width: 58,
    height: 36,
  },
  nodeOn: {
    svg: path("M8 0H50L58 18L50 36H8L0 18z", "#ffe6a3") + path("M9 2H49L56 18L49 34H9L2 18z", "#a8540a"),
    width: 58,
    height: 36,
  },
};
