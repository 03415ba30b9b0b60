/*
 * Lays out the dialogs of the treasure board: the list of cell effects, the purchase of dice, the
 * choice of a throw, the lucky draw and the compass reward. They share one wooden frame, which a
 * helper stretches to the size of the dialog and gives a title. Where buttons or prizes form a
 * grid, their boxes are computed from the size of the dialog, and the children then take them by
 * index.
 */
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { cells, inset } from "#kit/layout/boxes.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogParts } from "../common/frames.ts";

/** The dialogs of the treasure board. */

/** The frame is made of the same wood as the path. */
export const WoodFrame = component({
  size: [560, 420],
  children: dialogParts("FindTreasure/board", "ribbon", "#3a1c00"),
});

/**
 * Starts at the corner of the dialog and covers the given size, so pass the dialog's own width and
 * height. The title reaches into the frame through "inside", which relies on the frame having a
 * child with the key "title".
 */
const woodFrame = ([width, height]: readonly [width: number, height: number], title: string) =>
  part<typeof WoodFrame>("FindTreasure/WoodFrame", [0, 0, width, height], {
    inside: { title: { text: title } },
  });

/**
 * Holds no colour, so a text may set one before or after the spread.
 */
const written = { bold: true, align: "center", valign: "middle" } as const;

// The effects of the cells

export const DescItem = component({
  size: [540, 88],
  children: {
    card: image("FindTreasure/inlay", [0, 0, 540, 86]),
    icon: loader([14, 8, 68, 68]),
    title: text([98, 6, 430, 74], { size: "label", valign: "middle" }),
  },
});

/**
 * Eight rows fit without scrolling: 8 * 88 + 7 * 5 = 739 of the 740 units.
 */
export const FindTreasureDescView = component({
  size: [600, 860],
  children: {
    frame: woodFrame([600, 860], "格子说明"),
    list: list([30, 92, 540, 740], { item: "FindTreasure/DescItem", gap: [0, 5] }),
  },
});

// Dice

export const FindTreasureBuyDiceView = component({
  size: [560, 500],
  children: {
    frame: woodFrame([560, 500], "购买骰子"),
    die: image("FindTreasure/rolling0", [210, 84, 140, 140]),
    decTxt: text([40, 230, 480, 34], { size: "label", color: "#f0d3a8", align: "center" }),
    cutOneBtn: button("common/MinusButton", [132, 280, 60, 62]),
    numPlate: image("FindTreasure/inlay", [206, 282, 148, 56]),
    numTxt: text([206, 282, 148, 56], { size: "button", ...written }),
    addOneBtn: button("common/AddButton", [368, 280, 60, 62]),
    supplyTxt: text([40, 346, 480, 30], { size: "note", color: "#c9a67c", align: "center", fit: "shrink" }),
    pricePlate: image("FindTreasure/inlay", [60, 392, 180, 52]),
    costIcon: loader([70, 394, 48, 48]),
    priceTxt: text([120, 392, 106, 52], { size: "heading", ...written, color: "#ffd36a", fit: "shrink" }),
    buyBtn: button("common/GoldButton", [260, 382, 240, 72], { title: "购买" }),
  },
});

/**
 * Used for the dialog, its frame and the grid of faces, so the three stay in step.
 */
const [choiceWidth, choiceHeight] = [560, 470];
/**
 * Reads "faces", which is declared below it. That works because the function is first called
 * further down; a call before that declaration would throw. Numbers run from 1 to 6 and the boxes
 * from 0 to 5. The exclamation mark satisfies the type checker but tests nothing at run time.
 */
const face = (number: number) =>
  button("FindTreasure/FaceButton", faces[number - 1]!, { icon: `ui://FindTreasure/${number}` });
/**
 * Six boxes in three columns, 132 high and 14 apart. The width follows from the margins: (560 -
 * 100 - 2 * 14) / 3 = 144, the width of FaceButton. The top margin of 148 leaves room for the
 * question above.
 */
const faces = cells(inset([0, 0, choiceWidth, choiceHeight], [50, 148, 50, 40]), 6, 3, 132, 14);

/**
 * The card stretches with the button and the icon stays in the middle, so the button also works in
 * boxes of another size.
 */
export const FaceButton = buttonComponent({
  size: [144, 132],
  button: { sound: "confirm" },
  children: {
    card: image("FindTreasure/inlay", [0, 0, 144, 132], { stick: ["width", "height"] }),
    icon: loader([24, 16, 96, 96], { stick: "center" }),
  },
});

