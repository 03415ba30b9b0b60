/*
 * Lays out the dialog of rewards for the guild's activity levels, one row for each level. A row
 * holds up to two attributes with their values at the left and a short list of reward cells at the
 * right.
 */
import { component, image, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The matching value starts 70 further right, at 92 for 22 and at 248 for 178. This box is 130
 * wide, so a name longer than 70 would run into its number.
 */
const attribute = (x: number) =>
  text([x, 62, 130, 34], { size: "label", color: "#9fb4d6", valign: "middle" });
const value = (x: number) =>
  text([x, 62, 90, 34], { size: "label", bold: true, color: "#3ecf8e", valign: "middle" });

/** The rewards of an activity level. */
export const GuildHYRewardItem = component({
  size: [544, 112],
  children: {
    card: image("common/card", [0, 0, 544, 112]),
    labelNum: text([22, 12, 310, 44], { size: "heading", bold: true, valign: "middle" }),
    attrType1: attribute(22),
    attrTxt1: value(92),
    attrType2: attribute(178),
    attrTxt2: value(248),
    rewardList: list([348, 13, 180, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

/**
 * The list is 860 - 120 = 740 high and ends at 826. Its rows of 544 and two margins of 8 fill its
 * width of 560.
 */
const [width, height] = [600, 860];

export const GuildHYRewardView = component({
  size: [width, height],
  tallAs: ["rewardList"],
  children: {
    frame: dialogFrame([width, height], "活跃等级奖励"),
    rewardList: list([20, 86, 560, height - 120], {
      item: "Guild/GuildHYRewardItem",
      gap: [0, 6],
      margin: [8, 8, 8, 8],
      select: "none",
    }),
  },
});
