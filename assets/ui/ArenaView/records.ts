/*
 * Lays out the dialog with battle reports and the row for one report. The row's `isWin` sets the
 * colours and the bar at the edge, and `kind` decides how much of the row is shown. The view has a
 * list and, in the same area, a page for the case without reports, which starts hidden.
 */
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";

/** The results of the player's own challenges and of those against him. */

const middle = { valign: "middle" } as const;
const [width, height] = [600, 900];
/**
 * The list's 560 less its margin of 8 on each side.
 */
const [rowWidth, rowHeight] = [544, 100];

/**
 * A bar has two conditions and needs both: `isWin` picks which one, and `kind` must be known. On
 * the page `other` only the card, the score and the time remain, and the score still takes its
 * colour from `isWin`.
 */
export const ArmyRecordItem = component({
  size: [rowWidth, rowHeight],
  controllers: { isWin: ["win", "loss"], kind: ["known", "other"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight]),
    winBar: image("ArenaView/winBar", [0, 6, 8, 88]),
    lossBar: image("ArenaView/lossBar", [0, 6, 8, 88]),
    face: part<typeof FacePanel>("common/FacePanel", [22, 10, 92, 92], { scale: 0.84 }),
    statusTxt: text([120, 12, 250, 36], { size: "heading", bold: true, ...middle }),
    nameTxt: text([120, 52, 270, 32], { size: "label", color: "#9fb4d6", fit: "shrink", ...middle }),
    scoreTxt: text([392, 12, 138, 40], {
      text: "积分 {value=}",
      variables: true,
      size: "heading",
      bold: true,
      align: "right",
      ...middle,
    }),
    timeTxt: text([392, 54, 138, 30], { size: "note", color: "#9fb4d6", align: "right", ...middle }),
  },
  show: {
    winBar: { isWin: ["win"], kind: ["known"] },
    lossBar: { isWin: ["loss"], kind: ["known"] },
    face: { kind: ["known"] },
    statusTxt: { kind: ["known"] },
    nameTxt: { kind: ["known"] },
  },
  pages: {
    isWin: {
      win: { statusTxt: { color: "#3ecf8e" }, scoreTxt: { color: "#3ecf8e" } },
      loss: { statusTxt: { color: "#ff8a7a" }, scoreTxt: { color: "#ff8a7a" } },
    },
  },
});

/**
 * The list's height follows the dialog's: 900 less 120 gives 780, so it ends 32 above the lower
 * edge.
 */
export const ArmyRecordView = component({
  size: [width, height],
  tallAs: ["recordList", "nullImg"],
  children: {
    frame: dialogFrame([width, height], "战报"),
    recordList: list([20, 88, 560, height - 120], {
      item: "ArenaView/ArmyRecordItem",
      gap: [0, 7],
      margin: [8, 7, 8, 7],
      select: "none",
    }),
    nullImg: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 400], {
      inside: {
        icon: { icon: "ArenaView/noRecords" },
        title: { text: "还没有战报，去挑战一位对手吧" },
      },
      on: { way: "none" },
      visible: false,
    }),
  },
});
