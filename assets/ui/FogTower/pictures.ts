/*
 * Builds the table of pictures for the fog tower's map: terrain names generated here, then the
 * ready boards and two pictures of light and dark.
 */
import { type Depth, darkness, fog, lanternLight, soil, way } from "#assets/art/mazeEarth.ts";
import { mazeBoards } from "#assets/art/mazeBoards.ts";
import type { Pictures } from "#assets/art/picture.ts";

const variants = [1, 2, 3];
/**
 * Depths count from zero but names from one, so depth 0 in variant 2 becomes `tukuai_1_2`.
 */
const depths: readonly Depth[] = [0, 1, 2];

/** The ground, soil and fog of the map, in three variants each. */
const earth: Pictures = Object.fromEntries(
  variants.flatMap((variant) => [
    [`ui_shadiao_tyd${variant}`, way(variant)],
    [`ui_shadiao_yun${variant}`, fog(variant)],
    ...depths.map((depth) => [`tukuai_${depth + 1}_${variant}`, soil(depth, variant)]),
  ]),
);

export const pictures: Pictures = {
  ...earth,
  ...mazeBoards,
  lanternLight,
  darkness,
};
