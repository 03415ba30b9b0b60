/*
 * Lays out the offer for first payments: two tabs, a progress bar and a list of days with their
 * rewards. The view's type controller follows the tabs, and recive decides which of three things
 * stands at the bottom. Each row has its own state controller, which picks its card, its caption
 * and the fading of rewards already taken, so rows change independently of the view.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import { strong } from "../common/looks.ts";
import { offerDialog, offerTop } from "../common/offerStage.ts";
import type { GoldBar } from "../common/values.ts";

/**
 * Everything below the stage is measured from offerTop, so the dialog grows with it. The list
 * shows three rows: 3 × 100 and two gaps of 6 take 312 of its 316.
 */
const [width, height] = [600, offerTop + 528];
/**
 * Two buttons and a text share this box, and recive shows one of them at a time. It starts 6 below
 * the end of the list, at offerTop + 430.
 */
const action = [170, height - 98, 260, 76] as const;

/** The rewards of one day. */
export const FirstRechargeItem = component({
  size: [536, 100],
  controllers: { state: ["ahead", "ready", "taken"] },
  children: {
    card: image("common/card", [0, 0, 536, 98]),
    cardGold: image("common/cardGold", [0, 0, 536, 98]),
    title: text([18, 0, 100, 96], { ...strong, size: "heading" }),
    awardList: list([130, 7, 300, 86], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      margin: [0, 2, 0, 0],
      scroll: "none",
      select: "none",
    }),
    stateTxt: text([424, 0, 98, 96], { ...strong, size: "label", align: "center" }),
  },
  show: { card: { state: ["ahead", "taken"] }, cardGold: { state: ["ready"] } },
  pages: {
    state: {
      ahead: { stateTxt: { text: "未达成", color: "#9fb4d6" } },
      ready: { stateTxt: { text: "可领取", color: "#ffd36a" } },
      taken: { stateTxt: { text: "已领取", color: "#3ecf8e" }, awardList: { alpha: 0.5 } },
    },
  },
});

/**
 * The index gives both the place and the page of the type controller, so it must be one of that
 * controller's names, "0" or "1". Tab 1 starts at 32 + 200 = 232, which leaves 10 between the
 * tabs.
 */
const tab = (index: number, title: string) =>
  button("common/TabButton", [32 + index * 200, offerTop, 190, 58], { title, tab: ["type", String(index)] });

/** The first payments bring a hero, and rewards for several days. */
export const FirstRechargeView = component({
  size: [width, height],
  controllers: { type: ["0", "1"], recive: ["running", "ready", "taken"] },
  children: {
    ...offerDialog(height, "首充礼包"),
    tab1: tab(0, "首充6元"),
    tab2: tab(1, "累充100元"),
    heroBtn: button("common/HelpButton", [518, offerTop - 150, 60, 62]),
    progress: part<typeof GoldBar>("common/GoldBar", [60, offerTop + 68, 480, 30]),
    dayList: list([32, offerTop + 108, 536, 316], {
      item: "FirstRecharge/FirstRechargeItem",
      gap: [0, 6],
      margin: [0, 2, 0, 4],
      select: "none",
    }),
    rechargeBtn: button("common/GoldButton", action, { title: "前往充值" }),
    getBtn: button("common/GreenButton", action, { title: "领取" }),
    taken: text(action, {
      ...strong,
      text: "明日再来领取",
      size: "heading",
      color: "#9fb4d6",
      align: "center",
    }),
  },
  show: {
    rechargeBtn: { recive: ["running"] },
    getBtn: { recive: ["ready"] },
    taken: { recive: ["taken"] },
  },
});
