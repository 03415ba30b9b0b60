import { bad, good } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import type { Sign } from "#assets/art/signs.ts";
import { holdPictures, warHold } from "#assets/art/warHolds.ts";
import { warGround } from "#assets/art/warLand.ts";
import type { Resources, Sheets } from "./resources.ts";

/** What helpers and enemies put on a hold, by the icon that the table names. */
const effects: Record<number, [sign: Sign, color: string]> = {
  101: ["fight", good],
  102: ["heart", good],
  103: ["heart", bad],
  104: ["fight", bad],
  105: ["gem", bad],
};

export const resources: Resources = Object.fromEntries(
  [0, 1, 2, 3].map((column) => [`ui_1_di_jtz_ditu_00${column + 1}_jpg`, warGround(column)]),
);

export const sheets: Sheets = {
  guildWar_png: {
    ...Object.fromEntries(holdPictures.map((kind) => [`ui_1_jtz_building00${kind}_png`, warHold(kind)])),
    ...Object.fromEntries(
      Object.entries(effects).map(([icon, mark]) => [`legionSkill${icon}_png`, skillEmblem(...mark)]),
    ),
  },
};
