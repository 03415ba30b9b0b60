import { at } from "#assets/art/marks.ts";
import { bad, campColors, energy, gold, good, magic } from "#assets/art/colors.ts";
import { coloredSign, guildFlag, roundEmblem } from "#assets/art/emblems.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign, type Sign } from "#assets/art/signs.ts";
import type { Sheets } from "./resources.ts";

const campSigns: Sign[] = ["target", "ship", "crown", "leaf", "beast", "planet"];
const allCamps = roundEmblem("star", "#5a77ab");

/** Each camp has names for three sizes, but only one picture. */
function camps(): Pictures {
  const emblems: [number: string, Picture][] = campSigns.map((sign, index) => [
    `00${index + 1}`,
    roundEmblem(sign, campColors[index + 1]),
  ]);
  // The signs for all camps together, and for one hero of each.
  emblems.push(["010", allCamps], ["007", roundEmblem("portal", "#e0559a")]);
  const names = ["ui_icon_zhenying_", "ui_icon_zhenying1_middle_", "ui_icon_zhenying_little_"];
  return Object.fromEntries(
    emblems.flatMap(([number, emblem]) => names.map((name) => [`${name}${number}_png`, emblem])),
  );
}

const jobs: Pictures = {
  ui_icon_job_gongji_png: roundEmblem("sword", "#e2574a"),
  ui_icon_job_kongzhi_png: roundEmblem("fist", "#8a63e0"),
  ui_icon_job_zhiyuan_png: roundEmblem("healing", "#2fae74"),
  ui_icon_job_cisha_png: roundEmblem("target", "#3d6fb0"),
  ui_icon_job_baopo_png: roundEmblem("bomb", "#e0862a"),
};

const attributes: Record<string, [Sign, string]> = {
  atk: ["sword", "#ff8a6a"],
  hp: ["heart", good],
  def: ["shield", "#8fc0ff"],
  speed: ["boots", "#ffe08a"],
  energy: ["power", energy],
  crit: ["star", gold.dark],
  cure: ["healing", good],
  dam: ["fire", bad],
  res: ["armor", "#8fc0ff"],
  hit: ["target", "#ffd36a"],
  dodge: ["wind", "#cfe2ff"],
  ctrl: ["fist", magic],
  crown: ["crown", gold.light],
  forge: ["hammer", "#c3cede"],
};

const flags: [Sign, string, string][] = [
  ["fight", "#d63a2c", "#7c170f"],
  ["castle", "#2d6dbd", "#173f73"],
  ["beast", "#1f9a62", "#0e5334"],
  ["crown", "#e0862a", "#8a4706"],
  ["skull", "#4a5575", "#1b2233"],
  ["wings", "#7b56b8", "#3e2a6e"],
  ["fire", "#c4432a", "#ffb938"],
  ["planet", "#1e3a78", "#4fa6d8"],
  ["power", "#2a8a8a", "#ffd36a"],
  ["star", "#a63a6a", "#5a1c40"],
];

/** The icons that fly to their places when modules are unlocked, by the numbers of the modules. */
const modules: Record<number, Sign> = {
  26: "heart",
  31: "skull",
  32: "skip",
  50: "guild",
  56: "fight",
  57: "fire",
  74: "portal",
  80: "smithy",
  90: "cup",
  92: "crown",
  120: "market",
  130: "flag",
  140: "heroes",
  150: "tower",
  152: "castle",
  153: "planet",
  155: "hourglass",
  156: "spirit",
  157: "ship",
  170: "task",
  180: "rocket",
  199: "ranking",
  211: "crown",
  212: "medal",
  216: "school",
  220: "exchange",
  250: "mine",
  508: "beast",
  509: "skull",
};

/** The effects that help a player after a defeat in a challenge for a throne, by their numbers. */
const throneBuffs: [Sign, string][] = [
  ["star", bad],
  ["ice", "#4fa6d8"],
  ["healing", gold.dark],
  ["fist", "#3d6fb0"],
  ["target", gold.dark],
  ["shield", "#8fc0ff"],
  ["armor", "#3d6fb0"],
  ["armor", "#8fc0ff"],
  ["heart", good],
  ["sword", "#ff8a6a"],
  ["potion", good],
  ["water", bad],
  ["fire", "#e0862a"],
  ["healing", good],
  ["fire", bad],
  ["ice", "#5a77ab"],
  ["sword", "#5a77ab"],
  ["spirit", good],
  ["power", energy],
  ["skull", good],
  ["talisman", magic],
  ["refresh", good],
  ["spirit", bad],
  ["staff", magic],
  ["hourglass", "#8fc0ff"],
  ["skip", "#ff8a6a"],
  ["shield", "#c3cede"],
  ["wings", gold.light],
  ["exchange", "#ff8a6a"],
];

/** The ways to get more room for heroes: privileges, dismissals and a purchase. */
const roomWays: Record<string, [Sign, string]> = {
  "033": ["vip", "#8a63e0"],
  "034": ["heroes", "#3d6fb0"],
  "035": ["coins", "#e0862a"],
};

const named = <Value>(
  values: Record<string, Value>,
  name: (key: string) => string,
  draw: (value: Value) => Picture,
): Pictures =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [`${name(key)}_png`, draw(value)]));

/** A ring that spreads from the position of a tap. */
const tapRing: Picture = {
  width: 74,
  height: 74,
  svg: '<circle cx="37" cy="37" r="32" fill="none" stroke="#fff" stroke-width="5" opacity=".85"/>',
};

/** Twice the usual size, because it is shown in the middle of the screen before it flies. */
function largeEmblem(mark: Sign): Picture {
  const { svg, width, height } = roundEmblem(mark, gold.dark);
  return { svg: at(0, 0, svg, 2), width: 2 * width, height: 2 * height };
}

/** The signs of camps, occupations, attributes, guilds and modules, on one sheet. */
export const sheets: Sheets = {
  marks_png: {
    dianji_png: tapRing,
    /** Shown beside a list that can be scrolled further. */
    ui_1_wjxx_arrow_png: sign("down", "#ffe1a0"),
    ...camps(),
    ...jobs,
    ...named(
      attributes,
      (key) => `attr_${key}`,
      (mark) => coloredSign(...mark),
    ),
    ...named(
      Object.fromEntries(flags.map((flag, index) => [index + 1, flag])),
      (key) => `img_qz_${key.padStart(2, "0")}`,
      (mark) => guildFlag(...mark),
    ),
    ...named(
      modules,
      (key) => `open_${key}`,
      (sign) => largeEmblem(sign),
    ),
    ...named(
      Object.fromEntries(throneBuffs.map((mark, index) => [index + 1, mark])),
      (key) => `star_buff_${key}`,
      (mark) => roundEmblem(...mark),
    ),
    ...named(
      roomWays,
      (key) => `yeqian_${key}`,
      (mark) => roundEmblem(...mark),
    ),
  },
};
