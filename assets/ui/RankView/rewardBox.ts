import { button, buttonComponent, holder, image, text } from "#kit/layout/layout.ts";

const caption = {
  text: "纪录奖励",
  size: "note",
  bold: true,
  outline: "#0b1220",
  align: "center",
  valign: "middle",
} as const;

/** Leads to the rewards of a ranking. */
export const RewardBox = buttonComponent({
  size: [96, 104],
  children: {
    box: image("RankView/boxReady", [10, 0, 76, 76]),
    title: text([-10, 74, 116, 30], caption),
  },
});

/** The box and the place of its animation. The animation plays when a reward can be claimed. */
export const rewardBox = (x: number, y: number) => ({
  rewardBtn: button("RankView/RewardBox", [x, y, 96, 104]),
  rewardTxt: text([x - 10, y + 76, 116, 30], caption),
  chest: holder([x + 48, y + 40, 0, 0], { touchable: false, scale: 0.6 }),
});
