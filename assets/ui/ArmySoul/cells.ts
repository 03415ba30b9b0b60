/*
 * Lays out the seat of a soul, the card of an owned soul and a reward row as plain data that the
 * layout kit turns into components. A box reads x, y, width, height from the corner of its
 * component, and `show` ties a child to the controller pages on which it is visible. On the card
 * the level bar and the text for a sleeping soul share one strip, and the state switches just the
 * text. In the reward row the button gives way to the text once the state is "taken". The red dot
 * there starts hidden and is not tied to the state, so a change of state alone does not reveal it.
 */
import { button, buttonComponent, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { cellDot } from "../common/dots.ts";
import type { TitleBadge } from "../common/heads.ts";

/**
 * Spread first in a text's options, so that whatever follows can add to it or replace it. `as
 * const` keeps values such as "center" as literal types instead of widening them to string.
 */
const clear = { bold: true, outline: "#0b1220", align: "center", valign: "middle", fit: "shrink" } as const;

/** The seat of a soul, with the name of its holder. */
export const SeatCell = buttonComponent({
  size: [200, 270],
  children: {
    frame: loader([2, 3, 196, 264], { sizing: "stretch" }),
    icon: loader([17, 43, 166, 166]),
    nameTxt: text([14, 214, 172, 40], { ...clear, size: "name" }),
    badge: part<typeof TitleBadge>("common/TitleBadge", [19, 2, 188, 64], { scale: 0.86 }),
  },
});

/** A soul that the player owns. */
export const SoulCard = buttonComponent({
  size: [180, 250],
  controllers: { state: ["active", "asleep"] },
  children: {
    frame: loader([2, 6, 176, 238], { sizing: "stretch" }),
    icon: loader([23, 34, 134, 134]),
    namePlate: image("common/pill", [20, 14, 140, 34]),
    nameTxt: text([24, 13, 132, 34], { ...clear, size: "name", staysColored: true }),
    powerPlate: image("common/pill", [26, 158, 128, 32]),
    power: image("ArmySoul/power", [32, 161, 26, 26]),
    powerTxt: text([58, 157, 88, 32], { ...clear, size: "label", color: "#ffd36a" }),
    lvBar: part("common/GreenBar", [16, 203, 148, 26]),
    asleepTxt: text([16, 202, 148, 26], {
      ...clear,
      text: "未激活",
      size: "label",
      color: "#b9cbe8",
      staysColored: true,
    }),
    imgRed: { ...cellDot(180), staysColored: true },
  },
  show: { asleepTxt: { state: ["asleep"] } },
});

/** The reward for holding a seat for the first time. */
export const SoulRewardRow = component({
  size: [588, 124],
  controllers: { state: ["open", "taken"] },
  children: {
    card: image("common/card", [0, 0, 588, 124]),
    reward: part<typeof ItemCell>("common/ItemCell", [14, 8, 104, 104]),
    nameTxt: text([134, 16, 270, 40], { size: "heading", bold: true, valign: "middle" }),
    lineTxt: text([134, 60, 280, 44], {
      size: "label",
      color: "#cfe0ff",
      valign: "middle",
      fit: "shrink",
      rich: true,
    }),
    btnGet: button("common/GoldButton", [424, 24, 148, 72], { title: "领取" }),
    btnRed: image("common/redDot", [556, 16, 26, 28], { visible: false }),
    takenTxt: text([424, 34, 148, 50], { ...clear, text: "已领取", size: "name", color: "#7f93b8" }),
  },
  show: { btnGet: { state: ["open"] }, takenTxt: { state: ["taken"] } },
});
