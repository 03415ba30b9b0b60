/*
 * Lays out the battlefield screen. From back to front there are a plain color, a loaded picture, a
 * holder for the fight, and two shades that keep the texts readable at the top and the bottom.
 * Above them stand the small ranking with the player's own place, two buttons to the right of it,
 * and the controls at the foot. There are no controllers, so the code that uses the view decides
 * what is visible, for example the list or the text for an empty ranking, which share a box.
 */
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  shape,
  text,
} from "#kit/layout/layout.ts";
import { cornerHelp, footButton, headTop, screenParts } from "../common/frames.ts";

/**
 * This look has its own outline color, the dusk of the pictures in this folder.
 */
const strong = { bold: true, outline: "#141736", valign: "middle" } as const;
const pale = "#b9d4f5";

/** One of the first three players. */
export const YinglingMiniRankHurtItemRender = component({
  size: [408, 38],
  children: {
    rankTxt: text([6, 0, 36, 38], { ...strong, size: "name", color: "#a8d8ff", align: "center" }),
    nameTxt: text([50, 0, 220, 38], { ...strong, size: "name", fit: "shrink" }),
    scoreTxt: text([272, 0, 128, 38], { ...strong, size: "name", align: "right" }),
  },
});

/** Leads to a feature of the battlefield. */
const way = (sign: string, title: string) =>
  buttonComponent({
    size: [166, 92],
    children: {
      plate: image("YinglingFight/clear", [0, 0, 166, 92]),
      sign: image(`YinglingFight/${sign}`, [61, 8, 44, 44]),
      title: text([0, 52, 166, 34], { ...strong, text: title, size: "label", align: "center" }),
    },
  });
/**
 * The view finds this button by the address "YinglingFight/RankButton", so the name of the export
 * matters. Its box there has the same 166 by 92 as the component.
 */
export const RankButton = way("ranking", "伤害排名");
/**
 * In the view it starts 102 below the first button, which leaves a gap of 10. Both together end at
 * 98 + 102 + 92 = 292, level with the plate of the ranking.
 */
export const RewardButton = way("rewards", "排名奖励");

/**
 * Both come from the shared parts of a whole screen. The title is copied with a new text, so the
 * shared object stays unchanged.
 */
const { btnClose, title } = screenParts.whole;
/**
 * The corner of the ranking plate. Its contents are placed relative to this, so the block moves as
 * one, but the x of the two buttons is fixed at 456. The list is 118 high for exactly three rows:
 * 3 × 38 plus two gaps of 2. As it does not scroll, a fourth row would not fit.
 */
const [left, top] = [18, 98];

/** The battlefield of the hero spirits. In the background, the best fight against the spirit of the day is shown. */
export const YinglingFightView = component({
  size: [640, 1136],
  children: {
    dark: shape([0, 0, 640, 1136], { color: "#2a2f5a", colorAlpha: 1, stick: ["width", "height"] }),
    ground: loader([0, 0, 640, 1136], { sizing: "fill", stick: ["width", "height"], touchable: false }),
    gh_bg: holder([0, 0, 640, 1136], { stick: "middle", touchable: false }),
    shadeTop: image("YinglingFight/shadeTop", [0, 0, 640, 200]),
    shadeBottom: image("YinglingFight/shadeBottom", [0, 916, 640, 220], { stick: "bottom" }),

    timeTxt: text([left, headTop, 520, 56], {
      ...strong,
      text: "离关闭还有 {time=00:00:00}",
      variables: true,
      size: "heading",
      color: pale,
    }),
    btnTips: cornerHelp(),
    plate: image("YinglingFight/clear", [left, top, 424, 194]),
    hurtRankList: list([left + 8, top + 10, 408, 118], {
      item: "YinglingFight/YinglingMiniRankHurtItemRender",
      gap: [0, 2],
      scroll: "none",
      select: "none",
    }),
    emptyTxt: text([left + 8, top + 10, 408, 118], {
      ...strong,
      text: "还没有人出手，来打响第一战",
      size: "name",
      color: pale,
      align: "center",
    }),
    line: image("YinglingFight/line", [left + 16, top + 134, 392, 2]),
    myTxt: text([left + 16, top + 142, 100, 42], { ...strong, text: "我的名次", size: "label", color: pale }),
    myRankTxt: text([left + 116, top + 142, 130, 42], { ...strong, size: "name" }),
    myscoreTxt: text([left + 250, top + 142, 158, 42], {
      ...strong,
      size: "heading",
      color: "#ffd36a",
      align: "right",
    }),
    btnRank: button("YinglingFight/RankButton", [456, top, 166, 92]),
    btnReward: button("YinglingFight/RewardButton", [456, top + 102, 166, 92]),

    btnClose,
    title: { ...title, text: "英灵战场" },
    recoveryTxt: text([182, 1000, 440, 38], {
      ...strong,
      size: "label",
      color: pale,
      align: "right",
      stick: "bottom",
    }),
    btnChanglle: footButton("挑战"),
  },
});
