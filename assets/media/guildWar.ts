/*
 * Composes SVG strings about a guild war and exports them under resource names. The small helpers
 * place and scale finished drawings, mainly holds from `warHold` and signs from `skillEmblem`,
 * inside two larger pictures: the four cards of the rules and the strip of rewards. Both go to
 * `resources` together with four columns of ground, while single holds and effect icons go to the
 * sheet `guildWar_png`.
 */
import { bad, good } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import { across, at, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import { holdPictures, warHold } from "#assets/art/warHolds.ts";
import { warGround } from "#assets/art/warLand.ts";
import type { Resources, Sheets } from "./resources.ts";

/** The effects of helpers and enemies on a hold, by the icon in the table. */
const effects: Record<number, [sign: Sign, color: string]> = {
  101: ["fight", good],
  102: ["heart", good],
  103: ["heart", bad],
  104: ["fight", bad],
  105: ["gem", bad],
};

/** A picture on a card of its own. */
const scene = (y: number, marks: string) =>
  `<rect x="2" y="${y + 2}" width="500" height="166" rx="16" fill="#16223a" stroke="#3f5a8c" stroke-width="2.5"/>
${at(4, y + 4, `<rect width="170" height="162" rx="14" fill="#7b8a4c"/><ellipse cx="85" cy="122" rx="76" ry="30" fill="#d9bd84" opacity=".8"/>${marks}`)}`;
/**
 * Only the `svg` of the hold is taken, so `scale` alone decides how large it appears, not the
 * hold's own width and height.
 */
const building = (kind: number, x: number, y: number, scale: number) => at(x, y, warHold(kind).svg, scale);
/**
 * SVG paints in order. In `steps` a mark is therefore joined after its building, so that it lies
 * on top.
 */
const mark = (sign: Sign, color: string, x: number, y: number, scale: number) =>
  at(x, y, skillEmblem(sign, color).svg, scale);

/** Pictures about the rules of the war, from the first hold to the reward. The text is beside them. */
const steps: Picture = {
  svg: [
    building(3, 17, 4, 0.57) + mark("fight", "#ff9416", 112, 8, 0.52),
    building(2, 17, 4, 0.57) + mark("shield", good, 112, 8, 0.52),
    building(4, 17, 4, 0.57) + mark("skull", bad, 112, 8, 0.52),
    at(36, 26, stroke(signs.cup, "#3a1c00", 6), 2.1) + at(36, 22, stroke(signs.cup, "#ffd56b", 5), 2.1),
  ]
    .map((marks, index) => scene(176 * index, marks))
    .join(""),
  width: 504,
  height: 698,
};

/** The rewards for the war. */
const spoils: Picture = {
  svg: `<defs><clipPath id="s"><rect width="544" height="130" rx="16"/></clipPath>${across("d", [0, "#3a1c10"], [0.5, "#a8503c"], [1, "#e08a4a"])}</defs>
<g clip-path="url(#s)"><rect width="544" height="130" fill="url(#d)"/>${path("M0 130L90 60L180 110L290 40L420 104L544 50V130z", "#2a1620", 'opacity=".45"')}
${building(2, 24, -6, 0.58)}${building(3, 202, -8, 0.58)}${building(4, 366, -22, 0.68)}</g>`,
  width: 544,
  height: 130,
};

/**
 * Columns count from 0 but names from 1, so `warGround(0)` becomes `ui_1_di_jtz_ditu_001_jpg`.
 */
export const resources: Resources = {
  ...Object.fromEntries(
    [0, 1, 2, 3].map((column) => [`ui_1_di_jtz_ditu_00${column + 1}_jpg`, warGround(column)]),
  ),
  guildWar_playBg_png: steps,
  ui_yuanhua_guildwar_003_png: spoils,
};

/**
 * The keys of `effects` arrive as strings and fit straight into the names: 101 gives
 * `legionSkill101_png` with the sign `fight`. Inside that callback `mark` is the pair from the
 * table, not the helper above.
 */
export const sheets: Sheets = {
  guildWar_png: {
    ...Object.fromEntries(holdPictures.map((kind) => [`ui_1_jtz_building00${kind}_png`, warHold(kind)])),
    ...Object.fromEntries(
      Object.entries(effects).map(([icon, mark]) => [`legionSkill${icon}_png`, skillEmblem(...mark)]),
    ),
  },
};
