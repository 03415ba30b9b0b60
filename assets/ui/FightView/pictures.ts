/*
 * Draws the pictures of the fight screen as SVG, partly with local helpers and partly with the
 * shared plates and signs. The layouts ask for them by key, as in "FightView/bandSelf".
 */
import { gold, ground, magic } from "#assets/art/colors.ts";
import { down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { pill } from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";

/** Darkens an edge of the fight, so that texts there are readable on any background. */
const shade = (...alphas: [number, number]): Picture => ({
  svg: `<defs>${down("s", [0, ground.ink, alphas[0]], [1, ground.ink, alphas[1]])}</defs><rect width="8" height="160" fill="url(#s)"/>`,
  width: 8,
  height: 160,
  slice: [2, 0, 2, 0],
});

/** The band behind a player's name. It fades towards the middle. */
const band = (color: string, isRight: boolean): Picture => {
  // The strong end is always the outer one: the left band goes from 0.85 to 0, the right band from
  // 0 to 0.85. Swapping them would darken the middle of the screen and leave the portraits bare.
  const [from, to] = isRight ? [0, 0.85] : [0.85, 0];
  return {
    svg: `<defs><linearGradient id="b"><stop stop-color="${color}" stop-opacity="${from}"/><stop offset="1" stop-color="${color}" stop-opacity="${to}"/></linearGradient></defs><rect width="220" height="72" rx="10" fill="url(#b)"/>`,
    width: 220,
    height: 72,
  };
};

/**
 * A key is half of a path in the layouts, so renaming one breaks its users. The bubble of "hint"
 * ends at 34 and its tail reaches 45, which is why the text over it is 34 high, not 46.
 */
export const pictures: Pictures = {
  shadeTop: shade(0.9, 0),
  shadeBottom: shade(0, 0.92),
  bandSelf: band("#1c4a85", false),
  bandEnemy: band("#7c2420", true),
  round: {
    svg: `<defs>${down("r", [0, "#2a3f69"], [1, "#14203a"])}</defs>${path("M10 2 H94 L102 12 V50 L84 66 H20 L2 50 V12z", "url(#r)", `stroke="${gold.light}" stroke-width="2.5" stroke-linejoin="round"`)}`,
    width: 104,
    height: 68,
  },
  pillMagic: pill(magic),
  buffs: sign("power", "#ffffff", 4.5),
  bonuses: sign("chart", "#ffffff", 4.5),
  chat: sign("chat", "#ffffff", 4.5),
  eye: sign("eye", "#ffffff", 4.5),
  mute: sign("close", "#ffffff", 5),
  chest: sign("gift", gold.light, 4.5),
  crown: sign("crown", gold.light, 4.5),
  hint: {
    svg: path(
      "M12 2 H138 Q148 2 148 12 V24 Q148 34 138 34 H62 L52 45 L42 34 H12 Q2 34 2 24 V12 Q2 2 12 2z",
      gold.light,
    ),
    width: 150,
    height: 46,
  },
};
