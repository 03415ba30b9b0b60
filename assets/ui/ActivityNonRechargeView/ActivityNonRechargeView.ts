/*
 * Lays out the page of an activity with its presenter on the left, texts and two buttons on the
 * right, and the tasks below. The right column runs from 322 to 602, and the two buttons of 134
 * with a gap of 12 fill it exactly. Extra height goes to the task list, while the collect button
 * stays at the lower edge.
 */
import { button, component, holder, list, loader, text } from "#kit/layout/layout.ts";
import { edged, strong } from "../common/looks.ts";

/**
 * Sets the label size inside both blue buttons, so they stay alike.
 */
const words = { inside: { title: { size: "name" } } } as const;

/** The tasks of an activity. Above them stands the hero who presents it. */
export const ActivityNonRechargeView = component({
  size: [640, 948],
  passive: true,
  children: {
    featrueBg: loader([18, 6, 604, 300]),
    graphHero: holder([186, 268, 0, 0], { touchable: false }),
    titleTxt: text([322, 26, 280, 104], { ...edged, size: "title", fit: "shrink" }),
    tipsTxt: text([322, 134, 280, 40], {
      ...edged,
      text: "已完成 {done=0}/{all=0}",
      variables: true,
      size: "heading",
      color: "#ffe6a3",
    }),
    contestTxt: text([322, 186, 280, 28], { ...strong, size: "label", color: "#eaf1ff", fit: "shrink" }),
    btnRank: button("common/BlueButton", [322, 218, 134, 66], { title: "排行", ...words }),
    btnPre: button("common/BlueButton", [468, 218, 134, 66], { title: "奖励", ...words }),
    taskItem: list([18, 314, 604, 540], {
      item: "ActivityTimeView/GoalItem",
      gap: [0, 8],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
    btngetAll: button("common/GoldButton", [170, 864, 300, 74], { title: "一键领取", stick: "bottom" }),
  },
});
