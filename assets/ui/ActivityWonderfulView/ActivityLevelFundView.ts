import { button, component, image, list, text } from "#kit/layout/layout.ts";

/** The level fund: bought once, it pays at many levels. */
export const ActivityLevelFundView = component({
  size: [640, 948],
  passive: true,
  children: {
    card: image("common/card", [18, 6, 604, 112]),
    titleTxt: text([42, 16, 340, 44], { size: "heading", bold: true, valign: "middle", fit: "shrink" }),
    hintTxt: text([42, 60, 340, 36], { size: "label", color: "#b9cbe8", valign: "middle", fit: "shrink" }),
    buyBtn: button("common/GoldButton", [396, 24, 206, 72]),
    itemList: list([18, 126, 604, 816], {
      item: "ActivityTimeView/GoalItem",
      gap: [0, 8],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});
