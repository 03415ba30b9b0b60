/*
 * Lays out the event screen with its rows, cards and bubble. Two choices steer it: a day in
 * `dayList`, and a tab that sets the `page` controller. The login card, the task list and the gift
 * list share one box, and `page` decides which of them shows; targets and tasks both use the task
 * list, so its rows have to be filled anew for the page. Positions below the sky derive from a few
 * constants, and the pieces there stick to the lower edge. The `life` transition runs the
 * fireworks in the sky.
 */
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  shape,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { Box } from "#kit/layout/source.ts";
import { redDot } from "../common/dots.ts";
import { taskRow } from "../common/taskRow.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/** The events that last seven days: the hero of the event, the boxes, the days, and four pages for each day. */

const middle = { ...strong, align: "center" } as const;
/**
 * This file's own `edged`: `strong` with a dark outline, for texts that stand on the background
 * picture. It is not the `edged` of common/looks.ts that other views import.
 */
const edged = { ...strong, outline: "#0b1220" } as const;
/**
 * The content is 604 wide, which leaves 18 on both sides of the 640 screen. Tasks and gifts share
 * the row height, and the page height is derived from it.
 */
const [width, rowHeight] = [604, 140];

/**
 * A rule in `show` with two controllers needs both to match, so a day ahead loses its shade as
 * soon as it is selected. The shade comes after the title and dims it too, while the red dot comes
 * later still and stays bright. Seven items of 82 with six gaps of 5 make 604, the content width,
 * so a wider item would push the last day out of line.
 */
export const OpenServerDayItem = buttonComponent({
  size: [82, 64],
  controllers: { button: ["up", "selected"], day: ["open", "ahead"] },
  button: { press: "none", sound: "tab" },
  children: {
    off: image("common/tabPlate", [0, 0, 82, 64]),
    on: image("common/tabPlateOn", [0, 0, 82, 64]),
    title: text([2, 0, 78, 62], { ...middle, size: "name", fit: "shrink" }),
    // Dims a day that is still ahead, but not while it is chosen.
    shade: image("common/tabPlate", [0, 0, 82, 64], { alpha: 0.5 }),
    imgRed: redDot(82),
  },
  show: {
    off: { button: ["up"] },
    on: { button: ["selected"] },
    shade: { button: ["up"], day: ["ahead"] },
  },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});

/**
 * The row for the pages `targets` and `tasks`; `rows` finds it by this exported name.
 */
export const OpenServerListItem = taskRow(width, rowHeight);

/**
 * The place of both the price button and the free button. They can share it because `show` ties
 * them to different pages of `price`. It ends at 588, 16 before the row's right edge.
 */
const priceBox: Box = [448, 62, 140, 60];

/** A gift of the day with its price. Above that stands the regular price. */
export const OpenServerGiftItem = component({
  size: [width, rowHeight],
  controllers: { state: ["open", "taken"], price: ["money", "free"] },
  children: {
    card: image("common/card", [0, 0, width, rowHeight - 4]),
    cardGold: image("common/cardGold", [0, 0, width, rowHeight - 4]),
    nameTxt: text([20, 6, 400, 36], { ...strong, size: "name", fit: "shrink" }),
    itemList: list([16, 44, 420, 88], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      margin: [2, 2, 0, 0],
      scroll: "none",
      select: "none",
    }),
    oldPriceTxt: text([448, 22, 140, 34], { ...middle, size: "label", color: "#b9cbe8" }),
    redline: image("common/barRed", [470, 38, 96, 4]),
    buyBtn: button("common/PriceButton", priceBox),
    freeBtn: button("common/GreenButton", priceBox, {
      title: "免费领取",
      inside: { title: { size: "name" } },
    }),
    taken: text([448, 36, 140, 60], { ...middle, size: "heading", color: "#3ecf8e" }),
  },
  show: {
    cardGold: { state: ["open"], price: ["free"] },
    oldPriceTxt: { state: ["open"], price: ["money"] },
    redline: { state: ["open"], price: ["money"] },
    buyBtn: { state: ["open"], price: ["money"] },
    freeBtn: { state: ["open"], price: ["free"] },
    taken: { state: ["taken"] },
  },
  pages: {
    state: { taken: { itemList: { alpha: 0.5 }, nameTxt: { alpha: 0.6 } } },
    price: { money: { taken: { text: "已购买" } }, free: { taken: { text: "已领取" } } },
  },
});

