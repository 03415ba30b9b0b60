/*
 * Draws the sign beside the fight value on player cards.
 */
import { gold } from "#assets/art/colors.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = { power: sign("fight", gold.light, 5.5) };
