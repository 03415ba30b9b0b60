/*
 * Lays out the dialog for online time rewards and the cell for one of them. In a cell,
 * isCanReceive swaps the plain plate for the gold one, adds the glow and brightens the time, while
 * type adds the mark for a claimed reward. The two are independent, so a claimed cell keeps its
 * gold look until isCanReceive is set back to "no".
 */
import { buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The reward for a certain time in the game. */
export const RewardListItem = buttonComponent({
  size: [126, 158],
  controllers: { type: ["open", "claimed"], isCanReceive: ["no", "yes"], isShow: ["no", "yes"] },
  children: {
    plate: image("common/card", [0, 0, 126, 156]),
    plateGold: image("common/cardGold", [0, 0, 126, 156]),
    light: image("common/glow", [-22, -20, 170, 170]),
    frame: part<typeof ItemCell>("common/ItemCell", [11, 10, 104, 104]),
    got: image("common/got", [33, 30, 60, 60]),
    timeTxt: text([2, 118, 122, 32], { ...strong, size: "note", color: "#b9cbe8", align: "center" }),
  },
  show: {
    plate: { isCanReceive: ["no"] },
    plateGold: { isCanReceive: ["yes"] },
    light: { isCanReceive: ["yes"] },
    got: { type: ["claimed"] },
  },
  pages: { isCanReceive: { yes: { timeTxt: { color: "#ffd36a" } } } },
});

/**
 * The height is made for three rows of four cells, because the list does not scroll. Across, 4 *
 * 126 + 3 * 10 = 534 of 536; down, 3 * 158 + 2 * 10 = 494, plus margins of 2 and 4, is exactly
 * 500.
 */
const [width, height] = [600, 744];

/** Rewards for the time that the player spends in the game. */
export const OnlineRewardView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "在线奖励", "GiftFrame"),
    plate: image("common/hollow", [32, 92, 536, 104]),
    clock: image("OnlineReward/clock", [50, 100, 88, 88]),
    labelTime: text([156, 100, 180, 88], { ...strong, size: "heading", color: "#b9cbe8" }),
    labelTime1: text([320, 100, 232, 88], {
      ...strong,
      text: "全部达成",
      size: 42,
      color: "#ffd36a",
      align: "right",
      fit: "shrink",
    }),
    itemList: list([32, 210, 536, 500], {
      item: "OnlineReward/RewardListItem",
      flow: "grid",
      columns: 4,
      gap: [10, 10],
      margin: [1, 2, 0, 4],
      scroll: "none",
      select: "none",
    }),
  },
});
