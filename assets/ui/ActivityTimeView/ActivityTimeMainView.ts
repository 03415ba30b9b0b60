import {
  button,
  buttonComponent,
  component,
  image,
  list,
  loader,
  part,
  shape,
  text,
} from "#kit/layout/layout.ts";
import { type EmptyPage, headTop } from "../common/frames.ts";
import { taskRow } from "../common/taskRow.ts";

const edged = { bold: true, valign: "middle", outline: "#0b1220" } as const;

/** Leads to one activity of the window. */
export const ActivityIconItem = buttonComponent({
  size: [98, 100],
  controllers: { button: ["up", "selected"] },
  button: { press: "none", sound: "tab" },
  children: {
    chosen: image("common/cardGold", [2, 2, 94, 98]),
    icon: loader([23, 9, 52, 52]),
    title: text([5, 63, 88, 28], { ...edged, size: "note", align: "center", fit: "shrink" }),
    imgRed: image("common/redDot", [72, 2, 26, 28], { visible: false }),
  },
  show: { chosen: { button: ["selected"] } },
  pages: { button: { up: { icon: { alpha: 0.7 }, title: { color: "#b9cbe8" } } } },
});

/** A goal of an activity with its reward. */
export const GoalItem = taskRow(604, 116);

/**
 * A window with several activities. At the top stand the name and the remaining time of the present one, at the foot
 * the others. While a page has prices, the upper right corner shows the player's money.
 */
export const ActivityTimeMainView = component({
  size: [640, 1136],
  children: {
    bg: loader([0, 0, 640, 1136], { url: "2_jpg", sizing: "fill", valign: "top", stick: "height" }),
    // The backgrounds of the pages differ, but the remaining time always has the same colour. The dark strip keeps it
    // readable.
    head: shape([0, 0, 640, 80], { color: "#0b1220", colorAlpha: 0.6 }),
    nameTxt: text([20, headTop, 264, 30], { ...edged, size: "heading", fit: "shrink" }),
    timeTxt: text([20, 52, 270, 26], {
      ...edged,
      size: "label",
      color: "#d5e2f5",
      rich: true,
      fit: "shrink",
    }),
    viewStack: loader([0, 76, 640, 948], { sizing: "stretch", stick: "height" }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [40, 300, 560, 400], {
      icon: "ActivityTimeView/noActivity",
      title: "现在没有活动，过几天再来看看",
      on: { way: "none" },
      stick: "middle",
      visible: false,
    }),
    failure: part<typeof EmptyPage>("common/EmptyPage", [40, 300, 560, 400], {
      icon: "ActivityTimeView/noAnswer",
      title: "加载失败，请检查网络后重试",
      stick: "middle",
      visible: false,
    }),
    foot: shape([0, 1024, 640, 112], { color: "#0b1220", colorAlpha: 0.72, stick: "bottom" }),
    line: image("common/barSteel", [0, 1022, 640, 6], { stick: "bottom" }),
    closeBtn: button("common/BackButton", [18, 1046, 96, 72], { stick: "bottom" }),
    iconList: list([124, 1030, 516, 104], {
      item: "ActivityTimeView/ActivityIconItem",
      flow: "row",
      scroll: "horizontal",
      select: "single",
      stick: "bottom",
    }),
  },
});
