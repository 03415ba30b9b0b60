/*
 * Lays out a page with three sections, from top to bottom: working mines, the season's yield and a
 * grid of counters. The lower two have fixed heights and stick to the bottom, while the mines
 * stretch with the page. In a mine's row the golden bar lies over the blue one and shows only in
 * the done state. The state text and the collect button share a corner without a controller, so
 * the code that fills the row has to choose between them.
 */
import { button, component, image, list, loader, part, progressComponent, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import { headTop } from "../common/frames.ts";
import { heading, plate } from "./boards.ts";
import { strong } from "../common/looks.ts";

/** The player's mines, the resources that he has gathered, and his statistics. */

const bar: Box = [0, 0, 250, 26];

/** The progress of a mine. The bar turns gold when the work is done. */
export const MineBar = progressComponent({
  size: [250, 26],
  passive: true,
  controllers: { c1: ["done", "counting"] },
  children: {
    track: image("common/barTrack", bar),
    bar: image("common/barBlue", [4, 4, 242, 18]),
    full: image("common/barGold", [4, 4, 242, 18]),
  },
  show: { full: { c1: ["done"] } },
});

/** A mine with its yield and its progress. */
export const FogTowerCollectItem = component({
  size: [572, 108],
  children: {
    card: image("FogTower/board", [0, 0, 572, 104]),
    item: part<typeof ItemCell>("common/ItemCell", [14, 8, 104, 104], { scale: 0.84 }),
    nameTxt: text([116, 8, 290, 36], { ...strong, size: "name", fit: "shrink" }),
    timeBar: part<typeof MineBar>("FogTower/MineBar", [116, 54, 250, 26]),
    timeTxt: text([116, 52, 250, 28], { ...strong, size: "note", align: "center", outline: "#1c0f06" }),
    stateTxt: text([410, 20, 148, 64], { ...strong, size: "name", align: "center", color: "#e8cfa4" }),
    getBtn: button("common/GoldButton", [412, 19, 146, 66], { title: "领取" }),
  },
});

/** How often the player has done or found something. */
export const FogTowerResourceItem = component({
  size: [188, 34],
  passive: true,
  children: {
    iconImg: loader([0, 1, 32, 32]),
    countTxt: text([36, 0, 152, 34], { ...strong, bold: false, size: "note", fit: "shrink" }),
  },
});

/**
 * The edges between which the sections are stacked. The mines get what the other two leave, so
 * headTop must stay well below 412, where the height of their list would reach zero.
 */
const [top, foot] = [headTop, 944];
/**
 * Heights of the two lower sections. Making one larger takes the space from the mines.
 */
const [counters, yields] = [206, 250];
/**
 * The stack is worked out from the bottom up: 944 - 206 = 738.
 */
const countersTop = foot - counters;
/**
 * 738 - 250 = 488. The mines' plate ends 12 above this line, at 476, and their list 10 before
 * that.
 */
const yieldsTop = countersTop - yields;

/**
 * A list sits 10 to 14 inside its plate. The counters do not scroll: three columns of 188 with
 * gaps of 8 fill the 580, and five rows of 34 fit into 172, so there is room for 15. The two empty
 * texts lie within the areas of their lists and have no controller, so they must be switched
 * together with the contents.
 */
export const FogTowerRewardPage = component({
  size: [640, 1000],
  passive: true,
  children: {
    minesTxt: heading("采集中的矿山", top),
    minesPlate: plate([18, top + 44, 604, yieldsTop - top - 56], { stick: "height" }),
    rewardList: list([34, top + 54, 572, yieldsTop - top - 76], {
      item: "FogTower/FogTowerCollectItem",
      gap: [0, 6],
      select: "none",
      stick: "height",
    }),
    emptyImg: text([60, top + 150, 520, 80], {
      ...strong,
      size: "name",
      color: "#e8cfa4",
      align: "center",
      lineSpacing: 8,
      text: "还没有矿山在采集\n在迷宫里挖到矿山后，它会自己工作",
    }),
    yieldTxt: heading("本赛季收获", yieldsTop, "bottom"),
    yieldPlate: plate([18, yieldsTop + 44, 604, yields - 44], { stick: "bottom" }),
    itemList: list([38, yieldsTop + 54, 572, yields - 64], {
      item: "common/MiddleCell",
      flow: "grid",
      columns: 6,
      gap: [15, 10],
      select: "none",
      free: "common/freeCell",
      stick: "bottom",
    }),
    emptyImg2: text([60, yieldsTop + 100, 520, 60], {
      ...strong,
      size: "name",
      color: "#e8cfa4",
      align: "center",
      stick: "bottom",
      text: "挖一铲，就有第一份收获",
    }),
    countPlate: plate([18, countersTop + 10, 604, counters - 10], { stick: "bottom" }),
    resourceList: list([32, countersTop + 22, 580, counters - 34], {
      item: "FogTower/FogTowerResourceItem",
      flow: "grid",
      columns: 3,
      gap: [8, 0],
      select: "none",
      scroll: "none",
      stick: "bottom",
    }),
  },
});
