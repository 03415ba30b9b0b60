/*
 * Builds a winged shield with a crown and a sign as one SVG picture. The wings come first, so that
 * the shield covers their roots, and the crown and the star come last. Everything is symmetrical
 * about x 180, the middle of the width.
 */
import { gold } from "./colors.ts";
import { at, circle, down, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { signs } from "./signs.ts";

/** The badge over the game's name. */
export function logo(color: string): Picture {
  // The root of the wing is at 0 0 and its tip at x -128. Placed at 128 the tip touches the left
  // edge, and the mirrored copy at 232 (360 - 128) touches the right one.
  const wing = "M0 0Q-40 -64 -128 -74Q-122 -44 -98 -36Q-108 -14 -78 -10Q-80 12 -50 12Q-46 30 -12 30z";
  const feathers = `${path(wing, gold.light)}${path("M0 0Q-46 -30 -98 -36Q-108 -14 -78 -10Q-80 12 -50 12Q-46 30 -12 30z", gold.dark)}`;
  const shield = "M180 26L246 48V104Q246 162 180 188Q114 162 114 104V48z";
  const svg = `<defs>${down("face", [0, color], [1, "#16223a"])}</defs>${at(128, 96, feathers)}<g transform="translate(232 96) scale(-1 1)">${feathers}</g>
    ${at(0, 6, path(shield, "#0b1220", 'opacity=".5"'))}${path(shield, gold.light)}${path("M180 38L235 57V104Q235 153 180 175Q125 153 125 104V57z", "url(#face)")}${path("M180 38L235 57V104Q235 153 180 175z", "#000", 'opacity=".18"')}
    ${at(139, 66, stroke(signs.fight, "#fff6dc", 5), 1.7)}${path("M142 34L136 -2L160 14L180 -10L200 14L224 -2L218 34Q180 18 142 34z", gold.light)}${path("M180 -10L200 14L224 -2L218 34Q200 26 180 25z", gold.dark)}${circle(180, 14, 6, "#ff5a4e")}${path(starPath(180, 200, 13), gold.edge)}`;
  // The crown reaches up to y -10, so all marks move down by 14 to keep its tips inside the
  // picture.
  return { svg: at(0, 14, svg), width: 360, height: 230 };
}
