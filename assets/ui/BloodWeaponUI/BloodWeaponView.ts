/*
 * Lays out a hero's blood weapons: the worn ones with their suits at the top, tabs below them, and
 * the bag or the attributes at the bottom. Components name each other by string paths, and
 * `typeof` only supplies types, so `PartSlot` can refer to `WeaponIcon` before its declaration; a
 * renamed export needs its paths changed too. In the main view the page controller picks the tab,
 * while equip, suit and worn choose between content and the text that stands in for it. The code
 * holds no weapon data, just boxes and conditions.
 */
import {
  button,
  buttonComponent,
  component,
  dropDownComponent,
  image,
  list,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemFrame } from "../common/cells.ts";
import { cellDot } from "../common/dots.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Spread first into a text's options, so a key written after it wins. It has no size, which leaves
 * each text to choose its own. `as const` keeps "middle" a literal type instead of a plain string.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** A slot of the hero, with the blood weapon in it. */
export const PartSlot = buttonComponent({
  size: [92, 92],
  controllers: { cFull: ["empty", "full"] },
  children: {
    place: image("common/hollow", [0, 0, 92, 92]),
    part: text([0, 0, 92, 92], { ...strong, size: "button", color: "#4d679c", align: "center" }),
    itemRender: part<typeof WeaponIcon>("BloodWeaponUI/WeaponIcon", [0, 0, 104, 104], { scale: 0.885 }),
    imgRed: cellDot(92),
  },
  show: { place: { cFull: ["empty"] }, part: { cFull: ["empty"] }, itemRender: { cFull: ["full"] } },
});

/** For `BloodWeaponItemRender`. */
export const WeaponIcon = component({
  size: [104, 104],
  passive: true,
  children: { frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]) },
});

/**
 * Has the same frame as `WeaponIcon`, but is a button instead of a passive picture. It fills the
 * grid of `BloodWeaponSelectView`: four in a line with gaps of 20 take 4 * 104 + 3 * 20 = 476 of
 * the 524 available, so a fifth column would not fit.
 */
export const WeaponButton = buttonComponent({
  size: [104, 104],
  children: { frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]) },
});

/** A blood weapon in the bag. */
export const ScoredWeapon = buttonComponent({
  size: [104, 132],
  children: {
    frame: part<typeof WeaponIcon>("BloodWeaponUI/WeaponIcon", [0, 0, 104, 104]),
    score: text([0, 104, 104, 26], { ...strong, size: "note", color: "#ffd36a", align: "center" }),
  },
});

/** A suit of which the hero wears pieces. The more pieces, the brighter it is. */
export const SuitChip = buttonComponent({
  size: [88, 62],
  controllers: { c1: ["none", "one", "two", "four"] },
  children: {
    plain: image("common/hollow", [0, 0, 88, 62]),
    some: image("common/card", [0, 0, 88, 62]),
    whole: image("common/cardGold", [0, 0, 88, 62]),
    labSuitName: text([2, 4, 84, 28], { ...strong, size: "note", align: "center", fit: "shrink" }),
    labSuitCount: text([2, 30, 84, 26], { ...strong, size: "note", color: "#ffd36a", align: "center" }),
  },
  show: { plain: { c1: ["one"] }, some: { c1: ["two"] }, whole: { c1: ["four"] } },
});

/**
 * Two rows stand side by side in the attribute list: 2 * 280 + 10 = 570 of its 576. A wider row
 * would break the two columns. The number is aligned to the right and ends at 266, as far from the
 * right edge as the name is from the left.
 */
export const AttributeRow = component({
  size: [280, 40],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 280, 38]),
    attrName: text([14, 0, 130, 38], { size: "label", color: "#9fb4d6", valign: "middle" }),
    attrNum: text([140, 0, 126, 38], { ...strong, size: "name", align: "right" }),
  },
});

/**
 * The plate stays the same when a choice is selected; the title's colour alone marks it. The list
 * of `SortBox` is 196 high and does not scroll, so it has room for four choices (4 * 48 = 192),
 * and a fifth would need a taller list.
 */
