/*
 * Pins down the rounding and the edges of the two conversions for the rift.
 */
import { expect, test } from "vitest";
import { chanceText, pointsOnBar } from "./points.ts";

test("Each box takes an equal part of the progress bar", () => {
  const needed = [3, 5, 10, 15, 20];
  // 12 points lie 2/5 of the way from 10 to 15: 20 × 3.4 / 5 = 13.6, cut to 13. Points beyond the
  // last box stay at 20.
  const places = { 0: 0, 3: 4, 4: 6, 12: 13, 20: 20, 25: 20 };
  for (const [points, place] of Object.entries(places))
    expect([points, pointsOnBar(Number(points), needed)]).toEqual([points, place]);
});

test("Chances are cut off after one decimal", () => {
  expect([1667, 2000, 1005, 999].map(chanceText)).toEqual(["16.6", "20.0", "10.0", "9.9"]);
});
