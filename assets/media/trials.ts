import { adventure, type AdventureName } from "#assets/art/adventures.ts";
import type { Resources } from "./resources.ts";

/** The banners of the hub, by the rows of `duplicateInfo`. */
const banners: Record<number, AdventureName> = {
  1: "daily",
  2: "tower",
  3: "planets",
  4: "fogTower",
  5: "space",
  6: "spirits",
  7: "endless",
};

export const resources: Resources = Object.fromEntries(
  Object.entries(banners).map(([id, name]) => [`ui_1_textbanner_skzy_00${id}_png`, adventure(name)]),
);
