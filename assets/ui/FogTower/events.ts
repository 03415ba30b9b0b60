/*
 * Lays out three dialogs: a question with answers, a picture puzzle and a plain announcement of a
 * find. The question view serves twice, as its isReward controller swaps the answers for the
 * rewards in the same frame. The puzzle computes its six target places from a grid, while the
 * loose pieces start from a table of fixed places. The announcement lies on an invisible shape
 * that still takes touches, so a tap anywhere on it counts.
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
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The dialogs over the maze: questions, puzzles and finds. */

const middle = { ...strong, align: "center" } as const;

// Questions

export const FogAnswerItem = buttonComponent({
  size: [480, 72],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/buttonSteel", [0, 0, 480, 72]),
    on: image("common/buttonGold", [0, 0, 480, 72]),
    title: text([24, 2, 432, 60], { ...middle, size: "heading", fit: "shrink" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});

/**
 * Both marks use the same box, centred on x 280, and start hidden, so the code that judges the
 * answer has to show one of them. The pivot in the middle lets a mark scale without drifting.
 */
const mark = (name: string) =>
  image(`FogTower/${name}`, [215, 104, 130, 130], { pivot: [0.5, 0.5], visible: false });

/**
 * Four answers fill the list exactly, 4 × 72 + 3 × 6 = 306, and it does not scroll. On the result
 * page the text moves from y 190 to 244, because a mark reaches down to 234 and would cover it; it
 * then ends at 324, above the caption at 344.
 */
export const FogTowerAnswerView = component({
  size: [560, 680],
  controllers: { isReward: ["question", "result"] },
  children: {
    frame: dialogFrame([560, 680], "石碑的提问"),
    stone: image("FogTower/quiz", [232, 92, 96, 96]),
    rightImg: mark("right"),
    wrongImg: mark("wrong"),
    contTxt: text([40, 190, 480, 80], { ...middle, size: "heading", lineSpacing: 6 }),
    answerList: list([40, 276, 480, 306], {
      item: "FogTower/FogAnswerItem",
      gap: [0, 6],
      scroll: "none",
      select: "single",
    }),
    rewardTxt: text([40, 344, 480, 40], { ...middle, text: "获得", size: "name", color: "#9fb4d6" }),
    rewardList: list([40, 396, 480, 104], {
      item: "common/ItemCell",
      flow: "row",
      gap: [18, 0],
      align: "center",
      scroll: "none",
      select: "none",
    }),
    yesBtn: button("common/GoldButton", [170, 590, 220, 72], { title: "确定" }),
  },
  show: {
    stone: { isReward: ["question"] },
    answerList: { isReward: ["question"] },
    rewardTxt: { isReward: ["result"] },
    rewardList: { isReward: ["result"] },
  },
  pages: { isReward: { result: { contTxt: { y: 244 } } } },
});

// Puzzles

const [columns, piece, slot] = [3, [160, 112], [180, 126]] as const;
/**
 * Three columns of 180 leave 26 on both sides of the 592 wide dialog. The wall behind is placed
 * from top as well, but the tray and its pieces are not.
 */
const [left, top] = [26, 206];
/**
 * Where the loose pieces lie in the tray, by place. The rows are 121 apart for pieces 112 high, so
 * they do not touch.
 */
const homes = [
  [60, 601],
  [227, 601],
  [392, 601],
  [60, 722],
  [227, 722],
  [392, 722],
] as const;

/**
 * The place must be 0 to 5; beyond that the table yields undefined, and spreading it throws.
 * Pieces of 160 by 112 have the same proportions as slots of 180 by 126, so stretching distorts
 * both alike.
 */
const pieceAt = (place: number) =>
  loader([...homes[place]!, ...piece], { sizing: "stretch", touchable: true });
/**
 * Places run from left to right, then down. The children count differently: img1 is place 0, and
 * so is drag0, so img5 and drag4 stand for the same place number.
 */
const slotAt = (place: number) => {
  const [width, height] = slot;
  // The remainder gives the column and the whole quotient the row. Place 4 is column 1, row 1,
  // which gives x 26 + 180 = 206 and y 206 + 126 = 332.
  const box: Box = [
    left + (place % columns) * width,
    top + Math.floor(place / columns) * height,
    width,
    height,
  ];
  return loader(box, { sizing: "stretch" });
};

/** A painting on the wall. The player drags its pieces to their places. */
export const FogTowerPuzzleView = component({
  size: [592, 880],
  children: {
    frame: dialogFrame([592, 880], "破碎的壁画"),
    hintTxt: text([40, 96, 512, 70], {
      ...middle,
      text: "把下面的碎片拖回墙上\n拼好壁画就有奖励",
      size: "name",
      lineSpacing: 6,
    }),
    wall: image("FogTower/board", [12, top - 16, 568, 286]),
    img1: slotAt(0),
    img2: slotAt(1),
    img3: slotAt(2),
    img4: slotAt(3),
    img5: slotAt(4),
    img6: slotAt(5),
    trayTxt: text([40, 520, 512, 56], { ...middle, text: "碎片", size: "name", color: "#9fb4d6" }),
    tray: image("common/hollow", [40, 582, 532, 272]),
    drag0: pieceAt(0),
    drag1: pieceAt(1),
    drag2: pieceAt(2),
    drag3: pieceAt(3),
    drag4: pieceAt(4),
    drag5: pieceAt(5),
  },
});

// Finds

export const FogTowerEffectView = component({
  size: [640, 560],
  children: {
    bg: shape([0, 0, 640, 560], { alpha: 0, touchable: true }),
    db: holder([320, 250, 0, 0], { touchable: false }),
    descTxt: text([60, 420, 520, 60], { ...middle, size: "title", color: "#ffd36a", outline: "#3a1c00" }),
    hint: text([60, 500, 520, 36], { ...middle, text: "点击屏幕继续", size: "name", color: "#b9cbe8" }),
  },
});
