/*
 * Lays out an offer dialog that rewards a payment today and, on top of that, a number of days with
 * payments. The type controller moves it through running, reached and taken. Each page shows one
 * of three things in the same place at the bottom: the button to pay, the button to collect, or a
 * text that today's reward is taken. The line above them changes too, from goldTxt while running
 * to a fixed text afterwards.
 */
import { button, component, image, list, text } from "#kit/layout/layout.ts";
import { edged, strong } from "../common/looks.ts";
import { offerDialog, offerTop } from "../common/offerStage.ts";

/**
 * Vertical positions are counted from offerTop, so the contents and the total height shift
 * together if the shared top part changes.
 */
const [width, height] = [600, offerTop + 440];
/**
 * Shared place of buyBtn, getBtn and the taken text, which never appear on the same page. It is
 * centred, with 170 free on both sides of 260, and ends 98 - 76 = 22 above the lower edge.
 */
const action = [170, height - 98, 260, 76] as const;

/** A tick for a day on which the player has paid enough. */
export const PaidDay = component({
  size: [62, 40],
  children: { dot: image("common/got", [13, 2, 36, 36]) },
});

/** The required days, and over them the ticks of the days that count already. */
const days = [44, offerTop + 84, 400, 40] as const;
/**
 * Both day lists use these options and the same rectangle, so a tick in dayList falls exactly on
 * the faint one of placeList. A gap or another item has to be set here for both, or the ticks
 * drift apart. Scrolling is off: six marks of 62 take 372 of the 400 available, and a seventh
 * would not fit.
 */
const marks = { item: "EverydayRecharge/PaidDay", flow: "row", scroll: "none", select: "none" } as const;

/** The reward for each day with a payment, and the reward for enough such days. */
export const DailyFirstRechargeView = component({
  size: [width, height],
  controllers: { type: ["running", "reached", "taken"] },
  children: {
    ...offerDialog(height, "每日首充"),
    greatTxt: text([44, offerTop - 4, 512, 40], {
      ...edged,
      text: "本期累计{day=五}天充值，额外获得大奖",
      variables: true,
      size: "heading",
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
    timeTxt: text([44, offerTop + 36, 512, 32], {
      ...strong,
      size: "label",
      color: "#cfe0ff",
      align: "center",
    }),

    track: image("common/hollow", [32, offerTop + 76, 536, 56]),
    placeList: list(days, { ...marks, alpha: 0.2 }),
    dayList: list(days, marks),
    progressTxt: text([452, offerTop + 76, 104, 54], { ...strong, size: "heading", align: "center" }),

    dailyHint: text([44, offerTop + 142, 512, 36], {
      ...strong,
      text: "今日充值奖励",
      size: "heading",
      align: "center",
    }),
    dailyList: list([32, offerTop + 180, 536, 112], {
      item: "common/ItemCell",
      flow: "row",
      gap: [14, 0],
      align: "center",
      valign: "middle",
      scroll: "none",
      select: "none",
    }),
    goldTxt: text([44, offerTop + 296, 512, 40], {
      ...strong,
      size: "name",
      align: "center",
    }),
    reachedTxt: text([44, offerTop + 296, 512, 40], {
      ...strong,
      text: "今日充值已达成",
      size: "name",
      color: "#3ecf8e",
      align: "center",
    }),
    buyBtn: button("common/GoldButton", action, { title: "前往充值" }),
    getBtn: button("common/GreenButton", action, { title: "领取" }),
    taken: text(action, {
      ...strong,
      text: "今日已领取",
      size: "heading",
      color: "#9fb4d6",
      align: "center",
    }),
  },
  show: {
    goldTxt: { type: ["running"] },
    reachedTxt: { type: ["reached", "taken"] },
    buyBtn: { type: ["running"] },
    getBtn: { type: ["reached"] },
    taken: { type: ["taken"] },
  },
});
