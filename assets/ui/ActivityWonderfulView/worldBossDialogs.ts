/*
 * Lays out the dialogs around the boss fight: the kills of the day, the rewards for first kills,
 * the damage ranking and the automatic fight. Each dialog has a list that names its row component
 * by path, and most rows have a controller that picks what they show. In FirstKillItem, the
 * killer's name and the text for an unbeaten boss share one place, as do the button and the
 * claimed text, so cStatus must be set for each row. An "alive" level shows neither button nor
 * claimed text.
 */
import { button, component, holder, image, labelComponent, list, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame, EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import type { GoldBar } from "../common/values.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { claimed, strong } from "../common/looks.ts";

/**
 * Spread first in each text, so that a text can replace single values after it, as hint does with
 * the size and lblKiller with the colour.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;

/** A killing blow of the day. */
export const KillLogItem = labelComponent({
  size: [500, 64],
  children: {
    card: image("common/hollow", [0, 0, 500, 58]),
    title: text([16, 0, 468, 56], { ...label, fit: "shrink" }),
  },
});

/**
 * Makes the notice for a list without rows. The two dialogs that use it differ only in the
 * sentence; the place and the picture are the same.
 */
const noKills = (title: string) =>
  part<typeof EmptyPage>("common/EmptyPage", [0, 96, 560, 320], {
    icon: "ActivityWonderfulView/noKills",
    title,
    on: { way: "none" },
  });

/**
 * The list has no show rule and stays under the notice. Nothing here derives "empty" from the
 * number of rows, so the code that fills the list must also set this controller.
 */
export const SoldierAssaultDialyView = component({
  size: [560, 760],
  tallAs: ["listItem", "emptyPage"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([560, 760], "今日战报"),
    listItem: list([30, 92, 500, 630], { item: "ActivityWonderfulView/KillLogItem", select: "none" }),
    emptyPage: noKills("今天还没有首领倒下，去给它最后一击"),
  },
  show: { emptyPage: { empty: ["yes"] } },
});

/** A level of the boss. Nobody has beaten it yet, its reward can be claimed, or was claimed. */
export const FirstKillItem = component({
  size: [520, 124],
  controllers: { cStatus: ["alive", "waiting", "claimed"] },
  children: {
    card: image("common/card", [0, 0, 520, 124]),
    lblLevel: text([16, 6, 130, 36], { ...strong, text: "Lv.{lv=1}", variables: true, size: "name" }),
    lblKiller: text([140, 6, 220, 36], { ...label, color: "#ffd36a", fit: "shrink" }),
    nobody: text([140, 6, 220, 36], { ...label, text: "尚未被击败", color: "#7f93b8" }),
    listItem: list([16, 44, 330, 72], {
      item: "common/SmallCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
    }),
    btnGet: button("common/GoldButton", [364, 26, 140, 66], { title: "领取" }),
    claimed: text([364, 26, 140, 66], { ...claimed }),
  },
  show: {
    lblKiller: { cStatus: ["waiting", "claimed"] },
    nobody: { cStatus: ["alive"] },
    btnGet: { cStatus: ["waiting"] },
    claimed: { cStatus: ["claimed"] },
  },
});

/**
 * The list is as wide as its rows, 520, with 32 on both sides. Five rows and their gaps take 5 *
 * 124 + 4 * 8 = 652 of the height of 700, so the top of a sixth row shows that there is more to
 * scroll to.
 */
export const SoldierAssaultHistoryView = component({
  size: [584, 860],
  tallAs: ["listItem"],
  children: {
    frame: dialogFrame([584, 860], "首杀奖励"),
    hint: text([34, 86, 516, 34], {
      ...label,
      text: "每级首领首次倒下后，全服都能领取一次奖励",
      size: "note",
    }),
    listItem: list([32, 126, 520, 700], {
      item: "ActivityWonderfulView/FirstKillItem",
      gap: [0, 8],
      select: "none",
    }),
  },
});

/** A player in the ranking of today's damage, with the reward of his place. */
export const KillRankItem = component({
  size: [544, 92],
  controllers: { rank: rankPages },
  children: {
    card: image("common/card", [0, 0, 544, 92]),
    ...rankMarks(14, 16),
    face: part<typeof FacePanel>("common/FacePanel", [90, 12, 92, 92], { scale: 0.74 }),
    nameText: text([178, 8, 162, 36], { ...strong, size: "name", fit: "shrink" }),
    scoreText: text([178, 46, 162, 34], {
      ...strong,
      text: "{v=0}",
      variables: true,
      size: "label",
      color: "#ffd36a",
      fit: "shrink",
    }),
    n29: list([344, 14, 188, 64], {
      item: "common/SmallCell",
      flow: "row",
      gap: [4, 0],
      scroll: "none",
      select: "none",
      align: "right",
    }),
  },
  show: rankShow,
});

/**
 * The player's own rank and damage stand in a bar at 806, below the end of the list at 792, and so
 * stay in view while the list scrolls. They also stay when c1 is "none", because only emptyPage
 * depends on it. The damage has 0 as its default, but the rank has none, so a player without a
 * rank shows no number. Both texts call their variable v1, and each has to be set on its own.
 */
export const KillRank = component({
  size: [600, 900],
  tallAs: ["list", "emptyPage"],
  controllers: { c1: ["some", "none"] },
  children: {
    frame: dialogFrame([600, 900], "今日伤害"),
    list: list([28, 92, 544, 700], {
      item: "ActivityWonderfulView/KillRankItem",
      gap: [0, 6],
      select: "none",
    }),
    emptyPage: noKills("今天还没有人出手，第一名等着你"),
    plate: image("common/pill", [28, 806, 544, 52]),
    myRankTxt: text([50, 806, 230, 50], { ...label, text: "我的排名：{v1=}", variables: true }),
    myScoreTxt: text([290, 806, 260, 50], {
      ...label,
      text: "我的伤害：{v1=0}",
      variables: true,
      align: "right",
    }),
  },
  show: { emptyPage: { c1: ["none"] } },
});

/**
 * The rewards of a round. In AutoFightItem this list has no show rule and overlaps the waiting
 * text, 34 to 94 against 30 to 70, so a round that is still waiting needs an empty list. In the
 * dialog below, the scene is scaled to fit: 640 * 0.9125 = 584 leaves 8 on both sides of the 600,
 * and 84 + 372 * 0.9125, about 423, ends above the bar at 438.
 */
const plainRow = {
  item: "common/SmallCell",
  flow: "row",
  gap: [8, 0],
  scroll: "none",
  select: "none",
} as const;

/** A round of the automatic fight: not fought yet, fought, or the one that killed the boss. */
export const AutoFightItem = component({
  size: [540, 106],
  controllers: { cType: ["waiting", "done", "killed"] },
  children: {
    card: image("common/hollow", [0, 0, 540, 100]),
    lblDesc: text([14, 0, 512, 34], { ...label, rich: true, size: "note" }),
    waiting: text([14, 30, 512, 40], { ...label, text: "正在集结……", align: "center" }),
    listItem: list([14, 34, 400, 60], { ...plainRow }),
    killed: text([420, 40, 110, 44], {
      ...strong,
      text: "已击杀",
      size: "name",
      align: "center",
      color: "#ffd36a",
    }),
  },
  show: {
    lblDesc: { cType: ["done", "killed"] },
    waiting: { cType: ["waiting"] },
    killed: { cType: ["killed"] },
  },
});

/** The automatic fight: the duel repeats again and again, and a list shows the result of each round. */
export const SoldierAssaultAutoFightView = component({
  size: [600, 900],
  controllers: { cType: ["running", "paused", "over"] },
  children: {
    frame: dialogFrame([600, 900], "自动挑战"),
    scene: holder([8, 84, 640, 372], { scale: 0.9125 }),
    pgbBattle: part<typeof GoldBar>("common/GoldBar", [30, 438, 390, 26]),
    lblCost: part<typeof CostLabel>("common/CostLabel", [434, 431, 150, 40]),
    listItem: list([30, 480, 540, 310], { item: "ActivityWonderfulView/AutoFightItem", select: "none" }),
    btnStop: button("common/GoldButton", [190, 802, 220, 72], { title: "停止" }),
  },
  pages: { cType: { paused: { btnStop: { text: "继续" } } } },
});
