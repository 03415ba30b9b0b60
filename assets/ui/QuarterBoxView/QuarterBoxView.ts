/*
 * Lays out the two-page market view and the small components its lists repeat. Lists and parts
 * name a component by a path string, while the type argument only checks it, so renaming an export
 * means changing its strings too. Controllers choose what is seen: costBtn swaps freeBtn and
 * renewBtn, which lie in the same box, and a chest shows its glow and red dot only when ready.
 * Both item lists have scrolling off, so the sizes must add up: four prizes of 142 with gaps of 12
 * make 604, two rows of 124 make 260, and five chests of 112 with gaps of 11 make 604.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { DeedButton, GoldDeedButton } from "../common/buttons.ts";
import type { ItemCell } from "../common/cells.ts";
import { cellDot } from "../common/dots.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/** A prize. It can also show its chance. */
export const MarketPrize = component({
  size: [142, 124],
  controllers: { isShow: ["dark", "lit"] },
  children: {
    card: image("common/card", [0, 0, 142, 122]),
    glow: image("QuarterBoxView/lit", [-14, -16, 170, 154]),
    item: part<typeof ItemCell>("common/ItemCell", [19, 9, 104, 104]),
    ratePlate: image("common/pill", [22, -6, 98, 30]),
    rate: text([22, -6, 98, 29], { ...strong, size: "note", color: "#ffd36a", align: "center" }),
  },
  show: { glow: { isShow: ["lit"] } },
});

/** A chest that opens at a certain number of points from the draws. */
export const MarketChest = buttonComponent({
  size: [112, 90],
  controllers: { state: ["locked", "ready", "taken"] },
  children: {
    glow: image("common/glow", [4, -20, 104, 104]),
    icon: loader([24, 0, 64, 64]),
    title: text([0, 62, 112, 28], { ...strong, size: "note", outline: "#0b1220", align: "center" }),
    imgRed: cellDot(104),
  },
  show: { glow: { state: ["ready"] }, imgRed: { state: ["ready"] } },
});

/** A message about a prize that somebody has won. */
export const MarketNews = labelComponent({
  size: [300, 34],
  passive: true,
  children: {
    title: text([8, 0, 284, 34], { size: "note", rich: true, valign: "middle", fit: "shrink" }),
  },
});

/**
 * One title for each page of the view's page controller. A third pool would need a title here, a
 * page there and a higher count in the frame below.
 */
export const QuarterBoxTabs = tabStrip(["普通黑市", "高级黑市"], { tabWidth: 150 });
/**
 * The 2 equals the number of titles in the strip above, and the string repeats that strip's export
 * name, so both have to follow a change there.
 */
export const QuarterBoxFrame = tabbedFrame("QuarterBoxView/QuarterBoxTabs", 2, "blackMarket");

/**
 * The star takes what the fixed widths and gaps leave: 604 - 166 - 166 - 24 = 248, so the boxes
 * start at x 18, 196 and 374. The third box serves both the free and the paid button.
 */
const [rateBox, shopBox, renewBox] = row([18, 402, 604, 62], [166, 166, "*"], 12);
/**
 * Two stars share the rest equally: (604 - 12) / 2 = 296 each, starting at x 18 and 326.
 */
const [onceBox, tenBox] = row([18, 876, 604, 72], ["*", "*"], 12);
/** On long screens, the groups move apart, but the parts of a group stay together. */
const [middle, below] = [{ stick: "middle" }, { stick: "bottom" }] as const;

/** The black market: two pools of prizes. Each is paid with its own coin. */
export const QuarterBoxView = component({
  size: [640, 1136],
  controllers: { page: ["silver", "gold"], costBtn: ["free", "paid"] },
  children: {
    frame: part<typeof QuarterBoxFrame>("QuarterBoxView/QuarterBoxFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "黑市" } },
    }),
    stall: image("QuarterBoxView/stall", [18, 120, 288, 272]),
    keeper: holder([162, 348, 0, 0], { touchable: false }),
    counter: image("QuarterBoxView/counter", [18, 330, 288, 62]),
    speech: image("common/pill", [34, 342, 256, 40]),
    keeperTxt: text([40, 342, 244, 39], { ...strong, size: "label", align: "center", fit: "shrink" }),
    newsPlate: image("common/hollow", [314, 120, 308, 272]),
    newsList: list([318, 120, 300, 272], {
      item: "QuarterBoxView/MarketNews",
      select: "none",
      touchable: false,
    }),
    helpBtn: button("common/HelpButton", [18, 28, 60, 62]),

    rateBtn: button("common/SteelButton", rateBox!, middle),
    shopBtn: button("common/SteelButton", shopBox!, { title: "黑市商店", ...middle }),
    freeBtn: button("common/GreenButton", renewBox!, middle),
    renewBtn: part<typeof DeedButton>("common/DeedButton", renewBox!, middle),

    itemList: list([18, 480, 604, 260], {
      item: "QuarterBoxView/MarketPrize",
      flow: "grid",
      gap: [12, 12],
      scroll: "none",
      select: "none",
      ...middle,
    }),

    progress: part<typeof GoldBar>("common/GoldBar", [18, 748, 604, 24], below),
    boxList: list([18, 778, 604, 92], {
      item: "QuarterBoxView/MarketChest",
      flow: "row",
      gap: [11, 0],
      scroll: "none",
      select: "none",
      ...below,
    }),
    onceBtn: part<typeof DeedButton>("common/DeedButton", onceBox!, below),
    tenBtn: part<typeof GoldDeedButton>("common/GoldDeedButton", tenBox!, below),
  },
  show: { freeBtn: { costBtn: ["free"] }, renewBtn: { costBtn: ["paid"] } },
});
