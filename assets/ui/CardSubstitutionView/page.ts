/*
 * Lays out one page with two modes, drawing heroes and exchanging them. Children join a mode
 * through their `group`, so the page controller only has to show or hide the groups "draw" and
 * "swap"; a child without a group, such as the help button, stays in both. Within the exchange,
 * the type controller swaps the single start button for the three buttons of the decision. The
 * five camp buttons and the button rows are computed before the view and then spread or placed
 * into its children. Heroes and floor get empty holders, to be filled at run time.
 */
import { cells, row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { stars } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import type { GoldBar } from "../common/values.ts";
import { edged, strong } from "../common/looks.ts";

/** A camp to draw from. A second tap shows the chances. */
export const CampCard = buttonComponent({
  size: [112, 140],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    plate: image("common/card", [0, 0, 112, 136]),
    light: image("common/cardGold", [0, 0, 112, 136]),
    icon: loader([16, 12, 80, 80]),
    title: text([4, 96, 104, 32], { ...edged, size: "name", align: "center" }),
  },
  show: { light: { button: ["selected"] } },
});

/** A hero in the exchange: the player's own one, or the unknown new one. */
export const HeroChange = component({
  size: [250, 300],
  controllers: { type: ["known", "hidden", "empty"] },
  children: {
    plate: image("common/card", [0, 0, 250, 296]),
    dragonContent: holder([125, 206, 0, 0], { touchable: false }),
    unknown: text([0, 70, 250, 120], { ...edged, text: "?", size: 96, align: "center", color: "#ffd36a" }),
    plus: image("common/plus", [95, 100, 60, 60]),
    campIcon: loader([10, 10, 44, 44]),
    levelText: text([130, 10, 108, 36], {
      ...edged,
      text: "Lv.{level}",
      variables: true,
      size: "name",
      align: "right",
    }),
    starList: stars([45, 214, 160, 30], -2, { align: "center" }),
    nameText: text([10, 246, 230, 40], { ...edged, size: "heading", align: "center" }),
  },
  show: {
    unknown: { type: ["hidden"] },
    plus: { type: ["empty"] },
    campIcon: { type: ["known", "hidden"] },
    levelText: { type: ["known", "hidden"] },
    starList: { type: ["known", "hidden"] },
    nameText: { type: ["known", "hidden"] },
  },
});

/** The button of the shop. It moves when the player can get something there. */
export const ShopButton = buttonComponent({
  size: [84, 92],
  pivot: [0.5, 0.5],
  children: {
    plate: image("common/sign", [10, 0, 64, 66]),
    icon: image("CardSubstitutionView/shop", [20, 9, 44, 44]),
    title: text([0, 62, 84, 28], { ...edged, text: "招募商店", size: "note", align: "center" }),
    imgRed: image("common/redDot", [60, -6, 26, 28], { visible: false }),
  },
  transitions: {
    t0: [{ for: 500, from: { rotation: -5 }, to: { rotation: 5 }, again: 1, mirrored: true }],
  },
});
/**
 * Shares the boxes of `ShopButton`, so the two match at the left and right edges of the page: 538
 * + 84 = 622, which leaves 18 as on the other side. It has no swinging transition and thus needs
 * no central pivot.
 */
export const RightButton = buttonComponent({
  size: [84, 92],
  children: {
    plate: image("common/sign", [10, 0, 64, 66]),
    icon: image("CardSubstitutionView/ticket", [20, 9, 44, 44]),
    title: text([0, 62, 84, 28], { ...edged, text: "招募特权", size: "note", align: "center" }),
  },
});

/**
 * Each entry holds the child name in the view and the title on the card. The order here is the
 * order from left to right. `as const` keeps the names as literal types, from which the type of
 * `campButtons` is built; without it they would be plain strings.
 */
const camps = [
  ["xiandaiBtn", "现代"],
  ["zhengfuBtn", "征服"],
  ["weilaiBtn", "未来"],
  ["diguoBtn", "帝国"],
  ["shangguBtn", "上古"],
] as const;
/** The controls of the draws stand above the tabs, near the thumb. */
const low = { group: "draw", stick: "bottom" } as const;
/**
 * Five boxes in one line, one for each camp. Their width comes out as that of a `CampCard`: 5 *
 * 112 + 4 * 10 = 600. The numbers have to change together with the length of `camps`.
 */
const campBoxes = cells([20, 566, 600, 140], 5, 5, 140, 10);
/**
 * Builds the camp buttons as an object, so that the view can spread them among its children. The
 * index pairs a camp with its box, and the `!` hides a missing one: a sixth camp without a sixth
 * box would get undefined. `Object.fromEntries` forgets the exact keys, so the cast restores them,
 * and `xiandaiBtn` and the others stay known children. The spread of `low` places each button in
 * the group of the draws and at the bottom.
 */
