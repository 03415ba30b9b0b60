import { component, image, list, part, text } from "#kit/layout/layout.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";

/** What places in the arena earn. */

const quiet = { size: "label", color: "#9fb4d6", valign: "middle" } as const;
const [rowWidth, rowHeight] = [604, 104];

export const ArenaRankRewardItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: rankPages, own: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight]),
    ownCard: image("common/cardGold", [0, 0, rowWidth, rowHeight]),
    ...rankMarks(42, 20),
    bandTxt: text([10, 26, 126, 48], {
      ...{ size: "button", bold: true, align: "center", valign: "middle", fit: "shrink" },
    }),
    rewardList: list([184, 10, 408, 84], {
      ...{ item: "common/MiddleCell", flow: "row", gap: [46, 0], scroll: "none", select: "none" },
    }),
  },
  show: {
    ...rankShow,
    rankText: { rank: ["first", "second", "third"] },
    bandTxt: { rank: ["other"] },
    card: { own: ["no"] },
    ownCard: { own: ["yes"] },
  },
});

export const RewardPage = component({
  size: [604, 872],
  controllers: { period: ["day", "week"] },
  children: {
    hintTxt: text([4, 0, 596, 34], { text: "每天21点按排名发放，奖励随信送到", ...quiet }),
    timeTxt: text([4, 0, 596, 34], { text: "本轮结束时按排名发放，剩余 {time=}", variables: true, ...quiet }),
    rewardList: list([0, 42, 604, 692], {
      ...{ item: "ArenaView/ArenaRankRewardItem", gap: [0, 6], select: "none", stick: "height" },
    }),
    ownTxt: text([4, 738, 400, 28], { text: "我现在的奖励", stick: "bottom", ...quiet }),
    ownReward: part<typeof ArenaRankRewardItem>(
      "ArenaView/ArenaRankRewardItem",
      [0, 768, rowWidth, rowHeight],
      {
        stick: "bottom",
      },
    ),
  },
  show: { hintTxt: { period: ["day"] }, timeTxt: { period: ["week"] } },
});
