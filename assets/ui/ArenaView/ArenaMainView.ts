/*
 * Lays out the page that leads to the modes of competition, as a list of banners above a shop
 * button. Three banners fit the list exactly: 3 * 264 + 2 * 16 + 10 of margin = 834. The list
 * grows with the screen while the button stays at the bottom. In a banner, lockTxt starts 30
 * further right than timeTxt to make room for the lock; timeTxt has no rule for the lock, so it
 * needs an empty text when the mode is locked.
 */
import { button, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { headTop, placeAir } from "../common/frames.ts";

/**
 * Sets no align, so the page title adds its own to stand in the centre.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** Leads to one of the modes in which players compete. */
export const ArenaButtonItem = component({
  size: [604, 264],
  controllers: { lock: ["open", "locked"] },
  children: {
    banner: loader([0, 0, 604, 264], { sizing: "stretch" }),
    nameTxt: text([24, 18, 330, 48], { ...strong, size: "title" }),
    timeTxt: text([24, 70, 330, 34], { ...strong, size: "label", color: "#cfe0ff" }),
    lockSign: image("common/lock", [22, 73, 26, 26]),
    lockTxt: text([54, 70, 300, 34], { ...strong, size: "label", color: "#cfe0ff" }),
    rewardTxt: text([24, 128, 200, 28], { ...strong, text: "可以赢得", size: "note", color: "#9fb4d6" }),
    rewardList: list([24, 162, 270, 84], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
    }),
    imgRed: redDot(604),
  },
  show: { lockSign: { lock: ["locked"] }, lockTxt: { lock: ["locked"] } },
});

/** A page of the bottom bar: the arena, the championship and the manor. */
export const ArenaMainView = component({
  size: [640, 1136],
  children: {
    bg: loader([0, 0, 640, 1330], { sizing: "none", align: "left", valign: "top" }),
    air: placeAir("arena"),
    title: text([18, headTop, 604, 48], { ...strong, text: "竞技", size: "title", align: "center" }),
    buttonList: list([18, 78, 614, 834], {
      item: "ArenaView/ArenaButtonItem",
      gap: [0, 16],
      margin: [0, 10, 10, 0],
      select: "none",
      stick: "height",
      valign: "middle",
    }),
    shopBtn: button("common/BlueButton", [200, 922, 240, 72], { title: "竞技商店", stick: "bottom" }),
  },
});
