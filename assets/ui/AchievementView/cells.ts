/*
 * Defines the tabs and rows that fill the lists of the achievement screen. Two of the rows can
 * show an unlocked look, and they share its elements and the conditions for showing them. The
 * achievement row combines four independent controllers: the kind of look, whether it is unfolded,
 * whether a reward is waiting, and whether it is finished. The text about the next step depends on
 * three of them at once, because it occupies the same space as the look and the claim button.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { tabButton } from "../common/buttons.ts";
import type { TitleBadge } from "../common/heads.ts";
import { taskRow } from "../common/taskRow.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * The task rows are 580 wide and begin at 12 inside an achievement, which leaves 12 on both sides.
 */
const width = 604;

/**
 * The screen places four in a row with gaps of 6, so they take up 4 × 146 + 3 × 6 = 602.
 */
export const AchievementTypeItem = tabButton(146);

/**
 * Keeps the sign, the texts and the bar together in the middle when the plate behind them
 * stretches.
 */
const middle = { stick: "middle" } as const;

/** The player's progress in a tab. On tall pages it is taller. */
export const AchievementProgressItem = component({
  size: [width, 72],
  passive: true,
  children: {
    plate: image("common/card", [0, 0, width, 72], { stick: "height" }),
    sign: loader([14, 10, 50, 50], middle),
    titleText: text([80, 8, 300, 32], { ...strong, ...middle, size: "heading" }),
    countText: text([400, 8, 184, 32], { ...strong, ...middle, size: "name", rich: true, align: "right" }),
    progressBar: part<typeof GoldBar>("common/GoldBar", [80, 42, 504, 18], {
      ...middle,
      inside: { title: { alpha: 0 } },
    }),
  },
});

/** A look that an achievement has unlocked: a title's badge, a head frame or a chat bubble. */
const lookAt = ([x, y]: readonly [x: number, y: number]) => ({
  badge: part<typeof TitleBadge>("common/TitleBadge", [x, y, 188, 64]),
  look: holder([x + 94, y + 32, 0, 0]),
});
/**
 * The keys have to match the names that `lookAt` returns, and a component that uses both needs a
 * controller `type` with these pages. On the page "none" neither element appears.
 */
const lookPages = { badge: { type: ["title"] }, look: { type: ["look"] } } as const;

/** An achievement that has unlocked a look. */
export const GainAchievementItem = component({
  size: [width, 104],
  controllers: { type: ["look", "title", "none"] },
  children: {
    card: image("common/card", [0, 0, width, 100]),
    ...lookAt([14, 18]),
    nameText: text([214, 10, 250, 40], { ...strong, size: "name", fit: "shrink" }),
    descText: text([214, 50, 250, 36], { size: "label", color: "#9fb4d6", fit: "shrink" }),
    wearBtn: button("common/BlueButton", [476, 18, 114, 62], {
      title: "佩戴",
      inside: { title: { size: "name" } },
    }),
  },
  show: lookPages,
});

/**
 * The width equals that of `taskList` in the achievement row. A change of the height also affects
 * `taskHeight`.
 */
export const AchievementTaskItem = taskRow(580, 134);

/**
 * The row height includes a gap of 8 below the card. The task height is one task row of 134 plus
 * the gap of 8 in the list, so two tasks need 2 × 142 - 8 = 276.
 */
const [rowHeight, taskHeight] = [158, 142];
/**
 * Shared by the normal and the golden card, which replace each other when a reward is waiting and
 * therefore have to cover the same area, 150 high. The task list begins at 148, just inside the
 * lower edge, and both cards stretch with the row to stay behind it.
 */
const head: Box = [0, 0, width, rowHeight - 8];

/** An achievement. When it is unfolded, it grows by the height of its tasks. */
export const AchievementItem = component({
  size: [width, rowHeight],
  controllers: {
    type: ["look", "title", "none"],
    button: ["folded", "unfolded"],
    canReceive: ["no", "yes"],
    finish: ["no", "yes"],
  },
  children: {
    card: image("common/card", head, { stick: "height" }),
    cardGold: image("common/cardGold", head, { stick: "height" }),
    nameText: text([22, 8, 330, 44], { ...strong, size: "heading", fit: "shrink" }),
    countText: text([360, 8, 130, 44], { ...strong, size: "heading", align: "right", color: "#9fb4d6" }),
    itemList: list([20, 56, 262, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    nextText: text([204, 60, 300, 72], { size: "label", color: "#b9cbe8", valign: "middle" }),
    ...lookAt([204, 66]),
    openBtn: button("common/UnfoldButton", [522, 44, 60, 62]),
    reciveBtn: button("common/GoldButton", [372, 62, 132, 66], {
      title: "领取",
      inside: { title: { size: "heading" } },
    }),
    done: image("AchievementView/done", [512, 40, 66, 66]),
    taskList: list([12, rowHeight - 10, 580, taskHeight], {
      item: "AchievementView/AchievementTaskItem",
      gap: [0, 8],
      scroll: "none",
      select: "none",
    }),
  },
  show: {
    ...lookPages,
    card: { canReceive: ["no"] },
    cardGold: { canReceive: ["yes"] },
    reciveBtn: { canReceive: ["yes"] },
    nextText: { type: ["none"], canReceive: ["no"], finish: ["no"] },
    openBtn: { finish: ["no"] },
    done: { finish: ["yes"] },
    taskList: { button: ["unfolded"] },
  },
  pages: {
    finish: { yes: { itemList: { alpha: 0.5 }, nameText: { alpha: 0.7 } } },
  },
});
