/*
 * Makes four small pictures, three from shared signs; layouts name them by folder and key, such as
 * "ArmySoul/next".
 */
import { gold } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  power: sign("fight", gold.light, 5.5),
  next: sign("next", "#3ecf8e", 6),
  exchange: sign("exchange", "#8fc0ff", 5),
  noCards: emptySign("cards"),
};
