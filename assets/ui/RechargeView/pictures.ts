/*
 * Gathers the pictures of the recharge page in one map, some drawn here as SVG and the rest made
 * by shared art helpers.
 */
import { coloredSign, roundEmblem } from "#assets/art/emblems.ts";
import { moneyPictures } from "#assets/art/items.ts";
import { around, circle } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { piles } from "#assets/art/piles.ts";

const shine: Picture = {
  svg: `<defs>${around("s", [0.5, 0.5, 0.5], [0, "#ffd36a", 0.45], [1, "#ffb938", 0])}</defs>${circle(80, 80, 80, "url(#s)")}`,
  width: 160,
  height: 160,
};

/**
 * Indexes start at 0 but the names at 1, so the six piles become ui_rycz_jinzhuan1 to
 * ui_rycz_jinzhuan6.
 */
export const pictures: Pictures = {
  shine,
  crown: coloredSign("crown", "#ffd36a"),
  ...Object.fromEntries(
    piles(moneyPictures().money1001!, 6).map((pile, index) => [`ui_rycz_jinzhuan${index + 1}`, pile]),
  ),
  right1: roundEmblem("scroll", "#9a5ce0"),
  right2: roundEmblem("compass", "#5b9c56"),
  right3: roundEmblem("eye", "#4aa8ff"),
  right4: roundEmblem("crown", "#e0952f"),
};
