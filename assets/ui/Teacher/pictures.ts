/*
 * Draws the pictures of the instructor windows as SVG and gathers them under the names by which
 * the layouts ask for them. The lesson emblems come from a table of sign and colour, while the
 * light and the flag are drawn by hand. The light keeps 22 of its 64 units on each side as fixed
 * slices, so just the 20 in the middle stretch and the round corners keep their shape on a tall
 * portrait.
 */
import { campColors, energy, gold, good, magic } from "#assets/art/colors.ts";
import { coloredSign, skillEmblem } from "#assets/art/emblems.ts";
import { down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { card } from "#assets/art/plates.ts";
import type { Sign } from "#assets/art/signs.ts";
import { stageOf } from "#assets/media/heroGrounds.ts";

/** The subjects of the lessons. */
const lessons: Record<string, [sign: Sign, color: string]> = {
  attack: ["sword", "#ff6a3a"],
  life: ["heart", good],
  defence: ["shield", "#6f9be8"],
  speed: ["speed", energy],
  crit: ["target", "#ff5a4e"],
  calm: ["leaf", "#6fc8b0"],
  damage: ["fire", gold.dark],
  guard: ["armor", magic],
};

/** The light that moves from portrait to portrait. */
const light: Picture = {
  svg: `<rect x="4" y="4" width="56" height="56" rx="15" fill="${gold.light}" fill-opacity=".22" stroke="${gold.edge}" stroke-width="6"/>`,
  width: 64,
  height: 64,
  slice: [22, 22, 22, 22],
};

/** A flag in the corner that marks a fivefold reward. */
const five: Picture = {
  svg: `<defs>${down("f", [0, "#ff8a5a"], [1, "#d6341f"])}</defs>${path("M4 4 H64 L56 18 L64 32 H4z", "#000", 'opacity=".3"')}${path("M2 2 H62 L54 16 L62 30 H2z", "url(#f)")}`,
  width: 66,
  height: 34,
};

/**
 * The keys of `lessons` get a prefix, so "attack" becomes `lesson_attack`. The other keys are used
 * as written, for example "Teacher/heart", and must match the layouts. `back0` to `back2` belong
 * to the pages blue, violet and gold of the reward card.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(lessons).map(([name, [sign, color]]) => [`lesson_${name}`, skillEmblem(sign, color)]),
  ),
  heart: coloredSign("heart", "#ff7a8a"),
  light,
  five,
  stage: stageOf(gold.light),
  back0: card("#6f9be8", "#33508a"),
  back1: card(campColors[4], "#5a3f86"),
  back2: card(gold.edge, "#a8701c"),
};
