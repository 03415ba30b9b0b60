/*
 * Describes a scrolling ranking and one more row pinned below it, both built from the same row
 * component. The list makes its rows from the string "KingRank/KingEachRankItem", folder plus
 * export name, while myRank embeds the component directly, so a change to the row alters both
 * places. In a row, `rank` picks the mark or the words for no place, and `type` swaps the hero
 * cell for a face. The wenhao picture lies in the same spot but follows neither controller.
 */
import { component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { HeroCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { rewardBox } from "../RankView/rewardBox.ts";

const clear = { bold: true, outline: "#0b1220", valign: "middle", fit: "shrink" } as const;
const [width, height] = [600, 960];
/**
 * Tied to the list: rankList is 560 wide and its margins take 8 on each side, which leaves exactly
 * 544 for a row.
 */
const rowWidth = 544;

/** A place in the ranking of a camp's heroes: the hero and his owner. */
export const KingEachRankItem = component({
  size: [rowWidth, 112],
  controllers: { rank: [...rankPages, "none"], type: ["hero", "player"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, 112]),
    ...rankMarks(16, 24),
    noRank: text([6, 30, 84, 46], { ...clear, text: "未上榜", size: "label", align: "center" }),
    hero: part<typeof HeroCell>("common/HeroCell", [100, 8, 104, 104], { scale: 0.88 }),
    face: part<typeof FacePanel>("common/FacePanel", [104, 14, 92, 92], { scale: 0.88 }),
    wenhao: image("RankView/unknown", [116, 26, 56, 56]),
    nameText: text([212, 14, 316, 40], { ...clear, size: "heading" }),
    sign: image("RankView/power", [210, 60, 32, 32]),
    powerText: text([250, 56, 276, 38], { ...clear, size: "heading", color: "#ffd36a" }),
  },
  show: {
    ...rankShow,
    rankText: { rank: rankPages },
    noRank: { rank: ["none"] },
    hero: { type: ["hero"] },
    face: { type: ["player"] },
  },
});

/**
 * Splits the list from the pinned row, here at 960 - 142 = 818. The list starts at 314 and is 818
 * - 322 = 496 tall, so it ends at 810. The gold line follows at 812 and the pinned row at 822,
 * ending at 934 within the 960 of the view.
 */
const foot = height - 142;

/** The heroes of a camp, ordered by power, and its king. */
export const KingEachRankView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height]),
    step: image("RankView/step", [60, 256, 180, 112]),
    wenhao: image("RankView/unknown", [108, 150, 84, 84]),
    heroGraph: holder([150, 280, 0, 0], { touchable: false }),
    badge: part("common/TitleBadge", [266, 84, 188, 64]),
    firstTxt: text([262, 150, 200, 32], { text: "最强英雄的主人", size: "label", color: "#cfe0ff" }),
    nameTxt: text([262, 182, 200, 44], { ...clear, size: "title" }),
    tipTxt: text([262, 232, 200, 60], {
      text: "榜首可在聊天中使用\n专属的颜色和称号",
      size: "note",
      color: "#9fb4d6",
    }),
    ...rewardBox(470, 176),
    rankList: list([20, 314, 560, foot - 322], {
      item: "KingRank/KingEachRankItem",
      gap: [0, 6],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    line: image("common/barGold", [28, foot - 6, rowWidth, 5]),
    myRank: part<typeof KingEachRankItem>("KingRank/KingEachRankItem", [28, foot + 4, rowWidth, 112]),
  },
});
