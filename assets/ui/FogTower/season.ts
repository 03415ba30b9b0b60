/*
 * Lays out the season rewards of the fog tower: a page with a scrolling list of rewards over a
 * strip of levels, and a dialog that offers the advanced pass. Small components nest in larger
 * ones through strings such as "FogTower/SeasonStep", which repeat the folder and the export name,
 * so renaming an export means changing those strings too. Controllers declare named states, and
 * `show` and `pages` turn a state into what is visible or altered. Row height and column edges are
 * shared constants, because levels and rewards are two separate lists that must stay level.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  list,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame, headTop } from "../common/frames.ts";
import { plate } from "./boards.ts";
import { claimed, strong } from "../common/looks.ts";

/** The levels of a season. Each has a reward for everybody and one for players with the pass. */

const middle = { ...strong, align: "center" } as const;

/**
 * Side of a reward cell before scaling; the season rows draw it at 0.86, about 89.4.
 */
const size = 104;
const whole: Box = [0, 0, size, size];

/** A reward of a level. It is not reached yet, can be claimed, or was claimed. */
export const FogTowerRewardShowItem = component({
  size: [size, size],
  controllers: { state: ["ahead", "ready", "claimed"] },
  children: {
    item: part<typeof ItemCell>("common/ItemCell", whole),
    ready: image("common/chosen", [-7, -7, 118, 118]),
    veil: image("common/veil", whole),
    got: image("common/got", [20, 20, 64, 64]),
  },
  show: { ready: { state: ["ready"] }, veil: { state: ["claimed"] }, got: { state: ["claimed"] } },
  pages: { state: { ahead: { item: { alpha: 0.8 } } } },
});

/**
 * Rows of both lists use this height. If one changed alone, levels would drift from their rewards,
 * further with every row.
 */
const rowHeight = 108;
const scale = 0.86;
/** The columns by their left edge: the strip of levels, the two kinds of rewards, and the button. */
const [strip, basic, advanced, deed] = [66, 84, 196, 448];
/**
 * Centres the scaled cell in the row: 0.86 × 104 = 89.44 leaves 18.56, so the cell starts 9.28
 * from the top.
 */
const cellTop = (rowHeight - scale * size) / 2;

/**
 * The states `normal` and `advanced` both offer the claim button. The list of pass rewards is 2 ×
 * 104 + 14 = 222 wide, enough for two unscaled cells and their gap. It starts at 212 and ends at
 * 434, which leaves 14 before the buttons at 448.
 */
export const FogTowerSeasonRewardItem = component({
  size: [604, rowHeight],
  passive: true,
  controllers: { state: ["locked", "normal", "advanced", "claimed", "ahead"] },
  children: {
    line: image("common/barGold", [strip + 10, rowHeight - 2, 604 - strip - 20, 2], { alpha: 0.25 }),
    rewardItem: part<typeof FogTowerRewardShowItem>(
      "FogTower/FogTowerRewardShowItem",
      [basic, cellTop, size, size],
      { scale },
    ),
    rewardList: list([advanced + 16, cellTop, 2 * size + 14, size], {
      item: "FogTower/FogTowerRewardShowItem",
      flow: "row",
      gap: [14, 0],
      scroll: "none",
      select: "none",
      align: "center",
      scale,
    }),
    getBtn: button("common/GoldButton", [deed, 20, 142, 66], { title: "领取" }),
    buyBtn: button("common/BlueButton", [deed, 20, 142, 66], {
      inside: { title: { size: "name" } },
      title: "进阶",
    }),
    aheadTxt: text([deed, 20, 142, 66], { ...middle, text: "未达成", size: "name", color: "#c9b28c" }),
    claimedTxt: text([deed, 20, 142, 66], { ...claimed, size: "name" }),
  },
  show: {
    getBtn: { state: ["normal", "advanced"] },
    buyBtn: { state: ["locked"] },
    aheadTxt: { state: ["locked", "ahead"] },
    claimedTxt: { state: ["claimed"] },
  },
});

/**
 * The badge of a level, centred in the row: it starts at (108 − 36) / 2 = 36 and ends at 72.
 */
const node: Box = [4, (rowHeight - 36) / 2, 58, 36];
/**
 * From the bottom of one badge to the top of the next: 108 − 36 = 72, provided that the rows of
 * the strip follow one another without a gap.
 */
const gap = rowHeight - node[3];

