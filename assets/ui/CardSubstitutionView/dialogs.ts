/*
 * Lays out three dialogs around the drawing of heroes: the chances, a shop with one offer, and the
 * presentation of the privilege. All are 584 wide and take their window from one helper. Fixed
 * labels are written here, while texts without content, such as the prices, are left for the
 * caller to fill. Texts with `variables` hold named places such as {num0}, so a changed wording
 * has to keep those names.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { DeedButton } from "../common/buttons.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * The centred form of the shared text style. Sizes and colours are added after the spread.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * Fixes the width for the three dialogs. The height has to be the same number as in the
 * component's size, for example 890 in both places of `ProbabilityView`.
 */
const frame = (height: number, title: string) => dialogFrame([584, height], title);

/** A hero that can be drawn, with its chance. */
export const ChanceCell = component({
  size: [104, 158],
  children: {
    item: part("common/ItemCell", [0, 0, 104, 104]),
    nameTxt: text([-8, 104, 120, 26], { ...middle, size: "note", fit: "shrink" }),
    rate: text([0, 130, 104, 26], { ...middle, size: "note", color: "#ffd36a" }),
  },
});

/**
 * Used by both lists of chances, so their columns line up. Five cells with gaps of 4 take 5 * 104
 * + 4 * 4 = 536 of the 548, and the side margins of 8 and 4 use up the remaining 12. A wider cell
 * or gap therefore costs a column.
 */
const chances = {
  item: "CardSubstitutionView/ChanceCell",
  flow: "grid",
  columns: 5,
  gap: [4, 10],
  margin: [6, 8, 6, 4],
  select: "none",
} as const;

/**
 * Two equal blocks, each a coloured heading above a list. The second lies 390 below the first: 88
 * becomes 478 and 124 becomes 514. Move a heading and its list together.
 */
export const ProbabilityView = component({
  size: [584, 890],
  children: {
    frame: frame(890, "招募概率"),
    text1: text([40, 88, 504, 38], { ...strong, size: "heading", color: "#ffa63a" }),
    list1: list([18, 124, 548, 348], chances),
    text2: text([40, 478, 504, 38], { ...strong, size: "heading", color: "#b06cff" }),
    list2: list([18, 514, 548, 348], chances),
  },
});

/** Contracts of the camps at a discount. */
export const BrakvaneShop = component({
  size: [584, 640],
  children: {
    frame: frame(640, "招募特权商店"),
    card: image("common/card", [32, 92, 520, 176]),
    shopItem: part("common/ItemCell", [58, 126, 104, 104]),
    discountText: text([190, 108, 340, 40], {
      ...strong,
      size: "button",
      text: "{value}折优惠",
      variables: true,
      color: "#ffd36a",
    }),
    normalName: text([190, 156, 90, 36], { ...strong, size: "name", text: "原价", color: "#9fb4d6" }),
    normalPriceText: text([280, 156, 200, 36], { ...strong, size: "name", color: "#9fb4d6" }),
    priceName: text([190, 198, 90, 40], { ...strong, size: "heading", text: "现价" }),
    priceText: text([280, 198, 200, 40], { ...strong, size: "button", color: "#ffd36a" }),
    cutOneBtn: button("common/MinusButton", [150, 292, 60, 62]),
    hollow: image("common/hollow", [222, 296, 140, 54]),
    numTxt: text([222, 296, 140, 54], { ...middle, size: "button" }),
    addOneBtn: button("common/AddButton", [374, 292, 60, 62]),
    limitCountText: text([40, 366, 504, 38], { ...middle, size: "name" }),
    buyBtn: button("common/GoldButton", [172, 412, 240, 80], { title: "购买" }),
    line: image("common/hollow", [32, 512, 520, 92]),
    timeText: text([50, 512, 240, 92], { ...strong, size: "label", color: "#9fb4d6" }),
    freshBtn: part<typeof DeedButton>("common/DeedButton", [318, 522, 220, 72], { title: "刷新" }),
  },
});

/** Shows players without the privilege what it offers. */
export const SpeedBuyBrakvaneView = component({
  size: [584, 440],
  children: {
    frame: frame(440, "招募特权"),
    sign: image("CardSubstitutionView/ticket", [252, 96, 80, 80]),
    lblDesc: text([40, 184, 504, 40], {
      ...middle,
      text: "特权用户每周可多次低价购买王牌合约",
      size: "heading",
      color: "#ffd36a",
    }),
    lblDesc2: text([40, 228, 504, 40], {
      ...middle,
      size: "name",
      variables: true,
      color: "#b9cbe8",
      text: "每周自动刷新{num0}次，本周剩余{num1}次",
    }),
    btnQuick: button("common/BlueButton", [52, 318, 230, 80], { title: "先去看看" }),
    btnBuy: button("common/GoldButton", [302, 318, 230, 80], { title: "获得特权" }),
  },
});
