/*
 * Lays out goals as a list of cards, with a face and a name at the left, prizes in the middle and
 * one spot at the right for the goal's progress. In that spot a note, a button and a second note
 * lie on top of each other, and `state` shows exactly one of them. The reward cells have a `state`
 * of their own with the same pages. The card's show table does not reach into them, so a card on
 * "taken" does not by itself tick its rewards.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";

const clear = { bold: true, valign: "middle", fit: "shrink" } as const;
/**
 * The height feeds the list: it starts at 148 and takes 960 - 186 = 774, so it ends at 922 and
 * leaves 38 below.
 */
const [width, height] = [600, 960];
/**
 * Equals the list's 560 less 8 of margin on each side.
 */
const rowWidth = 544;

/** A reward for a goal. */
export const rewardItem = component({
  size: [92, 92],
  controllers: { state: ["closed", "open", "taken"] },
  children: {
    item: part<typeof ItemCell>("common/ItemCell", [0, 0, 104, 104], { scale: 0.88 }),
    got: image("common/got", [20, 20, 52, 52]),
  },
  show: { got: { state: ["taken"] } },
});

/** A goal: the player who reached it first, and the reward that everybody gets for it. */
export const KingRewardItem = component({
  size: [rowWidth, 208],
  controllers: { state: ["closed", "open", "taken"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, 206]),
    targetTxt: text([18, 8, 508, 40], { ...clear, rich: true, size: "name" }),
    face: part<typeof FacePanel>("common/FacePanel", [26, 62, 92, 92], { scale: 0.9 }),
    wenhao: image("RankView/unknown", [41, 75, 54, 54]),
    nameText: text([4, 154, 128, 34], { ...clear, size: "label", align: "center" }),
    rewardList: list([146, 72, 250, 96], {
      item: "KingRank/rewardItem",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
    }),
    closed: text([404, 90, 128, 60], {
      ...clear,
      text: "尚未达成",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    getBtn: button("common/GoldButton", [402, 88, 130, 66], { title: "领取" }),
    taken: text([404, 90, 128, 60], {
      ...clear,
      text: "已领取",
      size: "label",
      color: "#3ecf8e",
      align: "center",
    }),
  },
  show: { closed: { state: ["closed"] }, getBtn: { state: ["open"] }, taken: { state: ["taken"] } },
});

/** Goals of the whole server. When one player reaches a goal, everybody gets a reward. */
export const KingRankRewardView = component({
  size: [width, height],
  tallAs: ["rankList"],
  children: {
    frame: dialogFrame([width, height], "纪录奖励", "GiftFrame"),
    hint: text([40, 86, 520, 56], {
      text: "有人率先达成，全服都能领一次奖励；\n率先达成的人得双份",
      size: "label",
      color: "#cfe0ff",
      align: "center",
      valign: "middle",
    }),
    rankList: list([20, 148, 560, height - 186], {
      item: "KingRank/KingRewardItem",
      gap: [0, 8],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
  },
});
