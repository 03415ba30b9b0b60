/*
 * Lays out the rewards by place, with the player's own reward fixed under the list. Both use the
 * same row component, so they look alike.
 */
import { component, list, part, text } from "#kit/layout/layout.ts";
import { onGround } from "../common/looks.ts";
import { placeReward } from "../common/ranks.ts";

/** The rewards of the places in the arena. */

export const ArenaRankRewardItem = placeReward(604);

/**
 * `hintTxt` and `timeTxt` share one box, and `period` shows one of them. The list ends at 734, and
 * the player's own label and row fill the rest from 738 to 872.
 */
export const RewardPage = component({
  size: [604, 872],
  controllers: { period: ["day", "week"] },
  children: {
    hintTxt: text([4, 0, 596, 34], { text: "每天晚上9点按排名发给挑战过的玩家，奖励随信送到", ...onGround }),
    timeTxt: text([4, 0, 596, 34], {
      text: "本轮结束时按排名发给挑战过的玩家，剩余 {time=}",
      variables: true,
      ...onGround,
    }),
    rewardList: list([0, 42, 604, 692], {
      item: "ArenaView/ArenaRankRewardItem",
      gap: [0, 6],
      select: "none",
      fills: true,
      stick: "height",
    }),
    ownTxt: text([4, 738, 400, 28], { text: "我现在的奖励", stick: "bottom", ...onGround }),
    ownReward: part<typeof ArenaRankRewardItem>("ArenaView/ArenaRankRewardItem", [0, 768, 604, 104], {
      stick: "bottom",
    }),
  },
  show: { hintTxt: { period: ["day"] }, timeTxt: { period: ["week"] } },
});
