/*
 * Lays out the page with the podium and, below it, a list of places with their rewards. One row
 * component serves two cases through its controller `rank`: a single place with a player's face
 * and name, or a whole tier with a title and a description. The card and the rewards are common to
 * both.
 */
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Podium } from "../CommonPlus/podium.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { strong } from "../common/looks.ts";

/** The winners of the championship, and the rewards of the places. */

const [rowWidth, rowHeight] = [604, 104];
/**
 * The constant type keeps the literal, so the controller's pages stay exact names and not just
 * strings.
 */
const tier = "tier" as const;

/**
 * The rules after `...rankShow` replace its rules for the same keys, so they must stay below it.
 */
export const championRewardItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: [...rankPages, tier] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight], { stick: "height" }),
    ...rankMarks(14, 20),
    tierTxt: text([6, 26, 88, 48], { size: "heading", align: "center", fit: "shrink", ...strong }),
    face: part<typeof FacePanel>("common/FacePanel", [96, 14, 92, 92], { scale: 0.8 }),
    nameTxt: text([190, 12, 126, 80], { size: "label", fit: "shrink", ...strong }),
    desc: text([108, 14, 206, 30], { size: "label", color: "#cfe0ff", fit: "height", lineSpacing: 6 }),
    rewardList: list([322, 10, 274, 84], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [12, 0],
      scroll: "none",
      select: "none",
    }),
  },
  show: {
    ...rankShow,
    rankText: { rank: rankPages },
    face: { rank: rankPages },
    nameTxt: { rank: rankPages },
    tierTxt: { rank: [tier] },
    desc: { rank: [tier] },
  },
});

/**
 * The list starts at 432, 8 below the podium's end.
 */
export const PlacesPage = component({
  size: [604, 936],
  children: {
    podium: part<typeof Podium>("CommonPlus/Podium", [0, 20, 604, 404]),
    rewardList: list([0, 432, 604, 504], {
      item: "ArenaView/championRewardItem",
      gap: [0, 5],
      margin: [0, 0, 0, 6],
      select: "none",
      stick: "height",
    }),
  },
});
