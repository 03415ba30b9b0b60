/*
 * Lays out the lottery in two views: one with the last winners, the countdown and the player's
 * numbers, the other with the prizes. Winners and prizes both take their grades from `places` and
 * their medals from `medalShow`, so the two views mark a grade in the same way. Numbers are
 * nested, a scrolling list of rows that each hold a fixed row of cells, so the code that fills
 * them has to split the numbers into groups of five. Controllers only switch what is seen; the
 * texts and cells are filled separately.
 */
import { button, component, image, labelComponent, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks } from "../common/ranks.ts";

/**
 * Spread first where a text needs another value: lblCountdown sets `align` to "right" after it,
 * and the later key wins.
 */
const strong = { bold: true, align: "center", valign: "middle" } as const;
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;

/** The grades of the prizes. */
export const places = ["none", "first", "second", "third"] as const;
/**
 * Keys are the names of the medal children, values the pages of `c1`. "none" is in no entry, so
 * that grade shows no medal. A component that spreads this needs a `c1` made from `places`.
 */
const medalShow = {
  medal1: { c1: ["first"] },
  medal2: { c1: ["second"] },
  medal3: { c1: ["third"] },
} as const;

/** A prize of the last draw. "c1" is its grade; "cEmpty" says that nobody has won it. */
export const LotteryLuckyListItem = component({
  size: [164, 216],
  controllers: { c1: places, cEmpty: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 164, 216]),
    face: part<typeof FacePanel>("common/FacePanel", [36, 40, 92, 92]),
    ...rankMarks(4, -4),
    lblName: text([8, 136, 148, 32], { ...strong, size: "label", fit: "shrink" }),
    n6: loader([14, 172, 32, 32]),
    lblCode: text([46, 170, 110, 36], { ...strong, size: "name", color: "#ffd36a" }),
    nobody: text([8, 150, 148, 40], { ...strong, text: "虚位以待", size: "label", color: "#7f93b8" }),
  },
  show: {
    ...medalShow,
    n6: { cEmpty: ["no"] },
    lblName: { cEmpty: ["no"] },
    lblCode: { cEmpty: ["no"] },
    nobody: { cEmpty: ["yes"] },
  },
});

/** A ticket number of the player. */
export const TicketCell = labelComponent({
  size: [96, 92],
  passive: true,
  children: {
    icon: loader([22, 0, 52, 52]),
    title: text([0, 54, 96, 30], { ...strong, size: "label", color: "#ffd36a" }),
  },
});

/** A row of five ticket numbers. */
export const TicketRow = component({
  size: [508, 96],
  passive: true,
  children: {
    listCode: list([0, 0, 508, 96], {
      item: "Lottery/TicketCell",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

/** The lottery of the world boss. */
export const LotteryMainView = component({
  size: [572, 860],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([572, 860], "幸运券", "GiftFrame"),
    luckyTxt: text([34, 86, 300, 34], { ...label, text: "上期幸运儿" }),
    listLucky: list([30, 128, 512, 222], {
      item: "Lottery/LotteryLuckyListItem",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
    }),
    plate: image("common/hollow", [30, 362, 512, 64]),
    countTxt: text([52, 362, 250, 60], { ...label, text: "距离开奖" }),
    lblCountdown: text([300, 362, 220, 60], {
      ...strong,
      text: "--:--:--",
      size: "heading",
      color: "#ffd36a",
      align: "right",
    }),
    codeTxt: text([34, 438, 300, 34], { ...label, text: "我的号码" }),
    listCode: list([32, 478, 508, 262], { item: "Lottery/TicketRow", gap: [0, 4], select: "none" }),
    noneTxt: text([32, 540, 508, 90], {
      ...strong,
      text: "还没有幸运券\n挑战世界首领时有机会获得",
      size: "name",
      color: "#7f93b8",
    }),
    btnHelp: button("common/HelpButton", [32, 758, 60, 62]),
    btnReward: button("common/GoldButton", [176, 754, 220, 72], { title: "查看奖品" }),
  },
  show: { noneTxt: { empty: ["yes"] } },
});

/**
 * Called with 42 and 166 for the basic and the better prize. Each list is 72 tall, so the first
 * ends at 114, above the line at 124, and the second at 238 in a card of 248. It ends at 16 + 360
 * = 376, where the "reached" and "locked" words begin. While locked, the second list is dimmed to
 * 0.6 rather than hidden, so players can see what they are fighting for.
 */
const prizes = (top: number) =>
  list([16, top, 360, 72], {
    item: "common/SmallCell",
    flow: "row",
    gap: [10, 0],
    scroll: "none",
    select: "none",
  });

/** A prize: the guaranteed one, and the better one that it becomes when the server has fought often enough. */
export const LotteryRewardItem = component({
  size: [508, 248],
  controllers: { c1: places, cStatus: ["locked", "reached"] },
  children: {
    card: image("common/card", [0, 0, 508, 248]),
    ...rankMarks(432, 8),
    sureTxt: text([18, 10, 300, 30], { ...label, text: "基础奖品" }),
    list1: prizes(42),
    line: image("common/barSteel", [16, 124, 476, 4]),
    lblTimes: text([18, 134, 470, 30], {
      ...label,
      text: "全服挑战超过{times=0}次后升级为",
      variables: true,
    }),
    list2: prizes(166),
    reached: text([376, 166, 118, 72], { ...strong, text: "已升级", size: "name", color: "#3ecf8e" }),
    locked: text([376, 166, 118, 72], { ...strong, text: "未达成", size: "name", color: "#7f93b8" }),
  },
  show: { ...medalShow, reached: { cStatus: ["reached"] }, locked: { cStatus: ["locked"] } },
  pages: { cStatus: { locked: { list2: { alpha: 0.6 } } } },
});

/**
 * Three prizes fit without scrolling: 3 * 248 + 2 * 12 = 768 of the list's 780. The list is as
 * wide as a card, 508, since it has no margins.
 */
export const LotteryRewardView = component({
  size: [572, 960],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([572, 960], "幸运券奖品", "GiftFrame"),
    countTxt: text([34, 88, 504, 40], { ...label, rich: true, align: "center" }),
    list: list([32, 138, 508, 780], { item: "Lottery/LotteryRewardItem", gap: [0, 12], select: "none" }),
  },
});
