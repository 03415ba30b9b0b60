/*
 * Checks that numbers and numeric text pick an animation by index, while out-of-range or
 * non-numeric values fall back.
 */
import { expect, test } from "vitest";
import { BattleUtils } from "./BattleUtils.ts";

test("An attack's number, even as text, selects its animation, and unknown ones get the default", () => {
  expect([0, "2", 4, -1, "x", ""].map(BattleUtils.getActionName)).toEqual([
    "attack_1",
    "attack_3",
    "atk",
    "atk",
    "atk",
    "attack_1",
  ]);
});
