import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("windows stack, rest under others and wake; one that fails leaves the game as it was", async () => {
  await using game = await enterGame();
  const { page } = game;
  const open = () => page.evaluate("ak.FairyGUI.getOpenUIList().map(({ className }) => className).join()");

  // A dialog over the city: the city becomes a still picture and wakes when the dialog has gone.
  await page.evaluate(`ak.FairyGUI.open(["HelpTipsView", 7])`);
  await game.shows("HelpTipsView");
  const rests = (still: boolean) =>
    page.waitForFunction(`ak.FairyGUI.getOpenUI("HomeView")[0].ui.view.isCachedAsTexture === ${still}`);
  await rests(true);
  await game.tapBeside("HelpTipsView");
  await rests(false);
  const before = await open();

  // The next window fails while it is shown.
  await page.evaluate(`(() => {
    const { windowManager } = ak.FairyGUI;
    windowManager.createWindowByName = function (...args) {
      delete this.createWindowByName;
      const fail = () => { throw new Error("on purpose"); };
      return Object.assign(this.createWindowByName(...args), { onLoad: fail });
    };
    ak.FairyGUI.open(["HelpTipsView", 7]);
  })()`);
  await expect.poll(() => game.errors.length).toBe(1);
  expect(game.errors[0]).toContain("窗口打开错误:HelpTipsView");
  await page.waitForFunction(`!ak.FairyGUI.isOpenUI("HelpTipsView")`);
  expect(await open()).toBe(before);
  await game.tapOn("DownView", "btnBag");
  await game.shows("NewBagView");
  expect(game.errors).toHaveLength(1);
});
