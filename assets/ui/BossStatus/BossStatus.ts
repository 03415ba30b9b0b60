/*
 * Lays out the bar of a boss fight and two dialogs that explain the boss's skills and effects. The
 * bar stacks its parts: the shield has exactly the box of the health bar and is translucent, so
 * the health shows through, and the health text lies over both. Moving one of these three means
 * moving the others. The dialogs take their height from their lists, whose rows are named by
 * string paths.
 */
import {
  component,
  image,
  labelComponent,
  list,
  loader,
  part,
  progressComponent,
  shape,
  text,
} from "#kit/layout/layout.ts";
import type { SkillCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * A text that needs another value has to write it after the spread, as the skill description does
 * with its "top" alignment.
 */
const small = { size: "label", color: "#b9cbe8", valign: "middle" } as const;
/**
 * Brings its own size, so the names in both kinds of rows match.
 */
const strong = { size: "heading", bold: true, valign: "middle" } as const;

/**
 * The fill is 3 narrower than the track on either side: 3 + 350 + 3 = 356.
 */
export const BloodBar = progressComponent({
  size: [356, 28],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 356, 28]),
    bar: image("common/barRed", [3, 4, 350, 19]),
  },
});

/** The shield. It covers the health bar and is as wide as the part that it protects. */
export const ShieldBar = progressComponent({
  size: [356, 28],
  passive: true,
  children: {
    bar: image("BossStatus/shield", [1, 4, 354, 19], { alpha: 0.55 }),
  },
});

/**
 * Keeps the width and side insets of the health bar, so the two line up. It starts at 40, 4 below
 * that bar's end.
 */
export const AngryBar = progressComponent({
  size: [356, 14],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 356, 14]),
    bar: image("common/barBlue", [3, 3, 350, 7]),
  },
});

/**
 * The title overlaps the icon's lower right corner. The list of effects is 356 wide and does not
 * scroll: nine icons take 9 * 34 + 8 * 4 = 338, and a tenth would not fit.
 */
export const BuffIcon = labelComponent({
  size: [34, 32],
  passive: true,
  children: {
    icon: loader([0, 0, 30, 30]),
    title: text([12, 13, 22, 20], { size: 16, bold: true, outline: "#0b1220", align: "right" }),
  },
});

/** The bar at the top of a fight against a boss. */
export const BossStatusView = component({
  size: [470, 96],
  passive: true,
  children: {
    plate: image("BossStatus/plate", [0, 0, 470, 96]),
    face: image("BossStatus/face", [6, 5, 82, 82]),
    bossIcon: loader([11, 9, 72, 72], { touchable: true }),
    progressBlood: part<typeof BloodBar>("BossStatus/BloodBar", [98, 8, 356, 28]),
    progressShield: part<typeof ShieldBar>("BossStatus/ShieldBar", [98, 8, 356, 28]),
    progressBloodTitle: text([98, 7, 356, 28], {
      size: "note",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
    progressAngry: part<typeof AngryBar>("BossStatus/AngryBar", [98, 40, 356, 14]),
    listBuffer: list([98, 56, 356, 32], {
      item: "BossStatus/BuffIcon",
      flow: "row",
      gap: [4, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

// The boss's skills and effects

const rule = (y: number) => shape([12, y, 496, 2], { color: "#46639a", colorAlpha: 0.5, stick: "bottom" });

/**
 * The description is fitted by height, and the rule sticks to the bottom, so the line stays below
 * the text in a taller row.
 */
export const SkillRow = component({
  size: [520, 116],
  passive: true,
  children: {
    skillItem: part<typeof SkillCell>("common/SkillCell", [12, 12, 88, 88]),
    kind: text([426, 8, 80, 34], { ...small, color: "#9fb4d6", align: "right" }),
    skillName: text([116, 8, 300, 34], { ...strong }),
    skillDesc: text([116, 44, 390, 62], { ...small, fit: "height", lineSpacing: 4, valign: "top" }),
    rule: rule(113),
  },
});

/**
 * The list ends at 862, which leaves 16 above the note. The note sticks to the bottom because the
 * window's height follows the list.
 */
export const AllSkillTipsView = component({
  size: [560, 960],
  tallAs: ["skillList"],
  children: {
    frame: dialogFrame([560, 960], "首领技能"),
    skillList: list([20, 88, 520, 774], { item: "BossStatus/SkillRow", select: "none" }),
    desc: text([34, 878, 492, 60], {
      ...small,
      color: "#ffe6a3",
      align: "center",
      lineSpacing: 4,
      stick: "bottom",
    }),
  },
});

/**
 * Here the description shrinks to fit its box, unlike that of a skill, so the row can keep its
 * height.
 */
export const BuffRow = component({
  size: [520, 92],
  passive: true,
  children: {
    buffIcon: loader([20, 16, 56, 56]),
    buffName: text([96, 8, 200, 34], { ...strong }),
    cycleDesc: text([300, 8, 206, 34], { ...small, align: "right" }),
    buffDesc: text([96, 44, 410, 36], { ...small, fit: "shrink" }),
    rule: rule(89),
  },
});

/**
 * Without a note at the bottom, the list can reach down to 928.
 */
export const BufferTipsView = component({
  size: [560, 960],
  tallAs: ["bufferList"],
  children: {
    frame: dialogFrame([560, 960], "状态效果"),
    bufferList: list([20, 88, 520, 840], { item: "BossStatus/BuffRow", select: "none" }),
  },
});
