/*
 * Defines the article card of the shops, its two price buttons and a row of four cards. Both price
 * buttons spread the same price parts, so a change there reaches normal and reduced prices alike.
 * On the card they occupy one box, and "rebate" shows one of them together with or without the red
 * flag. A sold-out article gets a veil and a text across the card from "finished".
 */
import { row } from "#kit/layout/boxes.ts";
import { buttonComponent, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { redDot } from "../common/dots.ts";

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * The size of one card. The offer dialog in mirage.ts repeats it as plain numbers, so a change
 * here has to be made there too.
 */
const [width, height] = [146, 232];

/** The price stands on dark ground, so that red is readable. Red marks a price that the player cannot pay. */
const price = {
  plate: image("common/buttonBlue", [0, 0, 126, 52]),
  hollow: image("common/price", [7, 5, 112, 36]),
  icon: loader([10, 7, 32, 32]),
  title: text([42, 5, 74, 35], { ...strong, size: "label", align: "center", fit: "shrink" }),
};

/** A price on a button. */
export const GoodsPrice = buttonComponent({
  size: [126, 52],
  children: {
    ...price,
  },
});

/** The same for goods on sale. It also shows the old price. */
export const SalePrice = buttonComponent({
  size: [126, 52],
  children: {
    ...price,
    oldPriceTxt: text([42, -24, 78, 24], { size: "note", color: "#9fb4d6", align: "center" }),
    redline: image("common/barRed", [46, -14, 70, 3]),
  },
});

/** An article of a shop. */
export const DailyShopItem = buttonComponent({
  size: [width, height],
  controllers: {
    rebate: ["no", "yes"],
    buyLimit: ["no", "yes"],
    timeLimit: ["no", "yes"],
    isSpecial: ["no", "yes"],
    finished: ["no", "yes"],
  },
  children: {
    frameImg: image("common/card", [0, 0, width, height]),
    nameTxt: text([6, 6, width - 12, 30], { ...strong, size: "note", align: "center", fit: "shrink" }),
    icon: part<typeof ItemCell>("common/ItemCell", [31, 45, 104, 104], { scale: 0.9 }),
    limitetext: text([4, 108, width - 8, 26], { ...strong, size: "note", color: "#ff9b8a", align: "center" }),
    buyLimitTxt: text([4, 140, width - 8, 28], {
      size: "note",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
    timeLimitTxt: text([4, 140, width - 8, 28], {
      size: "note",
      align: "center",
      valign: "middle",
      rich: true,
      fit: "shrink",
    }),
    buyBtn: part<typeof GoodsPrice>("Shop/GoodsPrice", [10, 170, 126, 52]),
    saleBtn: part<typeof SalePrice>("Shop/SalePrice", [10, 170, 126, 52]),
    rebatePlate: image("common/flagRed", [-4, 34, 58, 28]),
    rebateTxt: text([-4, 34, 54, 26], { ...strong, size: "note", align: "center" }),
    soldPlate: image("common/veil", [0, 0, width, height]),
    soldTxt: text([0, 92, width, 44], { ...strong, text: "已售空", size: "heading", align: "center" }),
    imgRed: redDot(width),
  },
  show: {
    buyLimitTxt: { buyLimit: ["yes"] },
    timeLimitTxt: { timeLimit: ["yes"] },
    buyBtn: { rebate: ["no"] },
    saleBtn: { rebate: ["yes"] },
    rebatePlate: { rebate: ["yes"] },
    rebateTxt: { rebate: ["yes"] },
    soldPlate: { finished: ["yes"] },
    soldTxt: { finished: ["yes"] },
  },
});

/**
 * Four columns with gaps of 6 inside a row 604 wide; the cards and gaps together take 4 * 146 + 3
 * * 6 = 602.
 */
const [first, second, third, fourth] = row([0, 0, 604, height], ["*", "*", "*", "*"], 6);
/**
 * Takes only x and y from the box, because the card keeps its fixed size. An undefined box falls
 * back to the first one, so a missing column would put its card on top of the first.
 */
const item = (box = first!) =>
  part<typeof DailyShopItem>("Shop/DailyShopItem", [box[0], box[1], width, height]);

/**
 * One list entry is a row and not an article: ten articles need three rows, which leaves two cards
 * of the last row without goods.
 */
export const CommonShopItem = component({
  size: [604, height],
  passive: true,
  children: { item1: item(), item2: item(second), item3: item(third), item4: item(fourth) },
});
