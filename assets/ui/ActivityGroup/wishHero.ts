/*
 * Lays out the draw page for a wished hero, the shop with packs for it, and two dialogs that show
 * heroes in a grid. On the draw page the `wish` controller decides between the button for making a
 * wish and the group `hero`; children that carry `group: "hero"` come and go with that group, so
 * they need no entry of their own in `show`. The views refer to row and cell components by strings
 * such as `ActivityGroup/WishSkill`, so a renamed export needs its strings changed as well. Both
 * dialogs get their grid from `heroGrid` and differ in the cell they hand to it.
 */
import { inset } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  drift,
  group,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { stars } from "../common/cells.ts";
import { packItem } from "../ActivityWonderfulView/packs.ts";
import type { RecruitOnce, RecruitTen } from "../RecruitmentView/career.ts";
import { dialogFrame } from "../common/frames.ts";
import { campTabs } from "../common/heroCards.ts";
import { edged, strong } from "../common/looks.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

/**
 * Ties a child to the lower edge. It is passed whole as the options or spread among others. On the
 * draw page it keeps the foot, the reward panel and the two draw buttons together when the page is
 * taller than 948.
 */
const low = { stick: "bottom" } as const;

/** The place for the hero that the player wishes for. */
export const WishStar = buttonComponent({
  size: [260, 300],
  children: {
    star: image("ActivityGroup/wishStar", [0, 0, 260, 260]),
    title: text([0, 250, 260, 44], { ...edged, size: "button", color: "#ffe6a3", align: "center" }),
  },
});

/** A skill of the hero, with its level. */
export const WishSkill = buttonComponent({
  size: [70, 70],
  children: {
    icon: loader([0, 0, 70, 70]),
    title: text([18, 44, 48, 24], { ...edged, size: "note", align: "right" }),
  },
});

/** Draws for the hero that the player has wished for. */
export const ChooseHeros = component({
  size: [640, 948],
  passive: true,
  controllers: { wish: ["none", "chosen"] },
  children: {
    bg: loader([0, 0, 640, 948], {
      url: "wishing_night_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
    }),
    lanterns: drift([0, 0, 640, 600], {
      src: "ActivityGroup/lantern",
      count: 9,
      speed: [4, -22],
      sway: 18,
      fades: true,
      stick: "height",
    }),
    foot: image("RecruitmentView/foot", [0, 480, 640, 470], low),
    btnHelp: button("common/HelpButton", [562, 12, 60, 62]),
    btnPreview: button("common/SteelButton", [500, 88, 122, 60], { title: "概率" }),
    light: holder([320, 536, 0, 0], { stick: "middle", touchable: false }),
    wishBtn: button("ActivityGroup/WishStar", [190, 200, 260, 300], {
      title: "许下你的心愿",
      stick: "middle",
    }),

    hero: group(),
    heroModel: holder([320, 530, 0, 0], { stick: "middle", touchable: false, group: "hero" }),
    campIcon: loader([20, 18, 56, 56], { group: "hero" }),
    nameTxt: text([84, 14, 260, 60], { ...edged, size: 38, fit: "shrink", group: "hero" }),
    starList: stars([24, 84, 250, 30], 4, { group: "hero" }),
    skillList: list([28, 160, 72, 330], {
      item: "ActivityGroup/WishSkill",
      gap: [0, 10],
      scroll: "none",
      select: "none",
      group: "hero",
    }),
    btnChange: button("common/BlueButton", [500, 160, 122, 60], { title: "更换", group: "hero" }),

    certainPlate: image("common/pillGold", [130, 570, 380, 44], low),
    certainTxt: text([140, 570, 360, 42], { ...low, ...strong, size: "name", align: "center", rich: true }),
    rewardPlate: image("common/panel", [20, 626, 600, 150], low),
    rewardCaption: text([36, 632, 568, 30], {
      ...low,
      ...strong,
      text: "传奇英雄也可能现身",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    rewardList: list([32, 662, 576, 108], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [16, 0],
      scroll: "none",
      select: "none",
      align: "center",
      valign: "middle",
      ...low,
    }),
    barsTxt: text([40, 784, 560, 32], { ...low, ...edged, size: "label", align: "center" }),
    oneBtn: part<typeof RecruitOnce>("RecruitmentView/RecruitOnce", [20, 826, 290, 100], low),
    tenBtn: part<typeof RecruitTen>("RecruitmentView/RecruitTen", [330, 826, 290, 100], low),
  },
  show: { hero: { wish: ["chosen"] }, wishBtn: { wish: ["none"] } },
});

/** Packs with tokens for the wish draws. */
export const WishPack = packItem("限购：{count=0}", "已购买");
/**
 * Takes its rows from `WishPack` above, by name. The banner address points to the picture that
 * wishPictures.ts exports under the key `wishBanner`, so the two names have to stay equal.
 */
export const ChooseHerosShop = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("ui://ActivityGroup/wishBanner", "招募礼包", "备足合约，心愿更近"),
    itemList: listBelowHead("ActivityGroup/WishPack"),
  },
});