/**
 * Fills downwards, towards the badge of its own level. The row places it at 36 − 72 = −36, above
 * its own top edge, because the badge of the previous row ends there.
 */
export const SeasonStep = progressComponent({
  size: [12, gap],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 12, gap]),
    bar: image("common/barGold", [2, 0, 8, gap], { fill: "down" }),
  },
});

/** A level on the strip, with the line from the previous level. */
export const FogTowerProgressItem = component({
  size: [strip, rowHeight],
  passive: true,
  controllers: { state: ["reached", "ahead"] },
  children: {
    progress: part<typeof SeasonStep>("FogTower/SeasonStep", [27, node[1] - gap, 12, gap]),
    off: image("FogTower/step", node),
    on: image("FogTower/stepOn", node),
    proTxt: text(node, { ...middle, size: "note", color: "#fff3d6" }),
  },
  show: { on: { state: ["reached"] }, off: { state: ["ahead"] } },
});

/** Leads to the advanced pass. */
export const PassButton = buttonComponent({
  size: [238, 72],
  children: {
    plate: image("common/buttonGold", [0, 0, 238, 72]),
    title: text([8, 2, 222, 58], { ...middle, size: "name", color: "#3a1c00", fit: "shrink" }),
  },
});

const [head, foot] = [144, 944];
/**
 * Keeps the rows 4 inside their plate: the plate spans 186 to 944, the rows 190 to 940.
 */
const rows: Box = [18, head + 46, 604, foot - head - 50];
const columnTitle = (title: string, x: number, width: number, color = "#fff3d6") =>
  text([18 + x, head, width, 44], { ...middle, text: title, size: "name", color, outline: "#1c0f06" });

/**
 * The strip and the rewards start at the same height and are equally high, so one scroll offset
 * fits both. The rewards come later and lie over the strip, so their rows keep the first 66 free
 * for it. The pass button and the text for an active pass share one box, and no controller here
 * chooses between them.
 */
export const FogTowerSeasonRewardPage = component({
  size: [640, 1000],
  passive: true,
  children: {
    headPlate: image("FogTower/board", [18, headTop, 604, 112]),
    badge: image("FogTower/badge", [30, 32, 92, 92]),
    lvTxt: text([30, 32, 92, 88], {
      ...middle,
      size: 40,
      color: "#fff3d6",
      outline: "#5a2c06",
      outlineWidth: 4,
    }),
    scoreTxt: text([134, 36, 130, 40], { ...strong, text: "赛季积分", size: "name" }),
    itemTxt: text([134, 74, 230, 40], { ...strong, size: "heading", rich: true, fit: "shrink" }),
    resetTxt: text([250, 38, 120, 36], { size: "note", valign: "middle", rich: true, align: "right" }),
    lockBtn: button("FogTower/PassButton", [374, 44, 238, 72]),
    tipsTxt: text([374, 44, 238, 72], {
      ...middle,
      text: "冒险家凭证已生效",
      size: "name",
      color: "#3ecf8e",
    }),
    levelTxt: columnTitle("等级", 0, 66),
    basicTxt: columnTitle("普通奖励", basic - 12, 116),
    advancedTxt: columnTitle("进阶奖励", advanced, 226, "#ffd36a"),
    rowsPlate: plate([18, head + 42, 604, foot - head - 42], { stick: "height" }),
    // The player scrolls the rewards, and the strip follows.
    proList: list([rows[0], rows[1], strip, rows[3]], {
      item: "FogTower/FogTowerProgressItem",
      select: "none",
      touchable: false,
      stick: "height",
    }),
    rewardList: list(rows, { item: "FogTower/FogTowerSeasonRewardItem", select: "none", stick: "height" }),
  },
});

/** The rewards and the price of the advanced pass. */
export const FogTowerBuyView = component({
  size: [580, 560],
  children: {
    frame: dialogFrame([580, 560], "冒险家凭证", "GiftFrame"),
    timeTxt: text([48, 86, 484, 36], { ...middle, size: "name", color: "#ffd36a" }),
    descTxt: text([48, 128, 484, 68], {
      ...middle,
      size: "name",
      lineSpacing: 6,
      text: "每升一级，多领一份进阶奖励\n已达到的等级马上可以补领",
    }),
    itemList: list([48, 204, 484, 226], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [22, 14],
      select: "none",
    }),
    btnBuy: button("common/GoldButton", [160, 456, 260, 76]),
  },
});
