/*
 * Builds the medal dialogs from a few shared helpers for frames, attribute lists and skill lists.
 * The rows are components of their own, and the lists refer to them by package and export name, so
 * a renamed export breaks a list. Box sizes are matched to whole rows, because most of these lists
 * do not scroll. Controllers pick the buttons and lists for a state, and a page may also move a
 * button so that the row of buttons has no gap.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, labelComponent, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** Dialogs about medals: one medal, the choice of a medal, and remaking. */

const framed = (width: number, height: number, title: string) => dialogFrame([width, height], title);
/**
 * Spread into the options of a button to give its title a smaller size. "as const" keeps "name" a
 * literal type instead of a plain string.
 */
const small = { inside: { title: { size: "name" } } } as const;

// Lines

export const AttributeLine = labelComponent({
  size: [246, 40],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 246, 40]),
    title: text([14, 0, 218, 39], { size: "label", fit: "shrink", ...strong }),
  },
});

/**
 * Builds a skill row for a given width. The icon keeps its place, the level is set from the right
 * edge, and the name and description take what is left. At 504 the description is 410 wide, at 246
 * only 152, which is why it may shrink.
 */
const skill = (width: number) =>
  component({
    size: [width, 84],
    passive: true,
    children: {
      plate: image("common/hollow", [0, 0, width, 84]),
      icon: loader([10, 10, 64, 64]),
      nameTxt: text([84, 8, width - 150, 32], { size: "label", ...strong }),
      lvTxt: text([width - 74, 8, 62, 32], { size: "note", align: "right", ...strong }),
      descTxt: text([84, 42, width - 94, 32], {
        size: "note",
        color: "#cfe0ff",
        fit: "shrink",
        valign: "middle",
      }),
    },
  });
/**
 * As wide as the content of a dialog of 560: 560 - 2 * 28 = 504.
 */
export const SkillLine = skill(504);
/** The same for two side by side. */
export const SkillCard = skill(246);

/**
 * The list does not scroll, so the box has to hold all lines. Two columns need 2 * 246 + 12 = 504
 * in width, and two rows need 2 * 40 + 8 = 88 in height.
 */
const attributes = (box: Box, columns: number) =>
  list(box, {
    item: "Medal/AttributeLine",
    flow: "grid",
    columns,
    gap: [12, 8],
    scroll: "none",
    select: "none",
  });
/**
 * The item is an export name without its package: "SkillLine" for a box 504 wide, "SkillCard" for
 * one of 246. A height of 176 holds two of them, 2 * 84 + 8, and the list does not scroll to a
 * third.
 */
const skills = (box: Box, item: string) =>
  list(box, { item: `Medal/${item}`, gap: [0, 8], scroll: "none", select: "none" });

// Windows

const [left, middle, right] = row([28, 500, 504, 72], ["*", "*", "*"], 12);

/**
 * The three places for buttons are 160 wide and start at 28, 200 and 372. A free medal shows
 * refine, remake and wear in that order. A worn one shows unload and replace, and since replace
 * takes the middle, the page "worn" moves btnRemake to 372. A foreign medal shows no buttons. The
 * skill controller is separate and swaps the skill list for the line that says there are none.
 */
export const MedalDetailView = component({
  size: [560, 606],
  controllers: { type: ["worn", "free", "foreign"], skill: ["none", "some"] },
  children: {
    frame: framed(560, 606, "勋章"),
    medalItem: part("common/ItemCell", [40, 94, 104, 104]),
    nameTxt: text([164, 104, 340, 44], { size: "button", ...strong }),
    hintTxt: text([164, 148, 340, 34], {
      text: "佩戴后英雄获得以下属性",
      size: "note",
      color: "#9fb4d6",
      valign: "middle",
    }),
    attrList: attributes([28, 216, 504, 88], 2),
    skillList: skills([28, 312, 504, 176], "SkillLine"),
    noSkillTxt: text([28, 330, 504, 60], {
      text: "没有附带技能",
      size: "label",
      color: "#7f8ca8",
      align: "center",
      valign: "middle",
    }),
    btnUnload: button("common/BlueButton", left!, { title: "卸下", ...small }),
    btnReplace: button("common/BlueButton", middle!, { title: "更换", ...small }),
    btnCompose: button("common/BlueButton", left!, { title: "精炼", ...small }),
    btnRemake: button("common/BlueButton", middle!, { title: "重铸", ...small }),
    btnConfirm: button("common/GoldButton", right!, { title: "佩戴", ...small }),
  },
  show: {
    skillList: { skill: ["some"] },
    noSkillTxt: { skill: ["none"] },
    btnUnload: { type: ["worn"] },
    btnReplace: { type: ["worn"] },
    btnCompose: { type: ["free"] },
    btnRemake: { type: ["worn", "free"] },
    btnConfirm: { type: ["free"] },
  },
  pages: { type: { worn: { btnRemake: { x: right![0] } } } },
});

