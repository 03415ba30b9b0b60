/*
 * Lays out the dialogs that explain a fight: the fighters of both sides with their effects, a list
 * of effects with descriptions, and the bonuses of a side. Each dialog combines a titled frame
 * with texts and lists, and a list names its row component by a path string. The rows are as wide
 * as their lists, so a new width has to be set in both.
 */
import {
  buttonComponent,
  component,
  image,
  labelComponent,
  list,
  loader,
  part,
  shape,
  text,
} from "#kit/layout/layout.ts";
import type { HeroCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";

/** The effects on each fighter and on the whole side. */

const small = { size: "label", color: "#b9cbe8", valign: "middle" } as const;
/**
 * Sets no colour. Rows that need another size or colour put that key after the spread, as
 * KingBonusRow does with "name".
 */
const strong = { size: "heading", bold: true, valign: "middle" } as const;

/**
 * Takes the same width and height as the dialog that uses it. Change both, or the frame no longer
 * matches its content.
 */
const frame = (width: number, height: number, title: string) => dialogFrame([width, height], title);

/**
 * Eight signs fill the grid of a FighterRow: four take 4 * 40 + 3 * 2 = 166 of 168 units across,
 * and two rows take all 82 in height. That list does not scroll.
 */
export const BuffSign = labelComponent({
  size: [40, 40],
  passive: true,
  children: {
    icon: loader([0, 0, 36, 36]),
    title: text([14, 18, 26, 22], { size: "note", bold: true, outline: "#0b1220", align: "right" }),
  },
});

/** A fighter with its effects. It turns grey when it falls. */
export const FighterRow = buttonComponent({
  size: [276, 100],
  controllers: { cDied: ["stands", "fallen"] },
  children: {
    plate: image("common/hollow", [0, 0, 276, 96]),
    face: part<typeof HeroCell>("common/HeroCell", [10, 8, 104, 104], { scale: 0.76, touchable: false }),
    list: list([102, 8, 168, 82], {
      item: "FightView/BuffSign",
      flow: "grid",
      columns: 4,
      gap: [2, 2],
      scroll: "none",
      select: "none",
      touchable: false,
    }),
    fallen: text([8, 30, 84, 36], {
      text: "阵亡",
      ...strong,
      color: "#ff8a7c",
      outline: "#0b1220",
      align: "center",
    }),
  },
  show: { fallen: { cDied: ["fallen"] } },
  pages: { cDied: { fallen: { face: { grayed: true, alpha: 0.7 } } } },
});

/**
 * The column ends at 128 + 612 = 740, just above the hint at 746. With 104 units per row and gap,
 * five rows are fully visible and a sixth is cut slightly.
 */
const side = (x: number) =>
  list([x, 128, 276, 612], { item: "FightView/FighterRow", gap: [0, 4], select: "none" });
const name = (x: number, words: string, color: string) =>
  text([x, 88, 276, 36], { text: words, ...strong, color, align: "center" });

/**
 * The columns span 20 to 296 and 304 to 580, which leaves equal margins of 20.
 */
export const FightDetailView = component({
  size: [600, 800],
  children: {
    frame: frame(600, 800, "战斗状态"),
    self: name(20, "我方", "#8fd0ff"),
    enemy: name(304, "敌方", "#ffab9f"),
    list_self: side(20),
    list_enemy: side(304),
    hint: text([20, 746, 560, 32], { text: "点击英雄可以查看状态效果", ...small, align: "center" }),
  },
});

/**
 * Insets the line by 12 on both sides, so a row of 520 gets a line of 496.
 */
const rule = (width: number, y: number) =>
  shape([12, y, width - 24, 2], { color: "#46639a", colorAlpha: 0.5 });

export const BuffDetailRow = component({
  size: [520, 92],
  passive: true,
  children: {
    icon: loader([18, 16, 56, 56]),
    lblName: text([94, 8, 220, 34], { ...strong }),
    lblCount: text([316, 8, 190, 34], { ...small, align: "right" }),
    lblDesc: text([94, 44, 412, 36], { ...small, fit: "shrink" }),
    rule: rule(520, 89),
  },
});

/**
 * "tallAs" refers to the list by its key, so rename them together.
 */
export const FightBufDetailView = component({
  size: [560, 960],
  tallAs: ["list_bufDetail"],
  children: {
    frame: frame(560, 960, "状态效果"),
    list_bufDetail: list([20, 88, 520, 840], { item: "FightView/BuffDetailRow", select: "none" }),
  },
});

export const BonusRow = component({
  size: [440, 46],
  passive: true,
  children: {
    title: text([20, 0, 240, 46], { ...small, size: "name" }),
    value: text([260, 0, 160, 46], { ...strong, color: "#3ecf8e", align: "right" }),
    rule: rule(440, 44),
  },
});

/**
 * Two rows of 46 fit into the 96 units, and the list does not scroll.
 */
const bonuses = (y: number) =>
  list([40, y, 440, 96], { item: "FightView/BonusRow", scroll: "none", select: "none" });
const heading = (y: number, words: string) => text([40, y, 440, 40], { text: words, ...strong });

/**
 * The text "none" lies over list3 and starts hidden. It is meant for an empty list, otherwise the
 * two overlap.
 */
export const FightPlusDetailView = component({
  size: [520, 450],
  children: {
    frame: frame(520, 450, "全队加成"),
    weapon: heading(90, "超级武器加成"),
    list1: bonuses(132),
    throne: heading(246, "王座加成"),
    list3: bonuses(288),
    none: text([40, 296, 440, 50], { text: "登上王座后获得加成", ...small, visible: false }),
  },
});

export const KingBonusRow = component({
  size: [500, 52],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 500, 50]),
    title: text([16, 0, 220, 48], { ...strong, size: "name" }),
    value: text([240, 0, 246, 48], { ...strong, size: "name", align: "right" }),
  },
});

/** The bonuses that the army souls give to a player's whole side, depending on their power. */
export const KingBattleBonusTips = component({
  size: [560, 600],
  children: {
    frame: frame(560, 600, "王者之力"),
    hint: text([30, 84, 500, 50], { text: "军魂战力越高，战斗中的加成越多", ...small, align: "center" }),
    bonusList: list([30, 138, 500, 430], {
      item: "FightView/KingBonusRow",
      gap: [0, 8],
      select: "none",
    }),
  },
});
