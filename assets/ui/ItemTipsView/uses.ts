/*
 * Lays out the dialogs for using an item: choosing a number, taking one thing from a box, and a
 * box with several steps. Each dialog is a frame with its content on top, and the rows of its
 * lists are separate components that the lists name as their `item`. When a dialog changes its
 * height, the lists with `rows` change theirs, while the buttons made by `gold` and `step` keep
 * their distance from the bottom. Controllers switch between the variants of a dialog or a row.
 */
import { column, row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  image,
  input,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";

/** Dialogs in which the player uses an item. */

const width = 560;
/**
 * The height must equal that of the component around it, as in `ItemQuickTipsView` with 430 for
 * both. The width is fixed at 560, so the wider `ItemOptionalView` calls `dialogFrame` itself.
 */
const frame = (height: number, title = "") => dialogFrame([width, height], title);
const gold = (box: Box, title = "") => button("common/GoldButton", box, { title, stick: "bottom" });
/**
 * This and `number` are spread first, and what follows replaces single values, such as the green
 * of "已领取" or the left alignment of the money.
 */
const small = { size: "label", color: "#b9cbe8", valign: "middle" } as const;
const number = { size: "button", bold: true, color: "#ffd36a", align: "center", valign: "middle" } as const;

/** The list determines the height of the dialog. */
const rows = { gap: [0, 10], select: "none", stick: "height" } as const;

// The number of items

const [minus10, minus1, amount, plus1, plus10] = row([0, 0, 484, 64], [82, 60, "*", 60, 82], 10);
/**
 * `inside` reaches into the blue button and makes its title smaller, so that "-10" suits a button
 * only 82 wide.
 */
const step = (box: Box, title: string) =>
  button("common/BlueButton", box, { title, inside: { title: { size: "name" } }, stick: "bottom" });
/**
 * Both keep the x from the row and replace the height, because the round buttons are 62 high and
 * the others 64. The row gives the amount 484 - 2 * 82 - 2 * 60 - 4 * 10 = 160 pixels, from x 162
 * to 322. The round buttons start one pixel lower, which centres them in the height of 64.
 */
const [stepHigh, roundHigh] = [
  (box: Box): Box => [box[0], 0, box[2], 64],
  (box: Box): Box => [box[0], 1, 60, 62],
];

/** An amount. The player types it or changes it by one or ten. */
export const CountInput = component({
  size: [484, 64],
  children: {
    cutTenBtn: step(stepHigh(minus10), "-10"),
    reduce: button("common/MinusButton", roundHigh(minus1)),
    plate: image("common/hollow", [amount[0], 4, amount[2], 54]),
    count: input([amount[0] + 6, 4, amount[2] - 12, 54], { ...number, numeric: true, maxLength: 4 }),
    add: button("common/AddButton", roundHigh(plus1)),
    addTenBtn: step(stepHigh(plus10), "+10"),
  },
});

/**
 * On the page "sale" the amount moves up from 236 to 216 and so ends at 280, 10 pixels above the
 * line with the money. At its usual place it would end at 300 and cover the top of that line. The
 * money ends at 330, just above the button at 336.
 */
export const ItemQuickTipsView = component({
  size: [width, 430],
  controllers: { c1: ["plain", "sale"] },
  children: {
    frame: frame(430),
    itemCom: part<typeof ItemCell>("common/ItemCell", [228, 94, 104, 104]),
    count: part<typeof CountInput>("ItemTipsView/CountInput", [38, 236, 484, 64]),
    moneyName: text([120, 290, 130, 40], { ...small, text: "可获得", size: "name", align: "right" }),
    moneyIcon: loader([262, 292, 36, 36]),
    money: text([306, 290, 180, 40], { ...number, align: "left" }),
    btn: gold([170, 336, 220, 72]),
  },
  show: { moneyName: { c1: ["sale"] }, moneyIcon: { c1: ["sale"] }, money: { c1: ["sale"] } },
  pages: { c1: { sale: { count: { y: 216 } } } },
});

// A box from which the player takes one thing

export const ItemChooseItem = component({
  size: [500, 100],
  controllers: { type: ["hero", "item"] },
  children: {
    card: image("common/card", [0, 0, 500, 100]),
    itemCom: part<typeof ItemCell>("common/ItemCell", [12, 8, 104, 104], { scale: 0.79 }),
    itemName: text([106, 8, 226, 36], { size: "name", bold: true, valign: "middle" }),
    itemDesc: text([106, 44, 226, 44], { ...small, size: "note" }),
    btnView: button("common/SteelButton", [340, 16, 72, 64], {
      title: "查看",
      inside: { title: { size: "label" } },
    }),
    btnSelected: button("common/BlueButton", [418, 16, 72, 64], {
      title: "选择",
      inside: { title: { size: "label" } },
    }),
  },
  show: { btnView: { type: ["hero"] } },
  pages: { type: { item: { btnSelected: { x: 370, width: 120 } } } },
});

/**
 * The list is exactly as wide as an `ItemChooseItem`, with 30 pixels on either side. At this
 * height it shows three rows, 3 * 100 + 2 * 10 = 320, and the top of a fourth.
 */
export const ItemChooseView = component({
  size: [width, 500],
  children: {
    frame: frame(500, "选择一份"),
    listItems: list([30, 94, 500, 370], { item: "ItemTipsView/ItemChooseItem", ...rows }),
  },
});

// A box that opens in several steps

export const ItemDailyItem = component({
  size: [500, 100],
  controllers: { type: ["waiting", "ready", "taken"] },
  children: {
    card: image("common/card", [0, 0, 500, 100]),
    cardGold: image("common/cardGold", [0, 0, 500, 100]),
    list: list([14, 9, 446, 104], {
      item: "common/ItemCell",
      flow: "row",
      gap: [10, 0],
      select: "none",
      scale: 0.77,
    }),
    labWait: text([366, 0, 124, 96], { size: "label", color: "#9fb4d6", align: "center", valign: "middle" }),
    ready: text([366, 0, 124, 96], { ...number, text: "可领取", size: "heading" }),
    check: image("common/checkOn", [405, 8, 46, 46]),
    taken: text([366, 56, 124, 32], { ...small, text: "已领取", color: "#3ecf8e", align: "center" }),
  },
  show: {
    card: { type: ["waiting", "taken"] },
    cardGold: { type: ["ready"] },
    labWait: { type: ["waiting"] },
    ready: { type: ["ready"] },
    check: { type: ["taken"] },
    taken: { type: ["taken"] },
  },
  pages: { type: { taken: { list: { alpha: 0.45 } } } },
});

/**
 * The list ends at 526 and the button starts at 542. The list follows the height of the dialog and
 * the button its bottom, so these 16 pixels remain at any height.
 */
export const ItemDailyView = component({
  size: [width, 640],
  children: {
    frame: frame(640),
    labDesc: text([30, 86, 500, 40], { ...small, size: "name", align: "center" }),
    listItems: list([30, 136, 500, 390], { item: "ItemTipsView/ItemDailyItem", ...rows }),
    btnGet: gold([170, 542, 220, 72], "领取"),
  },
});

// Boxes from which the player chooses one thing. He can open several at once

/** A hero to choose. If there are many, the card is smaller. */
export const HeroChoice = component({
  size: [164, 214],
  children: {
    ground: loader([0, 0, 164, 214], { sizing: "stretch" }),
    icon: loader([8, 7, 148, 148], { sizing: "fill" }),
    shade: image("common/hollow", [8, 148, 148, 54]),
    lvl: text([70, 10, 82, 28], { size: "label", bold: true, outline: "#0a1020", align: "right" }),
    location: loader([8, 44, 30, 30]),
    race: loader([6, 6, 36, 36]),
    imgStar: loader([22, 118, 120, 36], { sizing: "none", valign: "bottom" }),
    lblStar: text([62, 124, 40, 28], { size: "note", bold: true, outline: "#0a1020", align: "center" }),
    heroName: text([10, 155, 144, 40], { size: "heading", bold: true, align: "center", valign: "middle" }),
  },
});

/**
 * The frame of the chosen card reaches 5 pixels beyond each side. The gaps and margins of the list
 * that holds the cells must leave room for it; `heroList` has at least 20 between cards and 8 at
 * its edge.
 */
export const HeroChoiceCell = buttonComponent({
  size: [164, 214],
  controllers: { button: ["up", "selected"] },
  children: {
    bagItem: part<typeof HeroChoice>("ItemTipsView/HeroChoice", [0, 0, 164, 214]),
    chosen: image("common/chosen", [-5, -5, 174, 224]),
  },
  show: { chosen: { button: ["selected"] } },
});

const wide = 600;
/**
 * The three fixed parts and three gaps take 92 + 64 + 76 + 48 = 280 of the 780 pixels, which
 * leaves 500 for the choices. They reach from 192 to 692, the counter starts at 708 and the button
 * at 788.
 */
const [head, choices, counts, sure] = column([26, 84, wide - 52, 780], [92, "*", 64, 76], 16);

/**
 * Both lists fill the same box, and the controller does not choose between them; it only shows or
 * hides the counter. Three hero cards with their gaps and margins need 3 * 164 + 2 * 20 + 2 * 8 =
 * 548, the full width of the box, so a larger gap would not fit. The counter repeats the places of
 * `CountInput`, moved by (600 - 484) / 2 = 58, but its number is a plain text that cannot be typed
 * into. Its pieces are direct children here, so each needs its own entry in `show`.
 */
export const ItemOptionalView = component({
  size: [wide, 890],
  controllers: { count: ["one", "many"] },
  children: {
    frame: dialogFrame([wide, 890]),
    titleLoader: loader([head[0], head[1], 88, 88]),
    itemText: text([head[0] + 104, head[1], head[2] - 104, 88], { ...small, size: "name", lineSpacing: 4 }),
    hollow: image("common/hollow", choices),
    itemList: list(choices, {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [24, 18],
      margin: [29, 18, 29, 18],
    }),
    heroList: list(choices, {
      item: "ItemTipsView/HeroChoiceCell",
      flow: "grid",
      columns: 3,
      gap: [20, 30],
      margin: [8, 12, 8, 12],
    }),
    cutTenBtn: step([58, counts[1], 82, 64], "-10"),
    cutOneBtn: button("common/MinusButton", [150, counts[1] + 1, 60, 62], { stick: "bottom" }),
    plate: image("common/hollow", [220, counts[1] + 4, 160, 54], { stick: "bottom" }),
    numTxt: text([220, counts[1] + 4, 160, 54], { ...number, text: "1", stick: "bottom" }),
    addOneBtn: button("common/AddButton", [390, counts[1] + 1, 60, 62], { stick: "bottom" }),
    addTenBtn: step([460, counts[1], 82, 64], "+10"),
    btnSure: gold([180, sure[1], 240, 72]),
  },
  show: {
    cutTenBtn: { count: ["many"] },
    cutOneBtn: { count: ["many"] },
    plate: { count: ["many"] },
    numTxt: { count: ["many"] },
    addOneBtn: { count: ["many"] },
    addTenBtn: { count: ["many"] },
  },
});
