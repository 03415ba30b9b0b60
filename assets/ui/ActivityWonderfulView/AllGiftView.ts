/*
 * Lays out the page for gifts that depend on the purchases of the whole server, and the row that
 * its list repeats. A row has a free item on the left, the extra items for buyers in the middle,
 * and the button on the right. Its `state` decides the look: only `open` has the gold card, while
 * the button also stays visible in `waits` and gives way to the text in the same box once the gift
 * is taken.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import type { GreenBar } from "../common/values.ts";
import { claimed, strong } from "../common/looks.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

const small = { ...strong, size: "note", color: "#b9cbe8", align: "center" } as const;

/**
 * The cards stretch with the height of the row and the contents stay in its middle, so children of
 * a taller row need this to keep together.
 */
const middle = { stick: "middle" } as const;

/** The gift that everybody gets for the purchases of the whole server, and the extra one for buyers. */
export const AllGiftItem = component({
  size: [604, 176],
  controllers: { state: ["waits", "open", "taken"] },
  children: {
    card: image("common/card", [0, 0, 604, 172], { stick: "height" }),
    cardGold: image("common/cardGold", [0, 0, 604, 172], { stick: "height" }),
    conditionTxt: text([18, 10, 340, 34], { ...strong, ...middle, size: "label", fit: "shrink" }),
    progress: part<typeof GreenBar>("common/GreenBar", [372, 14, 214, 26], middle),
    freeHint: text([14, 46, 92, 28], { ...small, ...middle, text: "人人可领" }),
    freeItem: part<typeof ItemCell>("common/MiddleCell", [19, 78, 82, 82], middle),
    line: image("common/barSteel", [116, 62, 3, 92], middle),
    moreHint: text([128, 46, 180, 28], { ...small, ...middle, text: "充值玩家额外获得" }),
    highList: list([130, 76, 290, 90], {
      ...middle,
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      margin: [0, 2, 0, 0],
      scroll: "none",
      select: "none",
    }),
    getBtn: button("common/GoldButton", [438, 82, 150, 70], { ...middle, title: "领取" }),
    taken: text([438, 82, 150, 70], { ...claimed, ...middle, size: "heading" }),
  },
  show: {
    card: { state: ["waits", "taken"] },
    cardGold: { state: ["open"] },
    getBtn: { state: ["waits", "open"] },
    taken: { state: ["taken"] },
  },
});

/** The more the whole server buys, the more gifts everybody gets. */
export const AllGiftView = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("offer_head_everybody_png", "全民福利", "本周全服已购买{count=0}次\n买得越多，领得越多"),
    itemList: listBelowHead("ActivityWonderfulView/AllGiftItem"),
  },
});
