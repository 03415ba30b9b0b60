/*
 * Lays out the screen around the treasure board: the board at the back, the player's level and
 * dice above, a panel for events in the middle and the row of buttons below. The screen includes
 * its own pieces by path, so their order in the code does not matter. The event panel opens
 * through the "event" controller. The ring of the compass grows by arcs turned 72 degrees apart:
 * on page "3" the arcs at 0, 72 and 144 degrees are visible.
 */
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  labelComponent,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box, TextOptions } from "#kit/layout/source.ts";
import { redDot } from "../common/dots.ts";
import type { FacePanel } from "../common/heads.ts";
import type { GoldBar } from "../common/values.ts";
import type { Board } from "./board.ts";

/** The screen of the treasure board: the island, the dice, and the player's other controls. */

const carved = { bold: true, color: "#fff3da", outline: "#43220d", outlineWidth: 2.5 } as const;
/**
 * Kept apart from the carved style because some carved texts, such as the player's level, are
 * centred vertically but not horizontally.
 */
const centred = { align: "center", valign: "middle" } as const;

/** The player's level on the board. */
export const UserInfo = component({
  size: [226, 76],
  passive: true,
  children: {
    labLevel: text([0, 4, 226, 30], { size: "name", ...carved, valign: "middle" }),
    expProgress: part<typeof GoldBar>("common/GoldBar", [0, 42, 212, 24]),
  },
});

/**
 * The number has 56 units, from 58 to 114, where the plus button begins. It shrinks to fit, so
 * that a large number of dice does not run under the button. The die is a fixed picture and does
 * not reflect a throw.
 */
export const DiceInfo = labelComponent({
  size: [176, 62],
  children: {
    plate: image("FindTreasure/board", [0, 2, 172, 58]),
    die: image("FindTreasure/5", [8, 6, 46, 46]),
    title: text([58, 4, 56, 50], { size: "heading", ...carved, ...centred, fit: "shrink" }),
    btnAdd: button("common/PlusButton", [114, 0, 60, 62]),
  },
});

/** A text on the rim of a picture. */
const label = (box: Box, options: TextOptions = {}) =>
  text(box, { size: "name", ...carved, ...centred, ...options });

/**
 * The icon is a loader with a starting picture, so its address can be replaced while the screen is
 * open. The title has no text of its own here; the screen passes it in when it places the button.
 */
export const ThrowButton = buttonComponent({
  size: [156, 168],
  button: { sound: "confirm" },
  children: {
    plate: image("FindTreasure/throwPlate", [0, 0, 156, 168]),
    icon: loader([35, 16, 86, 86], { url: "ui://FindTreasure/rolling0" }),
    title: text([18, 98, 120, 40], { size: "button", bold: true, color: "#3a1c00", ...centred }),
  },
});

/**
 * Has the same size and plate as CompassButton, because the two flank the throw button: this one
 * ends at 228 and the throw button starts at 242, then that one ends at 398 and the compass starts
 * at 412. Both gaps are 14, so a new width on one side upsets the balance.
 */
export const RemoteButton = buttonComponent({
  size: [100, 122],
  children: {
    plate: image("FindTreasure/knob", [0, 0, 100, 112]),
    icon: image("FindTreasure/event_9", [14, 8, 72, 72]),
    title: label([0, 80, 100, 36]),
  },
});

/** One fifth of the ring around the compass. */
const arc = (picture: string, index: number) =>
  image(`FindTreasure/${picture}`, [-10, -10, 120, 120], { pivot: [0.5, 0.5], rotation: 72 * index });

/** "c1" is the number of fifths that the player has filled for the next compass. */
export const CompassButton = buttonComponent({
  size: [100, 122],
  controllers: { c1: ["0", "1", "2", "3", "4"] },
  children: {
    plate: image("FindTreasure/knob", [0, 0, 100, 112]),
    ring: image("FindTreasure/ring", [-10, -10, 120, 120]),
    first: arc("arc", 0),
    second: arc("arc", 1),
    third: arc("arc", 2),
    fourth: arc("arc", 3),
    icon: image("FindTreasure/compass", [14, 8, 72, 72]),
    labValue: label([0, 80, 100, 36]),
    red: redDot(104),
  },
  show: {
    first: { c1: ["1", "2", "3", "4"] },
    second: { c1: ["2", "3", "4"] },
    third: { c1: ["3", "4"] },
    fourth: { c1: ["4"] },
  },
});

/**
 * The size of the event panel. Its left edge is computed, (640 - 400) / 2 = 120, but the texts and
 * loaders on it have fixed positions and do not follow a change here. They are tied to the panel
 * by their "group" key alone: the controller shows the group, so a new child without that key
 * would stay visible when the panel is closed. The two loaders share the middle of the panel and
 * overlap.
 */
const [wide, high] = [400, 290];

/** "event" shows the panel with the result of a throw or a cell. */
export const FindTreasureView = component({
  size: [640, 1136],
  controllers: { event: ["none", "shown"] },
  children: {
    mapSize: holder([0, 0, 640, 1136], { stick: "height", touchable: false }),
    map: part<typeof Board>("FindTreasure/Board", [0, 0, 640, 1136], { stick: "height", touchable: false }),

    userPlate: image("FindTreasure/board", [12, 24, 352, 106]),
    head: part<typeof FacePanel>("common/FacePanel", [24, 37, 92, 92], { scale: 0.92 }),
    uiUserInfo: part<typeof UserInfo>("FindTreasure/UserInfo", [128, 36, 226, 76]),
    buffPlate: image("FindTreasure/board", [12, 136, 226, 100], { alpha: 0.85 }),
    labBuff: text([28, 142, 204, 84], { size: "note", ...carved, valign: "middle", lineSpacing: 4 }),
    uiDiceInfo: part<typeof DiceInfo>("FindTreasure/DiceInfo", [452, 26, 176, 62]),

    panel: image("FindTreasure/board", [(640 - wide) / 2, 236, wide, high], { group: "eventPanel" }),
    labEventTitle: text([140, 250, 360, 44], { size: "title", ...carved, ...centred, group: "eventPanel" }),
    aniDice: loader([250, 300, 140, 140], { url: "ui://FindTreasure/rolling", group: "eventPanel" }),
    loaderEvent: loader([260, 298, 120, 120], { group: "eventPanel" }),
    labEventDesc: text([144, 428, 352, 84], {
      size: "name",
      ...carved,
      ...centred,
      group: "eventPanel",
    }),
    eventPanel: group(),

    btnBack: button("common/BackButton", [18, 1046, 96, 72], { stick: "bottom" }),
    btnSpecialDice: button("FindTreasure/RemoteButton", [128, 1000, 100, 122], { stick: "bottom" }),
    btnDice: button("FindTreasure/ThrowButton", [242, 956, 156, 168], { title: "投掷", stick: "bottom" }),
    btnLunPan: part<typeof CompassButton>("FindTreasure/CompassButton", [412, 1000, 100, 122], {
      stick: "bottom",
    }),
    btnDesc: button("common/HelpButton", [550, 1052, 60, 62], { stick: "bottom" }),
  },
  show: { eventPanel: { event: ["shown"] } },
});
