/*
 * Declares the small pieces of the dungeon's screens: reward boxes, star marks, a wish slot,
 * summon buttons, suit, ranking and chapter rows. A piece with several looks names them as pages
 * of a controller, and its `show` table ties children to those pages, so a single page change
 * swaps pictures that share one place. In the box of a chapter, for example, "short", "ready" and
 * "got" choose between the way button, the claim button and the mark. Other code reaches the
 * pieces by path, such as "HeavenZone/DailyStarItem" in the star dialog, so renaming an export
 * also means changing those strings.
 */
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell, ItemFrame } from "../common/cells.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import type { GoldBar } from "../common/values.ts";

/**
 * The common look of the small texts, spread into their options. Options written after the spread
 * win, which is how the price on a summon button replaces this outline with its own. The `as
 * const` keeps "middle" as a literal type; without it the value would widen to string on its way
 * into the options.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** A box that opens at a number of stars or points. */
export const BaoXiangItem = buttonComponent({
  size: [84, 92],
  controllers: { state: ["short", "ready", "got"] },
  children: {
    glow: image("HeavenZone/boxGlow", [-12, -20, 108, 108]),
    shut: image("HeavenZone/boxShut", [12, 0, 60, 60]),
    ready: image("HeavenZone/boxReady", [7, -6, 70, 70]),
    open: image("HeavenZone/boxTaken", [12, 0, 60, 60]),
    proTxt: text([-8, 62, 100, 28], { ...strong, size: "label", align: "center" }),
    imgRed: image("common/redDot", [62, -8, 26, 28]),
  },
  show: {
    glow: { state: ["ready"] },
    shut: { state: ["short"] },
    ready: { state: ["ready"] },
    open: { state: ["got"] },
    imgRed: { state: ["ready"] },
  },
});

/** Shows whether the player has earned a star. */
export const ConditionStar = component({
  size: [36, 36],
  passive: true,
  controllers: { star: ["no", "yes"] },
  children: {
    no: image("HeavenZone/noStar", [0, 0, 36, 36]),
    yes: image("HeavenZone/star", [0, 0, 36, 36]),
  },
  show: { no: { star: ["no"] }, yes: { star: ["yes"] } },
});

/**
 * Shared by the empty place and the item frame, so the slot does not jump when a wish is set or
 * removed. It is centred in the width of 130: (130 - 104) / 2 = 13. The texts start at 106, two
 * below its lower edge.
 */
const cell: Box = [13, 0, 104, 104];

/** The place for a weapon that the player wishes for. */
export const WishItem = buttonComponent({
  size: [130, 166],
  controllers: { type: ["empty", "wished"] },
  children: {
    place: image("common/emptyCell", cell),
    frame: part<typeof ItemFrame>("common/ItemFrame", cell),
    emptyTxt: text([0, 106, 130, 30], {
      ...strong,
      size: "label",
      text: "许愿",
      color: "#ffb7a8",
      align: "center",
    }),
    labName: text([-4, 106, 138, 28], { ...strong, size: "note", align: "center", fit: "shrink" }),
    labRate: text([-4, 134, 138, 28], {
      ...strong,
      size: "note",
      color: "#3ecf8e",
      align: "center",
      fit: "shrink",
    }),
  },
  show: {
    place: { type: ["empty"] },
    emptyTxt: { type: ["empty"] },
    frame: { type: ["wished"] },
    labName: { type: ["wished"] },
    labRate: { type: ["wished"] },
  },
});

/**
 * Builds a summon button that differs only in plate and colours. The price pill is centred, with
 * 64 free on both sides of its 152. Inside it the icon runs from 70 to 106 and the cost from 106
 * to 210, which leaves 6 at either end, so a wider icon must also move the text. `ink` colours the
 * title alone, while `outline` goes to the cost, after the spread so that it overrides the common
 * one.
 */
const summonButton = (plate: string, ink: string, outline: string) =>
  buttonComponent({
    size: [280, 92],
    children: {
      plate: image(`common/${plate}`, [0, 0, 280, 92], { stick: ["width", "height"] }),
      title: text([0, 8, 280, 36], {
        size: "button",
        bold: true,
        color: ink,
        align: "center",
        valign: "middle",
      }),
      pill: image("common/price", [64, 46, 152, 34]),
      icon: loader([70, 45, 36, 36]),
      cost: text([106, 46, 104, 34], { ...strong, size: "name", outline, align: "center" }),
    },
  });
