import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("A new player recruits ten heroes twice in a row and owns all of them immediately", async () => {
  await using game = await enterGame();
  const { page } = game;
  const until = (state: string) => page.waitForFunction(state);
  const results = `ak.FairyGUI.getOpenUI("SummonIngView")[0]`;
  /** Taps away each hero that enters, until all cards are face up. */
  const lookAtAll = async () => {
    await until(`${results}?.showed && ${results}.isPlaying`);
    while (await page.evaluate(`${results}.isPlaying`)) await game.tap(320, 1110);
    return page.evaluate(`${results}.cardData.length`);
  };

  await game.tapOn("HomeView", "map/map/icon1");
  await until(
    `ak.FairyGUI.getOpenUI("RecruitmentMainView")[0]?.viewStack.page?.listContent.cellAt(1)?.stage`,
  );
  await game.shows("RecruitmentMainView");
  // The page may still be moving into place, so the tap is repeated. A second tap draws nothing while the first one is
  // under way.
  const draw = () => game.tap(480, 880).then(() => page.evaluate(`!!${results}`));
  await expect.poll(draw, { interval: 2000 }).toBe(true);
  expect(await lookAtAll()).toBe(10);
  // The contracts are used up, so gold bars pay for the next ten.
  await game.tapOn("SummonIngView", "btnAgain");
  expect(await lookAtAll()).toBe(10);
  await game.tapOn("SummonIngView", "btnClose");
  await game.tapBeside("GainitemView");
  await game.open("NewHeroBagView");
  await until(`ak.FairyGUI.getOpenUI("NewHeroBagView")[0]?.heroList?.numItems === 28`);
  expect(game.errors).toEqual([]);
});
