/*
 * Supplies the pieces that the exploration screen and its dialogs create by path. Most states are
 * switched by a controller: a ready `RewardFlag` glows and gets its red dot, a locked `TaskButton`
 * loses its bar and turns pale, and a claimed `StageAwardRow` shows a text in place of its button.
 * `LevelTips` runs on time instead: `t0` brings it in until 200, leaves it standing, and fades it
 * out from 2400 to 2700, so it ends transparent. The list in `AwardBar` has room for four cells,
 * each 56 with a gap of 2.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { SmallCell } from "../common/cells.ts";
import type { GoldBar } from "../common/values.ts";
import { redDot } from "../common/dots.ts";

/**
 * `as const` keeps `"middle"` a literal type. Without it the value would widen to `string`, which
 * no longer fits an option that accepts only certain words.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** The next reward for cleared stages, and the number of stages until then. */
export const AwardBar = component({
  size: [372, 68],
  children: {
    plate: image("common/hollow", [0, 0, 372, 68]),
    lblProgress: text([8, 4, 122, 60], { ...strong, size: "label", color: "#ffe6a3", fit: "shrink" }),
    listReward: list([136, 6, 4 * 58, 56], {
      item: "common/SmallCell",
      flow: "row",
      gap: [2, 0],
      scroll: "none",
      select: "none",
    }),
    imgRed: redDot(370),
  },
});

/** The next rare reward for a stage. */
export const RewardFlag = component({
  size: [236, 68],
  controllers: { c1: ["waiting", "ready"] },
  children: {
    plate: image("common/hollow", [0, 0, 236, 68]),
    glow: image("common/cardGold", [0, 0, 236, 68]),
    frame: part<typeof SmallCell>("common/SmallCell", [6, 6, 56, 56]),
    descTxt: text([68, 4, 162, 32], {
      ...strong,
      size: "note",
      text: "{v1}关 {v2}",
      variables: true,
      fit: "shrink",
    }),
    progress: part<typeof GoldBar>("common/GoldBar", [68, 38, 158, 22]),
    imgRed: image("common/redDot", [216, -8, 26, 28]),
  },
  show: { glow: { c1: ["ready"] }, imgRed: { c1: ["ready"] } },
});

/**
 * Makes one number of a comparison. Both numbers have a variable called `value`, but each belongs
 * to its own text, so code sets them one by one. Only the box and the colour differ.
 */
const change = (box: Box, color: string) =>
  text(box, { ...strong, size: "heading", text: "{value}", variables: true, align: "center", color });

/**
 * The old value is white and the new one green. A height of 44 and the list's gap of 2 make steps
 * of 46, so four rows fit the 4 × 46 of `LevelTips`, which does not scroll. The row has no icon of
 * its own, so its place in the list decides which currency it seems to describe: fill the list in
 * the order of the icons there.
 */
export const LevelTipsRow = component({
  size: [380, 44],
  passive: true,
  children: {
    value1: change([32, 0, 140, 44], "#ffffff"),
    arrow: image("common/arrow", [178, 10, 24, 24]),
    value2: change([212, 0, 150, 44], "#3ecf8e"),
  },
});

/**
 * Puts an icon beside a row of the list, which starts at y 98. The icon is 12 lower than the row
 * is high, hence 98 + 6 = 104 for the first. Row 2 gives 104 + 92 = 196, centred on the list row
 * from 190 to 234. If the row height or the gap changes, the 46 must change too. The currencies
 * come in the same order as on the main screen.
 */
const incomeIcon = (row: number, currency: number) =>
  loader([46, 104 + 46 * row, 32, 32], { url: `money${currency}_png` });

/** After a victory, shows how much the income of the land has grown. */
export const LevelTips = component({
  size: [440, 300],
  passive: true,
  children: {
    panel: image("common/panelGold", [0, 0, 440, 306]),
    head: text([20, 16, 400, 34], {
      ...strong,
      size: "name",
      text: "挂机收益提升",
      align: "center",
    }),
    title: text([20, 48, 400, 40], { ...strong, size: "button", align: "center" }),
    list: list([30, 98, 380, 4 * 46], {
      item: "ExplorationView/LevelTipsRow",
      gap: [0, 2],
      scroll: "none",
      select: "none",
    }),
    icon0: incomeIcon(0, 1004),
    icon1: incomeIcon(1, 1014),
    icon2: incomeIcon(2, 1002),
    icon3: incomeIcon(3, 1015),
  },
  transitions: {
    t0: [
      { for: 200, from: { scale: 0.7, alpha: 0 }, to: { scale: 1, alpha: 1 }, ease: "backOut" },
      { at: 2400, for: 300, from: { alpha: 1 }, to: { alpha: 0 } },
    ],
  },
});

/** The bounty points for the tavern. The bar on the button fills up. */
export const TaskButton = progressComponent({
  size: [86, 96],
  controllers: { lock: ["open", "locked"] },
  children: {
    plate: image("common/sign", [11, 0, 64, 66]),
    icon: image("ExplorationView/tavern", [21, 9, 44, 44]),
    name: text([-4, 56, 94, 24], { ...strong, size: "note", text: "情报", align: "center" }),
    track: image("common/barTrack", [11, 80, 64, 14]),
    bar: image("common/barGold", [13, 82, 60, 10]),
    lockSign: image("common/lock", [50, 32, 28, 28]),
    imgRed: image("common/redDot", [60, -4, 26, 28], { visible: false }),
  },
  show: { track: { lock: ["open"] }, bar: { lock: ["open"] }, lockSign: { lock: ["locked"] } },
  pages: {
    lock: { locked: { plate: { color: "#8e9ab8" }, icon: { alpha: 0.45 }, name: { color: "#9fb4d6" } } },
  },
});

/** A row of the rewards for stages. */
export const StageAwardRow = component({
  size: [520, 176],
  controllers: { cGeted: ["open", "claimed"] },
  children: {
    card: image("common/card", [0, 0, 520, 172]),
    title: text([20, 8, 260, 38], { ...strong, size: "name" }),
    count: text([290, 8, 210, 38], { ...strong, size: "label", align: "right", color: "#b9cbe8" }),
    listReward: list([18, 64, 360, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    btnGet: button("common/GoldButton", [388, 74, 116, 64], {
      title: "领取",
      inside: { title: { size: "heading" } },
    }),
    got: text([388, 84, 116, 44], {
      ...strong,
      text: "已领取",
      size: "name",
      color: "#3ecf8e",
      align: "center",
    }),
  },
  show: { btnGet: { cGeted: ["open"] }, got: { cGeted: ["claimed"] } },
});

/** A tap collects everything that has piled up. */
export const BoxButton = buttonComponent({
  size: [240, 170],
  children: { imgRed: image("common/redDot", [176, 40, 26, 28], { visible: false }) },
});
