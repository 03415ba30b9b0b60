/*
 * Pairs small moving components with the pictures they show. The components ask for names such as
 * `common/cloth`, and `lifePictures` holds the drawings under the same keys, so a key has to
 * change in both places.
 */
import { gold } from "#assets/art/colors.ts";
import { around, circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { component, image } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";

/** Animated details of the city and other landscapes. */

/** The light of a lamp. */
export const Glow = component({
  size: [68, 68],
  passive: true,
  children: { light: image("common/glow", [0, 0, 68, 68]) },
  transitions: {
    life: [swing("light", 2400, { alpha: 0.95 }, { alpha: 0.45 })],
  },
});

/**
 * The pivot lies on the cloth's left edge. That edge stays at x = 5 while the free end swings
 * between 59 and about 47.
 */
export const Flag = component({
  size: [60, 90],
  passive: true,
  children: {
    pole: image("common/pole", [0, 0, 8, 90]),
    cloth: image("common/cloth", [5, 4, 54, 34], { pivot: [0, 0.5] }),
  },
  transitions: {
    life: [swing("cloth", 850, { scaleX: 1 }, { scaleX: 0.78 })],
  },
});

/**
 * It starts transparent and is visible only through the steps of `Smoke`. Fading in (700) and out
 * (3800) takes as long as the rise (4500), so the puff vanishes just as it arrives.
 */
const puff = image("common/smoke", [0, 90, 40, 40], { alpha: 0, pivot: [0.5, 0.5] });

/** A cloud of smoke. It rises and spreads. */
export const Smoke = component({
  size: [80, 130],
  passive: true,
  children: { puff },
  transitions: {
    life: [
      { child: "puff", for: 4500, from: { y: 0, x: 0, scale: 0.5 }, to: { y: -90, x: 26, scale: 1.7 } },
      { child: "puff", for: 700, from: { alpha: 0 }, to: { alpha: 1 } },
      { child: "puff", at: 700, for: 3800, to: { alpha: 0 }, ease: "linear" },
    ],
  },
});

/** A soft circle that fades outwards, for the light of lamps and the smoke of chimneys. */
const soft = (color: string, alpha: number): Picture => ({
  svg: `<defs>${around("s", [0.5, 0.5, 0.5], [0, color, alpha], [0.45, color, alpha * 0.5], [1, color, 0])}</defs>${circle(32, 32, 32, "url(#s)")}`,
  width: 64,
  height: 64,
});

/**
 * The lighter path covers only the left part, up to x = 26, and must come second to lie on the
 * red.
 */
const flag = (): Picture => ({
  svg:
    path("M0 2Q14 -4 26 5T52 6L46 17L52 29Q38 35 26 28T0 29z", "#ff5a4e") +
    path("M26 5Q14 -4 0 2V29Q14 22 26 28z", "#ff8a76"),
  width: 54,
  height: 34,
});
/**
 * The knob has the radius 4 around x = 4 and fills the whole width of 8. A larger one would be cut
 * off.
 */
const pole = (): Picture => ({
  svg: stroke("M4 4V86", "#e6ecf8", 5) + circle(4, 5, 4, gold.light),
  width: 8,
  height: 90,
});

export const lifePictures: Pictures = {
  glow: soft("#ffe9a8", 0.9),
  smoke: soft("#eef2fa", 0.75),
  cloth: flag(),
  pole: pole(),
};
