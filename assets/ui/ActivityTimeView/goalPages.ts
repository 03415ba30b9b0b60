/*
 * Lays out three activity pages of 640 by 948 whose empty texts, lists and holder are left to be
 * filled at run time. The level and spending pages share one goal list under a picture of the same
 * size, while the shop page puts a counter and a row for the refresh time above rows of goods.
 */
import { component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { GreenBar } from "../common/values.ts";
import { goodsRows, type ShopCounter } from "../Shop/counter.ts";
import { edged, strong } from "../common/looks.ts";

/** The pages that reward levels and spending, and the shop of the activities. */

const quiet = { size: "label", color: "#d5e2f5", valign: "middle" } as const;

/**
 * Both goal pages use this same list, so a change here moves both. It starts at 314, 8 below the
 * picture that ends at 6 + 300 = 306, and ends at 944, which leaves 4 of the page.
 */
const goals = list([18, 314, 604, 630], {
  item: "ActivityTimeView/GoalItem",
  gap: [0, 8],
  margin: [0, 4, 0, 8],
  select: "none",
  fills: true,
  stick: "height",
});

export const ChallengeLevelActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    stage: image("ActivityTimeView/levelStage", [18, 6, 604, 300]),
    graphHero: holder([186, 268, 0, 0], { touchable: false }),
    levelTxt: text([322, 48, 280, 70], { ...edged, size: 54, color: "#ffd36a", fit: "shrink" }),
    nextTxt: text([322, 128, 280, 36], { ...edged, size: "name", fit: "shrink" }),
    hintTxt: text([322, 178, 276, 66], quiet),
    itemList: goals,
  },
});

export const ChallengeConsumeActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    stage: image("ActivityTimeView/spendingStage", [18, 6, 604, 300]),
    labelTxt: text([322, 34, 280, 36], { ...edged, text: "活动期间已消费金条", size: "name", fit: "shrink" }),
    spentTxt: text([322, 72, 280, 76], { ...edged, size: 54, color: "#ffd36a", fit: "shrink" }),
    nextBar: part<typeof GreenBar>("common/GreenBar", [322, 166, 270, 30]),
    nextTxt: text([322, 204, 280, 36], { ...quiet, fit: "shrink" }),
    itemList: goals,
  },
});

export const ChallengeShopActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    counter: part<typeof ShopCounter>("Shop/ShopCounter", [0, 8, 640, 250]),
    captionTxt: text([22, 266, 96, 44], { ...quiet, text: "下次刷新" }),
    refreshTxt: text([120, 266, 200, 44], { ...strong, size: "name" }),
    itemList: goodsRows([18, 316, 604, 626]),
  },
});
