/*
 * Lays out the rift page and the dialog that lists this week's heroes. TimeAndSpaceRiftView stacks
 * a row of point boxes over a progress bar, a grid of heroes to choose from, and the draw controls
 * at the foot. The items of its lists are declared here and named by path, and their controllers
 * choose what they show: a box is short, ready, claimed or without a box, and a hero is edged when
 * selected. Both draw buttons come from the factory of the career page, so the two pages share one
 * button shape.
 */
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import { stars } from "../common/cells.ts";
import { cornerHelp, dialogFrame } from "../common/frames.ts";
import { drawButton } from "./career.ts";
import { edged, strong } from "../common/looks.ts";

/** The time-and-space rift. */

export const RiftByLetters = drawButton("buttonGold", "推荐信招募", "#3a1c00");
/**
 * The plates and text colours are those of the career page: white words go on blue and dark words
 * on gold. This button stands on the left, RiftByLetters on the right.
 */
export const RiftByGold = drawButton("buttonBlue", "金条招募", "#ffffff");

/** A hero of this week with his chance. */
export const RiftHero = buttonComponent({
  size: [200, 236],
  controllers: { button: ["up", "selected"], type: ["hero", "empty"] },
  button: { press: "none" },
  children: {
    window: image("RecruitmentView/riftWindow", [0, 0, 200, 236]),
    effGraph1: holder([100, 176, 0, 0], { touchable: false }),
    mcGraph: holder([100, 172, 0, 0], { touchable: false }),
    effGraph2: holder([100, 172, 0, 0], { touchable: false }),
    campIcon: loader([8, 8, 44, 44]),
    tipsBtn: button("common/HelpButton", [142, 4, 54, 56]),
    listConfigStar: stars([30, 154, 140, 26], -4, { align: "center" }),
    nameTxt: text([8, 176, 184, 28], { ...edged, size: "name", align: "center", fit: "shrink" }),
    chance: text([14, 203, 76, 26], {
      ...strong,
      text: "概率",
      size: "note",
      color: "#c9b8f0",
      align: "right",
    }),
    numTxt: text([90, 202, 62, 28], { ...strong, size: "name", color: "#ffe6a3", align: "right" }),
    percent: text([154, 203, 30, 26], { ...strong, text: "%", size: "note", color: "#ffe6a3" }),
    chosen: image("RecruitmentView/riftChosen", [-8, -8, 216, 252]),
  },
  show: { chosen: { button: ["selected"] } },
});

/** A box that opens at a number of points. The first place has no box, because the points stand there. */
export const ActiveItem = buttonComponent({
  size: [78, 96],
  controllers: { c1: ["short", "ready", "claimed", "none"] },
  children: {
    glow: image("RecruitmentView/boxGlow", [-11, -16, 100, 100]),
    shut: image("RecruitmentView/boxShut", [9, 2, 60, 60]),
    ready: image("RecruitmentView/boxReady", [5, -4, 68, 68]),
    taken: image("RecruitmentView/boxTaken", [9, 2, 60, 60]),
    mark: image("common/got", [24, 16, 34, 34]),
    plate: image("common/pill", [-2, 4, 82, 62]),
    caption: text([0, 6, 78, 26], {
      ...strong,
      text: "积分",
      size: "note",
      color: "#c9b8f0",
      align: "center",
    }),
    num: text([0, 66, 78, 28], { ...edged, size: "label", align: "center" }),
    imgRed: image("common/redDot", [58, -8, 26, 28]),
  },
  show: {
    glow: { c1: ["ready"] },
    shut: { c1: ["short"] },
    ready: { c1: ["ready"] },
    taken: { c1: ["claimed"] },
    mark: { c1: ["claimed"] },
    plate: { c1: ["none"] },
    caption: { c1: ["none"] },
    imgRed: { c1: ["ready"] },
  },
  pages: { c1: { none: { num: { y: 32, size: "heading", color: "#ffe6a3" } } } },
});

/**
 * The bar lies 2 inside the track on every side: 530 - 4 = 526 wide and 16 - 4 = 12 high. The
 * title covers the whole track and is shown on the page "percent" but hidden on "none".
 */
