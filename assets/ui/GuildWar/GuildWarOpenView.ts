/*
 * Shows the guild war between battles, with a countdown, a castle and a card at the bottom, and
 * adds a dialog with the donations and one with the rules. The controller `states` decides what
 * the card holds, how high it is and which button stands below it. The clock, the castle and the
 * ranking button have no rule and stay in every state. `unit`, `news` and `step` place texts that
 * differ only in position or words.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { EmptyPage } from "../common/frames.ts";
import { dialogFrame, screenFrame } from "../common/frames.ts";
import type { GoldBar } from "../common/values.ts";

/** The guild war between two battles. */

const quiet = "#b9cbe8";
/**
 * `as const` keeps the words for the alignment literal types when they are spread into the options
 * of a text.
 */
const centered = { bold: true, align: "center", valign: "middle" } as const;
/**
 * The words are centred at x + 40, that is at 213, 327 and 425. The distances of 114 and 98 differ
 * because the clock's text has four spaces in its first gap and three in its second; text of
 * another spacing would no longer stand above its units.
 */
const unit = (x: number, name: string) =>
  text([x, 204, 80, 30], { text: name, size: "label", color: quiet, align: "center", valign: "middle" });
/**
 * Lies at 876 to 972, inside the low form of the card, which reaches from 850 to 1000. In the high
 * form it would cover the explanation, so no news is shown while "preparing".
 */
const news = (words: string) =>
  text([40, 876, 560, 96], {
    text: words,
    size: "heading",
    lineSpacing: 10,
    outline: "#0b1220",
    outlineWidth: 3,
    align: "center",
    valign: "middle",
    stick: "bottom",
  });

/**
 * Only "preparing" uses the high card with the bar, the button to donate and the explanation. The
 * other three states set y to 850 and the height to 150; 850 + 150 equals 730 + 270, so the lower
 * edge stays at 1000. A new state needs its own entry under `pages` if it wants the low card.
 * `btnLog` and `btnReward` share one box, and their rules divide the four states between them, so
 * exactly one is visible.
 */
export const GuildWarOpenView = component({
  size: [640, 1136],
  controllers: { states: ["idle", "preparing", "qualified", "truce"] },
  children: {
    frame: screenFrame("军团战", "guildWar"),
    phaseTxt: text([60, 70, 520, 44], { ...centered, size: "title" }),
    clockPlate: image("common/panel", [120, 124, 400, 120]),
    clockTxt: text([120, 132, 400, 76], { ...centered, text: "00    00   00", size: 54, color: "#ffd36a" }),
    days: unit(173, "天"),
    hours: unit(287, "时"),
    minutes: unit(385, "分"),
    timeTxt: text([60, 250, 520, 32], {
      size: "label",
      outline: "#0b1220",
      outlineWidth: 3,
      align: "center",
      valign: "middle",
    }),

    glow: part("common/Glow", [160, 330, 68, 68], { scale: 4.6, touchable: false, stick: "middle" }),
    castle: loader([130, 310, 380, 380], { url: "ui_1_jtz_building004_png", stick: "middle" }),
    flagLeft: part("common/Flag", [176, 348, 60, 90], { touchable: false, stick: "middle" }),
    flagRight: part("common/Flag", [432, 348, 60, 90], { touchable: false, stick: "middle" }),

    btnHelp: button("common/HelpButton", [562, 70, 60, 62]),

    card: image("common/panelSteel", [18, 730, 604, 270], { stick: "bottom" }),
    barLabel: text([44, 752, 300, 34], {
      text: "备战进度",
      size: "heading",
      bold: true,
      valign: "middle",
      stick: "bottom",
    }),
    donateBar: part<typeof GoldBar>("common/GoldBar", [44, 794, 376, 34], { stick: "bottom" }),
    btnDonate: button("common/GoldButton", [436, 760, 162, 72], { title: "捐献", stick: "bottom" }),
    helpTxt: text([44, 846, 552, 140], {
      size: "label",
      color: quiet,
      lineSpacing: 8,
      fit: "shrink",
      valign: "middle",
      stick: "bottom",
    }),
    newsTxt: news(""),
    qualified: news("军团已获得参战资格！\n周六早上9点，据点见。"),
    btnLog: button("common/BlueButton", [268, 1046, 164, 72], { title: "捐献记录", stick: "bottom" }),
    btnReward: button("common/GoldButton", [268, 1046, 164, 72], { title: "战功", stick: "bottom" }),
    btnRank: button("common/BlueButton", [446, 1046, 176, 72], { title: "军团排行", stick: "bottom" }),
  },
  show: {
    timeTxt: { states: ["preparing", "qualified"] },
    barLabel: { states: ["preparing"] },
    donateBar: { states: ["preparing"] },
    btnDonate: { states: ["preparing"] },
    helpTxt: { states: ["preparing"] },
    newsTxt: { states: ["idle", "truce"] },
    qualified: { states: ["qualified"] },
    btnLog: { states: ["preparing", "qualified"] },
    btnReward: { states: ["idle", "truce"] },
  },
  pages: {
    states: {
      idle: { card: { y: 850, height: 150 } },
      qualified: { card: { y: 850, height: 150 } },
      truce: { card: { y: 850, height: 150 } },
    },
  },
});

// The contributors

export const GuildWarDonateItem = component({
  size: [504, 56],
  children: {
    line: image("common/hollow", [0, 0, 504, 54]),
    contTxt: text([16, 0, 356, 52], { size: "label", rich: true, valign: "middle", fit: "shrink" }),
    timeTxt: text([376, 0, 114, 52], { size: "note", color: "#9fb4d6", align: "right", valign: "middle" }),
  },
});

/**
 * `tallAs` refers to children by key, so renaming the list or the empty page means changing it
 * there too. No controller chooses between these two; whoever fills the list has to do that. The
 * rows are 504 wide, like the list, which leaves 28 on either side.
 */
export const GuildWarDonateLogView = component({
  size: [560, 700],
  tallAs: ["logList", "empty"],
  children: {
    frame: dialogFrame([560, 700], "捐献记录"),
    logList: list([28, 92, 504, 580], { item: "GuildWar/GuildWarDonateItem", gap: [0, 8], select: "none" }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [0, 96, 560, 400], {
      icon: "GuildWar/noDonations",
      title: "还没有人捐献，带个头吧",
      on: { way: "none" },
    }),
  },
});

// The rules of the war

const step = (index: number, words: string) =>
  text([212, 108 + 176 * index, 330, 130], { text: words, size: "name", lineSpacing: 8, valign: "middle" });

/**
 * The steps start at 108, 284, 460 and 636 and are 130 high. The picture covers 96 to 794, so each
 * text lies within its own quarter of it; a fifth step would start at 812, below the picture.
 */
export const GuildWarTipsView = component({
  size: [560, 840],
  children: {
    frame: dialogFrame([560, 840], "怎么打军团战"),
    picture: loader([28, 96, 504, 698], { url: "guildWar_playBg_png", sizing: "stretch" }),
    take: step(0, "打败守军，占下据点。\n守得越久，战功越多，\n最多算三到四小时。"),
    help: step(1, "派两支援助队帮盟友，\n一起变强，一起分战功。"),
    weaken: step(2, "敌人太强？\n先给他的据点施加减益。"),
    win: step(3, "据点为军团带来积分，\n排名越高，奖励越好。"),
  },
});
