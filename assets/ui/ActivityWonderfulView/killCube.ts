/*
 * Lays out a shooting game: nine cubes in a square, a cannon below them between the daily reward
 * and the spending, and two rows of rewards at the bottom. The cubes and the cannon contain only
 * empty holders for their moving figures, which are put in at run time. `shooting` does no more
 * here than show the countdown over the cubes; it neither hides nor locks the shoot button. The
 * cubes and the countdown stick to the middle and the lower blocks to the bottom, so a taller page
 * opens space between them.
 */
import { button, buttonComponent, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import { onGround } from "../common/looks.ts";
import type { GoldBar } from "../common/values.ts";

const label = { size: "label", align: "center", valign: "middle" } as const;
/**
 * Builds on `label`, so it inherits the centering; texts that spread it usually set a larger size
 * afterwards, and the later key wins.
 */
const strong = { ...label, bold: true, outline: "#0b1220", fit: "shrink" } as const;
const low = { stick: "bottom" } as const;

/** One of the nine cubes. When it is destroyed, only its place stays. */
export const KillCube = buttonComponent({
  size: [120, 120],
  controllers: { state: ["standing", "destroyed"] },
  children: {
    place: image("ActivityWonderfulView/cubePlace", [10, 64, 100, 52]),
    mc: holder([60, 56, 0, 0], { touchable: false }),
    blast: holder([60, 56, 0, 0], { touchable: false }),
  },
  show: { mc: { state: ["standing"] } },
});

/** The cannon with the remaining shots. */
export const KillCubeShot = component({
  size: [180, 170],
  children: {
    mc: holder([90, 82, 0, 0], { touchable: false }),
    carriage: image("ActivityWonderfulView/carriage", [10, 70, 160, 94], { touchable: false }),
    countTxt: text([30, 122, 120, 34], { ...strong, size: "heading", color: "#ffe9b0" }),
  },
});

/** A reward of the round. */
export const KillCubeReward = component({
  size: [82, 82],
  controllers: { type: ["there", "won"] },
  children: {
    item: button("common/MiddleCell", [0, 0, 82, 82]),
    got: image("common/got", [16, 16, 50, 50], { touchable: false }),
  },
  show: { got: { type: ["won"] } },
  pages: { type: { there: { item: { alpha: 1 } }, won: { item: { alpha: 0.35 } } } },
});

/**
 * Items are 82 wide, so five with gaps of 24 fill a list exactly: 5 * 82 + 4 * 24 = 506. The two
 * lists together show ten.
 */
const rewards = { item: "ActivityWonderfulView/KillCubeReward", flow: "row", gap: [24, 0] } as const;
/**
 * Without scrolling, a sixth reward in a row would have no room.
 */
const still = { scroll: "none", select: "none" } as const;
/**
 * Column and row count from 0, and the names on the page run row by row: number = 3 * row + column
 * + 1. `cube9` is `cube(2, 2)`, at x 134 + 252 = 386 and y 44 + 240 = 284. The three columns end
 * at 506 and leave 134 on both sides; rows touch, columns have a gap of 6.
 */
const cube = (column: number, row: number) =>
  button("ActivityWonderfulView/KillCube", [134 + 126 * column, 44 + 120 * row, 120, 120], {
    stick: "middle",
  });

/** Nine cubes and a cannon. The player gets shots for the gold bars that he spends. */
export const ActivityKillCubeView = component({
  size: [640, 948],
  controllers: { shooting: ["open", "waits"] },
  children: {
    tipsTxt: text([24, 4, 592, 34], { ...onGround, align: "center", fit: "shrink" }),
    cube1: cube(0, 0),
    cube2: cube(1, 0),
    cube3: cube(2, 0),
    cube4: cube(0, 1),
    cube5: cube(1, 1),
    cube6: cube(2, 1),
    cube7: cube(0, 2),
    cube8: cube(1, 2),
    cube9: cube(2, 2),

    dayCard: image("common/card", [16, 426, 204, 206], low),
    dayTxt: text([24, 432, 188, 62], { ...label, rich: true, size: "note", ...low }),
    dayItem: button("common/MiddleCell", [77, 500, 82, 82], low),
    dayRed: image("common/redDot", [144, 490, 26, 28], { visible: false, touchable: false, ...low }),
    dayBar: part<typeof GoldBar>("common/GoldBar", [32, 592, 172, 28], low),

    shotItem: part<typeof KillCubeShot>("ActivityWonderfulView/KillCubeShot", [232, 489, 180, 170], low),

    costCard: image("common/card", [424, 426, 200, 206], low),
    costTitle: text([432, 452, 184, 34], { ...label, ...low, text: "活动累计消费", color: "#b9cbe8" }),
    costTxt: text([432, 502, 184, 48], {
      ...strong,
      ...low,
      size: "heading",
      text: "{cur=0}/{max=0}",
      variables: true,
      color: "#ffd36a",
    }),
    costHint: text([432, 566, 184, 34], { ...label, size: "note", text: "达到即得1发弹药", ...low }),

    waitPlate: image("common/pill", [170, 196, 300, 92], { stick: "middle" }),
    waitTitle: text([180, 202, 280, 36], { ...label, text: "射击开启倒计时", stick: "middle" }),
    waitTxt: text([180, 238, 280, 42], { ...strong, size: "heading", color: "#ffd36a", stick: "middle" }),

    board: image("common/panel", [20, 662, 600, 196], low),
    upperList: list([67, 672, 506, 82], { ...rewards, ...still, ...low }),
    lowerList: list([67, 766, 506, 82], { ...rewards, ...still, ...low }),

    shopBtn: button("common/BlueButton", [40, 868, 200, 72], { title: "超值特惠", ...low }),
    shootBtn: button("common/GoldButton", [290, 868, 310, 72], { title: "瞄准射击", ...low }),
  },
  show: {
    waitPlate: { shooting: ["waits"] },
    waitTitle: { shooting: ["waits"] },
    waitTxt: { shooting: ["waits"] },
  },
});
