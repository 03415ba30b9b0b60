/*
 * Lays out a dialog with two lists, one of game modes and one of servers, together with the rows
 * that fill them. The lists find their rows by path strings such as "CrossServer/CrossModeItem",
 * so an exported name has to change together with the string that mentions it. State reaches a row
 * through its controllers: the chosen page decides which children are visible and which properties
 * are overridden. In a mode row, the arrow and the lock occupy the same rectangle, and the lock
 * controller shows one or the other. The mode list is 460 high, and rows of 104 with gaps of 8 put
 * four whole rows into 440 of it.
 */
import { button, buttonComponent, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Shared look of the small texts in both rows. It is spread first, so properties written after it
 * win: nowTxt keeps the size "label" but replaces the colour, while lblName replaces the size and
 * keeps the colour.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;

/** A mode that several servers play together. */
export const CrossModeItem = buttonComponent({
  size: [508, 104],
  controllers: { lock: ["open", "locked"], now: ["off", "on"] },
  children: {
    card: image("common/card", [0, 0, 508, 104]),
    plate: image("common/sign", [16, 18, 68, 70]),
    icon: loader([26, 28, 48, 48]),
    nameTxt: text([104, 0, 150, 62], { ...strong, size: "heading" }),
    nowTxt: text([230, 0, 214, 62], { ...label, color: "#9fb4d6", align: "right", fit: "shrink" }),
    title: text([104, 54, 340, 34], { ...label, size: "note" }),
    next: image("common/next", [450, 34, 34, 34]),
    lockSign: image("common/lock", [450, 34, 34, 34]),
    imgRed: image("common/redDot", [476, 6, 26, 28], { visible: false }),
  },
  show: { next: { lock: ["open"] }, nowTxt: { lock: ["open"] }, lockSign: { lock: ["locked"] } },
  pages: {
    lock: { locked: { nameTxt: { alpha: 0.7 }, icon: { alpha: 0.5 } } },
    now: { on: { nowTxt: { color: "#00dc46" } } },
  },
});

/** A server of the player's group. */
export const CrossServerItem = component({
  size: [508, 56],
  controllers: { cur: ["other", "own"] },
  children: {
    card: image("common/hollow", [0, 0, 508, 50]),
    lblName: text([20, 0, 300, 50], { ...label, size: "name" }),
    lblLevel: text([320, 0, 170, 50], {
      ...label,
      text: "世界等级 {value=1}",
      variables: true,
      align: "right",
    }),
  },
  pages: { cur: { own: { lblName: { color: "#00dc46" } } } },
});

/** The modes that several servers play together, and who is in the group. */
export const CrossServerListView = component({
  size: [572, 820],
  children: {
    frame: dialogFrame([572, 820], "跨服时空"),
    iconList: list([32, 92, 508, 460], { item: "CrossServer/CrossModeItem", gap: [0, 8], select: "none" }),
    groupTxt: text([34, 566, 300, 34], { ...label, text: "同组服务器" }),
    list: list([32, 606, 508, 112], { item: "CrossServer/CrossServerItem", select: "none" }),
    btnHelp: button("common/HelpButton", [32, 730, 60, 62]),
  },
});
