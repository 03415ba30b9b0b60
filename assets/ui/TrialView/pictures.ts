/*
 * Collects the pictures of the trial screens, drawn as SVG text when the module loads. The layouts
 * ask for them by folder and key, as in "TrialView/board", so a renamed key must be renamed there
 * too.
 */
import { sight } from "#assets/art/adventures.ts";
import { gold } from "#assets/art/colors.ts";
import { down } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { coloredSign } from "#assets/art/emblems.ts";
import { spacePictures } from "./spacePictures.ts";

/** The panels of the training yard are made of warm wood with bronze edges. */
const bronze = { light: "#e8b772", dark: "#8a5a2c", shade: "#4a2c18" };

function board(line: string, top: string, bottom: string): Picture {
  const size = 64;
  // The light stroke runs from 16 to 48, exactly between the side margins of the slice, so it
  // grows with the panel while the corners keep their shape.
  const svg = `<defs>${down("c", [0, top], [1, bottom])}</defs><rect x="1" y="4" width="62" height="59" rx="12" fill="#000" opacity=".35"/>
    <rect x="2" y="2" width="60" height="58" rx="12" fill="url(#c)" stroke="${line}" stroke-width="2.5"/><path d="M16 5.5H48" stroke="#fff" stroke-width="1.5" opacity=".25"/>`;
  return { svg, width: size, height: size, slice: [16, 16, 16, 18] };
}

/**
 * The margin goes 2 beyond the rounding, so that no part of a corner is stretched: a round of 2
 * gives 4.
 */
const plain = (color: string, round = 0): Picture => ({
  svg: `<rect width="48" height="48" rx="${round}" fill="${color}"/>`,
  width: 48,
  height: 48,
  slice: [round + 2, round + 2, round + 2, round + 2],
});

const tabOff: Picture = {
  svg: `<defs>${down("t", [0, "#7d5130"], [1, bronze.shade])}</defs><path d="M1.5 60V15q0 -13.5 13.5 -13.5H45q13.5 0 13.5 13.5V60z" fill="url(#t)" stroke="#a8743e" stroke-width="2.5"/>`,
  width: 60,
  height: 60,
  slice: [18, 18, 18, 4],
};

export const pictures: Pictures = {
  yard: sight("daily"),
  yardGround: board(bronze.dark, "#8f6238", "#3d2415"),
  board: board("#b98248", "#7a4f2e", bronze.shade),
  boardNext: board(gold.light, "#a36a35", "#5e3a1e"),
  bronzeLine: plain(bronze.light, 2),
  tabOff,
  power: coloredSign("fight", gold.light),
  ...spacePictures,
};
