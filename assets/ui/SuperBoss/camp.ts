/*
 * Lays out two dialogs about hired heroes. In the first, the player selects one of the offered
 * heroes in the upper grid, refreshes the offers or hires, and sees the heroes he already has in
 * the lower list. In the second, he gives a suit to one of them or declines it. Both show the
 * hired heroes through the same list and the same row, so a change to HiredHero affects both.
 */
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { HeroCell, ItemFrame } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";
import type { HeroCard } from "../common/heroCards.ts";
import { strong } from "../common/looks.ts";

/** The camp where the player hires heroes for a day and chooses their suits. */

const label = { size: "label", valign: "middle", color: "#b9cbe8" } as const;

/** Shows the details of a hero. */
export const LookButton = buttonComponent({
  size: [60, 60],
  children: {
    plate: image("common/sign", [8, 4, 46, 48]),
    sign: image("common/search", [17, 13, 28, 28]),
  },
});

/**
 * Shrinks the 160 by 214 card to about 131 by 175, which fills the cell of 132 by 176. A new scale
 * needs a new cell size and a new frame for the selection.
 */
const card = 0.82;

/**
 * The card ignores touches, so that a tap on it counts for the whole cell and selects the hero.
 * The look button keeps its own taps. Four cells with gaps of 8 take 552 of the 564 pixels in the
 * grid. Two rows take 362 of 370, and the grid does not scroll, so a third row would have no room.
 */
export const OfferedHero = buttonComponent({
  size: [132, 176],
  controllers: { button: ["up", "selected"] },
  children: {
    hero: part<typeof HeroCard>("common/HeroCard", [0, 0, 160, 214], { scale: card, touchable: false }),
    chosen: image("common/chosen", [-7, -7, 146, 190]),
    lookBtn: part<typeof LookButton>("SuperBoss/LookButton", [74, -4, 60, 60]),
  },
  show: { chosen: { button: ["selected"] } },
});

/** The suit of a hired hero. */
export const SuitButton = buttonComponent({
  size: [144, 60],
  children: {
    plate: image("common/buttonSteel", [0, 0, 144, 60]),
    title: text([8, 3, 128, 28], { ...strong, size: "note", align: "center", fit: "shrink" }),
    num: text([8, 27, 128, 22], { ...label, size: "note", align: "center" }),
  },
});

/** A hired hero with the possible actions. */
export const HiredHero = component({
  size: [556, 92],
  controllers: { suit: ["worn", "none"] },
  children: {
    card: image("common/card", [0, 0, 556, 90]),
    hero: part<typeof HeroCell>("common/HeroCell", [10, 8, 104, 104], { scale: 0.7 }),
    starTxt: text([96, 10, 70, 32], { ...strong, size: "name" }),
    powerTxt: text([96, 46, 170, 30], { ...label, fit: "shrink" }),
    bloodBtn: part<typeof SuitButton>("SuperBoss/SuitButton", [264, 15, 144, 60]),
    noSuit: text([264, 15, 144, 56], { ...label, text: "未装备血脉", size: "note", align: "center" }),
    deedBtn: button("common/BlueButton", [420, 14, 122, 64], { inside: { title: { size: "name" } } }),
  },
  show: { bloodBtn: { suit: ["worn"] }, noSuit: { suit: ["none"] } },
});

/**
 * The boxes must be 556 wide, like a row. With the gap, a row takes 100 pixels, so a box of 314
 * shows three whole rows and one of 400 shows four.
 */
const hiredHeroes = (box: Box) =>
  list(box, { item: "SuperBoss/HiredHero", free: "common/freeCell", gap: [0, 8], select: "none" });

/**
 * The free text and the cost share one box, and isFree shows exactly one of them. The c1
 * controller only adds the note about the empty camp. It does not hide the list, over whose middle
 * the note lies.
 */
export const SuperBossBuyView = component({
  size: [612, 980],
  controllers: { c1: ["some", "nobody"], isFree: ["no", "yes"] },
  children: {
    frame: dialogFrame([612, 980], "佣兵营地"),
    helpBtn: button("common/HelpButton", [18, 22, 60, 62]),
    timeTxt: text([28, 90, 556, 32], { ...label, align: "center", rich: true }),
    buyList: list([28, 126, 564, 370], {
      item: "SuperBoss/OfferedHero",
      free: "common/freeCell",
      flow: "grid",
      columns: 4,
      gap: [8, 10],
      margin: [6, 8, 0, 8],
      scroll: "none",
      select: "single",
    }),
    tipsTxt: text([60, 270, 492, 60], { ...label, size: "name", align: "center" }),
    freeTxt: text([32, 520, 132, 40], label),
    labelCost: part<typeof CostLabel>("common/CostLabel", [32, 520, 132, 40]),
    refreshBtn: button("common/BlueButton", [172, 504, 180, 72], { title: "刷新" }),
    chooseBtn: button("common/GoldButton", [364, 504, 220, 72], { title: "雇佣" }),
    line: image("common/barSteel", [28, 588, 556, 4]),
    hasTxt: text([32, 598, 250, 36], { ...label, rich: true }),
    starsTxt: text([300, 598, 284, 36], { ...label, rich: true, align: "right" }),
    herosList: hiredHeroes([28, 638, 556, 314]),
    nobody: text([60, 765, 492, 60], {
      ...label,
      text: "营地里还没有人，先雇几名英雄吧",
      size: "name",
      align: "center",
    }),
  },
  show: {
    freeTxt: { isFree: ["yes"] },
    labelCost: { isFree: ["no"] },
    nobody: { c1: ["nobody"] },
  },
});

/**
 * The description spreads the label style first and then sets its own valign, so its text starts
 * at the top instead of the middle. The list selects nothing, so the choice of a hero has to come
 * from a button in his row.
 */
export const SuperBossBloodView = component({
  size: [612, 800],
  children: {
    frame: dialogFrame([612, 800], "血脉套装", "GiftFrame"),
    plate: image("common/hollow", [28, 98, 556, 132]),
    item: part<typeof ItemFrame>("common/ItemFrame", [44, 112, 104, 104]),
    suitName: text([166, 108, 400, 38], { ...strong, size: "heading" }),
    desc: text([166, 148, 404, 74], { ...label, lineSpacing: 4, valign: "top", fit: "height" }),
    hint: text([28, 238, 556, 36], { ...label, text: "选择一名佣兵穿上它", align: "center" }),
    cardList: hiredHeroes([28, 278, 556, 400]),
    refuseBtn: button("common/BlueButton", [206, 696, 200, 72], { title: "放弃" }),
  },
});
