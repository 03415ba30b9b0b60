/*
 * Lays out the page of rewards for raising stars: a strip of heroes with a row of small lights
 * below it, and a list with one row for each star level. A row has three controllers that change
 * independently: `state1` drives the pack and its buttons, `state2` the card behind the row, and
 * `state3` the colour of the aim. So a row can be gold for a free reward still to be taken while
 * its pack is already opened. The strip loops and snaps but refuses touches, so the player does
 * not drag it.
 */
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { MiddleCell } from "../common/cells.ts";
import { claimed, strong } from "../common/looks.ts";

/**
 * For captions. The pack's caption and the hint spread it first and then set their own values,
 * since a later key wins: `giftTxt` is aligned left despite the centring here.
 */
const small = { ...strong, size: "note", color: "#b9cbe8", align: "center" } as const;
/**
 * Adds a dark outline to the bold look, which keeps the hero's name readable over the picture
 * behind it.
 */
const edged = { ...strong, outline: "#0b1220", outlineWidth: 2.5, align: "center" } as const;

/** A reward and its state. */
export const ActivityLstarItem = component({
  size: [82, 82],
  controllers: { c1: ["plain", "ready", "taken"] },
  children: {
    bg: image("common/glow", [-24, -24, 130, 130]),
    frame: part<typeof MiddleCell>("common/MiddleCell", [0, 0, 82, 82]),
    veil: image("common/veil", [0, 0, 82, 82]),
    got: image("common/got", [17, 17, 48, 48]),
    redDot: image("common/redDot", [63, -5, 24, 25]),
  },
  show: {
    bg: { c1: ["ready"] },
    redDot: { c1: ["ready"] },
    veil: { c1: ["taken"] },
    got: { c1: ["taken"] },
  },
});

/** A star that heroes can reach: it brings a free reward and a pack to buy. */
export const Activity401ItemRender = component({
  size: [604, 146],
  controllers: {
    state1: ["sold", "bought", "opened"],
    state2: ["free", "taken", "ahead"],
    state3: ["ahead", "reached"],
  },
  children: {
    card: image("common/card", [0, 0, 604, 142]),
    cardGold: image("common/cardGold", [0, 0, 604, 142]),
    aim: text([8, 10, 116, 28], { ...strong, size: "label", align: "center", fit: "shrink" }),
    frame: part<typeof MiddleCell>("common/MiddleCell", [25, 46, 82, 82]),
    freeTxt: text([126, 10, 92, 28], { ...small, text: "免费" }),
    reward: part<typeof ActivityLstarItem>("ActivityGroup/ActivityLstarItem", [131, 46, 82, 82]),
    line: image("common/barSteel", [230, 20, 3, 104]),
    giftTxt: text([246, 10, 200, 28], { ...small, text: "升星礼包", align: "left" }),
    giftlist: list([244, 42, 200, 92], {
      item: "ActivityGroup/ActivityLstarItem",
      flow: "row",
      gap: [8, 0],
      margin: [2, 4, 0, 0],
      scroll: "none",
      select: "none",
    }),
    btnbuygift: button("common/BlueButton", [452, 52, 138, 68]),
    btnGetgift: button("common/GoldButton", [452, 52, 138, 68], { title: "领取" }),
    opened: text([452, 52, 138, 68], { ...claimed, size: "heading" }),
  },
  show: {
    card: { state2: ["taken", "ahead"] },
    cardGold: { state2: ["free"] },
    btnbuygift: { state1: ["sold"] },
    btnGetgift: { state1: ["bought"] },
    opened: { state1: ["opened"] },
  },
  pages: { state3: { ahead: { aim: { color: "#9fb4d6" } } } },
});

/**
 * One page of the hero strip. Its size equals that of `imglist`, 604 by 306, so exactly one hero
 * fills the strip when it snaps; change both together. The glow is centred, as 122 + 360 + 122 =
 * 604, and the name comes last so that it lies over the hero.
 */
export const ActivityLstarimglistItem = component({
  size: [604, 306],
  passive: true,
  children: {
    light: image("common/glow", [122, 0, 360, 300], { alpha: 0.6 }),
    frame: holder([0, 0, 604, 306]),
    nameTxt: text([152, 264, 300, 40], { ...edged, size: "heading" }),
  },
});

/**
 * One light of the row below the strip. Both bars have the same box and `c1` shows one of them, so
 * switching does not move anything. The bar is inset by 3 on each side, which leaves 6 between
 * neighbours although the list sets no gap.
 */
export const ActivityLstarlightlistItem = component({
  size: [34, 20],
  passive: true,
  controllers: { c1: ["off", "on"] },
  children: {
    off: image("common/barSteel", [3, 6, 28, 8], { alpha: 0.5 }),
    on: image("common/barGold", [3, 6, 28, 8]),
  },
  show: { off: { c1: ["off"] }, on: { c1: ["on"] } },
});

/** Rewards for raising the stars of heroes. Above them stand heroes who are worth it. */
export const ActivLstar = component({
  size: [640, 948],
  passive: true,
  children: {
    imglist: list([18, 0, 604, 306], {
      item: "ActivityGroup/ActivityLstarimglistItem",
      flow: "row",
      loop: true,
      snap: true,
      select: "none",
      touchable: false,
    }),
    hintTxt: text([60, 330, 520, 28], {
      ...small,
      text: "活动期间把英雄升到以下星级，就能领取奖励",
      fit: "shrink",
    }),
    lightlist: list([18, 308, 604, 20], {
      item: "ActivityGroup/ActivityLstarlightlistItem",
      flow: "row",
      align: "center",
      scroll: "none",
      select: "none",
    }),
    itemList: list([18, 362, 604, 580], {
      item: "ActivityGroup/Activity401ItemRender",
      gap: [0, 6],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});
