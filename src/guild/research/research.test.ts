/*
 * Checks the arithmetic of the research chain by placing the player at single steps and reading
 * level, price and bonuses.
 */
import { expect, test } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { gainsOf, nextStep, priceOf, progressOf, reachedStep } from "./research.ts";

await useGame();

/**
 * Replaces the player's guild data with one step. The ids must lie between 10,000 and 19,999 to
 * belong to occupation 1.
 */
function lookAt(step: number) {
  MyData.NewGuildPlayerInfo = partly({ guildSkillIds: [step] });
  const reached = reachedStep(1)!;
  const next = nextStep(reached);
  const progress = progressOf(reached);
  const gains = gainsOf(1, progress).map(({ name, value }) => `${name}${value}`);
  return { ...progress, price: next && priceOf(next), gains };
}

test("The skills of a research level are raised one by one, and replace the bonuses of the level before", () => {
  expect(lookAt(10_001)).toEqual({
    level: 1,
    done: 0,
    price: { coins: 10, gold: 6000 },
    gains: ["攻击0", "生命0", "速度0", "暴击率0", "暴伤0", "增伤0"],
  });
  // Slot 6 of level 1 is finished, so level 2 starts with the full bonuses of level 1.
  expect(lookAt(10_016)).toMatchObject({
    level: 2,
    done: 0,
    gains: ["攻击0.5%", "生命0.5%", "速度4", "暴击率0.5%", "暴伤1%", "增伤0.5%"],
  });
  // Two slots of level 2 are done, so only their two bonuses have risen.
  expect(lookAt(10_022).gains).toEqual(["攻击1%", "生命1%", "速度4", "暴击率0.5%", "暴伤1%", "增伤0.5%"]);
  // The last level has no successor to move on to.
  expect(lookAt(10_406)).toMatchObject({ level: 40, done: 6, price: undefined });
});
