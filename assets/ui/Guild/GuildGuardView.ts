/*
 * Lays out the guild's guardians: a tabbed screen that lists them, a dialog for donating to one,
 * and a dialog that adds up their attributes. The guardian helper returns a set of named children
 * that both the list row and the donation dialog spread into their own. The show and page tables
 * of both rely on those names, such as arrow, attr2 and grade, so a rename in the helper has to
 * reach them too.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { cellDot, redDot } from "../common/dots.ts";
import { dialogFrame, rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

export const GuardTabs = tabStrip(["苏醒", "觉醒", "神临"], { tabWidth: 196 });
/**
 * The count of 3 has to agree with the three names in GuardTabs, and GuildGuardView declares three
 * pages to go with them. A further tab changes all three places.
 */
export const GuardFrame = tabbedFrame("Guild/GuardTabs", 3, "guild");

const label = { size: "label", valign: "middle" } as const;
/**
 * Green and red for a requirement that is met or not. The green also marks the attribute after the
 * next level and the totals in the attribute dialog.
 */
const [met, unmet] = ["#7ff0a0", "#ff8a7a"];

/**
 * Keeps the contents of a row centred when the row is stretched, while its card sticks to the full
 * height. The guardian helper gives it to each of its children. There, x and y are the corner of
 * the 128 square picture, and width sets only the length of the experience bar: 248 in the row,
 * where the bar runs from 158 to 406 and stops short of the texts at 412, and 368 in the dialog,
 * where it ends at 554.
 */
const middle = { stick: "middle" } as const;

/** A guardian with its level, its attributes, and a button to raise it. */
const guardian = (x: number, y: number, width: number) => ({
  ground: image("common/hollow", [x, y, 128, 128], middle),
  grade: image("common/panelGold", [x, y, 128, 128], middle),
  icon: loader([x + 6, y + 6, 116, 116], middle),
  lvPlate: image("common/pill", [x + 22, y + 98, 84, 32], middle),
  lv: text([x + 22, y + 97, 84, 32], { ...label, ...middle, bold: true, align: "center" }),
  nameTxt: text([x + 144, y, 240, 40], { ...strong, ...middle, size: "heading", fit: "shrink" }),
  attr: text([x + 144, y + 42, 160, 32], { ...label, ...middle, color: "#cfe0ff" }),
  arrow: image("common/arrow", [x + 302, y + 45, 26, 26], middle),
  attr2: text([x + 334, y + 42, 90, 32], { ...label, ...middle, color: met }),
  expBar: part<typeof GoldBar>("common/GoldBar", [x + 144, y + 92, width, 26], middle),
});

/**
 * Both components that use the guardian helper take these as the pages of their grade controller,
 * so each name here needs a colour in gradeColors.
 */
const frames = ["blue", "purple", "gold", "red"] as const;
/**
 * The outer grade is the controller and the inner grade is the child image that it tints. The row
 * spreads only the inner pages table, because it adds need1 and need2 to it; spreading the whole
 * object beside a pages entry of its own would let one replace the other. The donation dialog has
 * no other pages and spreads it whole.
 */
const gradeColors = {
  pages: {
    grade: {
      blue: { grade: { color: "#6fb8ff" } },
      purple: { grade: { color: "#c78aff" } },
      gold: { grade: { color: "#ffffff" } },
      red: { grade: { color: "#ff7a6a" } },
    },
  },
};

/**
 * The state controller decides what stands at the right: the donate button, the two requirements,
 * the waiting text or the top-level mark, and for plain none of these. The arrow and the next
 * attribute vanish only at max, as there is no next level to show. The two requirements have a
 * controller each, so one can be green while the other is red; their colours matter only while the
 * state is locked, since the texts are hidden otherwise.
 */
export const GuildGuardItemRender = component({
  size: [604, 150],
  controllers: {
    state: ["donate", "locked", "plain", "max", "waiting"],
    grade: frames,
    need1: ["unmet", "met"],
    need2: ["unmet", "met"],
  },
  children: {
    card: image("common/card", [0, 0, 604, 150], { stick: "height" }),
    ...guardian(14, 11, 248),
    btnDonate: button("common/BlueButton", [440, 70, 148, 66], { ...middle, title: "捐献" }),
    needTxt1: text([412, 62, 176, 32], { ...label, ...middle, size: "note", align: "right" }),
    needTxt2: text([412, 94, 176, 32], { ...label, ...middle, size: "note", align: "right" }),
    waitTxt: text([412, 68, 176, 62], { ...label, ...middle, size: "note", align: "right", lineSpacing: 4 }),
    maxTxt: text([440, 72, 148, 58], {
      ...strong,
      ...middle,
      text: "已满级",
      size: "heading",
      color: "#ffd36a",
      align: "center",
    }),
    imgRed: redDot(588),
  },
  show: {
    btnDonate: { state: ["donate"] },
    needTxt1: { state: ["locked"] },
    needTxt2: { state: ["locked"] },
    waitTxt: { state: ["waiting"] },
    maxTxt: { state: ["max"] },
    arrow: { state: ["donate", "locked", "plain", "waiting"] },
    attr2: { state: ["donate", "locked", "plain", "waiting"] },
  },
  pages: {
    ...gradeColors.pages,
    need1: { unmet: { needTxt1: { color: unmet } }, met: { needTxt1: { color: met } } },
    need2: { unmet: { needTxt2: { color: unmet } }, met: { needTxt2: { color: met } } },
  },
});

