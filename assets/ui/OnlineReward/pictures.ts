/*
 * Draws the stopwatch from shapes laid over one another, so their order matters: rim, dark half,
 * dial, bright sector, marks, hands and pin.
 */
import { darker, gold } from "#assets/art/colors.ts";
import { circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/** A stopwatch. The elapsed part of its dial is bright. */
const clock: Picture = {
  svg: [
    stroke("M48 16V7M38 6H58M76 26L82 20", gold.dark, 7),
    circle(48, 54, 37, gold.foot),
    circle(48, 52, 37, gold.light),
    path("M48 15A37 37 0 0 1 48 89z", gold.dark),
    circle(48, 52, 28, "#f4f8ff"),
    path("M48 52V24A28 28 0 0 1 72 66z", "#8fd8ff"),
    stroke("M48 28v3M48 73v3M24 52h3M69 52h3", "#7f92b5", 4),
    stroke("M48 52L66 62M48 52V34", darker("#2d6dbd", 0.4), 5),
    circle(48, 52, 5, "#ff5a4e"),
  ].join(""),
  width: 96,
  height: 96,
};

/**
 * The key is the name in "OnlineReward/clock", which the view asks for.
 */
export const pictures: Pictures = { clock };
