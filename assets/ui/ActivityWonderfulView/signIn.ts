/*
 * Lays out the monthly sign-in: a cell for one day, and the page that lists these cells under the
 * hero and the count of days. The controller type decides how a day looks, with a gold plate for
 * both claimable states, a glow only for the first claim, and a pill only for the second. The
 * reward cell is scaled to 82 * 0.85, about 70, so the veil of 70 covers it. Seven cells and six
 * gaps take 7 * 80 + 6 * 7 = 602 of the list's 604, and a month of 31 days needs five rows, 5 *
 * 104 + 4 * 6 = 544 of 556.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { type MiddleCell, stars } from "../common/cells.ts";
import { edged, strong } from "../common/looks.ts";

/**
 * Each child of the page has this, so hero, board and calendar move together when the page is
 * taller than its design. A child without it would lose its place beside the others.
 */
const low = { stick: "bottom" } as const;

/** A day of the month. The player can claim its reward once, and a second time after a payment. */
export const SignListItem = component({
  size: [80, 104],
  controllers: { type: ["canReceive", "receiveAgain", "received", "cantReceive"] },
  children: {
    plate: image("common/hollow", [0, 0, 80, 104]),
    plateGold: image("common/cardGold", [0, 0, 80, 104]),
    light: image("common/glow", [-16, 6, 112, 112]),
    dayTxt: text([0, 3, 80, 24], { ...strong, size: "note", color: "#b9cbe8", align: "center" }),
    frame: part<typeof MiddleCell>("common/MiddleCell", [5, 28, 82, 82], { scale: 0.85 }),
    veil: image("common/veil", [5, 28, 70, 70]),
    got: image("common/got", [18, 40, 44, 44]),
    againPlate: image("common/pillGold", [2, 72, 76, 30]),
    againTxt: text([2, 72, 76, 29], {
      ...strong,
      text: "再领",
      size: "note",
      color: "#ffe6a3",
      align: "center",
    }),
  },
  show: {
    plate: { type: ["received", "cantReceive"] },
    plateGold: { type: ["canReceive", "receiveAgain"] },
    light: { type: ["canReceive"] },
    veil: { type: ["received"] },
    got: { type: ["received"] },
    againPlate: { type: ["receiveAgain"] },
    againTxt: { type: ["receiveAgain"] },
  },
  pages: {
    type: { canReceive: { dayTxt: { color: "#ffd36a" } }, receiveAgain: { dayTxt: { color: "#ffd36a" } } },
  },
});

/** The days of a month, and the hero whose pieces they bring. */
export const SignInActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    light: image("common/glow", [-20, 10, 430, 430], { ...low, alpha: 0.5 }),
    floor: holder([196, 352, 0, 0], { ...low, touchable: false }),
    heroModel: holder([196, 340, 0, 0], { ...low, touchable: false }),
    board: image("common/panel", [370, 18, 252, 354], low),
    monthTxt: text([386, 30, 220, 34], {
      ...strong,
      ...low,
      size: "label",
      color: "#b9cbe8",
      align: "center",
    }),
    campIcon: loader([386, 68, 44, 44], { ...low, sizing: "fit" }),
    nameTxt: text([434, 68, 168, 44], { ...edged, ...low, size: "title", fit: "shrink" }),
    starList: stars([384, 114, 224, 28], -4, { align: "center", ...low }),
    descBtn: button("common/BlueButton", [396, 152, 200, 60], { ...low, title: "英雄详情" }),
    countHint: text([386, 222, 120, 40], {
      ...strong,
      ...low,
      text: "本月签到",
      size: "label",
      color: "#b9cbe8",
    }),
    countTxt: text([500, 222, 106, 40], {
      ...strong,
      ...low,
      size: "heading",
      color: "#ffd36a",
      align: "right",
    }),
    signBtn: button("common/GoldButton", [386, 276, 220, 76], low),
    itemList: list([18, 386, 604, 556], {
      item: "ActivityWonderfulView/SignListItem",
      flow: "grid",
      columns: 7,
      gap: [7, 6],
      margin: [1, 2, 0, 4],
      select: "none",
      ...low,
    }),
  },
});
