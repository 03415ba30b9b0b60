/*
 * Lays out the ranking page: a podium, a scrolling list and the player's own row, which stays in
 * view at the bottom. The list and the own row use the same component. Its controller `own` turns
 * the card gold, removes the worship button and moves the count of worships from y 7 to 32, near
 * the middle of the space left free.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Podium } from "../CommonPlus/podium.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";

/** The ranking, with the best players at the top. */

const middle = { valign: "middle" } as const;
/**
 * Sets no colour, unlike the style below.
 */
const strong = { bold: true, ...middle } as const;
/**
 * For the secondary values. Spread last, so its colour holds.
 */
const quiet = { color: "#9fb4d6", ...middle } as const;
/**
 * The page also uses this size for `ownLine`, so that row grows with the others.
 */
const [rowWidth, rowHeight] = [604, 92];

/** A player in the ranking. The player's own row stands below the list. */
export const ArenaRankItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: rankPages, own: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight]),
    ownCard: image("common/cardGold", [0, 0, rowWidth, rowHeight]),
    ...rankMarks(14, 14),
    face: part<typeof FacePanel>("common/FacePanel", [98, 7, 92, 92], { scale: 0.82 }),
    nameTxt: text([200, 5, 220, 32], { size: "name", fit: "shrink", ...strong }),
    powerTxt: text([200, 35, 220, 24], {
      size: "note",
      text: "最强六人 {value=0}",
      variables: true,
      ...quiet,
    }),
    scoreTxt: text([200, 57, 220, 24], { size: "note", text: "积分 {value=0}", variables: true, ...quiet }),
    worshipTxt: text([424, 7, 168, 24], {
      text: "被膜拜 {value=0} 次",
      variables: true,
      size: "note",
      align: "center",
      ...quiet,
    }),
    worshipBtn: button("common/BlueButton", [438, 31, 140, 54], {
      title: "膜拜",
      inside: { title: { size: "name" } },
    }),
  },
  show: { ...rankShow, card: { own: ["no"] }, ownCard: { own: ["yes"] }, worshipBtn: { own: ["no"] } },
  pages: { own: { yes: { worshipTxt: { y: 32 } } } },
});

/**
 * The podium ends at 404, the list runs from 406 to 774, and the own row from 780 to 872, the
 * page's end.
 */
export const RankingPage = component({
  size: [604, 872],
  children: {
    podium: part<typeof Podium>("CommonPlus/Podium", [0, 0, 604, 404]),
    rankList: list([0, 406, 604, 368], {
      item: "ArenaView/ArenaRankItem",
      gap: [0, 5],
      margin: [0, 10, 0, 4],
      select: "none",
      stick: "height",
    }),
    ownLine: part<typeof ArenaRankItem>("ArenaView/ArenaRankItem", [0, 780, rowWidth, rowHeight], {
      stick: "bottom",
    }),
  },
});
