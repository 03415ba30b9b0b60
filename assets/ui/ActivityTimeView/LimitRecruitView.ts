/*
 * Lays out the page of the limited recruitment together with the smaller components it is made of.
 * The page holds a `ScoreColumn`, which combines the bar with the list of boxes, then a ranking of
 * `RankRow` and the draw buttons. The components find one another through strings such as
 * "ActivityTimeView/ScoreBar", and the type given to `part` has to be kept in step with that
 * string by hand. `SmallItem` is also used by the tier rows in `LimitRecruitRewardView`, so a
 * change of its size affects both.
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
import { edged, strong } from "../common/looks.ts";

/** The limited recruitment: one hero, boxes for points, and a ranking. */

/** A box that opens at a certain number of points. */
export const ScoreBox = buttonComponent({
  size: [132, 67],
  controllers: { status: ["locked", "ready", "taken"] },
  children: {
    glow: image("RecruitmentView/boxGlow", [-10, -14, 94, 94]),
    shut: image("RecruitmentView/boxShut", [10, 6, 54, 54]),
    ready: image("RecruitmentView/boxReady", [6, 2, 62, 62]),
    taken: image("RecruitmentView/boxTaken", [10, 6, 54, 54]),
    mark: image("common/got", [22, 18, 30, 30]),
    scoreText: text([72, 16, 60, 34], { ...edged, size: "label" }),
    imgRed: image("common/redDot", [50, -4, 26, 28]),
  },
  show: {
    glow: { status: ["ready"] },
    shut: { status: ["locked"] },
    ready: { status: ["ready"] },
    taken: { status: ["taken"] },
    mark: { status: ["taken"] },
    imgRed: { status: ["ready"] },
  },
});

/**
 * The bar lies 3 units inside the track on each side: 3 + 332 + 3 = 338. It is drawn lying down,
 * and `ScoreColumn` turns it by -90 degrees, so its length becomes the height and it reaches from
 * 396 up to 58.
 */
export const ScoreBar = progressComponent({
  size: [338, 18],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 338, 18]),
    bar: image("common/barGold", [3, 3, 332, 12]),
  },
});

/** The boxes stand beside the bar, which fills from below. */
export const ScoreColumn = component({
  size: [176, 440],
  passive: true,
  children: {
    progBar: part<typeof ScoreBar>("ActivityTimeView/ScoreBar", [8, 396, 338, 18], { rotation: -90 }),
    rewardsList: list([38, 92, 138, 272], {
      item: "ActivityTimeView/ScoreBox",
      scroll: "none",
      select: "none",
    }),
    barImg: image("common/pillGold", [-20, 396, 74, 32]),
    progTxt: text([-20, 396, 74, 31], { ...strong, size: "note", color: "#ffe6a3", align: "center" }),
  },
});

/**
 * `rankText` is both a controller and a child: in `pages` the outer key means the controller and
 * the inner one the text. `other` has no entry, so the text keeps its normal color. With `nobody`
 * the face and the score disappear and the name moves into their space. At y 22 and 36 high, its
 * middle is at 40, half of the plate's 80.
 */
