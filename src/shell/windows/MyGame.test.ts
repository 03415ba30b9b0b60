/*
 * Checks the height and position of the game area on stages of several heights.
 */
import { expect, test } from "vitest";
import { MyGame } from "./MyGame.ts";

// At 1000, the height stays 1136 and y is (1000 - 1136) / 2 = -68.
test.each([
  [1136, 0, 1136, 0],
  [1500, 0, 1330, 85],
  [1000, 0, 1136, -68],
  [1300, 60, 1240, 60],
])(
  "On a stage %i high with an inset of %i, the game is %i high and begins at %i",
  (height, inset, expected, y) => {
    MyGame.inst.fit(720, height, inset);
    const { stageWidth, stageHeight, x } = MyGame.inst;
    expect([stageWidth, stageHeight, x, MyGame.inst.y]).toEqual([640, expected, 40, y]);
  },
);
