/*
 * Lays out the windows that describe an item and the rows that fill them. The rows have the same
 * width as the window, so they line up when they are put below one another. The heads share one
 * light, one cell box and one name text, and differ in what stands beside and below the name. Rows
 * with variants have a controller: `show` lists the pages on which a child is visible, and `pages`
 * moves or recolours it.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell, ItemFrame } from "../common/cells.ts";

/** Windows that describe an item. Their height depends on the rows that the game adds. */

const width = 540;

/**
 * Makes a new component with each call, so the two windows look alike but are separate.
 * `listContent` starts with no height, as a place for the rows. The hint is 640 wide, 50 more than
 * the window on either side, and sticks to the bottom so that it stays 18 pixels below a window
 * that grows.
 */
function tipsWindow() {
  return component({
    size: [width, 300],
    children: {
      frame: part("common/TipsFrame", [0, 0, width, 300]),
      listContent: holder([0, 8, width, 0]),
      hint: part("common/TapToClose", [-50, 318, 640, 30], { stick: "bottom" }),
    },
  });
}

export const ItemTipsView = tipsWindow();
export const CommonListTipsView = tipsWindow();

// Rows for items

const headSize = [width, 142] as const;
/**
 * This one object is a child of each of the heads below, so a change here reaches them all. It
 * comes first in them, and so lies behind the cell and the texts.
 */
const light = image("ItemTipsView/headLight", [4, -4, width - 8, 138]);
/**
 * Ends at x 130, which leaves 20 pixels before the texts at 150.
 */
const cellBox: Box = [26, 20, 104, 104];
/**
 * Ends at x 400, just before the button at 404 in one head and the level at 410 in another. A
 * wider name would run under them.
 */
const name = text([150, 24, 250, 44], { size: "button", bold: true, outline: "#0b1220", valign: "middle" });
const kind = { size: "label", color: "#b9cbe8", valign: "middle" } as const;

export const ItemTipsTopRender = component({
  size: headSize,
  children: {
    light,
    itemCom: part<typeof ItemCell>("common/ItemCell", cellBox),
    itemname: name,
    itemtype: text([150, 74, 250, 34], kind),
    waybtn: button("common/BlueButton", [404, 40, 116, 62], {
      title: "获取",
      inside: { title: { size: "name" } },
    }),
  },
});

/**
 * Here the score takes the line where `ItemTipsTopRender` has the type. The level is aligned to
 * the right and ends 20 pixels before the edge.
 */
export const ItemTipsBloodTopRender = component({
  size: headSize,
  children: {
    light,
    itemCom: part<typeof ItemCell>("common/ItemCell", cellBox),
    itemname: name,
    lv: text([410, 24, 110, 44], { ...kind, align: "right" }),
    scoreName: text([150, 74, 60, 34], { ...kind, text: "评分" }),
    score: text([206, 74, 200, 34], { size: "heading", bold: true, color: "#ffd36a", valign: "middle" }),
  },
});

/**
 * The child is called `item` and is an `ItemFrame`, while the two heads above have an `ItemCell`
 * called `itemCom`. Code that fills the heads must not treat them alike.
 */
export const ItemTipsBloodSkillTopRender = component({
  size: headSize,
  children: { light, item: part<typeof ItemFrame>("common/ItemFrame", cellBox), itemname: name },
});

/**
 * The line of 2 pixels has 6 above and 6 below it, which makes the height of 14.
 */
export const ItemTipsSplitLineRender = component({
  size: [width, 14],
  passive: true,
  children: { line: image("ItemTipsView/splitLine", [20, 6, width - 40, 2]) },
});

/** Its height depends on the text. */
export const ItemTipsTextRender = component({
  size: [width, 60],
  passive: true,
  children: {
    title: text([30, 8, width - 60, 0], { size: "name", lineSpacing: 6, rich: true, fit: "height" }),
  },
});

/**
 * The box of the title reaches to 356, but the camp's sign starts at 214. On the page "camp" the
 * title therefore has only 158 pixels before it meets the sign.
 */
export const ItemTipsIconRender = component({
  size: [width, 42],
  passive: true,
  controllers: { c1: ["plain", "camp"] },
  children: {
    tag: loader([28, 11, 20, 20]),
    title: text([56, 0, 300, 42], { size: "name", bold: true, valign: "middle" }),
    race: loader([214, 3, 36, 36]),
    raceName: text([256, 0, 200, 42], { size: "name", bold: true, valign: "middle" }),
  },
  show: { race: { c1: ["camp"] }, raceName: { c1: ["camp"] } },
});

const line = { size: "label", valign: "middle", rich: true } as const;

/**
 * In `show`, the first `suit` is the text, the second the controller and the third its page. The
 * text shares the space of `num` from x 290 on, so a number beside it has 94 pixels.
 */
