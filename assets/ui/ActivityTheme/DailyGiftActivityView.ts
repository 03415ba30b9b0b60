import { button, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { strong } from "../common/looks.ts";

const quiet = { ...strong, size: "label", color: "#b9cbe8" } as const;
const action = [410, 184, 174, 68] as const;

/** A gift of the day: to take, to buy, to have again, or gone. */
export const DailyGiftActivityItem = component({
  size: [604, 272],
  controllers: { state: ["free", "paid", "spent", "taken"] },
  children: {
    card: image("common/card", [0, 0, 604, 268]),
    cardGold: image("common/cardGold", [0, 0, 604, 268]),
    glow: image("common/glow", [2, 34, 180, 180]),
    giftImg: loader([22, 54, 140, 140]),
    titleTxt: text([184, 14, 396, 40], { ...strong, size: "heading", fit: "shrink" }),
    tipTxt: text([184, 52, 396, 30], { ...quiet, fit: "shrink" }),
    itemList: list([182, 90, 410, 86], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [14, 0],
      margin: [2, 2, 0, 0],
      scroll: "none",
      select: "none",
    }),
    limitTxt: text([184, 196, 210, 44], { ...quiet, text: "今日还剩{count=0}份", variables: true }),
    freeBtn: button("common/GreenButton", action, {
      title: "免费领取",
      inside: { title: { size: "heading" } },
    }),
    buyBtn: button("common/GoldButton", action),
    resetBtn: button("common/BlueButton", action, {
      title: "再来一份",
      inside: { title: { size: "heading" } },
    }),
    got: text(action, { ...strong, text: "已领取", size: "heading", color: "#3ecf8e", align: "center" }),
  },
  show: {
    card: { state: ["paid", "spent", "taken"] },
    cardGold: { state: ["free"] },
    freeBtn: { state: ["free"] },
    buyBtn: { state: ["paid"] },
    resetBtn: { state: ["spent"] },
    got: { state: ["taken"] },
  },
  pages: { state: { taken: { giftImg: { alpha: 0.5 }, itemList: { alpha: 0.5 }, glow: { alpha: 0 } } } },
});

/** The gifts of the day in a theme. */
export const DailyGiftActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    plate: image("common/card", [18, 6, 604, 68]),
    hintTxt: text([38, 6, 300, 64], { ...strong, text: "每天零点换新", size: "name" }),
    countTxt: text([330, 6, 270, 64], {
      ...strong,
      text: "今日可重置{num=0}次",
      variables: true,
      size: "name",
      color: "#ffd36a",
      align: "right",
    }),
    giftList: list([18, 84, 604, 860], {
      item: "ActivityTheme/DailyGiftActivityItem",
      gap: [0, 10],
      margin: [0, 2, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});
