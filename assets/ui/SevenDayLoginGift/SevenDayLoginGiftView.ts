/*
 * Lays out the gifts for eight login days. The first seven are small cells in two centered rows of
 * four and three, and the eighth has the stage above them with the hero, his card and a button.
 * Each cell has its own state, while the controller of the view concerns only the last gift. A
 * cell that is ready changes its card, its day text and its glow, which swells and shrinks around
 * its middle because its pivot lies there.
 */
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { ItemCell } from "../common/cells.ts";
import { cellDot } from "../common/dots.ts";
import { dialogFrame } from "../common/frames.ts";
import type { HeroCard } from "../common/heroCards.ts";
import { strong } from "../common/looks.ts";

const middle = { ...strong, align: "center" } as const;
const [width, height] = [600, 850];
/**
 * "as const" makes this a pair of fixed length, so that spreading it after two zeros gives a
 * complete box of four numbers.
 */
const cell = [132, 206] as const;

/** The gift of a login day. */
export const SevenDayLoginGiftItem = component({
  size: cell,
  controllers: { state: ["ahead", "due", "ready", "taken"] },
  children: {
    card: image("common/card", [0, 0, ...cell]),
    cardGold: image("common/cardGold", [0, 0, ...cell]),
    light: image("common/glow", [-4, 20, 140, 140], { alpha: 0.6, pivot: [0.5, 0.5] }),
    dayTxt: text([4, 8, cell[0] - 8, 30], { ...middle, size: "label", color: "#b9cbe8" }),
    item: part<typeof ItemCell>("common/ItemCell", [14, 42, 104, 104]),
    nameTxt: text([6, 150, cell[0] - 12, 46], { ...middle, size: "note", fit: "shrink" }),
    imgRed: cellDot(cell[0]),
  },
  show: {
    card: { state: ["ahead", "due", "taken"] },
    cardGold: { state: ["ready"] },
    light: { state: ["ready"] },
  },
  pages: {
    state: {
      ahead: { item: { alpha: 0.75 }, nameTxt: { alpha: 0.75 } },
      ready: { dayTxt: { text: "可领取", color: "#ffd36a" } },
      taken: { nameTxt: { alpha: 0.5 } },
    },
  },
  transitions: {
    life: [swing("light", 1300, { scale: 0.85 }, { scale: 1.1 })],
  },
});

/**
 * Four cells need the narrow gap: 4 × 132 + 3 × 9 = 555 of 556, whereas gaps of 20 would need 588.
 * Three cells with gaps of 20 take 436 and are centered. The rows do not scroll, so a fifth cell
 * would have no room.
 */
const days = (top: number, count: number) =>
  list([22, top, 556, cell[1] + 2], {
    item: "SevenDayLoginGift/SevenDayLoginGiftItem",
    flow: "row",
    scroll: "none",
    select: "none",
    align: "center",
    gap: [count > 3 ? 9 : 20, 0],
  });
/**
 * Both buttons use the box "action". The "show" below gives each state of the hero exactly one of
 * them, and a new state must keep to that.
 */
const [beside, action] = [250, [250, 268, 190, 72]] as const;

/** Eight login days with a gift each. The last gift are the pieces of a hero. */
export const SevenDayLoginGiftView = component({
  size: [width, height],
  controllers: { hero: ["ahead", "ready", "taken"] },
  children: {
    frame: dialogFrame([width, height], "八日登陆", "GiftFrame"),
    stage: image("SevenDayLoginGift/stage", [22, 90, 556, 270]),
    light: image("common/glow", [22, 90, 230, 270], { alpha: 0.8 }),
    heroCell: part<typeof HeroCard>("common/HeroCard", [50, 104, 160, 214], { scale: 1.13 }),
    got: image("common/got", [98, 184, 84, 84]),
    titleTxt: text([beside, 112, 320, 50], {
      ...strong,
      text: "累计登录8天",
      size: "title",
      color: "#ffe6a3",
    }),
    heroTxt: text([beside, 164, 200, 40], { ...strong, size: "heading", fit: "shrink" }),
    countTxt: text([beside, 208, 320, 34], { ...strong, size: "label", color: "#f0d9c8" }),
    heroGraph: holder([506, 342, 0, 0], { touchable: false }),
    heroBtn: button("common/BlueButton", action, { title: "查看英雄" }),
    claimBtn: button("common/GoldButton", action, { title: "领取碎片" }),
    list1: days(376, 4),
    list2: days(594, 3),
  },
  show: {
    got: { hero: ["taken"] },
    heroBtn: { hero: ["ahead", "taken"] },
    claimBtn: { hero: ["ready"] },
  },
});
