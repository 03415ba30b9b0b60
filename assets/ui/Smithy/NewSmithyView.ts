/*
 * Lays out the screen that composes equipment, together with its smaller parts and the dialog for
 * composing many at once. In the upper half, four body part buttons set the index controller, and
 * the list below them holds the candidates. The lower half is the bench, where an arrow leads from
 * the material in frontItem to the product in rearItem, with the count, the cost and two buttons
 * beneath. Components refer to each other by names such as Smithy/PartButton, so an export and the
 * strings that name it have to change together.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemFrame } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import type { BlueBar } from "../common/values.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { dialogFrame } from "../common/frames.ts";
import { cellDot, redDot } from "../common/dots.ts";
import { strong } from "../common/looks.ts";

/**
 * The single tab matches the count of 1 passed to tabbedFrame and the single page of the view's
 * page controller. A second tab needs a change in all three places.
 */
export const ComposeTabs = tabStrip(["合成"], { tabWidth: 150 });
export const ComposeFrame = tabbedFrame("Smithy/ComposeTabs", 1, "forge");

/** A part of the body. It filters the equipment that can be composed. */
export const PartButton = buttonComponent({
  size: [142, 66],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 142, 66]),
    on: image("common/cardGold", [0, 0, 142, 66]),
    icon: loader([10, 12, 40, 40]),
    title: text([52, 0, 84, 62], { size: "name", ...strong }),
    imgRed: redDot(142),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/**
 * Each entry holds a child name, a caption and a picture, in order from left to right. The
 * position chooses the place in the row and the page of the index controller. Caption and picture
 * do not follow from the child name: helmetBtn shows the armor and armorBtn the helmet.
 */
const parts = [
  ["weaponBtn", "枪械", "sword"],
  ["ringBtn", "战靴", "boots"],
  ["helmetBtn", "战甲", "armor"],
  ["armorBtn", "头盔", "helmet"],
] as const;
/**
 * Three gaps of 10 leave 574 of the 604, so each button gets 143.5, just over the 142 of
 * PartButton.
 */
const places = row([18, 86, 604, 66], ["*", "*", "*", "*"], 10);
/**
 * The index serves as the place in the row, as the key to caption and picture, and as a page of
 * the index controller. Those pages are strings, hence String(index). It must stay within 0 to 3,
 * because the exclamation marks only silence the compiler and parts[4] would be undefined.
 */
const partButton = (index: number) =>
  button("Smithy/PartButton", places[index]!, {
    title: parts[index]![1],
    icon: `Smithy/${parts[index]![2]}`,
    tab: ["index", String(index)],
  });

/** A piece of equipment that can be composed. */
export const SelectedEquipItem = buttonComponent({
  size: [104, 104],
  controllers: { select: ["no", "yes"] },
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]),
    chosen: image("common/chosen", [-7, -7, 118, 118]),
    imgRed: cellDot(104),
  },
  show: { chosen: { select: ["yes"] } },
});

/** A material with the required number and the number that the player has. */
export const CompositeItem = component({
  size: [120, 136],
  children: {
    item: part("common/ItemCell", [8, 0, 104, 104]),
    pro3: part<typeof BlueBar>("common/BlueBar", [0, 110, 120, 26]),
  },
});

/**
 * A Box is x, y, width, height. This panel ends at 556, which leaves 12 to the bench at 568. The
 * list on it writes its own box, with the same corner but 8 less height, so a move of listBox has
 * to be repeated there.
 */
const listBox: Box = [18, 164, 604, 392];
/**
 * Ends at 948. The children on it stick to the bottom as the panel does, so that they keep their
 * places on the bench when the height of the view changes.
 */
const bench: Box = [18, 568, 604, 380];
/**
 * Two equal boxes with a gap of 20: (556 - 20) / 2 gives 268 each, so the second starts at 330.
 * They end at 932, 16 above the lower edge of the bench.
 */
const [autoBox, composeBox] = row([42, 856, 556, 76], ["*", "*"], 20);

/**
 * Five cells of 104 and four gaps of 10 take 560 of the list's width of 604, so a sixth column
 * would not fit. The transition "made" lifts rearItem by 14 and mirrors the move once, which
 * brings it back to its place.
 */
export const NewSmithyView = component({
  size: [640, 1136],
  controllers: { page: ["compose"], index: ["0", "1", "2", "3"] },
  children: {
    frame: part<typeof ComposeFrame>("Smithy/ComposeFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "锻造装备" } },
    }),
    scene: loader([0, 0, 640, 954], {
      url: "ui_di_bgc_002_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
      alpha: 0.4,
    }),
    weaponBtn: partButton(0),
    ringBtn: partButton(1),
    helmetBtn: partButton(2),
    armorBtn: partButton(3),
    hollow: image("common/panel", listBox, { stick: "height" }),
    propList: list([18, 164, 604, 384], {
      item: "Smithy/SelectedEquipItem",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [10, 14],
      margin: [22, 20, 16, 16],
      select: "none",
      stick: "height",
    }),
    bench: image("common/panel", bench, { stick: "bottom" }),
    frontItem: part<typeof CompositeItem>("Smithy/CompositeItem", [92, 590, 120, 136], { stick: "bottom" }),
    frontTxt: text([42, 728, 220, 32], {
      size: "note",
      align: "center",
      fit: "shrink",
      stick: "bottom",
      ...strong,
    }),
    arrow: image("Smithy/arrow", [276, 612, 88, 60], { stick: "bottom" }),
    rearItem: part("common/ItemCell", [436, 590, 104, 104], { stick: "bottom" }),
    rearTxt: text([378, 700, 220, 36], {
      size: "name",
      align: "center",
      fit: "shrink",
      stick: "bottom",
      ...strong,
    }),
    reduceBtn: button("common/MinusButton", [52, 776, 60, 62], { stick: "bottom" }),
    countBox: image("common/hollow", [120, 780, 120, 54], { stick: "bottom" }),
    countText: text([124, 780, 112, 53], {
      size: "button",
      color: "#ffd36a",
      align: "center",
      stick: "bottom",
      ...strong,
    }),
    addBtn: button("common/AddButton", [248, 776, 60, 62], { stick: "bottom" }),
    cost: part<typeof CostLabel>("common/CostLabel", [400, 786, 190, 42], { stick: "bottom" }),
    btnAuto: button("common/BlueButton", autoBox!, { title: "一键合成", stick: "bottom" }),
    levelUpBtn: button("common/GoldButton", composeBox!, { title: "合成", stick: "bottom" }),
  },
  transitions: {
    made: [{ child: "rearItem", for: 130, again: 1, mirrored: true, to: { y: -14 }, ease: "quadOut" }],
  },
});

/**
 * The list and the hollow behind it share one box, written out twice, so both have to move
 * together. Four cells of 104 with three gaps of 16 take 464 of its 504.
 */
export const SmithyAutoComposeView = component({
  size: [560, 520],
  children: {
    frame: dialogFrame([560, 520], "一键合成"),
    content: text([40, 92, 480, 60], { size: "name", align: "center", lineSpacing: 4, valign: "middle" }),
    hollow: image("common/hollow", [28, 160, 504, 240]),
    listItem: list([28, 160, 504, 240], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [16, 16],
      margin: [20, 16, 16, 16],
      select: "none",
    }),
    btnOk: button("common/GoldButton", [170, 418, 220, 74], { title: "合成" }),
  },
});
