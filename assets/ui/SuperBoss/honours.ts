/*
 * Lays out two dialogs that each consist of a frame and one scrolling or fixed list of rows. The
 * ranking shows a player with his power and his team in every row, and the rewards show a number
 * of stars, the items for it and a button. The lists find their rows by name, and tallAs names
 * children of the same dialog, so these strings must follow a renaming.
 */
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemFrame } from "../common/cells.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { strong } from "../common/looks.ts";

/** The leaders of a stage, and the rewards for the total number of stars. */

/** A small cell for six heroes side by side. It can be empty. */
export const RankedHero = buttonComponent({
  size: [64, 64],
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104], { scale: 64 / 104 }),
    empty: image("common/freeCell", [0, 0, 64, 64], { visible: false }),
  },
});

/**
 * The team list is 404 wide, exactly enough for six cells of 64 with five gaps of 4. The face and
 * the empty face lie on the same spot, and no controller chooses between them, so the code that
 * fills the row has to.
 */
export const StageRank = component({
  size: [544, 170],
  children: {
    card: image("common/card", [0, 0, 544, 166]),
    head: part<typeof FacePanel>("common/FacePanel", [24, 30, 92, 92], { scale: 0.82 }),
    noImg: image("common/emptyFace", [29, 35, 66, 66]),
    typeTxt: text([8, 124, 112, 32], {
      ...strong,
      size: "label",
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
    nameTxt: text([134, 14, 220, 40], { ...strong, size: "name", fit: "shrink" }),
    powerTxt: text([360, 14, 172, 40], {
      text: "战力 {value=0}",
      variables: true,
      size: "label",
      color: "#b9cbe8",
      align: "right",
      valign: "middle",
      fit: "shrink",
    }),
    heroList: list([130, 74, 404, 64], {
      item: "SuperBoss/RankedHero",
      flow: "row",
      gap: [4, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

/**
 * The list has room for exactly four rows: four times 170 and three gaps of 8 make 704.
 */
export const SuperBossRankView = component({
  size: [600, 830],
  tallAs: ["rankList"],
  children: {
    frame: dialogFrame([600, 830], "通关排行"),
    rankList: list([28, 98, 544, 704], { item: "SuperBoss/StageRank", gap: [0, 8], select: "none" }),
  },
});

/**
 * The two cards share one box, and the state shows one of them. It does not touch the button. The
 * reward list does not scroll, and three cells of 82 with gaps of 8 take 262 of its 264 pixels.
 */
export const StarReward = component({
  size: [544, 114],
  controllers: { state: ["waits", "reached"] },
  children: {
    card: image("common/card", [0, 0, 544, 110]),
    cardGold: image("common/cardGold", [0, 0, 544, 110]),
    star: image("common/ui_icon_star_001", [16, 18, 36, 38]),
    starTxt: text([56, 14, 76, 44], { ...strong, size: "heading" }),
    conditionTxt: text([10, 62, 122, 32], { ...strong, size: "label", align: "center", fit: "shrink" }),
    rewardList: list([138, 14, 264, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    getBtn: button("common/GoldButton", [416, 22, 114, 66], {
      title: "领取",
      inside: { title: { size: "name" } },
    }),
  },
  show: { card: { state: ["waits"] }, cardGold: { state: ["reached"] } },
});

/**
 * The empty controller only adds the page that tells the player nothing is left. The list stays
 * visible beneath it, so it should hold no rows in that state.
 */
export const SuperBossRewardView = component({
  size: [600, 780],
  tallAs: ["rewardList", "nothing"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([600, 780], "星级奖励"),
    rewardList: list([28, 98, 544, 654], { item: "SuperBoss/StarReward", gap: [0, 8], select: "none" }),
    nothing: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 320], {
      icon: "SuperBoss/allTaken",
      title: "星级奖励已经全部领取",
      on: { way: "none" },
    }),
  },
  show: { nothing: { empty: ["yes"] } },
});
