import { expect, test } from "vitest";
import { BattleUtils } from "./BattleUtils.ts";

test("attacks are known by their numbers, also as text", () => {
  expect([0, "2", 4, -1, "x", ""].map(BattleUtils.getActionName)).toEqual([
    "attack_1",
    "attack_3",
    "atk",
    "atk",
    "atk",
    "attack_1",
  ]);
});
