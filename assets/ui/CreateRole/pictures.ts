/*
 * Draws the dice that `RandomButton` shows as `CreateRole/dice`.
 */
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = { dice: sign("dice") };
