import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

const edged = { ...strong, outline: "#0b1220", outlineWidth: 2 } as const;
const [width, height] = [600, 860];
const action = [170, 760, 260, 76] as const;

/** A day of the period on which enough was paid. */
export const PaidDay = component({
  size: [62, 40],
  children: { dot: image("common/got", [13, 2, 36, 36]) },
});

/** So many days are wanted, and so many are there. */
const days = [44, 444, 400, 40] as const;
const marks = { item: "EverydayRecharge/PaidDay", flow: "row", scroll: "none", select: "none" } as const;

/** What each day with a payment brings, and enough of them together. */
export const DailyFirstRechargeView = component({
  size: [width, height],
  controllers: { type: ["running", "reached", "taken"], prize: ["item", "hero"] },
  children: {
    frame: dialogFrame([width, height], "每日首充", "GiftFrame"),
    greatCard: image("common/hollow", [32, 96, 536, 330]),
    light: image("common/glow", [160, 130, 280, 250], { alpha: 0.6 }),
    heroGraph: holder([300, 350, 0, 0], { touchable: false }),
    greatItem: part<typeof ItemCell>("common/ItemCell", [236, 180, 104, 104], { scale: 1.25 }),
    greatTxt: text([44, 104, 512, 40], {
      ...edged,
      text: "本期累计{day=五}天充值，额外获得大奖",
      variables: true,
      size: "heading",
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
    timeTxt: text([44, 378, 512, 36], { ...edged, size: "label", align: "center" }),

    track: image("common/hollow", [32, 436, 536, 56]),
    placeList: list(days, { ...marks, alpha: 0.2 }),
    dayList: list(days, marks),
    progressTxt: text([452, 436, 104, 54], { ...strong, size: "heading", align: "center" }),

    dailyHint: text([44, 506, 512, 40], {
      ...strong,
      text: "今日充值奖励",
      size: "heading",
      align: "center",
    }),
    dailyList: list([32, 552, 536, 112], {
      item: "common/ItemCell",
      flow: "row",
      gap: [14, 0],
      align: "center",
      valign: "middle",
      scroll: "none",
      select: "none",
    }),
    goldTxt: text([44, 690, 512, 44], {
      ...strong,
      size: "name",
      align: "center",
    }),
    reachedTxt: text([44, 690, 512, 44], {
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
    heroGraph: { prize: ["hero"] },
    greatItem: { prize: ["item"] },
    goldTxt: { type: ["running"] },
    reachedTxt: { type: ["reached", "taken"] },
    buyBtn: { type: ["running"] },
    getBtn: { type: ["reached"] },
    taken: { type: ["taken"] },
  },
});
