import { emptySign } from "#assets/art/emblems.ts";
import { eventStage } from "#assets/art/eventStage.ts";
import { ingot } from "#assets/art/items/goods.ts";
import { at } from "#assets/art/marks.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { racePictures } from "./racePictures.ts";

/** In drawing order: the bars at the back come first. */
const bars = [
  [120, 78],
  [66, 132],
  [174, 132],
  [12, 186],
  [120, 186],
  [228, 186],
] as const;

export const pictures: Pictures = {
  noActivity: emptySign("hourglass"),
  noAnswer: emptySign("satellite"),

  // The pages for levels and spending
  levelStage: eventStage("levelUp", "#3f9a5a"),
  spendingStage: eventStage(
    "coins",
    "#b8702c",
    at(10, 34, bars.map(([x, y]) => at(x, y, ingot("#ffb938"))).join(""), 0.86),
  ),

  ...racePictures,
};
