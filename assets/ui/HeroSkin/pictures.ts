/*
 * Supplies the stage under a previewed skin and the sign for an empty list.
 */
import { stageOf } from "#assets/media/heroGrounds.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { gold } from "#assets/art/colors.ts";

export const pictures: Pictures = { stage: stageOf(gold.light), empty: emptySign("crown") };
