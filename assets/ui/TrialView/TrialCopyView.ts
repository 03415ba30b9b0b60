/*
 * Describes the window of the daily copies: a row of tabs picks a copy, and the list below shows
 * its difficulties as cards. Each card takes its look from the state controller, which swaps the
 * two backgrounds and fades a closed difficulty. The question about buying an attempt lies inside
 * the same window and appears with its dark shade when tips turns to "buy". Shade and question
 * come last among the children, in this order, so that the shade covers the window but not the
 * question. Lists and parts find their components by path, so CopyTab may be defined after the
 * view.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  list,
  loader,
  part,
  shape,
  text,
} from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The common look of the outlined texts. It is spread first in each entry, so that size, colour or
 * alignment written after it add to it or win over it. Without "as const" the "middle" would widen
 * to a plain string and lose its exact type.
 */
const strong = { bold: true, outline: "#2a160a", valign: "middle" } as const;
/**
 * Serves texts on dark wood. A selected tab has a bright plate, so its page replaces this colour
 * with a dark brown.
 */
const sand = "#f6dfb4";

/**
 * The size of the window, shared by the component, its frame and the shade. The shade grows by 200
 * pixels on the left and right and by 400 above and below, so here it runs from -200 to 804
 * across. The question does not follow these numbers: its x of 62 centres it only while the window
 * is 604 wide, since 62 + 480 + 62 = 604.
 */
const [width, height] = [604, 1000];
/**
 * Only the left edge, 30, and the width, 544, are read from here. The lists are wider than that by
 * their side margins: copyList starts at 20 and is 562 wide, and its margins of 10 and 8 leave
 * exactly the 544 of a TrialCopyItemView. In tabList, six tabs of 87 with five gaps of 4 take 542
 * and so just fit. A tab begins 12 below 250 and is 58 high, so it ends at 320, where the bronze
 * line begins. Change these numbers together.
 */
const room = [30, 0, 544, 0] as const;
/** Larger than any screen. So a tap beside a question only closes the question, not the whole window. */
const around = [-200, -400, width + 400, height + 800] as const;

