/*
 * Lays out the dialogs around the pass: buying several levels, unlocking a track, and the notice
 * of a new level. The larger dialogs embed smaller components by their address, and the box of
 * such a part repeats the size of the component, so change both together. Item grids come from one
 * helper that turns a number of rows into a height: 94 for each row less the last gap of 12, so
 * two rows take 176 and three take 270. In the unlock dialog, `lockType` decides which of two
 * buttons is visible in nearly the same place.
 */
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { GoldDeedButton } from "../common/buttons.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Centered text. A text that spreads this still needs its own size.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * The look of the lines above the item lists. In the levels part, the first grid starts at 38 and
 * ends at 214, which leaves 18 before the second heading at 232. More rows there would mean moving
 * everything below.
 */
const heading = { ...strong, size: "name" } as const;

/** Cells for at least two rows of items. Unused cells are visible as empty places. */
const things = (y: number, rows: number, x = 8) =>
  list([x, y, 484, 94 * rows - 12], {
    item: "common/MiddleCell",
    flow: "grid",
    columns: 5,
    gap: [18, 12],
    select: "none",
    free: "common/freeCell",
  });

// More levels

/** The rewards of the levels on all tracks, no matter which tracks the player has. */
export const WarBreakBuyLevelItem = component({
  size: [500, 464],
  passive: true,
  children: {
    basicTxt: text([8, 0, 480, 32], heading),
    basicList: things(38, 2),
    goldTxt: text([8, 232, 480, 32], heading),
    goldList: things(270, 2),
  },
});

/** The player buys several levels at once. */
export const WarBreakBuyLevelView = component({
  size: [560, 780],
  children: {
    frame: dialogFrame([560, 780]),
    cutBtn: button("common/MinusButton", [116, 96, 60, 62]),
    countPlate: image("common/hollow", [190, 98, 180, 56]),
    countTxt: text([190, 98, 180, 54], {
      ...middle,
      text: "{count=1}级",
      variables: true,
      size: "button",
      color: "#ffd36a",
    }),
    addBtn: button("common/AddButton", [384, 96, 60, 62]),
    goalTxt: text([60, 160, 440, 36], {
      ...middle,
      text: "升至{lv=1}级，可以领取",
      variables: true,
      size: "label",
      color: "#9fb4d6",
    }),
    levels: part<typeof WarBreakBuyLevelItem>("WarBreakView/WarBreakBuyLevelItem", [30, 202, 500, 464]),
    buyBtn: part<typeof GoldDeedButton>("common/GoldDeedButton", [160, 682, 240, 72]),
  },
});

// The tracks

/** Unlocks the advanced track for gold bars or the premium track for money. */
export const WarBreakUnlockView = component({
  size: [580, 734],
  controllers: { lockType: ["gold", "money"] },
  children: {
    frame: dialogFrame([580, 734], "", "GiftFrame"),
    nowTxt: text([48, 88, 480, 40], { ...heading, text: "解锁立得", color: "#ffd36a" }),
    unlockList: list([48, 132, 484, 104], {
      item: "common/ItemCell",
      flow: "row",
      gap: [16, 0],
      scroll: "none",
      select: "none",
    }),
    thenTxt: text([48, 246, 480, 36], {
      ...strong,
      size: "label",
      color: "#3ecf8e",
      fit: "shrink",
    }),
    allTxt: text([48, 290, 480, 40], { ...heading, text: "本季战令全部奖励" }),
    allList: things(336, 3, 48),
    buyBtn: part<typeof GoldDeedButton>("common/GoldDeedButton", [170, 636, 240, 72], { title: "解锁" }),
    moneyBtn: button("common/GoldButton", [160, 636, 260, 72]),
  },
  show: { buyBtn: { lockType: ["gold"] }, moneyBtn: { lockType: ["money"] } },
});

// A new level

/** The new level. The old level stands below it. */
export const WarBreakLevelFrame = component({
  size: [360, 150],
  passive: true,
  children: {
    newTxt: text([20, 8, 150, 64], { ...strong, text: "当前等级", size: "button", align: "right" }),
    oldTxt: text([20, 72, 150, 64], {
      ...strong,
      text: "原来等级",
      size: "heading",
      color: "#9fb4d6",
      align: "right",
    }),
    levelTxt: text([190, 4, 140, 136], { ...strong, size: 48, lineSpacing: 4, color: "#ffd36a" }),
  },
});

/**
 * The notice has no dialog frame. `graph` is a holder without a size at x 320, the middle of the
 * width, so what is put there has to be placed around that point. It does not take taps. The inner
 * frame of 360 by 150 leaves 20 above and below within the plate of 190. In that frame, one text
 * of 136 height stands beside both labels, so the new and the old level have to be two lines of
 * the same text, in that order.
 */
export const WarBreakLevelUpView = component({
  size: [640, 560],
  children: {
    graph: holder([320, 250, 0, 0], { touchable: false }),
    ribbon: image("common/ribbon", [120, 60, 400, 84]),
    title: text([160, 60, 320, 78], { ...middle, text: "战令升级", size: "title", color: "#3a1c00" }),
    plate: image("common/panelGold", [110, 180, 420, 190]),
    levels: part<typeof WarBreakLevelFrame>("WarBreakView/WarBreakLevelFrame", [140, 200, 360, 150]),
    hint: text([0, 420, 640, 34], {
      text: "点击屏幕继续",
      size: "name",
      color: "#b9cbe8",
      align: "center",
    }),
  },
});
