/*
 * Builds one sheet with the emblems of the research and the coloured frames of the occupations.
 * Both lists are numbered by position, starting at 1, so a new entry in the middle would shift the
 * names of all later ones.
 */
import { energy, gold, good, magic } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import type { Sign } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

/** The signs of a guild's research, in the order of their numbers in the table `guildSkill`. */
const skills: readonly [sign: Sign, color: string][] = [
  ["heart", good],
  ["sword", "#e0503f"],
  ["target", gold.dark],
  ["bomb", "#ff6a3a"],
  ["speed", energy],
  ["fire", "#c23b55"],
  ["talisman", magic],
  ["wings", energy],
  ["shield", "#8fa9d8"],
  ["armor", "#6f8fc4"],
  ["healing", good],
  ["wind", "#6fc8ff"],
  ["eye", gold.dark],
];

/** The frames of the five occupations. */
const occupations = ["#ff6a4a", "#b07cff", "#5fd08a", "#4fc4e8", "#ffb648"];

/**
 * The inside stays empty, so that a picture behind it remains visible. The dark line is 6 wide and
 * the coloured one on top 4, which leaves a rim of 1 on both sides.
 */
const frame = (color: string) => ({
  svg: `<rect x="3" y="3" width="102" height="102" rx="20" fill="none" stroke="#0b1220" stroke-width="6" opacity=".5"/><rect x="3" y="3" width="102" height="102" rx="20" fill="none" stroke="${color}" stroke-width="4"/>`,
  width: 108,
  height: 108,
});

const pictures: Pictures = Object.fromEntries([
  ...skills.map((skill, index) => [`legionSkill${index + 1}_png`, skillEmblem(...skill)]),
  ...occupations.map((color, index) => [`ui_1_jt_skill_bian_${index + 1}_png`, frame(color)]),
]);

export const sheets: Sheets = { guildSkills_png: pictures };
