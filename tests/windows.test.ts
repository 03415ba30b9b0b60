import { expect, test } from "vitest";
import { enterGame, type Game } from "./game.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;

test("Windows freeze under others and wake again, and a failing window leaves the game unharmed", async () => {
  await using game = await enterGame();
  const { page } = game;

  // A dialog above the city: the city becomes a still picture and is drawn normally again when the dialog is closed.
  await game.open("HelpTipsView", 7);
  await game.shows("HelpTipsView");
  const rests = (still: boolean) =>
    page.waitForFunction(`ak.FairyGUI.getOpenUI("HomeView")[0].ui.view.isCachedAsTexture === ${still}`);
  await rests(true);
  await game.tapBeside("HelpTipsView");
  await rests(false);
  const before = await game.openWindows();

  // The next window fails while it is shown.
  await page.evaluate(() => {
    const { windowManager } = ak.FairyGUI;
    const { createWindowByName } = windowManager;
    windowManager.createWindowByName = (...args: unknown[]) => {
      windowManager.createWindowByName = createWindowByName;
      const onLoad = () => {
        throw new Error("on purpose");
      };
      return Object.assign(windowManager.createWindowByName(...args), { onLoad });
    };
    ak.FairyGUI.open(["HelpTipsView", 7]);
  });
  await expect.poll(() => game.errors.length).toBe(1);
  expect(game.errors[0]).toContain("窗口打开错误:HelpTipsView");
  await game.closes("HelpTipsView");
  expect(await game.openWindows()).toBe(before);
  await game.tapOn("DownView", "btnBag");
  await game.shows("NewBagView");
  expect(game.errors).toHaveLength(1);
});

/** How much two visible points of the page differ in colour. */
async function differenceOf(
  { page }: Game,
  ...points: readonly (readonly [x: number, y: number])[]
): Promise<number> {
  await page.evaluate("globalThis.drawNow()");
  const picture = (await page.screenshot()).toString("base64");
  return page.evaluate(
    async ([source, places]) => {
      const image = new Image();
      image.src = `data:image/png;base64,${source}`;
      await image.decode();
      const pen = new OffscreenCanvas(image.width, image.height).getContext("2d")!;
      pen.drawImage(image, 0, 0);
      const [one, other] = places.map(([x, y]) => [...pen.getImageData(x, y, 1, 1).data]);
      return Math.max(...one!.map((value, index) => Math.abs(value - other![index]!)));
    },
    [picture, points] as const,
  );
}

test("On tall phones, the picture extends to the edges of the screen", async () => {
  await using game = await enterGame();
  await game.page.setViewportSize({ width: 360, height: 800 });
  await game.open("RecruitmentMainView");
  await game.shows("RecruitmentMainView");
  // The game covers the heights from 26 to 774. Both colours differ clearly from that of the empty page.
  await expect.poll(() => differenceOf(game, [20, 28], [20, 2])).toBeLessThan(6);
  await expect.poll(() => differenceOf(game, [340, 771], [340, 798])).toBeLessThan(6);
});