export const ItemTipsAttrRender = component({
  size: [width, 34],
  passive: true,
  controllers: { suit: ["plain", "suit"] },
  children: {
    attr: text([56, 0, 140, 34], line),
    num: text([196, 0, 310, 34], line),
    suit: text([290, 0, 222, 34], { ...line, align: "right" }),
  },
  show: { suit: { suit: ["suit"] } },
});

// Places for one, two or three buttons. If there are several, the second is the one that most players want.
const [two1, two2] = row([34, 4, width - 68, 72], ["*", "*"], 24);
/**
 * Two buttons get (472 - 24) / 2 = 224 pixels each, three get (496 - 24) / 3, about 157.
 */
const [three1, three2, three3] = row([22, 4, width - 44, 72], ["*", "*", "*"], 12);
/**
 * Turns a box into the named fields that `pages` needs.
 */
const place = ([x, y, wide, high]: Box) => ({ x, y, width: wide, height: high });
/**
 * Keeps the column of a box but sets a new y and a height of 66. With y 0 and 70, two rows of
 * buttons have 4 pixels between them.
 */
const lower = ([x, , wide]: Box, y: number) => place([x, y, wide, 66]);

/**
 * The boxes of `but1` and `but2` are those for two buttons; "three" narrows them to make room for
 * `but3`. On "four" all four move into two columns and two rows, so `but3` changes from the third
 * column to the lower left. `but0` is a button of its own for the page "one".
 */
export const ItemTipsButtonRender = component({
  size: [width, 80],
  passive: true,
  controllers: { c1: ["one", "two", "three", "four"] },
  children: {
    but0: button("common/GoldButton", [(width - 240) / 2, 4, 240, 72]),
    but1: button("common/BlueButton", two1),
    but2: button("common/GoldButton", two2),
    but3: button("common/BlueButton", three3),
    but4: button("common/BlueButton", two2),
  },
  show: {
    but0: { c1: ["one"] },
    but1: { c1: ["two", "three", "four"] },
    but2: { c1: ["two", "three", "four"] },
    but3: { c1: ["three", "four"] },
    but4: { c1: ["four"] },
  },
  pages: {
    c1: {
      three: { but1: place(three1), but2: place(three2) },
      four: { but1: lower(two1, 0), but2: lower(two2, 0), but3: lower(two1, 70), but4: lower(two2, 70) },
    },
  },
});

/** A place where the player can get an item. */
export const WayCell = buttonComponent({
  size: [112, 126],
  controllers: { lock: ["open", "locked"] },
  children: {
    plate: image("common/sign", [18, 0, 76, 78]),
    icon: loader([30, 10, 52, 52]),
    lockSign: image("common/lock", [68, 46, 28, 28]),
    wayName: text([0, 84, 112, 32], { size: "label", align: "center", valign: "middle", outline: "#0b1220" }),
  },
  show: { lockSign: { lock: ["locked"] } },
  pages: {
    lock: { locked: { plate: { color: "#8e9ab8" }, icon: { alpha: 0.45 }, wayName: { color: "#9fb4d6" } } },
  },
});

/**
 * The list is as high as a `WayCell`. Four cells need 4 * 112 + 3 * 12 = 484 of its 508 pixels, so
 * a fifth does not fit beside them.
 */
export const ItemTipsWayRender = component({
  size: [width, 183],
  children: {
    line: image("ItemTipsView/splitLine", [20, 8, width - 40, 2]),
    title: text([0, 16, width, 28], { text: "获取途径", size: "label", color: "#9fb4d6", align: "center" }),
    waylist: list([16, 50, width - 32, 126], {
      item: "ItemTipsView/WayCell",
      flow: "row",
      gap: [12, 0],
      align: "center",
      select: "none",
    }),
  },
});

// Rows for super weapons

export const UI_ItemTipsIconTitle = component({
  size: headSize,
  children: {
    light,
    ground: image("common/cell4", cellBox),
    icon: loader([38, 30, 80, 80]),
    labelName: name,
    labelType: text([150, 74, 360, 34], kind),
  },
});

/**
 * Unlike in `ItemTipsIconRender`, the small sign already has its picture.
 */
export const UI_ItemTipsIconText = component({
  size: [width, 42],
  passive: true,
  children: {
    tag: loader([28, 11, 20, 20], { url: "ui://common/ui_1_tips_dian1" }),
    title: text([56, 0, 450, 42], { size: "name", bold: true, color: "#8ca5c9", valign: "middle" }),
  },
});

/** Its height depends on the text. */
export const UI_ItemTipsText = component({
  size: [width, 36],
  passive: true,
  children: {
    title: text([56, 4, width - 86, 0], { size: "label", lineSpacing: 6, rich: true, fit: "height" }),
  },
});

/**
 * The same component under a second name, so a change to the line reaches both.
 */
export const UI_ItemTipsSplitLine = ItemTipsSplitLineRender;
