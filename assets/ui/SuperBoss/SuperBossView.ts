import {
  button,
  buttonComponent,
  component,
  group,
  image,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import { cornerHelp, headTop } from "../common/frames.ts";
import { mapCard } from "./places.ts";

export const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** The action points, with a button to get more. */
export const ActionButton = buttonComponent({
  size: [190, 60],
  children: {
    plate: image("common/pill", [18, 9, 150, 42]),
    icon: loader([0, 4, 52, 52], { sizing: "fit" }),
    title: text([54, 10, 84, 40], { ...strong, size: "name", align: "center", fit: "shrink" }),
    plus: image("common/roundGreen", [142, 9, 40, 42]),
    plusSign: image("common/plus", [151, 17, 22, 22]),
  },
});

/** The action points and the time until the next one, in one row. */
export const actionPoints = (x: number, y: number) => ({
  costTxt: button("SuperBoss/ActionButton", [x, y, 190, 60]),
  timeGroup: group(),
  timeLabel: text([x + 196, y + 4, 150, 26], {
    text: "下一点",
    size: "note",
    color: "#9fb4d6",
    valign: "middle",
    group: "timeGroup",
  }),
  timeTxt: text([x + 196, y + 28, 150, 28], {
    ...strong,
    size: "label",
    color: "#9fe6ff",
    group: "timeGroup",
  }),
});

/** The stars from all maps. The bar shows the progress towards the next reward. */
export const StarBar = progressComponent({
  size: [604, 66],
  children: {
    plate: image("common/panel", [0, 0, 604, 66]),
    sign: image("SuperBoss/star", [14, 12, 40, 40]),
    track: image("common/barTrack", [62, 20, 456, 26]),
    bar: image("common/barGold", [66, 24, 448, 18]),
    title: text([62, 19, 456, 26], { ...strong, size: "label", align: "center" }),
    chest: image("SuperBoss/chest", [534, 6, 54, 54]),
  },
});

const [width, height] = mapCard;

/** A map with its stars. */
export const SuperBossItem = buttonComponent({
  size: [width, height],
  controllers: { isBattle: ["passed", "battle"] },
  children: {
    picture: loader([0, 0, width, height]),
    nameTxt: text([12, height - 88, width - 24, 42], { ...strong, size: "button", align: "center" }),
    starIcon: image("SuperBoss/star", [94, height - 46, 32, 32]),
    starTxt: text([130, height - 48, 110, 36], { ...strong, size: "name", color: "#ffd36a" }),
    passed: image("common/got", [width - 74, 12, 60, 60]),
  },
  show: { passed: { isBattle: ["passed"] } },
});

const [left, right] = [18, 326];
const [upper, lower] = [176, 176 + height + 14];
const map = (x: number, y: number) =>
  part<typeof SuperBossItem>("SuperBoss/SuperBossItem", [x, y, width, height], { stick: "middle" });

/** A map that the player has not unlocked yet. */
export const HiddenMap = component({
  size: [width, height],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, width, height]),
    sign: image("common/lock", [width / 2 - 32, height / 2 - 54, 64, 64]),
    hint: text([20, height / 2 + 20, width - 40, 60], {
      text: "打败上一张地图最后的首领\n即可开启",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
  },
});
const hidden = (x: number, y: number) =>
  part("SuperBoss/HiddenMap", [x, y, width, height], { stick: "middle", alpha: 0.75 });

/**
 * The maps of the super boss. Four of them are visible at once. The last 84 pixels stay free for the tabs of the
 * window.
 */
export const SuperBossView = component({
  size: [640, 1030],
  passive: true,
  children: {
    helpBtn: cornerHelp(),
    ...actionPoints(18, headTop),
    rewardBtn: part<typeof StarBar>("SuperBoss/StarBar", [18, 94, 604, 66]),
    imgRed: image("common/redDot", [604, 86, 26, 28], { visible: false }),
    hidden0: hidden(left, upper),
    hidden1: hidden(right, upper),
    hidden2: hidden(left, lower),
    hidden3: hidden(right, lower),
    copy0: map(left, upper),
    copy1: map(right, upper),
    copy2: map(left, lower),
    copy3: map(right, lower),
    preBtn: button("common/BackButton", [202, 868, 96, 72], { stick: "bottom" }),
    nextBtn: button("common/NextButton", [342, 868, 96, 72], { stick: "bottom" }),
  },
});