/**
 * Three rows and the two gaps of 6 between them: 3 * 140 + 12 = 432. From `pageTop` 522 the page
 * reaches 954, which leaves 6 above the tabs at 960. Higher rows would therefore run into the tabs
 * unless `pageTop` moves up.
 */
const pageHeight = 3 * rowHeight + 12;

/** The reward for logging in on a day. It fills the whole page, but has the same parts as a task. */
export const LoginCard = component({
  size: [width, pageHeight],
  controllers: { type: ["running", "finished", "claimed"], gifts: ["one", "two"] },
  children: {
    card: image("common/card", [0, 0, width, pageHeight - 6]),
    cardGold: image("common/cardGold", [0, 0, width, pageHeight - 6]),
    light: image("common/glow", [122, 40, 360, 300], { alpha: 0.5, pivot: [0.5, 0.5] }),
    titleText: text([22, 26, 560, 48], { ...middle, size: "title", fit: "shrink" }),
    itemList: list([22, 136, 560, 116], {
      item: "common/ItemCell",
      flow: "row",
      gap: [28, 0],
      align: "center",
      margin: [0, 6, 0, 0],
      scroll: "none",
      select: "none",
    }),
    progressBar: part<typeof GoldBar>("common/GoldBar", [152, 86, 300, 24], { visible: false }),
    guideBtn: button("common/GoButton", [248, 320, 108, 64]),
    waiting: text([52, 318, 500, 66], {
      ...middle,
      text: "当天登录后即可领取",
      size: "name",
      color: "#9fb4d6",
    }),
    reciveBtn: button("common/GoldButton", [172, 316, 260, 76]),
    got: text([52, 318, 500, 66], { ...middle, text: "已领取", size: "button", color: "#3ecf8e" }),
  },
  show: {
    card: { type: ["running", "claimed"] },
    cardGold: { type: ["finished"] },
    light: { type: ["finished"] },
    waiting: { type: ["running"] },
    reciveBtn: { type: ["finished"] },
    got: { type: ["claimed"] },
  },
  pages: { type: { claimed: { itemList: { alpha: 0.5 } } } },
  transitions: {
    life: [swing("light", 1600, { scale: 0.9 }, { scale: 1.1 })],
  },
});

