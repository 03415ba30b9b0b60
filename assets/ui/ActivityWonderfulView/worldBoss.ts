/*
 * Lays out the window of the world bosses and the page for the boss of a weekday. WorldBossView
 * holds the frame with its tabs and a loader of 640 by 1030, the same size as SoldierAssaultView.
 * On that page cWeek switches the header between the life bar with its countdown, for today, and
 * the opening time, for day0 to day6. Because "today" comes first, day0 is at index 1 and day6 at
 * index 7.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { AmountBar, CostLabel } from "../common/costs.ts";
import type { RedBar } from "../common/values.ts";

/** The bosses of the world: the daily boss, the boss of all servers, and the super boss. */

export const WorldBossTabs = tabStrip(["世界首领", "跨服首领", "超凡首领"], { tabWidth: 150 });
/**
 * The 3 agrees with the three titles above and the three pages of WorldBossView. A further tab has
 * to be added in all of these places.
 */
export const WorldBossFrame = tabbedFrame("ActivityWonderfulView/WorldBossTabs", 3, "worldBoss");

/** "viewContent" creates each page anew. The tabs cover its last 80 pixels. */
export const WorldBossView = component({
  size: [640, 1136],
  controllers: { page: ["world", "cross", "super"] },
  children: {
    frame: part<typeof WorldBossFrame>("ActivityWonderfulView/WorldBossFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "世界首领" } },
    }),
    viewContent: loader([0, 0, 640, 1030], { sizing: "stretch", stick: "height" }),
  },
});

/**
 * Centres text by default. lblBossName can still align left because its own align comes after the
 * spread, and the later key wins.
 */
const strong = { bold: true, outline: "#0b1220", align: "center", valign: "middle" } as const;
/**
 * For the fight board and all that lies on it, and for the arrows beside the boss. The header and
 * the side icons go without it, so extra height opens up between the two groups.
 */
const low = { stick: "bottom" } as const;
/**
 * A button at the side of the page. "sign" is a key of the table in pictures.ts, so "log" becomes
 * "ActivityWonderfulView/log". Callers step y by 96, which leaves 6 between icons of height 90.
 */
const icon = (x: number, y: number, title: string, sign: string) =>
  button("Home/HomeIcon", [x, y, 78, 90], { title, icon: `ActivityWonderfulView/${sign}` });
/**
 * The icon columns are mirrored: 552 + 78 = 630 leaves 10 on the right, the same as on the left.
 */
const [left, right] = [10, 552];
/**
 * The top of the fight board. What lies on the board is placed relative to it, so changing this
 * number moves the whole block. The board ends at 720 + 306 = 1026, only 4 above the end of the
 * page.
 */
const foot = 720;

/** The boss of a weekday. "cWeek" has a page for today's boss and one for each other day. */
export const SoldierAssaultView = component({
  size: [640, 1030],
  passive: true,
  controllers: {
    cWeek: ["today", ...Array.from({ length: 7 }, (_, day) => `day${day}`)],
    cAuto: ["no", "yes"],
    cOnAuto: ["no", "yes"],
  },
  children: {
    comMode: holder([320, 650, 0, 0], { touchable: false, stick: "bottom" }),
    // The header stands beside the tickets. So it hides no boss on a short screen.
    header: image("common/panel", [18, 28, 420, 128]),
    imgBossCamp: loader([36, 42, 44, 44], { sizing: "fit" }),
    lblBossName: text([84, 40, 244, 48], { ...strong, size: "title", align: "left", fit: "shrink" }),
    lblBossLv: text([328, 40, 96, 48], { ...strong, text: "Lv.{count=1}", variables: true, size: "heading" }),
    pgbBossHP: part<typeof RedBar>("common/RedBar", [36, 90, 384, 32]),
    lblTimeleft: text([36, 122, 384, 28], {
      text: "{count=}后换防",
      variables: true,
      size: "note",
      color: "#cfe0ff",
      align: "center",
    }),
    lblTimeopen: text([36, 92, 384, 50], { ...strong, size: "heading", color: "#ffd36a" }),
    btnDaily: icon(left, 216, "战报", "log"),
    btnHistory: icon(left, 312, "首杀", "firsts"),
    btnKill: icon(left, 408, "排行", "ranking"),
    btnGift: icon(right, 216, "补给", "supplies"),
    btnLottery: icon(right, 312, "幸运券", "lottery"),
    btnHelp: button("common/HelpButton", [562, 420, 60, 62]),
    btnPrev: button("common/BackButton", [14, 596, 96, 72], { ...low, scale: 0.9 }),
    btnNext: button("common/NextButton", [540, 596, 96, 72], { ...low, scale: 0.9 }),
    talkPlate: image("common/toast", [180, 160, 280, 56]),
    lblTalk: text([196, 160, 248, 52], { size: "label", align: "center", valign: "middle" }),
    board: image("common/panel", [18, foot, 604, 306], low),
    dropTxt: text([40, foot + 14, 200, 30], { ...low, text: "可能掉落", size: "label", color: "#9fb4d6" }),
    des: text([280, foot + 14, 320, 30], { ...low, size: "note", color: "#9fb4d6", align: "right" }),
    listDrop: list([40, foot + 48, 560, 88], {
      ...low,
      item: "common/MiddleCell",
      flow: "row",
      gap: [12, 0],
      scroll: "none",
      select: "none",
    }),
    lblCost: part<typeof CostLabel>("common/CostLabel", [40, foot + 160, 110, 40], low),
    barCost: part<typeof AmountBar>("common/AmountBar", [148, foot + 148, 320, 64], low),
    ckAutoFight: button("common/CheckButton", [482, foot + 155, 130, 50], { ...low, title: "速战" }),
    btnOut: button("common/BlueButton", [40, foot + 220, 200, 72], { ...low, title: "布阵" }),
    btnEffect: image("ActivityWonderfulView/fightLight", [250, foot + 200, 360, 110], low),
    btnFight: button("common/GoldButton", [260, foot + 220, 340, 72], { ...low, title: "挑战" }),
    redFight: image("common/redDot", [580, foot + 212, 26, 28], { ...low, visible: false }),
  },
  show: {
    pgbBossHP: { cWeek: ["today"] },
    lblTimeleft: { cWeek: ["today"] },
    lblTimeopen: { cWeek: Array.from({ length: 7 }, (_, day) => `day${day}`) },
  },
});
