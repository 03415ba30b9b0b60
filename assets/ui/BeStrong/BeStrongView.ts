/*
 * Lays out a dialog of recommended lineups, with a list of them above two tabs. The tabs are bound
 * to the `index` controller, which no child's visibility depends on, so both share the one list. A
 * lineup holds a front and a back row of heroes, and its description starts below them, near the
 * foot of the folded row, and appears when unfolded. A hero who is ready gets a plate and a glow
 * that swings between two scales.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { HeroCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

const [width, height] = [600, 1000];
/**
 * Equal to the width of the list in the dialog, so that a row fills it.
 */
const rowWidth = 540;

/** A hero of a lineup. Heroes that the player owns can be highlighted. */
export const BeStrongHeroItem = component({
  size: [104, 104],
  controllers: { type: ["none", "ready", "lit"] },
  children: {
    glow: image("BeStrong/glow", [-16, -16, 136, 136], { pivot: [0.5, 0.5] }),
    card: part<typeof HeroCell>("common/HeroCell", [0, 0, 104, 104]),
    plate: image("common/pillGold", [12, 74, 80, 32]),
    readyTxt: text([12, 74, 80, 28], {
      ...strong,
      text: "点亮",
      size: "label",
      align: "center",
      outline: "#0b1220",
      outlineWidth: 2,
    }),
    lit: image("BeStrong/lit", [64, 60, 44, 44]),
  },
  show: {
    glow: { type: ["ready"] },
    plate: { type: ["ready"] },
    readyTxt: { type: ["ready"] },
    lit: { type: ["lit"] },
  },
  transitions: {
    life: [swing("glow", 900, { scale: 0.9 }, { scale: 1.08 })],
  },
});

/**
 * Without scrolling the boxes must hold every hero: two need 2 * 104 + 8 = 216 of 224, and four
 * need 440 of 448.
 */
const heroes = { item: "BeStrong/BeStrongHeroItem", flow: "row", scroll: "none", select: "none" } as const;
/**
 * As tall as a hero's cell, and given the same y as the list beside it.
 */
const place = (y: number, title: string) =>
  text([18, y, 60, 104], { ...strong, text: title, size: "label", color: "#9fb4d6" });

/** A lineup. When it is unfolded, it shows its description. */
export const BeStrongCampListItem = component({
  size: [rowWidth, 330],
  controllers: { button: ["folded", "unfolded"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, 322], { stick: "height" }),
    titleText: text([20, 10, 420, 48], { ...strong, size: "heading" }),
    unfoldBtn: button("common/UnfoldButton", [464, 10, 60, 62]),
    front: place(76, "前排"),
    frontList: list([84, 76, 224, 104], { ...heroes, gap: [8, 0] }),
    behind: place(198, "后排"),
    behindList: list([84, 198, 448, 104], { ...heroes, gap: [8, 0] }),
    descText: text([20, 318, 500, 120], {
      text: "{value=}",
      variables: true,
      size: "label",
      color: "#d3e0f8",
      fit: "height",
      lineSpacing: 6,
    }),
  },
  show: { descText: { button: ["unfolded"] } },
});

/**
 * The bar lies 42 above the bottom edge, at 958.
 */
const line = height - 42;
/**
 * The tabs reach from 902 to 960 and so overlap the bar by 2, which joins them to it. Either one
 * is (300 - 6) / 2 = 147 wide.
 */
const [recommendBox, allBox] = row([27, line - 56, 300, 58], ["*", "*"], 6);

/** Lineups that the game recommends. */
export const BeStrongView = component({
  size: [width, height],
  controllers: { index: ["recommended", "all"] },
  children: {
    frame: dialogFrame([width, height], "推荐阵容"),
    hint: text([34, 88, 532, 34], {
      ...strong,
      text: "拥有阵容中的英雄后即可点亮，每次点亮都有奖励",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      fit: "shrink",
    }),
    campList: list([30, 128, 540, 756], { item: "BeStrong/BeStrongCampListItem", select: "none" }),
    line: image("common/barSteel", [24, line, width - 48, 6]),
    btnRecommend: button("common/TabButton", recommendBox!, { title: "推荐", tab: ["index", "recommended"] }),
    btnAll: button("common/TabButton", allBox!, { title: "全部阵营", tab: ["index", "all"] }),
  },
});
