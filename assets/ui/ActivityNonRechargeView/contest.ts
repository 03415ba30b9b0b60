/*
 * Lays out a weekly contest: the page with podium, own result and tasks, a dialog with the
 * ranking, and a dialog with the rewards for the places. Both dialogs share one size and one row
 * width, and show the player's own row below the list. The ranking uses `NonRechargeRankItem`
 * twice, as the list's item by name and as that own row, so a change to the row shows in both
 * places.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Podium } from "../CommonPlus/podium.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { placeReward, rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { onGround, strong } from "../common/looks.ts";

/** The contest of the week: who does a certain thing most often, and the rewards for the places. */

const quiet = { size: "label", color: "#9fb4d6", valign: "middle" } as const;
/**
 * Spread into both blue buttons of the page, to give their labels one size.
 */
const words = { inside: { title: { size: "name" } } } as const;

/**
 * The podium reaches down to 404 but the player's card starts at 378, so they overlap by 26. The
 * card is listed after the podium for that reason; with the order turned round, the podium would
 * cover the card's upper edge.
 */
export const WeeklyContestView = component({
  size: [640, 948],
  passive: true,
  children: {
    podium: part<typeof Podium>("CommonPlus/Podium", [18, 0, 604, 404]),
    ownCard: image("common/cardGold", [18, 378, 604, 92]),
    rankTxt: text([38, 384, 280, 44], { ...strong, size: "heading", fit: "shrink" }),
    scoreTxt: text([38, 426, 280, 34], { ...quiet, color: "#ffe6a3", fit: "shrink" }),
    btnRank: button("common/BlueButton", [324, 390, 138, 66], { title: "排行", ...words }),
    btnPre: button("common/BlueButton", [470, 390, 138, 66], { title: "奖励", ...words }),
    hintTxt: text([24, 476, 592, 32], { ...onGround, text: "本周目标，完成后奖励随信送到" }),
    taskItem: list([18, 512, 604, 432], {
      item: "ActivityTimeView/GoalItem",
      gap: [0, 8],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});

/**
 * The size of both dialogs and of their frames.
 */
const [width, height] = [600, 960];
/**
 * The lists are 560 wide with side margins of 8, which leaves 544 for a row. The player's own row
 * stands at 28 = 20 + 8 and so lines up with the rows above it.
 */
const [rowWidth, rowHeight] = [544, 100];

/** A place in the ranking. The player's own row is golden. While he has no place, it says so. */
export const NonRechargeRankItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: [...rankPages, "none"], own: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight]),
    ownCard: image("common/cardGold", [0, 0, rowWidth, rowHeight]),
    ...rankMarks(18, 18),
    noRankTxt: text([6, 26, 86, 48], { ...strong, text: "未上榜", size: "name", align: "center" }),
    face: part<typeof FacePanel>("common/FacePanel", [104, 10, 92, 92], { scale: 0.84 }),
    nameTxt: text([206, 14, 190, 36], { ...strong, size: "name", fit: "shrink" }),
    powerTxt: text([206, 52, 190, 30], { ...quiet, text: "战力 {value=0}", variables: true, fit: "shrink" }),
    labelTxt: text([400, 14, 132, 28], { ...quiet, size: "note", align: "center" }),
    scoreTxt: text([400, 42, 132, 44], { ...strong, size: "button", align: "center", fit: "shrink" }),
  },
  show: {
    ...rankShow,
    rankText: { rank: rankPages },
    noRankTxt: { rank: ["none"] },
    card: { own: ["no"] },
    ownCard: { own: ["yes"] },
  },
});

/**
 * `nobody` lies over the list's area and starts hidden. Both are named in `tallAs`, so they follow
 * the dialog's height together. From top to bottom the list ends at 794, the caption takes 796 to
 * 828, and the own row takes 830 to 930.
 */
export const ActivityNonRechargeRankView = component({
  size: [width, height],
  tallAs: ["rankList", "nobody"],
  children: {
    frame: dialogFrame([width, height], "本周排行"),
    rankList: list([20, 84, 560, 710], {
      item: "ActivityNonRechargeView/NonRechargeRankItem",
      gap: [0, 6],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    nobody: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 400], {
      icon: "ActivityNonRechargeView/nobody",
      title: "还没有人上榜，第一名等你来拿！",
      on: { way: "none" },
      visible: false,
    }),
    ownTxt: text([32, 796, 300, 32], quiet),
    myRankItem: part<typeof NonRechargeRankItem>("ActivityNonRechargeView/NonRechargeRankItem", [
      ...([28, 830, rowWidth, rowHeight] as const),
    ]),
  },
});

/**
 * Gets the common row width, so it fits the list as well as the place for the player's own reward.
 */
export const NonRechargeRewardItem = placeReward(rowWidth);

/**
 * `noRankTxt` and `myRewardItem` have the same box, and no `show` rule here picks one of them.
 * Whoever fills the dialog has to show one and hide the other.
 */
export const ActivityNonRechargeRewardView = component({
  size: [width, height],
  tallAs: ["rankRewardList"],
  children: {
    frame: dialogFrame([width, height], "排名奖励"),
    hintTxt: text([32, 84, 536, 34], { ...quiet, align: "center" }),
    rankRewardList: list([20, 120, 560, 660], {
      item: "ActivityNonRechargeView/NonRechargeRewardItem",
      gap: [0, 6],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    ownTxt: text([32, 788, 240, 32], quiet),
    keepTxt: text([272, 788, 296, 32], { ...quiet, align: "right" }),
    noRankTxt: text([28, 826, rowWidth, 104], {
      ...strong,
      text: "还没有上榜，参加就有奖励",
      size: "name",
      align: "center",
    }),
    myRewardItem: part<typeof NonRechargeRewardItem>("ActivityNonRechargeView/NonRechargeRewardItem", [
      ...([28, 826, rowWidth, 104] as const),
    ]),
  },
});
