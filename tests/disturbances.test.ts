import { expect, test } from "vitest";
import { enterGame } from "./game.ts";

test("texts and still pictures survive a turned phone and a lost graphics memory", async () => {
  await using game = await enterGame();
  const { page } = game;
  const seen = (view: string) =>
    page.evaluate(`(() => {
      const { ui, stage } = ak.FairyGUI.getOpenUI("${view}")[0];
      return stage.renderer.extract.base64(ui.view);
    })()`);
  const rests = (still: boolean) =>
    page.waitForFunction(`ak.FairyGUI.getOpenUI("HomeView")[0].ui.view.isCachedAsTexture === ${still}`);

  await page.evaluate(`ak.FairyGUI.open(["HelpTipsView", 7])`);
  await game.shows("HelpTipsView");
  await rests(true);
  const before = await seen("HelpTipsView");
  await page.setViewportSize({ width: 390, height: 844 });
  await rests(false);
  await page.setViewportSize({ width: 640, height: 1136 });
  await rests(true);
  expect(await seen("HelpTipsView")).toBe(before);

  await page.evaluate(`(() => {
    const memory = ak.FairyGUI.getOpenUI("HomeView")[0].stage.renderer.gl.getExtension("WEBGL_lose_context");
    memory.loseContext();
    setTimeout(() => memory.restoreContext(), 100);
  })()`);
  await rests(false);
  await rests(true);
  expect(await seen("HelpTipsView")).toBe(before);
  await game.screenshot("restored");
  expect(game.errors).toEqual([]);
});
