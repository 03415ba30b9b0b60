import { bad, energy, gold, good, magic } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import type { Sign } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

/** The signs, by the kinds of the table `skillBuffType`. */
const buffs: Record<number, [sign: Sign, color: string]> = {
  37: ["exchange", bad],
  40: ["water", bad],
  41: ["fire", "#ff8a3a"],
  42: ["axe", bad],
  43: ["fist", "#8fa3bf"],
  44: ["mute", magic],
  45: ["power", gold.dark],
  46: ["star", gold.light],
  47: ["ice", energy],
  50: ["fight", gold.dark],
  68: ["skull", good],
  97: ["shield", energy],
  101: ["rocket", magic],
  102: ["spirit", magic],
  103: ["flag", magic],
};

/** The sign of a buff, like "buff_47_png". It is shown above the fighter's head and in explanations. */
export const sheets: Sheets = {
  buffs_png: Object.fromEntries(
    Object.entries(buffs).map(([type, [sign, color]]) => [`buff_${type}_png`, skillEmblem(sign, color)]),
  ),
};