/**
 * The number in the key equals the steps on the die, so keep the keys and arguments paired.
 */
export const FindTreasureChooseDiceView = component({
  size: [choiceWidth, choiceHeight],
  children: {
    frame: woodFrame([choiceWidth, choiceHeight], "遥控骰子"),
    hint: text([40, 92, 480, 40], {
      text: "想前进几步？",
      size: "heading",
      align: "center",
      valign: "middle",
    }),
    btnDice1: face(1),
    btnDice2: face(2),
    btnDice3: face(3),
    btnDice4: face(4),
    btnDice5: face(5),
    btnDice6: face(6),
  },
});

// The lucky draw

/** A light runs over the prizes and leaves a trail. */
export const DrawItem = component({
  size: [156, 148],
  controllers: { effect: ["dark", "lit", "bright", "faint"], state: ["open", "taken"] },
  children: {
    card: image("FindTreasure/inlay", [0, 0, 156, 148]),
    light: image("FindTreasure/light", [-6, -8, 168, 162]),
    frame: part<typeof ItemCell>("common/ItemCell", [26, 20, 104, 104]),
  },
  show: { light: { effect: ["lit", "bright", "faint"] } },
  pages: { effect: { bright: { light: { alpha: 0.55 } }, faint: { light: { alpha: 0.25 } } } },
});

const [drawWidth, drawHeight] = [560, 620];
/**
 * Nine boxes, counted row by row from the top left, which makes index 4 the middle.
 */
const places = cells(inset([0, 0, drawWidth, drawHeight], [32, 100, 32, 40]), 9, 3, 148, 10);
/** Clockwise around the middle. */
const prize = (place: number) => part<typeof DrawItem>("FindTreasure/DrawItem", places[place]!);

/**
 * The keys follow the path of the light, not the grid: 0, 1, 2 along the top, 5 on the right, 8,
 * 7, 6 back along the bottom and 3 on the left. Putting them in grid order would make the light
 * jump. The start button takes the free middle.
 */
export const FindTreasureDrawView = component({
  size: [drawWidth, drawHeight],
  children: {
    frame: woodFrame([drawWidth, drawHeight], "幸运抽奖"),
    turnItem1: prize(0),
    turnItem2: prize(1),
    turnItem3: prize(2),
    turnItem4: prize(5),
    turnItem5: prize(8),
    turnItem6: prize(7),
    turnItem7: prize(6),
    turnItem8: prize(3),
    btnStart: button("FindTreasure/StartButton", places[4]!),
  },
});

/**
 * As large as a DrawItem, so it fills the middle box like a prize.
 */
export const StartButton = buttonComponent({
  size: [156, 148],
  button: { sound: "confirm" },
  children: {
    plate: image("common/buttonGold", [0, 0, 156, 148]),
    icon: image("FindTreasure/event_8", [38, 12, 80, 80]),
    title: text([8, 90, 140, 40], { text: "抽奖", size: "button", color: "#3a1c00", ...written }),
  },
});

// The lucky compass

export const LunPanItem = component({
  size: [120, 200],
  children: {
    frame: part<typeof ItemCell>("common/ItemCell", [8, 6, 104, 104]),
    nameTxt: text([0, 114, 120, 30], { size: "note", ...written, fit: "shrink" }),
    btnSelected: button("FindTreasure/Choice", [37, 150, 46, 46]),
  },
});

/**
 * Both pictures share one box, and the controller shows one of them per page.
 */
export const Choice = buttonComponent({
  size: [46, 46],
  controllers: { button: ["up", "selected"] },
  button: { press: "none", sound: "tab" },
  children: { off: image("common/checkOff", [0, 0, 46, 46]), on: image("common/checkOn", [0, 0, 46, 46]) },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

/**
 * Four rewards fit side by side, 4 * 120 + 3 * 8 = 504 of 510 units. The row does not scroll, so a
 * fifth would not fit. Fewer are centred.
 */
export const FindTreasureLunPanRewardView = component({
  size: [560, 500],
  children: {
    frame: woodFrame([560, 500], "幸运罗盘"),
    hint: text([40, 94, 480, 40], {
      text: "选择一份奖励",
      size: "heading",
      align: "center",
      valign: "middle",
    }),
    listReward: list([25, 150, 510, 206], {
      item: "FindTreasure/LunPanItem",
      flow: "row",
      gap: [8, 0],
      align: "center",
      scroll: "none",
    }),
    btnOk: button("common/GoldButton", [160, 388, 240, 72], { title: "领取" }),
  },
});
