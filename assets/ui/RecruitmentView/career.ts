/*
 * Lays out the recruitment page on which the player turns through kinds of recruitment.
 * CareerreCruitmentView holds two looping lists: a strip of RecruitTab at the top and, under it, a
 * row of RecruitPanel as wide as the page. A panel in turn places the two draw buttons and the two
 * small tags by their path. drawButton and tag are factories, so buttons of one family share their
 * geometry and differ in plate, caption, colour or width.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { redDot } from "../common/dots.ts";
import { cornerHelp } from "../common/frames.ts";
import { edged, strong } from "../common/looks.ts";

/** The outline is blue, because faint words with a dark outline would look locked. */
const onBlue = { ...edged, outline: "#1f4f93" } as const;

/** One kind of recruitment. The tab in the middle is the chosen one. */
export const RecruitTab = buttonComponent({
  size: [214, 124],
  controllers: { cIndex: ["first", "middle", "last"] },
  button: { press: "none" },
  children: {
    imgBG: loader([6, 6, 202, 112], { url: "ui://RecruitmentView/tabPlate", sizing: "stretch" }),
    edge: image("RecruitmentView/tabEdge", [6, 6, 202, 112], { color: "#5aa0e8" }),
    icon: loader([81, 11, 52, 52]),
    title: text([10, 61, 194, 28], { size: "name", align: "center", ...onBlue }),
    lblDesc: text([10, 87, 194, 21], {
      ...onBlue,
      size: "note",
      color: "#ffe6a3",
      align: "center",
      variables: true,
    }),
    imgRed: image("common/redDot", [188, 0, 26, 28], { visible: false }),
  },
  pages: { cIndex: { middle: { edge: { color: "#ffd56b" } }, last: { edge: { color: "#ff7fb0" } } } },
});

/**
 * This is the full size of the draw button. The plate has to change together with the size given
 * to buttonComponent below.
 */
const buttonBox: Box = [0, 0, 290, 100];

/** A draw with its price. */
export function drawButton(plate: "buttonBlue" | "buttonGold", caption: string, color: string) {
  // The caption goes into "confirm" and is fixed when the button is declared. "title" stays free
  // for the price, beside its icon on the dark plate. That plate is centred: (290 - 180) / 2 = 55.
  // The icon ends at 104, exactly where the title begins.
  return buttonComponent({
    size: [290, 100],
    children: {
      plate: image(`common/${plate}`, buttonBox),
      confirm: text([0, 6, 290, 38], { text: caption, size: "button", color, align: "center", ...strong }),
      hollow: image("common/price", [55, 44, 180, 42]),
      icon: loader([66, 46, 38, 38]),
      title: text([104, 44, 122, 41], { size: "heading", align: "center", ...strong }),
      imgRed: redDot(286),
    },
  });
}
/**
 * RecruitPanel places this button by the path "RecruitmentView/RecruitOnce", so a new name must be
 * changed in that string too.
 */
export const RecruitOnce = drawButton("buttonBlue", "招募一次", "#ffffff");
export const RecruitTen = drawButton("buttonGold", "招募十次", "#3a1c00");

/**
 * Two equal columns of (600 - 20) / 2 = 290 match the width of drawButton, so neither button is
 * stretched. They start at x 20 and x 330.
 */
const [onceBox, tenBox] = row([20, 622, 600, 100], ["*", "*"], 20);

/**
 * The title is 2 narrower and 2 lower than the plate, so its centred words sit slightly up and to
 * the left. The width given here should equal the width of the box in RecruitPanel, 104 for advice
 * and 70 for discount.
 */
const tag = (plate: string, width: number) =>
  labelComponent({
    size: [width, 34],
    passive: true,
    children: {
      plate: image(`RecruitmentView/${plate}`, [0, 0, width, 34]),
      title: text([0, 0, width - 2, 32], { size: "note", align: "center", ...strong }),
    },
  });
export const AdviceTag = tag("advice", 104);
export const DiscountTag = tag("discount", 70);

/** The panel of the chosen recruitment. It shows a hero that can be drawn. */
export const RecruitPanel = component({
  size: [640, 740],
  passive: true,
  controllers: { mustMark: ["no", "yes"] },
  children: {
    imgBG: loader([0, 0, 0, 0]),
    mcBG: holder([320, 478, 0, 0], { touchable: false }),
    mode: holder([320, 470, 0, 0], { touchable: false }),
    imgDesc: loader([170, 10, 300, 46], { sizing: "none", align: "center", valign: "middle" }),
    mustMark_2: image("common/pillGold", [150, 62, 340, 42]),
    mustText: text([150, 62, 340, 41], {
      text: "十连必得4星以上英雄",
      size: "name",
      color: "#ffe6a3",
      align: "center",
      ...strong,
    }),
    btnismovie: button("common/CheckButton", [225, 558, 190, 50], { title: "跳过动画" }),
    btnSingle: part<typeof RecruitOnce>("RecruitmentView/RecruitOnce", onceBox!),
    btnMultipy: part<typeof RecruitTen>("RecruitmentView/RecruitTen", tenBox!),
    img_1: part<typeof AdviceTag>("RecruitmentView/AdviceTag", [14, 604, 104, 34], { title: "每日免费" }),
    img_2: part<typeof DiscountTag>("RecruitmentView/DiscountTag", [556, 604, 70, 34], { title: "九折" }),
  },
  show: { mustMark_2: { mustMark: ["yes"] }, mustText: { mustMark: ["yes"] } },
});

/**
 * Three tabs of 214 make 642, so the strip starts at -1 to lie evenly over the page of 640 and
 * show exactly three. It overlaps the panels by 6, from 206 to 212, and comes after them in the
 * list to stay on top. A panel's buttons at 622 land at 206 + 622 = 828, the same height as the
 * buttons of the rift page.
 */
export const CareerreCruitmentView = component({
  size: [640, 950],
  passive: true,
  children: {
    foot: image("RecruitmentView/foot", [0, 700, 640, 252], { stick: "bottom" }),
    listContent: list([0, 206, 640, 740], {
      item: "RecruitmentView/RecruitPanel",
      flow: "row",
      loop: true,
      select: "none",
      stick: "bottom",
    }),
    listTab: list([-1, 88, 642, 124], {
      item: "RecruitmentView/RecruitTab",
      flow: "row",
      loop: true,
      snap: true,
      select: "none",
    }),
    btnTips: cornerHelp(18),
    mcGraph: holder([18, 226, 110, 110], { touchable: true }),
    riftTxt: text([8, 316, 130, 28], { text: "时空裂缝", size: "note", align: "center", ...edged }),
    riftLock: image("common/lock", [92, 290, 28, 28], { visible: false }),
    btnJifen: button("common/BlueButton", [480, 230, 140, 60], { title: "契约委托", visible: false }),
    btnRecommend: button("common/BlueButton", [480, 300, 140, 60], { title: "推荐", visible: false }),
    recommendRed: part("common/UI_Redot", [600, 292, 26, 28], { visible: false }),
  },
});
