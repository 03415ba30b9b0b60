/*
 * Lays out the collection books and the dialog for returning to a floor. A book page nests three
 * levels: the scrolling list holds blocks, a block holds a grid of finds, and a find shows itself
 * by its states controller. Tabs and floors use the button controller instead, whose selected page
 * brings out the golden background. No state governs maxTxt, which shares its box with unknownTxt,
 * so its visibility has to be set apart from the state.
 */
import { button, buttonComponent, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { dialogFrame, headTop } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The books with the player's finds, and the way back to an earlier floor. */

const middle = { ...strong, align: "center" } as const;
/**
 * Used for the name and the level of a find. It is written after the spread of middle, because a
 * later property wins over any colour that the shared look may carry.
 */
const ink = "#5a3413";

/** A find on its page. It is a shadow until it is active. */
export const FogTowerBookItem = component({
  size: [280, 322],
  controllers: { states: ["unknown", "ready", "active"] },
  children: {
    page: image("FogTower/page", [0, 0, 280, 318]),
    pageReady: image("FogTower/pageReady", [0, 0, 280, 318]),
    nameTxt: text([12, 12, 256, 38], { ...middle, size: "name", color: ink, fit: "shrink" }),
    round: image("FogTower/round", [70, 54, 140, 140]),
    iconImg: loader([88, 72, 104, 104], { touchable: true }),
    lvTxt: text([20, 200, 110, 34], { ...middle, size: "label", color: ink }),
    scoreTxt: text([130, 200, 136, 34], { ...middle, size: "label", color: "#a2541b" }),
    activeBtn: button("common/GoldButton", [60, 238, 160, 66], { title: "激活" }),
    unknownTxt: text([20, 244, 240, 50], { ...middle, text: "尚未发现", size: "label", color: "#9a7a52" }),
    maxTxt: text([20, 244, 240, 50], { ...middle, text: "已满级", size: "name", color: "#2f8a52" }),
  },
  show: {
    page: { states: ["unknown", "active"] },
    pageReady: { states: ["ready"] },
    activeBtn: { states: ["ready"] },
    unknownTxt: { states: ["unknown"] },
  },
  pages: { states: { unknown: { iconImg: { alpha: 0.35, grayed: true } } } },
});

/**
 * A block of exactly four finds. Two columns of 280 with a gap of 16 fill the width of 576, and
 * two rows of 322 with a gap of 12 fill the height of 656. Scrolling is off here, so that only the
 * list around the blocks moves; a new size for a find has to be carried into these numbers.
 */
export const FogTowerBookItems = component({
  size: [592, 656],
  passive: true,
  children: {
    itemList: list([8, 0, 576, 656], {
      item: "FogTower/FogTowerBookItem",
      flow: "grid",
      columns: 2,
      gap: [16, 12],
      scroll: "none",
      select: "none",
    }),
  },
});

/** The tab of a book. */
export const BookTab = buttonComponent({
  size: [188, 72],
  controllers: { button: ["up", "selected"] },
  children: {
    off: image("common/buttonSteel", [0, 0, 188, 72]),
    on: image("common/buttonGold", [0, 0, 188, 72]),
    title: text([8, 2, 172, 58], { ...middle, size: "name" }),
    imgRed: redDot(188),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});

/**
 * The tab row does not scroll and has room for three tabs: 3 × 188 + 2 × 10 = 584. The two scores
 * share columns, with captions at x 132 and values at 252. Selection is off in the list of blocks,
 * since a block is no choice in itself; taps belong to the icon and the button inside a find.
 */
export const FogTowerBookPage = component({
  size: [640, 1000],
  passive: true,
  children: {
    typeList: list([28, headTop, 584, 74], {
      item: "FogTower/BookTab",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "single",
    }),
    board: image("FogTower/board", [18, 106, 604, 108]),
    typeImg: loader([32, 114, 88, 88]),
    eachPowerName: text([132, 116, 120, 40], {
      ...strong,
      text: "本册评分",
      size: "label",
      color: "#e8cfa4",
    }),
    eachPowerTxt: text([252, 116, 150, 40], { ...strong, size: "heading" }),
    totalPowerName: text([132, 158, 120, 40], {
      ...strong,
      text: "图鉴总评分",
      size: "label",
      color: "#e8cfa4",
    }),
    totalPowerTxt: text([252, 158, 150, 40], { ...strong, size: "heading", color: "#ffd36a" }),
    milestoneBtn: button("common/BlueButton", [444, 126, 160, 66], { title: "成就" }),
    bookList: list([24, 222, 592, 722], {
      item: "FogTower/FogTowerBookItems",
      select: "none",
      gap: [0, 12],
      stick: "middle",
    }),
  },
});

/** A floor to which the player can return, with the reward that its boss guards. */
export const FogTowerResetItem = buttonComponent({
  size: [520, 112],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    card: image("common/card", [0, 0, 520, 108]),
    chosen: image("common/cardGold", [0, 0, 520, 108]),
    lvTxt: text([20, 12, 150, 44], { ...strong, size: "heading" }),
    stateTxt: text([20, 56, 150, 36], { ...strong, size: "label" }),
    rewardList: list([180, 12, 326, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
      align: "right",
    }),
  },
  show: { chosen: { button: ["selected"] } },
});

/**
 * Choosing and going are two steps: the list keeps a single selection, marked by the golden card
 * of the row, and the button below acts for the whole dialog. The rows are as wide as the list,
 * 520, and the hollow leaves 8 at the sides and 6 above and below. The height of 548 holds four
 * rows of 112 with their gaps and part of a fifth, which hints that the list goes on.
 */
export const FogTowerResetView = component({
  size: [584, 780],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([584, 780], "重返迷宫"),
    hollow: image("common/hollow", [24, 88, 536, 560]),
    list: list([32, 94, 520, 548], { item: "FogTower/FogTowerResetItem", gap: [0, 4], select: "single" }),
    goBtn: button("common/GoldButton", [172, 668, 240, 76], { title: "前往" }),
  },
});