export const SortChoice = buttonComponent({
  size: [128, 48],
  controllers: { button: ["up", "selected"] },
  children: {
    plate: image("common/card", [0, 0, 128, 48]),
    title: text([0, 0, 128, 46], { ...strong, size: "label", align: "center" }),
  },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/** The choice of the bag's order. */
export const SortBox = dropDownComponent({
  size: [128, 58],
  children: {
    plate: image("common/hollow", [0, 0, 128, 56]),
    title: text([8, 0, 84, 56], { ...strong, size: "label", align: "center" }),
    arrow: image("common/down", [92, 12, 32, 32]),
    list: list([0, 56, 128, 196], { item: "BloodWeaponUI/SortChoice", scroll: "none", select: "single" }),
  },
  transitions: { open: [{ child: "list", for: 120, from: { alpha: 0 }, to: { alpha: 1 } }] },
});

/** The blood weapons that no hero wears. */
export const BloodWeaponSelectView = component({
  size: [580, 560],
  tallAs: ["listItem", "emptyTxt"],
  controllers: { c1: ["some", "empty"] },
  children: {
    frame: dialogFrame([580, 560], "血脉武器"),
    hollow: image("common/hollow", [28, 96, 524, 430]),
    listItem: list([28, 96, 524, 430], {
      item: "BloodWeaponUI/WeaponButton",
      flow: "grid",
      columns: 4,
      gap: [20, 18],
      margin: [24, 20, 20, 20],
      select: "none",
    }),
    emptyTxt: text([28, 190, 524, 60], {
      text: "背包里没有血脉武器",
      size: "name",
      color: "#b9cbe8",
      align: "center",
    }),
  },
  show: { emptyTxt: { c1: ["empty"] } },
});

/**
 * Places a slot by its index, counted from 0, with a gap of 6 between neighbours. Index 3 gives x
 * = 14 + 98 * 3 = 308, so the last slot ends at 400, just before the suits at 408. A fifth slot
 * would run into them.
 */
const slot = (index: number) =>
  part<typeof PartSlot>("BloodWeaponUI/PartSlot", [14 + 98 * index, 10, 92, 92]);
/**
 * The index does two jobs: it sets the position, and as a string it is the page that the tab
 * selects. It must therefore match a page name of the view's controller, on which the show
 * conditions depend. Index 1 starts at 102 and ends at 188, which leaves 10 before the sort box at
 * 198.
 */
const tab = (index: number, title: string) =>
  button("common/TabButton", [12 + 90 * index, 112, 86, 58], {
    title,
    tab: ["page", String(index)],
    inside: { title: { size: "name" } },
  });
/**
 * Shared by the bag and the attributes, which can use the same place because one shows on page "0"
 * and the other on page "1". It starts below the golden line, which ends at 172, and ends at 366,
 * inside the panel's 372. Five weapons with gaps of 12 take 5 * 104 + 4 * 12 = 568 of its width.
 */
const content: Box = [14, 176, 576, 190];

/** The blood weapons of a hero, and the bag with those that no hero wears. */
export const BloodWeaponView = component({
  size: [604, 372],
  controllers: {
    page: ["0", "1", "2"],
    equip: ["empty", "some"],
    suit: ["some", "empty"],
    worn: ["some", "none"],
  },
  children: {
    panel: image("common/panel", [0, 0, 604, 372], { stick: ["width", "height"] }),
    equip1: slot(0),
    equip2: slot(1),
    equip3: slot(2),
    equip4: slot(3),
    scoreTxt: text([410, 6, 60, 32], { text: "评分", size: "label", color: "#9fb4d6", valign: "middle" }),
    labScore: text([460, 6, 130, 32], { ...strong, size: "heading", color: "#ffd36a", fit: "shrink" }),
    suitList: list([408, 42, 186, 62], {
      item: "BloodWeaponUI/SuitChip",
      flow: "row",
      gap: [6, 0],
      scroll: "horizontal",
      select: "none",
    }),
    noSuitTxt: text([408, 42, 186, 62], {
      text: "同套装穿戴2件\n即可激活",
      size: "note",
      color: "#6f86b4",
      align: "center",
      valign: "middle",
    }),

    tabBag: tab(0, "背包"),
    tabAttr: tab(1, "属性"),
    line: image("common/barGold", [12, 168, 580, 4]),
    labEqupCount: text([330, 112, 104, 54], {
      ...strong,
      text: "{count=0/300}",
      variables: true,
      size: "label",
      align: "center",
      fit: "shrink",
    }),
    btnGet: button("common/BlueButton", [438, 110, 92, 56], {
      title: "获取",
      inside: { title: { size: "name" } },
    }),
    btnHelp: button("common/HelpButton", [539, 111, 60, 62], { scale: 0.9 }),

    itemList: list(content, {
      item: "BloodWeaponUI/ScoredWeapon",
      flow: "grid",
      columns: 5,
      gap: [12, 6],
      margin: [4, 6, 0, 0],
      select: "none",
    }),
    emptyTxt: text([14, 196, 576, 40], {
      text: "背包里没有血脉武器",
      size: "name",
      color: "#b9cbe8",
      align: "center",
    }),
    btnMore: button("common/GoldButton", [182, 256, 240, 72], { title: "前往血脉副本" }),
    attrList: list(content, {
      item: "BloodWeaponUI/AttributeRow",
      flow: "grid",
      columns: 2,
      gap: [10, 6],
      margin: [2, 6, 0, 0],
      select: "none",
    }),
    nothingTxt: text([14, 250, 576, 40], {
      text: "这位英雄还没有穿戴血脉武器",
      size: "name",
      color: "#b9cbe8",
      align: "center",
    }),
    conditionBtn: part<typeof SortBox>("BloodWeaponUI/SortBox", [198, 110, 128, 58]),
  },
  show: {
    itemList: { page: ["0"], equip: ["some"] },
    emptyTxt: { page: ["0"], equip: ["empty"] },
    btnMore: { page: ["0"], equip: ["empty"] },
    attrList: { page: ["1"] },
    nothingTxt: { page: ["1"], worn: ["none"] },
    conditionBtn: { page: ["0"] },
    suitList: { suit: ["some"] },
    noSuitTxt: { suit: ["empty"] },
  },
});
