import { moneyPictures } from "#assets/art/items.ts";
import { around, at, circle } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

const { money1002: jewel } = moneyPictures();

/** More jewels for a larger amount, each a little smaller than the first. */
const places = [
  [[0, 0, 1]],
  [
    [-18, 6, 0.78],
    [20, 10, 0.72],
  ],
  [
    [-26, 12, 0.66],
    [28, 12, 0.66],
    [0, -4, 0.86],
  ],
  [
    [-32, 14, 0.58],
    [34, 14, 0.58],
    [-16, -14, 0.62],
    [20, -14, 0.62],
    [2, 12, 0.8],
  ],
] as const;

function pile(jewels: (typeof places)[number]): Picture {
  const { width, height } = jewel;
  const marks = jewels.map(([x, y, scale]) =>
    at(60 + x - (width * scale) / 2, 60 + y - (height * scale) / 2, jewel.svg, scale),
  );
  return { svg: marks.join(""), width: 120, height: 120 };
}

const shine: Picture = {
  svg: `<defs>${around("s", [0.5, 0.5, 0.5], [0, "#7fd0ff", 0.5], [1, "#7fd0ff", 0])}</defs>${circle(60, 60, 60, "url(#s)")}`,
  width: 120,
  height: 120,
};

export const pictures: Pictures = {
  shine,
  ...Object.fromEntries(places.map((jewels, index) => [`pile${index}`, pile(jewels)])),
};