/**
 * The full area of both dialogs, from which `inset` cuts the hollow and the grid. It has to agree
 * with the size 600 by 820 that the dialogs repeat for themselves and their frames.
 */
const dialog: Box = [0, 0, 600, 820];

/**
 * The part that both cells share. The frame covers 4 to 108 of the 112 units of width. The name
 * box is 124 wide and so juts out by 6 on either side; with the grid's column gap of 24,
 * neighbouring names still stay 12 apart.
 */
const face = {
  frame: part("common/ItemCell", [4, 2, 104, 104]),
  nameTxt: text([-6, 108, 124, 26], { ...strong, size: "note", align: "center", fit: "shrink" }),
};
/**
 * The name ends at 108 + 26 = 134, which leaves 2 units below it. The taller cell puts the chance
 * at that same 134, so moving the name means moving the chance too.
 */
export const WishHeroCell = buttonComponent({ size: [112, 136], children: face });
/** The same cell with the hero's chance below it. */
export const WishOddsCell = buttonComponent({
  size: [112, 164],
  children: {
    ...face,
    title: text([0, 134, 112, 28], { ...strong, size: "label", align: "center", color: "#ffd36a" }),
  },
});

/**
 * Builds the hero grid for a dialog whose hollow starts at `top`. The grid begins 6 lower and
 * keeps 8 more distance at the sides, so it stays inside the hollow: for 170 it starts at 176. It
 * is 600 - 60 = 540 wide, or 524 without its side margins, and four cells with three gaps need 4 *
 * 112 + 3 * 24 = 520. A wider cell or a fifth column would not fit. `cell` is a plain string that
 * has to name a cell exported here.
 */
const heroGrid = (top: number, cell: string) =>
  list(inset(dialog, [30, top + 6, 30, 34]), {
    item: `ActivityGroup/${cell}`,
    free: "common/freeCell",
    flow: "grid",
    columns: 4,
    gap: [24, 8],
    margin: [8, 10, 8, 10],
    select: "none",
  });

/** The heroes that the player can wish for, by camp. */
export const Activity404HeroView = component({
  size: [600, 820],
  children: {
    frame: dialogFrame([600, 820], "心愿英雄"),
    campList: campTabs([66, 88, 470, 70]),
    hollow: image("common/hollow", inset(dialog, [22, 170, 22, 28])),
    heroList: heroGrid(170, "WishHeroCell"),
  },
});

/** All possible results of a draw with their chances. */
export const Activity404RewardView = component({
  size: [600, 820],
  children: {
    frame: dialogFrame([600, 820], "招募概率"),
    hint: text([40, 80, 520, 30], {
      ...strong,
      text: "保底的心愿英雄另算",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    hollow: image("common/hollow", inset(dialog, [22, 116, 22, 28])),
    list: heroGrid(116, "WishOddsCell"),
  },
});
