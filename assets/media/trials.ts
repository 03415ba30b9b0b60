import { adventure, type AdventureName } from "#assets/art/adventures.ts";
import { qualityColors } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import { baseFloor } from "#assets/art/baseFloor.ts";
import type { Sign } from "#assets/art/signs.ts";
import type { Resources } from "./resources.ts";

/** The banners in the list of adventures, by the rows of `duplicateInfo`. */
const banners: Record<number, AdventureName> = {
  1: "daily",
  2: "tower",
  3: "planets",
  4: "fogTower",
  5: "space",
  6: "spirits",
  7: "endless",
};

/** From the easiest difficulty of the daily copies to the hardest. */
const difficulties: Sign[] = ["leaf", "sword", "fight", "skull", "fire"];

export const resources: Resources = Object.fromEntries([
  ["ui_di_sybl_001_jpg", baseFloor()],
  ...Object.entries(banners).map(([id, name]) => [`ui_1_textbanner_skzy_00${id}_png`, adventure(name)]),
  ...difficulties.map((sign, index) => [
    `ui_text_skzy_diff_${index + 1}_png`,
    skillEmblem(sign, qualityColors[index + 1]!),
  ]),
]);
