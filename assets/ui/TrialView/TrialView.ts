/*
 * Lays out the page that lists the adventures, and the card for each of them. The lock controller
 * decides what stands below the name: the info when open, or the lock with its own text when
 * locked; both use the same row. The transition t0 lets a card rise by 30 pixels while it fades
 * in.
 */
import { component, image, list, loader, text } from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { headTop, placeGround } from "../common/frames.ts";

/**
 * Spread before the other settings of a text, so that those can override it. The cards need the
 * dark outline because their background is a picture loaded at run time.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** The entrance of an adventure, with its name and its rewards. */
export const TrialItemView = component({
  size: [604, 176],
  controllers: { lock: ["open", "locked"] },
  children: {
    bgImg: loader([0, 0, 604, 176], { sizing: "stretch" }),
    nameTxt: text([22, 8, 330, 46], { ...strong, size: "title" }),
    infoTxt: text([22, 50, 330, 30], { ...strong, size: "label", color: "#cfe0ff" }),
    lockSign: image("common/lock", [20, 52, 26, 26]),
    lockTxt: text([52, 50, 300, 30], { ...strong, size: "label", color: "#cfe0ff" }),
    rewardList: list([22, 86, 360, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    imgRed: redDot(604),
  },
  show: { infoTxt: { lock: ["open"] }, lockSign: { lock: ["locked"] }, lockTxt: { lock: ["locked"] } },
  transitions: { t0: [{ for: 240, from: { alpha: 0, y: 30 }, to: { alpha: 1, y: 0 }, ease: "cubicOut" }] },
});

/** All adventures. This is a page of the bottom bar. */
export const TrialView = component({
  size: [640, 1136],
  children: {
    place: placeGround("trials"),
    titleTxt: text([18, headTop, 604, 54], { ...strong, size: "title", align: "center" }),
    copyList: list([18, 84, 614, 914], {
      item: "TrialView/TrialItemView",
      gap: [0, 14],
      margin: [0, 10, 10, 14],
      select: "none",
      stick: "height",
    }),
  },
});