/**
 * The list lies exactly on its hollow plate, which stays visible when the empty page takes the
 * place of the list. That page is 560 wide and starts at 10, so it is centred in the 580 of the
 * dialog.
 */
export const MedalSelectView = component({
  size: [580, 620],
  tallAs: ["list", "empty"],
  controllers: { type: ["some", "none"] },
  children: {
    frame: framed(580, 620, "选择勋章"),
    hollow: image("common/hollow", [28, 96, 524, 490]),
    list: list([28, 96, 524, 490], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [20, 18],
      margin: [24, 20, 20, 20],
      select: "none",
    }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [10, 96, 560, 400], {
      title: "没有合适的勋章，探索路上的勋章在等你",
      icon: "Medal/noMedal",
      inside: { btnGoto: { text: "前往探索" } },
    }),
  },
  show: { list: { type: ["some"] }, empty: { type: ["none"] } },
});

/**
 * Only x and width matter here, so y and height are 0 until half() fills them in. The columns are
 * 246 wide and start at 28 and 286, which fits AttributeLine and SkillCard.
 */
const [now, next] = row([28, 0, 504, 0], ["*", "*"], 12);
/**
 * Keeps the column of a place and sets its own y and height, so that the old and the new values
 * stand level with each other.
 */
const half = (place: Box, y: number, height: number): Box => [place[0], y, place[2], height];
const heading = (place: Box, words: string) =>
  text(half(place, 216, 34), { text: words, size: "label", align: "center", ...strong });
/**
 * Two places of 228, starting at 40 and 292.
 */
const [saveBox, remakeBox] = row([40, 706, 480, 76], ["*", "*"], 24);

/**
 * Compares the current medal on the left with the result on the right. Until remaked is "yes", one
 * plate covers the right column from 256 to 628, the same span as the attribute list (184), a
 * space of 12 and the skill list (176). The save button is hidden then, and btnRemake moves to
 * 166, the middle of the dialog: (560 - 228) / 2. The skill controller hides only the current
 * skills; the new ones depend on remaked alone.
 */
export const MedalRemakeView = component({
  size: [560, 820],
  controllers: { skill: ["none", "some"], remaked: ["no", "yes"] },
  children: {
    frame: framed(560, 820, "勋章重铸"),
    medalItem: part("common/ItemCell", [40, 94, 104, 104]),
    nameTxt: text([164, 104, 230, 44], { size: "button", ...strong }),
    hintTxt: text([164, 148, 370, 34], {
      text: "重新随机属性和技能，满意再保存",
      size: "note",
      color: "#9fb4d6",
      valign: "middle",
    }),
    btnView: button("common/BlueButton", [402, 88, 130, 62], {
      title: "技能预览",
      inside: { title: { size: "label" } },
    }),
    nowTxt: heading(now!, "当前"),
    nextTxt: heading(next!, "重铸后"),
    attrList: attributes(half(now!, 256, 184), 1),
    newAttrList: attributes(half(next!, 256, 184), 1),
    skillList: skills(half(now!, 452, 176), "SkillCard"),
    newSkillList: skills(half(next!, 452, 176), "SkillCard"),
    unknown: image("common/hollow", half(next!, 256, 372)),
    unknownTxt: text(half(next!, 256, 372), {
      text: "重铸一次，\n新的属性会出现在这里",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      lineSpacing: 6,
    }),
    cost0: part<typeof CostLabel>("common/CostLabel", [148, 652, 130, 40]),
    cost1: part<typeof CostLabel>("common/CostLabel", [308, 652, 130, 40]),
    btnSave: button("common/BlueButton", saveBox!, { title: "保存" }),
    btnRemake: button("common/GoldButton", remakeBox!, { title: "重铸" }),
  },
  show: {
    skillList: { skill: ["some"] },
    newAttrList: { remaked: ["yes"] },
    newSkillList: { remaked: ["yes"] },
    unknown: { remaked: ["no"] },
    unknownTxt: { remaked: ["no"] },
    btnSave: { remaked: ["yes"] },
  },
  pages: { remaked: { no: { btnRemake: { x: 166 } } } },
});

/**
 * Unlike the other skill lists, this one does not turn scrolling off. Its 650 hold seven lines (7
 * * 84 + 6 * 8 = 636), and a preview may be longer.
 */
export const MedalRemakeSkillsView = component({
  size: [560, 780],
  children: {
    frame: framed(560, 780, "技能预览"),
    list: list([28, 96, 504, 650], { item: "Medal/SkillLine", gap: [0, 8], select: "none" }),
  },
});

/**
 * Shows a medal without any buttons. The cell is centred by its x: (420 - 104) / 2 = 158.
 */
export const Medalshowview = component({
  size: [420, 300],
  children: {
    frame: framed(420, 300, "勋章"),
    medalItem: part("common/ItemCell", [158, 96, 104, 104]),
    nameTxt: text([40, 214, 340, 44], { size: "button", align: "center", ...strong }),
  },
});
