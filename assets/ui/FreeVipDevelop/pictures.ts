/*
 * Provides the gold star that stands beside the promises in the introduction.
 */
import { gold } from "#assets/art/colors.ts";
import { coloredSign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";

export const pictures: Pictures = { star: coloredSign("star", gold.light) };
