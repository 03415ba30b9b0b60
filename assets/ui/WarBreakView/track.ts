import { component, image, part, progressComponent, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import { cellDot } from "../common/dots.ts";

/** The track of levels: rows of gifts, and the strip of levels beside them. Both have rows of the same height. */

export const rowHeight = 108;
/**
 * The x and the width of each column, measured from the left edge of the list: the strip of levels and the three
 * tracks.
 */
export const strip = 66;
const size = 104;
const scale = 0.9;
export const columns = { basic: [70, 148], gold: [224, 148], rmb: [378, 226] } as const;

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
const whole: Box = [0, 0, size, size];

/** Marks a gift that the player can take, and receives the tap. */
export const ReadyLayer = component({
  size: [size, size],
  children: { chosen: image("common/chosen", [-7, -7, 118, 118]), dot: { ...cellDot(size), visible: true } },
});

/** A gift of a level. Locked gifts are visible too, so that the player can look forward to them. */
export const WarBreakItem = component({
  size: [size, size],
  controllers: { state: ["locked", "ready", "taken"] },
  children: {
    item: part<typeof ItemCell>("common/ItemCell", whole),
    lock: image("common/lock", [70, 4, 30, 30], { visible: true }),
    veil: image("common/veil", whole),
    got: image("common/got", [20, 20, 64, 64]),
    lg: part("WarBreakView/ReadyLayer", whole),
  },
  show: {
    lock: { state: ["locked"] },
    veil: { state: ["taken"] },
    got: { state: ["taken"] },
    lg: { state: ["ready"] },
  },
  pages: { state: { locked: { item: { alpha: 0.75 } } } },
});

const top = (rowHeight - size * scale) / 2;
const gift = (x: number) =>
  part<typeof WarBreakItem>("WarBreakView/WarBreakItem", [x, top, size, size], { scale });
const middleOf = ([x, width]: readonly [number, number], places = 1, place = 0) =>
  x + ((2 * place + 1) * width) / (2 * places) - (size * scale) / 2;

/** The gifts of a level. */
export const WarBreakRewardItem = component({
  size: [604, rowHeight],
  passive: true,
  controllers: { isTwo: ["no", "yes"] },
  children: {
    line: image("common/barSteel", [strip + 10, rowHeight - 2, 604 - strip - 16, 2], { alpha: 0.35 }),
    basicItem: gift(middleOf(columns.basic)),
    goldItem: gift(middleOf(columns.gold)),
    rmbItem1: gift(middleOf(columns.rmb)),
    rmbItem2: gift(middleOf(columns.rmb, 2, 1)),
  },
  show: { rmbItem2: { isTwo: ["yes"] } },
  pages: { isTwo: { yes: { rmbItem1: { x: middleOf(columns.rmb, 2) } } } },
});

const node: Box = [4, (rowHeight - 36) / 2, 58, 36];
/** The distance between two levels on the strip. */
const gap = rowHeight - node[3];

export const LevelBar = progressComponent({
  size: [12, gap],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 12, gap]),
    bar: image("common/barGold", [2, 0, 8, gap], { fill: "down" }),
  },
});

/** A level on the strip, with the line to the next level. */
export const WarBreakRewardProItem = component({
  size: [strip, rowHeight],
  passive: true,
  controllers: { state: ["ahead", "reached"], isLast: ["no", "yes"] },
  children: {
    progress: part<typeof LevelBar>("WarBreakView/LevelBar", [27, node[1] + node[3], 12, gap]),
    plate: image("WarBreakView/node", node),
    platePast: image("WarBreakView/nodeOn", node),
    levelTxt: text(node, { ...strong, size: "note", align: "center" }),
  },
  show: { plate: { state: ["ahead"] }, platePast: { state: ["reached"] }, progress: { isLast: ["no"] } },
  pages: { state: { ahead: { levelTxt: { color: "#9fb4d6" } } } },
});
