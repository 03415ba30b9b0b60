/*
 * Supplies the icons of the theme boss window under the names its layout uses, such as
 * "ThemeBoss/rewards".
 */
import { emptySign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  achievements: sign("cup", "#ffd36a"),
  rewards: sign("chest", "#ffb38a"),
  noRanks: emptySign("ranking"),
};
