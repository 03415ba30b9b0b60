import { qualityColors } from "#assets/art/colors.ts";
import { medal } from "#assets/art/items/goods.ts";
import { token } from "#assets/art/items/tokens.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import type { Sign } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

const picture = (svg: string): Picture => ({ svg, width: 96, height: 96 });

/** The signs by the first attribute: none, attack, life, defence, speed. */
const medalSigns: Sign[] = ["star", "sword", "heart", "shield", "wings"];

/**
 * The number of a medal's picture consists of the quality and the first attribute. If the attribute is not known, it
 * is only the quality.
 */
function medals(): Pictures {
  const pictures: Pictures = {};
  for (const [quality, color] of qualityColors.entries()) {
    if (!quality) continue;
    pictures[`medal_random_${quality}_png`] = picture(medal(color, "help"));
    for (const [attribute, sign] of medalSigns.entries()) {
      const number = 4 * (quality - 1) + attribute;
      for (const name of ["medal", "ui_icon_medal"])
        pictures[`${name}_${number}_png`] ??= picture(medal(color, sign));
    }
  }
  return pictures;
}

const red = "#e2483d";
/** The families of blood equipment. */
const families: [Sign, color: string][] = [
  ["crown", "#e0862a"],
  ["shield", "#4a7fe0"],
  ["fire", red],
  ["leaf", "#2f9e5a"],
  ["ice", "#3cb4e0"],
  ["wings", "#8a63e0"],
  ["beast", "#a8713f"],
  ["power", "#d8a21c"],
  ["skull", "#6b7794"],
  ["water", "#2d6dbd"],
  ["moon", "#5b55b8"],
  ["sun", "#ff9416"],
  ["spirit", "#2aa89a"],
  ["heart", "#d9508a"],
];
const forms = ["badge", "plate", "coin", "seal"] as const;

/** The third part of the second family, like "blood_23". */
const bloodlines: Pictures = Object.fromEntries(
  families.flatMap(([sign, color], family) =>
    forms.map((form, part) => [`blood_${family + 1}${part + 1}_png`, picture(token(form, color, sign))]),
  ),
);

export const sheets: Sheets = { medals_png: medals(), bloodlines_png: bloodlines };