/**
 * The list and the button below it are both measured from this room. The list ends at top - 6 +
 * height - 130, which is top + height - 136, and the button starts 4 below that. Change one offset
 * and the other has to follow.
 */
const [left, top, width, height] = rooms.whole;

/** The guardians of the guild, with five on each page. */
export const GuildGuardView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1", "2"] },
  children: {
    frame: part("Guild/GuardFrame", [0, 0, 640, 1136], { inside: { title: { text: "守护圣所" } } }),
    listGuard: list([left, top - 6, width, height - 130], {
      item: "Guild/GuildGuardItemRender",
      gap: [0, 8],
      select: "none",
      stick: "height",
      fills: true,
      margin: [0, 12, 0, 0],
    }),
    btnHelp: button("common/HelpButton", [562, 1044, 60, 62], { stick: "bottom" }),
    btnAttr: button("common/BlueButton", [left + 190, top + height - 132, 224, 62], {
      title: "守护加成",
      stick: "bottom",
    }),
  },
});

/** One of the gifts that raise a guardian. */
export const GuildGuardDonateItem = component({
  size: [176, 350],
  controllers: { isBuy: ["no", "yes"], timeSwitch: ["plain", "daily"] },
  children: {
    card: image("common/card", [0, 0, 176, 350]),
    bg: loader([4, 6, 168, 176]),
    icon: loader([30, 188, 38, 38]),
    itemPrice: text([74, 186, 96, 42], { ...strong, size: "heading", color: "#ffd36a" }),
    expTxt: text([8, 228, 160, 30], { ...label, text: "守护经验+{exp}", variables: true, align: "center" }),
    countTxt: text([8, 6, 160, 32], {
      ...label,
      text: "今日可捐{count}次",
      variables: true,
      align: "center",
    }),
    btnBuy: button("common/BluePriceButton", [12, 272, 152, 62]),
    btnBuyed: button("common/GreenButton", [12, 272, 152, 62], {
      title: "今日已捐",
      inside: { title: { size: "name" } },
    }),
    imgRed: cellDot(170),
  },
  show: { btnBuy: { isBuy: ["no"] }, btnBuyed: { isBuy: ["yes"] }, countTxt: { timeSwitch: ["daily"] } },
});

/**
 * Shares its state names with the row, but shows the arrow and the next attribute only for plain;
 * with the other four states just the present attribute is seen. The donation list does not
 * scroll: three items of 176 and two gaps of 8 fill its 544.
 */
export const GuildGuardDonateView = component({
  size: [600, 660],
  controllers: { state: ["donate", "locked", "plain", "max", "waiting"], grade: frames },
  children: {
    frame: dialogFrame([600, 660], "守护捐献"),
    card: image("common/card", [28, 92, 544, 156]),
    ...guardian(42, 106, 368),
    donateList: list([28, 262, 544, 352], {
      item: "Guild/GuildGuardDonateItem",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
  },
  show: { arrow: { state: ["plain"] }, attr2: { state: ["plain"] } },
  ...gradeColors,
});

/**
 * As wide as the list that holds it, 460. With gaps of 6, ten rows take 10 * 46 + 54 = 514 of the
 * list's 546, so an eleventh is cut off until the list scrolls or grows.
 */
export const GuildGuardAttrItemRenderer = component({
  size: [460, 46],
  children: {
    plate: image("common/pill", [0, 2, 460, 42]),
    attrName: text([24, 0, 250, 44], label),
    attrNum: text([280, 0, 156, 44], { ...strong, size: "name", color: met, align: "right" }),
  },
});

/** The total attributes from all guardians. */
export const GuildGuard = component({
  size: [560, 720],
  tallAs: ["listAttr"],
  children: {
    frame: dialogFrame([560, 720], "守护加成"),
    hint: text([40, 88, 480, 36], {
      ...label,
      text: "全体成员的英雄都能获得",
      color: "#9fb4d6",
      align: "center",
    }),
    listAttr: list([50, 132, 460, 546], {
      item: "Guild/GuildGuardAttrItemRenderer",
      gap: [0, 6],
      select: "none",
    }),
  },
});