/** A bubble over a closed box that shows its contents. */
export const BoxBubble = component({
  size: [118, 124],
  children: {
    panel: image("common/panelGold", [0, 0, 118, 114], { stick: "width" }),
    tail: image("ActivityOpenserverView/tail", [45, 106, 28, 18], { stick: "center" }),
    itemList: list([18, 13, 82, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

/** Everything except the hero sticks to the lower edge. On a long phone, the sky becomes higher. */
const low = { stick: "bottom" } as const;
/**
 * Upper edges of the boxes, the days, the page and the foot, for a screen 1136 high. They depend
 * on each other: the box plate ends at 304 + 130 = 434 before the days at 446, the days end at 510
 * before the page at 522, and the foot fills 1016 to 1136.
 */
const [boxesTop, daysTop, pageTop, line] = [304, 446, 522, 1016];
/**
 * One box for the login card and both lists, so that nothing jumps when the tab changes.
 */
const pageBox: Box = [18, pageTop, width, pageHeight];
/**
 * Builds a list that fills the page box. `item` is the name of a row component exported from this
 * file, without its package. The gap of 6 is also counted in `pageHeight`, so change them
 * together.
 */
const rows = (item: string) =>
  list(pageBox, {
    item: `ActivityOpenserverView/${item}`,
    gap: [0, 6],
    margin: [0, 2, 0, 0],
    select: "none",
    ...low,
  });
/**
 * Builds a tab that switches the `page` controller to `page`, which has to be one of that
 * controller's pages. A step of 152 gives tabs of 146 a gap of 6: the last one, with index 3,
 * starts at 18 + 456 = 474 and ends at 620. The tabs reach 2 below the top of the foot, so they
 * sit on its line without a gap.
 */
const tab = (index: number, title: string, page: string) =>
  button("common/TabButton", [18 + index * 152, line - 56, 146, 58], { title, tab: ["page", page], ...low });

/**
 * `name` has to be the key of a child of the view, and `at` is the start of its burst. A burst
 * takes 700 + 900 = 1600, so the gold one ends at 1600 when the blue one has already begun at
 * 1500. The sky thus has no pause between them.
 */
const bursts = [
  { name: "burstGold", x: 236, y: 96, at: 0 },
  { name: "burstBlue", x: 470, y: 70, at: 1500 },
  { name: "burstRed", x: 60, y: 74, at: 2800 },
] as const;

/**
 * The burst images start with `alpha: 0`, otherwise the later ones would be seen before their
 * turn. A burst takes two steps: it grows from 0.2 to full size, then swells to 1.08 and fades.
 * The second step has no `from` and relies on the first having ended at scale 1 and alpha 1. The
 * day list starts 8 above `daysTop` and has a top margin of 8, so its items still begin at 446.
 */
export const OpenServerActivityView = component({
  size: [640, 1136],
  controllers: { page: ["login", "targets", "tasks", "gifts"] },
  children: {
    bg: loader([0, 0, 640, 1136], { sizing: "fill", valign: "top", stick: "height" }),
    burstGold: image("ActivityOpenserverView/burstGold", [236, 96, 150, 150], {
      alpha: 0,
      pivot: [0.5, 0.5],
    }),
    burstBlue: image("ActivityOpenserverView/burstBlue", [470, 70, 150, 150], {
      alpha: 0,
      pivot: [0.5, 0.5],
    }),
    burstRed: image("ActivityOpenserverView/burstRed", [60, 74, 150, 150], { alpha: 0, pivot: [0.5, 0.5] }),
    garland: image("ActivityOpenserverView/garland", [0, 52, 640, 96]),

    podium: image("ActivityOpenserverView/podium", [334, 246, 300, 72], low),
    heroGraph: holder([484, 282, 0, 0], { touchable: false, ...low }),
    dayTxt: text([24, 150, 330, 48], { ...edged, size: "title", fit: "shrink", ...low }),
    timePlate: image("common/pill", [18, 194, 310, 36], low),
    timeTxt: text([36, 196, 276, 32], {
      ...edged,
      rich: true,
      variables: true,
      text: "剩余时间：[color=#00dc46]{time}[/color]",
      size: "label",
      color: "#d5e2f5",
      fit: "shrink",
      ...low,
    }),
    nextPlate: image("common/pill", [18, 236, 310, 62], low),
    nextTxt: text([38, 236, 270, 60], {
      ...strong,
      text: "下个宝箱",
      size: "label",
      color: "#ffe6a3",
      ...low,
    }),
    nextList: list([150, 239, 172, 58], {
      item: "common/SmallCell",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
      ...low,
    }),

    boxPlate: image("common/hollow", [18, boxesTop, width, 130], low),
    progressBar: part<typeof GoldBar>("common/GoldBar", [26, boxesTop + 106, width - 16, 18], {
      max: 100,
      inside: { title: { alpha: 0 } },
      ...low,
    }),
    boxList: list([26, boxesTop + 4, width - 16, 104], {
      item: "DailytaskView/DailyTaskRewardItem",
      flow: "row",
      scroll: "none",
      select: "none",
      align: "center",
      ...low,
    }),

    bubble: part<typeof BoxBubble>("ActivityOpenserverView/BoxBubble", [0, boxesTop - 118, 118, 124], {
      visible: false,
      ...low,
    }),

    dayList: list([18, daysTop - 8, width + 8, 74], {
      item: "ActivityOpenserverView/OpenServerDayItem",
      flow: "row",
      gap: [5, 0],
      margin: [0, 8, 0, 0],
      scroll: "none",
      select: "single",
      ...low,
    }),

    loginCard: part<typeof LoginCard>("ActivityOpenserverView/LoginCard", pageBox, low),
    taskList: rows("OpenServerListItem"),
    giftList: rows("OpenServerGiftItem"),

    foot: shape([0, line, 640, 120], { color: "#0b1220", colorAlpha: 0.72, ...low }),
    line: image("common/barSteel", [0, line, 640, 6], low),
    welfareBtn: tab(0, "每日福利", "login"),
    targetBtn: tab(1, "成长目标", "targets"),
    taskBtn: tab(2, "每日挑战", "tasks"),
    shopBtn: tab(3, "半价特惠", "gifts"),
    closeBtn: button("common/BackButton", [18, 1046, 96, 72], low),
    nameTxt: text([132, 1046, 480, 66], { ...edged, size: "title", ...low }),
  },
  show: {
    loginCard: { page: ["login"] },
    taskList: { page: ["targets", "tasks"] },
    giftList: { page: ["gifts"] },
  },
  transitions: {
    life: bursts.flatMap(({ name, at }) => [
      {
        child: name,
        at,
        for: 700,
        from: { scale: 0.2, alpha: 1 },
        to: { scale: 1, alpha: 1 },
        ease: "quartOut",
      },
      { child: name, at: at + 700, for: 900, to: { scale: 1.08, alpha: 0 } },
    ]),
  },
});
