/*
 * Lays out a ranking dialog with two pages, and the rows of its two lists. The type controller
 * shows either rankList alone or the card of the best player above campList; the two tab buttons
 * switch it. Small helpers place the face, the question mark and the result, so that a row and the
 * card stay alike. The mark lies over the face in the same spot, and no controller here chooses
 * between them. In a ranking row, the friend page hides the player's details and the reward button
 * and shows one sentence instead.
 */
import type { FacePanel } from "#assets/ui/common/heads.ts";
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { cellDot, redDot } from "../common/dots.ts";
import { dialogFrame } from "../common/frames.ts";
import { rewardBox } from "./rewardBox.ts";
import { strong } from "../common/looks.ts";

/**
 * The keys after the spread win over the same keys in strong, so these texts get this outline and
 * shrink to fit whatever strong holds.
 */
const clear = { ...strong, outline: "#0b1220", fit: "shrink" } as const;
const [width, height] = [600, 960];
/**
 * The lists are 560 wide with a margin of 8 at each side, which leaves 544. The row backgrounds in
 * pictures.ts are drawn at this width too.
 */
const rowWidth = 544;

/**
 * At scale 0.9 the 92 wide panel covers about 83, which is why the mark below is offset by its own
 * numbers.
 */
const face = (x: number, y: number) =>
  part<typeof FacePanel>("common/FacePanel", [x, y, 92, 92], { scale: 0.9 });
/**
 * Takes the same x and y as face. The mark's middle falls at x + 42 and y + 40, close to the
 * middle of the shrunken panel.
 */
const unknown = (x: number, y: number) => image("RankView/unknown", [x + 15, y + 13, 54, 54]);
/** The best result: the value, and at its left a sign for what it measures. */
const reached = (x: number, y: number) => ({
  power: image("RankView/power", [x, y + 2, 34, 34]),
  powerText: text([x + 42, y, 220, 38], { ...clear, size: "heading", color: "#ffd36a" }),
});

/** A ranking with its first player. */
export const NewRankDifItem = component({
  size: [rowWidth, 236],
  controllers: { type: ["power", "other"], friend: ["no", "yes"] },
  children: {
    back: loader([0, 0, rowWidth, 236], { sizing: "stretch" }),
    titleBack: loader([0, 14, 250, 46], { sizing: "stretch" }),
    title: text([24, 14, 210, 44], { ...clear, size: "heading" }),
    face: part<typeof FacePanel>("common/FacePanel", [38, 98, 92, 92], { scale: 1.1 }),
    wenhao: image("RankView/unknown", [58, 116, 64, 64]),
    nameText: text([172, 96, 240, 44], { ...clear, size: "button" }),
    ...reached(170, 146),
    stage: image("RankView/stage", [170, 148, 34, 34]),
    friendTxt: text([30, 96, 380, 80], { ...clear, text: "看看哪位好友走在最前面", size: "name" }),
    ...rewardBox(424, 82),
    imgRed: redDot(rowWidth),
  },
  show: {
    power: { type: ["power"], friend: ["no"] },
    stage: { type: ["other"], friend: ["no"] },
    face: { friend: ["no"] },
    wenhao: { friend: ["no"] },
    nameText: { friend: ["no"] },
    powerText: { friend: ["no"] },
    rewardBtn: { friend: ["no"] },
    rewardTxt: { friend: ["no"] },
    friendTxt: { friend: ["yes"] },
  },
});

/** The ranking of a camp's heroes. */
export const RankDifRankItem = component({
  size: [rowWidth, 99],
  children: {
    card: image("common/card", [0, 0, rowWidth, 99]),
    campIcon: loader([18, 16, 64, 64]),
    face: face(104, 8),
    wenhao: unknown(104, 8),
    nameText: text([206, 8, 260, 40], { ...clear, size: "heading" }),
    ...reached(204, 49),
    more: image("common/next", [496, 34, 28, 28]),
    imgRed: cellDot(rowWidth),
  },
});

/**
 * The page must be one of the names in the view's type controller.
 */
const tab = (index: number, title: string, page: string) => {
  // Steps of 176 with a width of 168 leave gaps of 8: index 0 starts at x 30, index 1 at 206. The
  // top is 960 - 98 = 862, and both lists end at 854.
  const box: Box = [30 + 176 * index, height - 98, 168, 58];
  return button("common/TabButton", box, { title, tab: ["type", page] });
};

/**
 * Shared by everything that belongs to the second page. The frame, the line and the tab buttons
 * have no rule in show, so they stay on both pages.
 */
const onCamps = { type: ["camps"] } as const;

/** The leaders of the main rankings and of the heroes of each camp. */
export const NewDIfRankView = component({
  size: [width, height],
  controllers: { type: ["records", "camps"] },
  children: {
    frame: dialogFrame([width, height], "排行榜"),
    rankList: list([20, 84, 560, 770], {
      item: "RankView/NewRankDifItem",
      gap: [0, 12],
      margin: [8, 8, 8, 6],
      select: "none",
    }),
    best: image("common/cardGold", [28, 88, rowWidth, 118]),
    face: face(52, 104),
    wenhao: unknown(52, 104),
    bestTxt: text([164, 94, 250, 32], {
      text: "最强英雄的主人",
      size: "label",
      color: "#cfe0ff",
      ...strong,
    }),
    nameTxt: text([164, 122, 380, 40], { ...clear, size: "heading" }),
    power: image("RankView/power", [162, 162, 34, 34]),
    countTxt: text([204, 160, 340, 38], { ...clear, size: "heading", color: "#ffd36a" }),
    campList: list([20, 208, 560, 646], {
      item: "RankView/RankDifRankItem",
      gap: [0, 7],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    line: image("common/barSteel", [24, height - 42, width - 48, 6]),
    btn1: tab(0, "最强纪录", "records"),
    btn2: tab(1, "阵营英雄", "camps"),
  },
  show: {
    rankList: { type: ["records"] },
    best: onCamps,
    face: onCamps,
    wenhao: onCamps,
    bestTxt: onCamps,
    nameTxt: onCamps,
    power: onCamps,
    countTxt: onCamps,
    campList: onCamps,
  },
});
