/*
 * Describes a window with a scrolling list of titles above a row of tab buttons. Each title row
 * takes its look from two independent controllers: lock chooses between the lock sign and a
 * button, and selected chooses the card and which of the two buttons appears. The list finds the
 * row by its path string, so the export and the string must change together.
 */
import type { TitleBadge } from "#assets/ui/common/heads.ts";
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The green holds for open titles only; the locked page of the row greys both lines.
 */
const attribute = (y: number) =>
  text([218, y, 160, 28], { size: "label", color: "#3ecf8e", valign: "middle" });
/**
 * Both buttons lie on this box. With lock open, selected "no" shows wearBtn and "yes" shows
 * offBtn, so they never appear together.
 */
const action: Box = [392, 34, 136, 64];

/** A title with its attributes and the way to obtain it. */
export const TitleListItem = component({
  size: [544, 132],
  controllers: { lock: ["locked", "open"], selected: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 544, 132]),
    worn: image("common/cardGold", [0, 0, 544, 132]),
    badge: part<typeof TitleBadge>("common/TitleBadge", [14, 12, 188, 64]),
    attr1: attribute(16),
    attr2: attribute(46),
    gain: text([22, 86, 350, 30], { size: "note", color: "#9fb4d6", valign: "middle" }),
    wearBtn: button("common/BlueButton", action, { title: "佩戴" }),
    offBtn: button("common/SteelButton", action, { title: "卸下" }),
    lockSign: image("common/lock", [440, 28, 40, 40]),
    lockTxt: text([392, 70, 136, 28], { text: "未获得", size: "label", color: "#9fb4d6", align: "center" }),
    newMark: image("common/newMark", [-6, -6, 32, 32]),
  },
  show: {
    card: { selected: ["no"] },
    worn: { selected: ["yes"] },
    wearBtn: { lock: ["open"], selected: ["no"] },
    offBtn: { lock: ["open"], selected: ["yes"] },
    lockSign: { lock: ["locked"] },
    lockTxt: { lock: ["locked"] },
  },
  pages: {
    lock: { locked: { badge: { alpha: 0.55 }, attr1: { color: "#7f93b5" }, attr2: { color: "#7f93b5" } } },
  },
});

const [width, height] = [600, 908];

/**
 * The list's side margins of 8 leave 560 - 16 = 544, exactly the width of a title row.
 */
export const UserChengHaoView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "称号"),
    titleList: list([20, 92, 560, 706], {
      item: "UserInfo/TitleListItem",
      gap: [0, 10],
      margin: [8, 8, 8, 8],
      select: "none",
    }),
    line: image("common/barGold", [24, 866, 552, 6]),
    typeList: list([27, 810, 546, 58], {
      item: "common/TabButton",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
    }),
  },
});
