import type { Pictures } from "#assets/art/picture.ts";
import { sign, type Sign } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

/** The numbers of activities, by the sign that they use. */
const events: Partial<Record<Sign, readonly number[]>> = {
  ticket: [1, 35, 313],
  star: [2, 34, 401],
  hourglass: [3, 506],
  fireworks: [4, 301, 302, 303, 304],
  sun: [5],
  coins: [32, 104, 111, 309, 314, 315],
  gem: [6],
  calendar: [31, 201, 206],
  hero: [9],
  redPacket: [10, 14, 36, 37],
  cards: [11, 333],
  clock: [12],
  compass: [112, 214],
  medal: [13, 15],
  flag: [16],
  gift: [26, 105, 106, 130, 131, 132, 133, 134, 138, 312, 318, 332],
  shop: [27, 110, 209],
  levelUp: [28, 101],
  heart: [29, 137],
  crown: [30, 317],
  bell: [33],
  chest: [102, 207, 402],
  exchange: [103, 135],
  heroes: [108, 213, 404],
  planet: [115],
  target: [113, 504],
  speed: [114],
  armor: [121, 122],
  chart: [109, 136, 203, 204, 205],
  vip: [202],
  skull: [218],
  beast: [208, 311, 703],
  ship: [704],
  portal: [700],
  share: [210],
  robot: [211],
  dice: [212, 316],
  wheel: [403],
  rocket: [7, 505],
  fight: [601, 602, 603, 701],
  castle: [702],
};

const numbered: Pictures = {};
for (const [name, numbers] of Object.entries(events))
  for (const number of numbers) numbered[`event_${number}_png`] = sign(name as Sign, "#ffe1a0");

/** The activities of a theme, by the names on its page. */
const ofThemes = [311, 312, 313, 314, 315, 316, 317, 318];

const functions: Record<string, Sign> = {
  caidan_hy: "friend",
  caidan_rw: "tasks",
  caidan_yj: "mail",
  caidan_ph: "ranking",
  caidan_lcb: "cup",
  gonggao: "megaphone",
};

/** The signs in front of the names of packs. */
const packs: Pictures = { dropgift_9_png: sign("speed", "#ffe1a0") };

/** The signs of activities and functions, for the icons at the edge of the screen and for tabs. */
export const sheets: Sheets = {
  events_png: {
    ...numbered,
    ...packs,
    ...Object.fromEntries(ofThemes.map((id) => [`theme_${id}_png`, numbered[`event_${id}_png`]!])),
    ...Object.fromEntries(
      Object.entries(functions).map(([name, mark]) => [`ui_icon_zjm_${name}_png`, sign(mark, "#ffe1a0")]),
    ),
  },
};
