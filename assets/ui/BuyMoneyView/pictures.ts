/*
 * Supplies a blue glow and piles made from one money picture.
 */
import { moneyPictures } from "#assets/art/items.ts";
import { around, circle } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { piles } from "#assets/art/piles.ts";

const shine: Picture = {
  svg: `<defs>${around("s", [0.5, 0.5, 0.5], [0, "#7fd0ff", 0.5], [1, "#7fd0ff", 0])}</defs>${circle(60, 60, 60, "url(#s)")}`,
  width: 120,
  height: 120,
};

/**
 * Names the piles by index, starting with pile0, which an offer's loader shows at first.
 */
export const pictures: Pictures = {
  shine,
  ...Object.fromEntries(piles(moneyPictures().money1002!, 4).map((pile, index) => [`pile${index}`, pile])),
};