export const RankRow = component({
  size: [600, 84],
  controllers: { rankText: ["first", "second", "third", "other"], holder: ["player", "nobody"] },
  children: {
    plate: image("common/card", [0, 0, 600, 80]),
    rankText: text([10, 4, 60, 72], { ...edged, size: "button", align: "center" }),
    face: part("common/FacePanel", [76, 6, 68, 68], { scale: 0.74 }),
    nameText: text([156, 6, 200, 36], { ...strong, size: "name", fit: "shrink" }),
    scoreText: text([156, 40, 200, 32], { ...strong, size: "label", color: "#ffe6a3" }),
    rewardList: list([366, 8, 226, 66], {
      item: "ActivityTimeView/SmallItem",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
  },
  pages: {
    rankText: {
      first: { rankText: { color: "#ffd56b" } },
      second: { rankText: { color: "#d5e2f5" } },
      third: { rankText: { color: "#ffb07a" } },
    },
    holder: { nobody: { nameText: { x: 88, y: 22, color: "#9fb4d6" } } },
  },
  show: { face: { holder: ["player"] }, scoreText: { holder: ["player"] } },
});

/**
 * The cell keeps its own 104 units and is scaled: 104 × 0.63 is about 66, the size that the lists
 * reckon with.
 */
export const SmallItem = buttonComponent({
  size: [66, 66],
  children: { frame: part("common/ItemCell", [0, 0, 104, 104], { scale: 0.63 }) },
});

/**
 * Here `strong` is spread last, so a size or color added to it would override the values given in
 * these texts. The price stands in the right half: the icon ends at 200 and the cost begins at
 * 202, both within the hollow from 152 to 274.
 */
function drawButton(plate: "buttonBlue" | "buttonGold" | "buttonGreen", caption: string, color: string) {
  return buttonComponent({
    size: [290, 92],
    children: {
      plate: image(`common/${plate}`, [0, 0, 290, 92]),
      title: text([16, 4, 130, 78], { text: caption, size: "button", color, align: "center", ...strong }),
      hollow: image("common/price", [152, 20, 122, 46]),
      icon: loader([158, 22, 42, 42]),
      cost: text([202, 20, 66, 45], { size: "button", align: "center", ...strong }),
    },
  });
}
export const DrawOnce = drawButton("buttonBlue", "招募一次", "#ffffff");
/**
 * The caption is dark here because the plate is gold; the blue one carries white.
 */
export const DrawTen = drawButton("buttonGold", "招募十次", "#3a1c00");

/**
 * For the parts below the hero, so that ranking, texts and buttons keep their distances from one
 * another.
 */
const below = { stick: "bottom" } as const;
/**
 * A cell measures about 69 after scaling, so the step of 78 leaves some 9 units between
 * neighbours. The four places start at 186, 264, 342 and 420.
 */
const skillAt = (place: number) =>
  part("common/SkillCell", [30, 186 + place * 78, 88, 88], { scale: 0.78, stick: "middle" });

/**
 * `freeBtn` and `singleBtn` share one box, and `free` decides which of them is shown; the button
 * for ten draws stays in both cases. A ranking row takes 84 and a gap of 4, so the list's height
 * of 218 shows about two and a half rows at a time.
 */
export const LimitRecruitView = component({
  size: [640, 948],
  passive: true,
  controllers: { free: ["free", "paid"] },
  children: {
    bg: loader([0, 0, 640, 950], { sizing: "fill", valign: "top", stick: "height" }),
    foot: image("RecruitmentView/foot", [0, 480, 640, 472], below),
    helpBtn: button("common/HelpButton", [18, 16, 60, 62]),
    iconJob: loader([20, 104, 56, 56]),
    heroName: text([84, 104, 240, 56], { ...edged, size: 38, fit: "shrink" }),
    timeCaption: text([340, 90, 130, 28], { ...edged, text: "剩余时间", size: "note", align: "center" }),
    timeTxt: text([330, 116, 150, 32], { ...edged, size: "heading", color: "#3ecf8e", align: "center" }),
    light: holder([280, 484, 0, 0], { stick: "middle", touchable: false }),
    heroGraph: holder([280, 480, 0, 0], { stick: "middle", touchable: false }),
    skillItem0: skillAt(0),
    skillItem1: skillAt(1),
    skillItem2: skillAt(2),
    skillItem3: skillAt(3),
    score: part<typeof ScoreColumn>("ActivityTimeView/ScoreColumn", [462, 78, 176, 440], { stick: "middle" }),
    certainPlate: image("common/pillGold", [120, 512, 400, 42], below),
    countText: text([120, 512, 400, 41], {
      text: "距离必得本期英雄：{count=7}",
      variables: true,
      size: "name",
      color: "#ffe6a3",
      align: "center",
      ...strong,
      ...below,
    }),
    myRankTxt: text([24, 562, 200, 36], { ...edged, size: "name", ...below }),
    rankTxt: text([150, 562, 90, 36], { ...edged, size: "heading", color: "#ffd56b", ...below }),
    scoreTxt: text([380, 562, 236, 36], { ...edged, size: "name", align: "right", ...below }),
    rankList: list([20, 602, 600, 218], {
      item: "ActivityTimeView/RankRow",
      gap: [0, 4],
      select: "none",
      ...below,
    }),
    singleBtn: part<typeof DrawOnce>("ActivityTimeView/DrawOnce", [20, 838, 290, 92], below),
    freeBtn: button("common/GreenButton", [20, 838, 290, 92], { title: "免费招募", ...below }),
    continuousBtn: part<typeof DrawTen>("ActivityTimeView/DrawTen", [330, 838, 290, 92], below),
  },
  show: { freeBtn: { free: ["free"] }, singleBtn: { free: ["paid"] } },
});
