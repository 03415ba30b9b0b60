/*
 * Lays out the result of a promotion as five lines of old and new values, and the tips for a piece
 * of equipment. The array lines holds the boxes of the five lines, and the helpers below it take a
 * line index and read the y from there, so plate, caption, arrow and values stay level. Window
 * code finds the texts by name and fills them in.
 */
import { column } from "#kit/layout/boxes.ts";
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame, type TipsFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The dialogs of the older hero list, and the older description of equipment. */

// The values before and after a promotion

const lines = column([24, 92, 472, 280], ["*", "*", "*", "*", "*"], 8);
/**
 * Index 1 of a box is its y. The old value ends at x 260, right-aligned, and next begins at 350,
 * which leaves the arrow its place between them.
 */
const now = (line: number) =>
  text([150, lines[line]![1], 110, 48], { size: "name", align: "right", ...strong });
const next = (line: number) =>
  text([350, lines[line]![1], 130, 48], { size: "name", color: "#3ecf8e", ...strong });
const plate = (line: number) => image("common/hollow", lines[line]!);
/**
 * The offset of 6 centres the arrow of 36 on the 48 of the texts: 6 + 36 + 6 = 48.
 */
const arrow = (line: number) => image("common/arrow", [284, lines[line]![1] + 6, 36, 36]);
const caption = (line: number, words: string) =>
  text([42, lines[line]![1], 130, 48], { text: words, size: "name", color: "#9fb4d6", valign: "middle" });

export const HeroJinjieOkView = component({
  size: [520, 396],
  children: {
    frame: part<typeof TipsFrame>("common/TipsFrame", [0, 0, 520, 396]),
    title: text([24, 20, 472, 56], {
      text: "晋升成功",
      size: "title",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    plate1: plate(0),
    plate2: plate(1),
    plate3: plate(2),
    plate4: plate(3),
    plate5: plate(4),
    arrow1: arrow(0),
    arrow2: arrow(1),
    arrow3: arrow(2),
    arrow4: arrow(3),
    arrow5: arrow(4),
    name1: caption(0, "等级/上限"),
    name2: caption(1, "攻击"),
    name3: caption(2, "防御"),
    name4: caption(3, "生命"),
    name5: caption(4, "速度"),
    typeData1: now(0),
    typeData2: now(1),
    typeData3: now(2),
    typeData4: now(3),
    typeData5: now(4),
    typeDataT1: next(0),
    typeDataT2: next(1),
    typeDataT3: next(2),
    typeDataT4: next(3),
    typeDataT5: next(4),
  },
});

// The attributes of a piece of equipment

export const EquipTipsRow = component({
  size: [440, 36],
  passive: true,
  controllers: { line: ["text", "line"] },
  children: {
    title: text([0, 0, 440, 0], { size: "label", color: "#cfe0ff", lineSpacing: 6, fit: "height" }),
    rule: image("common/barGold", [0, 6, 440, 4]),
  },
  show: { title: { line: ["text"] }, rule: { line: ["line"] } },
});

/**
 * The list ends 30 above the lower edge and stretches with the window, because a row's title grows
 * with its text and scrolling is off.
 */
export const HeroEquipDetailTips = component({
  size: [520, 320],
  children: {
    frame: dialogFrame([520, 320], "装备详情"),
    item: part<typeof ItemCell>("common/ItemCell", [36, 96, 104, 104]),
    nameTxt: text([160, 104, 330, 40], { size: "button", ...strong }),
    typeTxt: text([160, 150, 330, 34], { size: "label", color: "#9fb4d6", valign: "middle" }),
    list: list([40, 220, 440, 70], {
      item: "HeroCultivate/EquipTipsRow",
      gap: [0, 10],
      scroll: "none",
      select: "none",
      stick: "height",
    }),
  },
});