/** The button of a difficulty. The next difficulty is fought; a cleared one can be swept. */
export const AttemptButton = buttonComponent({
  size: [132, 72],
  controllers: { deed: ["fight", "sweep"] },
  button: { sound: "confirm" },
  children: {
    gold: image("common/buttonGold", [0, 0, 132, 72]),
    green: image("common/buttonGreen", [0, 0, 132, 72]),
    title: text([8, 2, 116, 60], {
      size: "heading",
      bold: true,
      color: "#3a1c00",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
    imgRed: redDot(132),
  },
  show: { gold: { deed: ["fight"] }, green: { deed: ["sweep"] } },
  pages: { deed: { sweep: { title: { color: "#ffffff" } } } },
});

/** The same for a paid attempt. The price stands below the title. */
export const PaidAttemptButton = buttonComponent({
  size: [132, 84],
  button: { sound: "confirm" },
  children: {
    plate: image("common/buttonBlue", [0, 0, 132, 84]),
    title: text([8, 3, 116, 34], { size: "name", bold: true, align: "center", valign: "middle" }),
    hollow: image("common/price", [18, 36, 96, 36]),
    icon: loader([22, 38, 32, 32], { url: "money1001_png" }),
    cost: text([54, 36, 56, 36], {
      size: "name",
      bold: true,
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
  },
});

/** Marks the hardest difficulty that the player is strong enough for. */
export const Recommended = component({
  size: [70, 34],
  passive: true,
  children: {
    flag: image("common/flagGold", [0, 0, 70, 34]),
    text: text([0, 0, 70, 33], { ...strong, text: "推荐", size: "note", align: "center" }),
  },
});

/** A difficulty of a daily copy. */
export const TrialCopyItemView = component({
  size: [544, 122],
  controllers: { state: ["next", "cleared", "closed"] },
  children: {
    card: image("TrialView/board", [0, 0, 544, 118]),
    cardNext: image("TrialView/boardNext", [0, 0, 544, 118]),
    diffImg: loader([14, 18, 80, 80]),
    diffTxt: text([102, 20, 116, 40], { ...strong, size: "heading", fit: "shrink" }),
    powerSign: image("TrialView/power", [102, 64, 28, 28]),
    powerTxt: text([130, 60, 90, 36], { ...strong, size: "label", color: sand, fit: "shrink" }),
    rewardList: list([222, 18, 172, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
      align: "center",
    }),
    fightBtn: part<typeof AttemptButton>("TrialView/AttemptButton", [402, 24, 132, 72]),
    buyBtn: part<typeof PaidAttemptButton>("TrialView/PaidAttemptButton", [402, 17, 132, 84]),
    recommImg: part("TrialView/Recommended", [-6, -9, 70, 34]),
  },
  show: { card: { state: ["cleared", "closed"] }, cardNext: { state: ["next"] } },
  pages: {
    state: { closed: { diffImg: { alpha: 0.5 }, diffTxt: { alpha: 0.7 }, rewardList: { alpha: 0.6 } } },
  },
});

/** Asks before the player buys an attempt. */
export const BuyAttempt = component({
  size: [480, 330],
  children: {
    panel: image("common/panelSteel", [0, 0, 480, 336]),
    tipsCostTxt: text([30, 34, 420, 76], {
      bold: true,
      size: "heading",
      align: "center",
      valign: "middle",
      rich: true,
    }),
    buyTxt: text([30, 112, 420, 36], { size: "label", color: "#9fb4d6", align: "center", rich: true }),
    noTipsBtn: button("common/CheckButton", [120, 160, 260, 50], { title: "本次登录不再提示" }),
    cancleBtn: button("common/BlueButton", [34, 230, 196, 72], { title: "取消" }),
    buyBtn: button("common/GoldButton", [250, 230, 196, 72], { title: "购买" }),
    tipsClose: button("common/CloseButton", [434, -18, 60, 62]),
  },
});

/** The training yard: six daily copies with nine difficulties each. */
export const TrialCopyView = component({
  size: [width, height],
  controllers: { c1: ["0", "1", "2", "3", "4", "5"], tips: ["none", "buy"] },
  children: {
    frame: dialogFrame([width, height], "每日副本"),
    ground: image("TrialView/yardGround", [18, 60, 568, 912]),
    yard: image("TrialView/yard", [20, 62, 564, 176]),
    aboutPlate: shape([20, 196, 564, 44], { color: "#1d1009", colorAlpha: 0.82 }),
    aboutTxt: text([36, 198, 330, 40], { ...strong, size: "label", color: sand }),
    countTxt: text([366, 198, 202, 40], {
      size: "heading",
      bold: true,
      valign: "middle",
      align: "right",
      rich: true,
    }),
    helpBtn: button("common/HelpButton", [36, 84, 60, 62]),
    tabList: list([room[0], 250, room[2] + 8, 72], {
      item: "TrialView/CopyTab",
      flow: "row",
      gap: [4, 0],
      margin: [0, 12, 8, 0],
      scroll: "none",
    }),
    line: image("TrialView/bronzeLine", [room[0], 320, room[2], 5]),
    copyList: list([room[0] - 10, 330, room[2] + 18, 636], {
      item: "TrialView/TrialCopyItemView",
      gap: [0, 10],
      margin: [10, 12, 8, 12],
      select: "none",
    }),
    btnClose: shape(around, { color: "#0b0704", colorAlpha: 0.66, touchable: true }),
    question: part<typeof BuyAttempt>("TrialView/BuyAttempt", [62, 350, 480, 330]),
  },
  show: { btnClose: { tips: ["buy"] }, question: { tips: ["buy"] } },
});

/** One of the copies. */
export const CopyTab = buttonComponent({
  size: [87, 58],
  controllers: { button: ["up", "selected"] },
  button: { press: "none", sound: "tab" },
  children: {
    off: image("TrialView/tabOff", [0, 0, 87, 58]),
    on: image("common/tabOn", [0, 0, 87, 58]),
    title: text([4, 0, 79, 56], {
      size: "name",
      bold: true,
      color: sand,
      align: "center",
      valign: "middle",
    }),
    imgRed: redDot(85),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});
