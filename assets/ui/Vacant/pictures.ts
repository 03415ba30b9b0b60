/*
 * Builds the pictures of the Vacant layouts from shared plates and signs, so only colours,
 * strengths and sign names are chosen here.
 */
import { lighter } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { card, hollow, panel } from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";

/** The light of the derelict ship. */
const light = "#c25ae8";

/**
 * The keys are the names after "Vacant/" in the layouts.
 */
export const pictures: Pictures = {
  panel: panel({ line: light, glow: true }),
  hollow: hollow({ line: "#6a3a92", alpha: 0.72 }),
  card: card("#7a4fb0", "#3a2460"),
  power: sign("fight", lighter(light, 0.5), 5),
  nobody: emptySign("ranking"),
  noRecords: emptySign("scroll"),
};
