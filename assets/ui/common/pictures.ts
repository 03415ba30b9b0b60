/*
 * Gathers the common pictures in one record, under the names that layouts use after `common/`.
 * Plates and frames come from the drawing helpers, simple signs from `line`, and whole groups from
 * neighbouring modules. All of it is built once, when the module loads, and the chests must be
 * filled in before the record spreads them.
 */
import { bad, campColors, energy, gold, good, magic, qualityColors } from "#assets/art/colors.ts";
import { chestPictures } from "#assets/art/chests.ts";
import type { Pictures } from "#assets/art/picture.ts";
import {
  barFill,
  barTrack,
  buttonColors,
  buttonPlate,
  card,
  cellFrame,
  cellPlate,
  checkBox,
  flag,
  hollow,
  panel,
  paper,
  pill,
  redDot,
  ribbon,
  roundPlate,
  screenGround,
  signPlate,
  tab,
  toastPlate,
} from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";
import { airPictures } from "./air.ts";
import { cellPictures } from "./cellPictures.ts";
import { lifePictures } from "./life.ts";
import { line } from "./marks.ts";
import { medals } from "./ranks.ts";

/**
 * Numbers the pictures from 0 in the order of the colours: "cell" gives `cell0`, `cell1` and so
 * on. Reordering the colours therefore gives every number another picture. `draw` also receives
 * the index, because `cellPlate` takes that instead of a colour.
 */
const byNumber = (
  name: string,
  colors: readonly string[],
  draw: (color: string, index: number) => Pictures[string],
) => Object.fromEntries(colors.map((color, index) => [`${name}${index}`, draw(color, index)]));

/**
 * Chests for rewards by points, in three values. Each has a picture of the closed chest, and under the next number one
 * of the open chest.
 */
const chests: Pictures = {};
for (const [index, color] of ["#3ecf8e", "#4aa8ff", "#ffa63a"].entries()) {
  const { boxReady, boxTaken } = chestPictures(color);
  // Each chest takes two numbers, hence the step of 2. Index 0 gives 005 closed and 006 open,
  // index 2 gives 009 and 010. The padding keeps three digits on both sides of ten.
  const name = (number: number) => `ui_icon_baoxiang1_${String(5 + 2 * index + number).padStart(3, "0")}`;
  Object.assign(chests, { [name(0)]: boxReady, [name(1)]: boxTaken });
}

/**
 * The spread groups share their names with the keys written here, and a later entry silently
 * replaces an earlier one. A new key in `cellPictures` or `medals` would thus hide a plate above
 * it, but lose to a sign below it.
 */
export const pictures: Pictures = {
  ground: screenGround(),
  panel: panel(),
  panelSteel: panel({ line: "#6f8fc4", glow: true }),
  paper,
  panelGold: panel({ line: gold.light, glow: true }),
  hollow: hollow(),
  card: card(),
  cardGold: card(gold.light, "#4a4a52"),
  ribbon: ribbon("gold"),
  ribbonSteel: ribbon("steel"),
  toast: toastPlate(),
  pill: pill(),
  pillGold: pill("#ffb938"),
  price: pill(gold.foot, 1),

  buttonGold: buttonPlate(buttonColors.gold),
  buttonBlue: buttonPlate(buttonColors.blue),
  buttonGreen: buttonPlate(buttonColors.green),
  buttonRed: buttonPlate(buttonColors.red),
  buttonSteel: buttonPlate(buttonColors.steel),
  roundBlue: roundPlate(buttonColors.blue),
  roundGreen: roundPlate(buttonColors.green),
  roundRed: roundPlate(buttonColors.red),
  sign: signPlate(),

  tabOff: tab(false),
  tabOn: tab(true),
  barTrack: barTrack(),
  barGreen: barFill(good),
  barBlue: barFill(energy),
  barRed: barFill(bad),
  barGold: barFill(gold.dark),
  barMagic: barFill(magic),
  barSteel: barFill("#6f8fc4"),

  ...byNumber("cell", qualityColors, (_, index) => cellPlate(index)),
  ...byNumber("frame", qualityColors, cellFrame),
  ...byNumber("camp", Object.values(campColors), cellFrame),

  ...chests,
  ...cellPictures,
  ...airPictures,
  ...lifePictures,
  ...medals,

  redDot: redDot(),
  checkOff: checkBox(false),
  checkOn: checkBox(true),
  flagRed: flag(),
  flagGold: flag(gold.dark),

  close: line('<path d="M12 12 L36 36 M36 12 L12 36"/>'),
  back: line('<path d="M30 9 L14 24 L30 39"/>'),
  next: line('<path d="M18 9 L34 24 L18 39"/>'),
  plus: line('<path d="M24 10 V38 M10 24 H38"/>'),
  minus: line('<path d="M10 24 H38"/>'),
  down: line('<path d="M10 18 L24 32 L38 18"/>'),
  search: line('<circle cx="21" cy="21" r="11"/><path d="M30 30 L40 40"/>'),
  /** Stands between an old and a new value. */
  arrow: line('<path d="M7 24 H38 M28 12 L41 24 L28 36"/>', gold.light),
  lock: line('<path d="M12 22 H36 V40 H12z M17 22 V15 q0 -8 7 -8 q7 0 7 8 V22"/>', "#9fb4d6"),
  megaphone: sign("megaphone", gold.light),
  help: line('<path d="M16 17 q0 -8 8 -8 q9 0 9 8 q0 6 -8 9 V30 M25 38 V38.5"/>'),
};
