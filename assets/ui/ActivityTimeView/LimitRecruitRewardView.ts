/*
 * Lays out the dialog with the ranking rewards and the row for one tier, which the list finds by
 * name.
 */
import { component, image, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Three reward items of 66 with gaps of 8 take 214 of the 236 units. A fourth would need 288, and
 * this inner list does not scroll.
 */
export const TierRow = component({
  size: [520, 104],
  children: {
    plate: image("common/card", [0, 0, 520, 100]),
    rankText: text([8, 14, 110, 70], {
      size: "button",
      bold: true,
      color: "#ffd56b",
      align: "center",
      valign: "middle",
    }),
    scoreText: text([118, 14, 150, 70], {
      text: "积分达到{score=0}",
      variables: true,
      size: "note",
      color: "#c3d2ee",
      valign: "middle",
    }),
    list: list([276, 16, 236, 68], {
      item: "ActivityTimeView/SmallItem",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

/** The rewards for the places in the ranking. */
export const LimitRecruitRewardView = component({
  size: [560, 560],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([560, 560], "排名奖励"),
    list: list([20, 92, 520, 440], { item: "ActivityTimeView/TierRow", gap: [0, 6], select: "none" }),
  },
});
