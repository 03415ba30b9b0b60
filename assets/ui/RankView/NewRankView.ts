/*
 * Lays out a ranking dialog, its row, and the line with the player's own result, which
 * NewRankWarshipView also spreads into its children. In a row, the worship page adds a count and a
 * button at the right and cuts both texts from 320 to 178, so they end at 386, before the count
 * starts at 392. In the own line, myRankText and noRank occupy the same box, and no controller
 * here chooses between them.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { strong } from "../common/looks.ts";

/**
 * ownLine is placed by this height, so a dialog that borrows it needs the same size.
 */
const [width, height] = [600, 960];
const [rowWidth, rowHeight] = [544, 100];

/** The name of the value that a ranking compares, and a player's result. */
const value = (box: Box, size: "label" | "name") =>
  text(box, {
    text: "{name}：[color=#00dc46]{value=0}[/color]",
    variables: true,
    rich: true,
    size,
    color: "#cfe0ff",
    valign: "middle",
    fit: "shrink",
  });

/** A row of a ranking: a player, a guild, or a place that is still free. */
export const NewRankItem = component({
  size: [rowWidth, rowHeight],
  controllers: { rank: rankPages, type: ["plain", "worship"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight]),
    ...rankMarks(16, 18),
    face: part<typeof FacePanel>("common/FacePanel", [104, 10, 92, 92], { scale: 0.84 }),
    wenhao: image("RankView/unknown", [118, 22, 52, 52]),
    nameText: text([208, 12, 320, 38], { size: "heading", ...strong, fit: "shrink" }),
    fightValueText: value([208, 52, 320, 34], "label"),
    numWorship: text([392, 8, 140, 26], {
      size: "note",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    btnWorship: button("common/BlueButton", [396, 34, 132, 58], {
      title: "膜拜",
      inside: { title: { size: "name" } },
    }),
  },
  show: { ...rankShow, numWorship: { type: ["worship"] }, btnWorship: { type: ["worship"] } },
  pages: { type: { worship: { nameText: { width: 178 }, fightValueText: { width: 178 } } } },
});

/**
 * The own card starts at 960 - 110 = 850 and ends at 934. The list starts at 84 and is 850 - 92 =
 * 758 high, so it ends at 842 and leaves a gap of 8. Both follow when the height changes.
 */
const foot = height - 110;

/** The player's own result. It stands below the list. */
export const ownLine = {
  ownCard: image("common/cardGold", [28, foot, rowWidth, 84]),
  myRankText: text([40, foot + 8, 108, 64], { size: "title", ...strong, align: "center", fit: "shrink" }),
  noRank: text([40, foot + 8, 108, 64], { text: "未上榜", size: "name", ...strong, align: "center" }),
  nowText: value([164, foot + 18, 392, 44], "name"),
};

/** A ranking with the player's own place. */
export const NewRankView = component({
  size: [width, height],
  tallAs: ["rankList"],
  children: {
    frame: dialogFrame([width, height], "排行榜"),
    rankList: list([20, 84, 560, foot - 92], {
      item: "RankView/NewRankItem",
      gap: [0, 6],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    ...ownLine,
  },
});