export const RiftPoints = progressComponent({
  size: [530, 16],
  passive: true,
  controllers: { showText: ["percent", "none"] },
  children: {
    track: image("common/barTrack", [0, 0, 530, 16]),
    bar: image("common/barMagic", [2, 2, 526, 12]),
    title: text([0, 0, 530, 16], {
      size: "note",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
  },
  show: { title: { showText: ["percent"] } },
});

/**
 * Controls at the foot share this, so that they keep to the bottom edge together when the page
 * grows taller. One control without it would drift away from the others.
 */
const below = { stick: "bottom" } as const;

/**
 * The points bar starts at x 53, the middle of the first item: 14 + 78 / 2. It comes before
 * rewardlist, so the boxes lie on top of it. Three heroes of 200 with two gaps of 10 fill the
 * width of 620 exactly, and two rows take 2 * 236 + 14 = 486 of 494. As the grid does not scroll,
 * a third row would not fit. The draw buttons start at 20 and at 20 + 290 + 20 = 330.
 */
export const TimeAndSpaceRiftView = component({
  size: [640, 950],
  passive: true,
  children: {
    foot: image("RecruitmentView/foot", [0, 700, 640, 252], below),
    rift: holder([320, 450, 0, 0], { stick: "middle", touchable: false }),
    helpBtn: cornerHelp(18),
    timeTxt: text([180, 84, 280, 28], { ...edged, size: "label", align: "center" }),
    pro: part<typeof RiftPoints>("RecruitmentView/RiftPoints", [53, 134, 530, 16]),
    rewardlist: list([14, 104, 612, 110], {
      item: "RecruitmentView/ActiveItem",
      flow: "row",
      scroll: "none",
      select: "none",
    }),
    heroList: list([10, 216, 620, 494], {
      item: "RecruitmentView/RiftHero",
      flow: "grid",
      columns: 3,
      gap: [10, 14],
      scroll: "none",
      select: "single",
      stick: "middle",
    }),
    tipsTxt: text([20, 712, 600, 30], {
      text: "每次招募后，选中英雄的概率都会提升",
      size: "label",
      color: "#d9ccf6",
      align: "center",
      ...edged,
      ...below,
    }),
    btnrefresh: button("common/BlueButton", [20, 752, 150, 60], { title: "换一批", ...below }),
    btnismovie: button("common/CheckButton", [226, 757, 190, 50], { title: "跳过动画", ...below }),
    costPlate: image("common/pill", [452, 762, 168, 40], below),
    costIcon: loader([448, 758, 46, 46], below),
    costTxt: text([496, 762, 114, 40], { ...strong, size: "name", align: "center", ...below }),
    btnSure2: part<typeof RiftByGold>("RecruitmentView/RiftByGold", [20, 828, 290, 100], below),
    btnSure: part<typeof RiftByLetters>("RecruitmentView/RiftByLetters", [330, 828, 290, 100], below),
  },
});

/** A hero with his chance. */
export const RiftOdds = component({
  size: [120, 148],
  children: {
    frame: part("common/ItemCell", [8, 2, 104, 104]),
    title: text([0, 110, 120, 36], { ...strong, size: "name", color: "#ffd36a", align: "center" }),
  },
});

/**
 * The grid fills its width exactly: three items of 120, two gaps of 24 and two margins of 28 make
 * 464. A change to RiftOdds, the gap or the margin must keep that sum. The height is tied to
 * heroList through tallAs, and the hollow uses the same box as the list.
 */
export const TimeAndSpaceRiftPreView = component({
  size: [520, 500],
  tallAs: ["heroList"],
  children: {
    frame: dialogFrame([520, 500], "本周英雄"),
    hollow: image("common/hollow", [28, 96, 464, 370]),
    heroList: list([28, 96, 464, 370], {
      item: "RecruitmentView/RiftOdds",
      flow: "grid",
      columns: 3,
      gap: [24, 20],
      margin: [24, 28, 20, 28],
      select: "none",
    }),
  },
});
