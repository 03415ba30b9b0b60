import { expect, inject, test } from "vitest";
import { openGame } from "./game.ts";

test("everything builds", () => {
  expect(inject("game").faults).toEqual([]);
});

test("the game starts without an error and draws", async () => {
  await using game = await openGame();
  await game.page.waitForSelector("canvas");
  await game.screenshot("start");
  expect(game.errors).toEqual([]);
});
