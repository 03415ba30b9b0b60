import { component, image, list, text } from "#kit/layout/layout.ts";

/** Goals, and above them what they count. */
const goalPage = component({
  size: [640, 948],
  passive: true,
  children: {
    plate: image("common/card", [18, 6, 604, 74]),
    hintTxt: text([34, 6, 572, 70], {
      size: "label",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
    itemList: list([18, 88, 604, 854], {
      item: "ActivityTimeView/GoalItem",
      gap: [0, 8],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});

/** What so many days with a payment bring, and so much money in all. */
export const ScoreRebateView = goalPage;
export const ActivitySuperRebateView = goalPage;