/**
 * The white title relies on the blue plate for contrast, because it gets no outline; the darker
 * blue surrounds only the cost.
 */
export const SummonOne = summonButton("buttonBlue", "#ffffff", "#1c4a85");
/**
 * Here the ink and the outline are the same dark brown: the title is written in it directly on the
 * gold plate, while the cost on the pill is merely edged with it.
 */
export const SummonTen = summonButton("buttonGold", "#3a1c00", "#3a1c00");

/** The name of a suit, beside its weapons. */
export const SuitNameItem = buttonComponent({
  size: [126, 60],
  controllers: { button: ["up", "selected"] },
  children: {
    off: image("common/buttonSteel", [0, 0, 126, 60]),
    on: image("common/buttonGold", [0, 0, 126, 60]),
    title: text([0, 0, 126, 56], { size: "heading", bold: true, align: "center", valign: "middle" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});

/**
 * Places a weapon cell by its index from 0. The step of 112 is a cell of 104 plus a gap of 8,
 * which gives x = 12, 124, 236 and 348; the last one ends at 452 and leaves the same margin of 12
 * in the card of 464. A fifth cell would fall outside.
 */
const weapon = (index: number) => part<typeof ItemCell>("common/ItemCell", [12 + 112 * index, 48, 104, 104]);

/** The four weapons of a suit at a certain star. */
export const SuitItem = component({
  size: [464, 166],
  children: {
    card: image("common/card", [0, 0, 464, 164]),
    labSuitName: text([18, 6, 120, 38], { ...strong, size: "name" }),
    labBonus: text([142, 6, 306, 38], {
      size: "note",
      color: "#3ecf8e",
      align: "right",
      valign: "middle",
      fit: "shrink",
    }),
    equip1: weapon(0),
    equip2: weapon(1),
    equip3: weapon(2),
    equip4: weapon(3),
  },
});

/** A player in the ranking of the dungeon. */
export const RankRow = component({
  size: [604, 96],
  controllers: { rank: rankPages },
  children: {
    card: image("common/card", [0, 0, 604, 94]),
    ...rankMarks(14, 16),
    face: part("common/FacePanel", [96, 10, 92, 92], { scale: 0.8 }),
    nameText: text([190, 22, 240, 48], { ...strong, size: "heading", fit: "shrink" }),
    star: image("HeavenZone/star", [446, 26, 40, 40]),
    labStar: text([490, 22, 104, 48], { ...strong, size: "button", color: "#ffd36a", fit: "shrink" }),
  },
  show: rankShow,
});

/** A chapter in the list of chapters. */
export const FindCopyItem = component({
  size: [500, 116],
  controllers: { type: ["complete", "open"] },
  children: {
    card: image("common/card", [0, 0, 500, 112]),
    title: text([20, 12, 170, 40], { ...strong, size: "heading" }),
    star: image("HeavenZone/star", [18, 62, 34, 34]),
    progressBar: part<typeof GoldBar>("common/GoldBar", [56, 67, 170, 24]),
    done: image("common/got", [150, 8, 48, 48]),
    rewardBtn: button("common/GoldButton", [240, 24, 118, 64], { title: "奖励" }),
    guideBtn: button("common/BlueButton", [368, 24, 118, 64], { title: "前往" }),
  },
  show: { done: { type: ["complete"] } },
});

/** A box of a chapter: the stars that it needs, its contents, and its button. */
export const DailyStarItem = component({
  size: [500, 200],
  controllers: { type: ["short", "ready", "got"] },
  children: {
    card: image("common/card", [0, 0, 500, 196]),
    star: image("HeavenZone/star", [16, 10, 36, 36]),
    title: text([58, 8, 420, 40], {
      ...strong,
      size: "name",
      text: "集齐{a=10}颗星（{b=0/10}）",
      variables: true,
    }),
    rewardItem: list([14, 62, 330, 112], {
      item: "common/ItemCell",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
    }),
    guideBtn: button("common/BlueButton", [354, 84, 130, 66], { title: "前往" }),
    reciveBtn: button("common/GoldButton", [354, 84, 130, 66], { title: "领取" }),
    got: image("common/got", [386, 84, 64, 64]),
  },
  show: { guideBtn: { type: ["short"] }, reciveBtn: { type: ["ready"] }, got: { type: ["got"] } },
});