const campButtons = Object.fromEntries(
  camps.map(([name, title], index) => [
    name,
    button("CardSubstitutionView/CampCard", campBoxes[index]!, { title, ...low }),
  ]),
) as Record<(typeof camps)[number][0], ReturnType<typeof button>>;

/**
 * The buttons for one draw and for ten share the width equally: (600 - 20) / 2 = 290 each, so the
 * second starts at 330. They begin at 780, below the check button that ends at 772.
 */
const [oneBox, tenBox] = row([20, 780, 600, 100], ["*", "*"], 20);
/**
 * Three equal boxes for the decision, each about 189 wide: (592 - 2 * 12) / 3. They lie at the
 * same height as `changeBtn`, which is possible because that one shows while choosing and these
 * show at the decision. If both types showed them, they would cover each other.
 */
const [cancelBox, keepBox, sureBox] = row([24, 420, 592, 72], ["*", "*", "*"], 12);

/** Draws heroes of a chosen camp, and exchanges the player's own heroes for others of their camp. */
export const BrakvaneRecruitView = component({
  size: [640, 950],
  passive: true,
  controllers: {
    page: ["draw", "swap"],
    type: ["choosing", "decision"],
  },
  children: {
    helpBtn: button("common/HelpButton", [562, 74, 60, 62]),
    changePageBtn: button("common/BlueButton", [18, 74, 170, 60], { inside: { title: { size: "name" } } }),

    draw: group(),
    light: image("CardSubstitutionView/light", [90, 130, 460, 420], low),
    floor: holder([320, 508, 0, 0], { ...low, touchable: false }),
    shadow: loader([215, 467, 210, 66], { ...low, url: "battle_hero_shadow_png" }),
    girlGraph: holder([320, 500, 0, 0], { ...low, touchable: false }),
    shopBtn: button("CardSubstitutionView/ShopButton", [18, 170, 84, 92], { group: "draw" }),
    vipBtn: button("CardSubstitutionView/RightButton", [538, 170, 84, 92], { group: "draw" }),
    scoreIcon: loader([18, 274, 34, 34], { group: "draw" }),
    scoreProgress: part<typeof GoldBar>("common/GoldBar", [54, 278, 110, 26], { group: "draw" }),
    ...campButtons,
    btnismovie: button("common/CheckButton", [196, 722, 260, 50], { ...low, title: "跳过招募动画" }),
    recruitBtn: button("RecruitmentView/RecruitOnce", oneBox!, low),
    recruit10Btn: button("RecruitmentView/RecruitTen", tenBox!, low),

    swap: group(),
    changeItem: part<typeof HeroChange>("CardSubstitutionView/HeroChange", [24, 148, 250, 300], {
      group: "swap",
      scale: 0.84,
    }),
    arrow: image("common/arrow", [300, 270, 40, 40], { group: "swap" }),
    targetItem: part<typeof HeroChange>("CardSubstitutionView/HeroChange", [366, 148, 250, 300], {
      group: "swap",
      scale: 0.84,
    }),
    costItem1: part<typeof CostLabel>("common/CostLabel", [262, 376, 140, 40], { group: "swap" }),
    changeBtn: button("common/GoldButton", [200, 420, 240, 72], { group: "swap", title: "交换" }),
    cancelBtn: button("common/BlueButton", cancelBox!, { group: "swap", title: "放弃" }),
    keepBtn: button("common/BlueButton", keepBox!, { group: "swap", title: "再次交换" }),
    sureBtn: button("common/GoldButton", sureBox!, { group: "swap", title: "确定" }),
    panel: image("common/panel", [18, 504, 604, 426], { group: "swap", stick: "height" }),
    campList2: list([176, 514, 310, 66], {
      item: "common/CampTab",
      flow: "row",
      gap: [14, 0],
      scroll: "none",
      select: "none",
      group: "swap",
    }),
    heroList: list([30, 588, 580, 330], {
      item: "CardSubstitutionView/HeroToChange",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [8, 10],
      margin: [4, 8, 4, 8],
      stick: "height",
      group: "swap",
    }),
    nothing: text([60, 700, 520, 60], {
      group: "swap",
      ...strong,
      text: "4星或5星英雄可以交换",
      size: "name",
      align: "center",
      color: "#9fb4d6",
      visible: false,
    }),
  },
  show: {
    draw: { page: ["draw"] },
    swap: { page: ["swap"] },
    changeBtn: { type: ["choosing"] },
    cancelBtn: { type: ["decision"] },
    keepBtn: { type: ["decision"] },
    sureBtn: { type: ["decision"] },
  },
});

/** A hero that can be exchanged. */
export const HeroToChange = buttonComponent({
  size: [108, 108],
  controllers: { button: ["up", "selected"] },
  children: {
    frame: part("common/HeroCell", [2, 2, 104, 104]),
    chosen: image("common/chosen", [-5, -5, 118, 118]),
  },
  show: { chosen: { button: ["selected"] } },
});
