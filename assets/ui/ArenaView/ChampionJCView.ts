/*
 * Lays out a dialog that lists bets, and the row used for each bet. The view names the row by its
 * path, so the two meet only through the string `ArenaView/ChampionJCItem`.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";

/** The player's bets on matches of the championship. */

const [width, height] = [600, 860];
/**
 * 544 is the list's width of 560 less the margin of 8 on each side.
 */
const [rowWidth, rowHeight] = [544, 120];

/**
 * `right` picks one of two bars that share a box, so a row has just one of them.
 */
export const ChampionJCItem = component({
  size: [rowWidth, rowHeight],
  controllers: { right: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight]),
    winBar: image("ArenaView/winBar", [0, 16, 8, 88]),
    lossBar: image("ArenaView/lossBar", [0, 16, 8, 88]),
    itemCom: part<typeof ItemCell>("common/MiddleCell", [20, 18, 82, 82]),
    desc: text([116, 8, 266, 104], {
      text: "{value1=}\nVS {value2=}\n你猜{value3=}了",
      variables: true,
      size: "label",
      valign: "middle",
      fit: "shrink",
    }),
    btnReward: button("common/GoldButton", [390, 26, 140, 66], {
      title: "领 奖",
      inside: { title: { size: "name" } },
    }),
  },
  show: { winBar: { right: ["yes"] }, lossBar: { right: ["no"] } },
});

/**
 * The list runs from y 88 to 828 and leaves 32 below it. The empty page covers the same area and
 * starts hidden.
 */
export const ChampionJCView = component({
  size: [width, height],
  tallAs: ["list", "imgNoneMsg"],
  children: {
    frame: dialogFrame([width, height], "我的竞猜"),
    list: list([20, 88, 560, height - 120], {
      item: "ArenaView/ChampionJCItem",
      gap: [0, 7],
      margin: [8, 7, 8, 7],
      select: "none",
    }),
    imgNoneMsg: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 400], {
      inside: {
        icon: { icon: "ArenaView/noRecords" },
        title: { text: "猜过的比赛分出胜负后，会记在这里" },
      },
      on: { way: "none" },
      visible: false,
    }),
  },
});
