/*
 * Puts a running game through trouble from outside: a resized screen, a lost WebGL context,
 * quickly changing texts, failing downloads and a clock that jumps. Functions given to `evaluate`
 * run in the page and see nothing of the test's own variables, so what must outlast one call is
 * kept on `self`. Three tests end by expecting no page errors; the one with failing downloads
 * counts dialogs and requests instead.
 */
import { expect, test } from "vitest";
import { enterGame, openGame } from "./game.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;
/** The page's global object. */
declare const self: any;

test("Texts and cached pictures survive a resized screen and lost graphics memory", async () => {
  await using game = await enterGame();
  const { page } = game;
  const rests = (still: boolean) =>
    page.waitForFunction(`ak.FairyGUI.getOpenUI("HomeView")[0].ui.view.isCachedAsTexture === ${still}`);
  /** How many values of the dialog's pixels differ visibly from the first picture. */
  const changes = () =>
    page.evaluate((): number => {
      const { ui, stage } = ak.FairyGUI.getOpenUI("HelpTipsView")[0];
      const { pixels } = stage.renderer.extract.pixels(ui.view);
      // The first call stores its own pixels and so returns 0. Later calls compare with that
      // picture.
      self.firstLook ??= pixels;
      // Negated so that a value without a counterpart counts as different: if the new picture is
      // larger, the difference is NaN, and `NaN <= 8` is false.
      const isOther = (value: number, index: number) => !(Math.abs(value - self.firstLook[index]) <= 8);
      return pixels.filter(isOther).length;
    });
  /** The resolution of the sheets of texts, and that of the stage. */
  const sharpness = () =>
    page.evaluate(() => {
      const { ui, stage } = ak.FairyGUI.getOpenUI("HelpTipsView")[0];
      // A set merges equal values, so a single element means that the stage and the sheets of all
      // texts found agree.
      const found = new Set([stage.sharpness]);
      const visit = ({ texture, children }: any) => {
        const { uploadMethodId, resolution } = texture?.source ?? {};
        if (uploadMethodId === "textSheet") found.add(resolution);
        children.forEach(visit);
      };
      visit(ui.view);
      return [...found];
    });

  await game.open("HelpTipsView", 7);
  await game.shows("HelpTipsView");
  await rests(true);
  // Must run before the first resize, because it takes the picture for comparison.
  await changes();
  await page.setViewportSize({ width: 320, height: 568 });
  // 320 of 640 pixels in width and 568 of 1136 in height give 0.5.
  await expect.poll(sharpness).toEqual([0.5]);
  await rests(true);
  await page.setViewportSize({ width: 640, height: 1136 });
  await expect.poll(changes).toBe(0);
  await rests(true);

  await page.evaluate(() => {
    const { gl } = ak.FairyGUI.getOpenUI("HomeView")[0].stage.renderer;
    const memory = gl.getExtension("WEBGL_lose_context");
    memory.loseContext();
    // The delay lets the page receive the loss event first; a context can't be restored before
    // that event has been handled.
    setTimeout(() => memory.restoreContext(), 100);
  });
  await expect.poll(changes).toBe(0);
  await rests(true);
  expect(game.errors).toEqual([]);
});

test("Large texts can appear and disappear while everything else stands still", async () => {
  await using game = await enterGame();
  await game.page.evaluate(async () => {
    const { stage } = ak.FairyGUI.getOpenUI("HomeView")[0];
    const textIn = (object: any): any =>
      "fitted" in object ? object : object.children?.map(textIn).find((text: unknown) => text);
    // The class is taken from a text on the stage, found depth first by its `fitted` member.
    const Text = textIn(stage).constructor;
    const large = Object.assign(stage.addChild(new Text()), { fontSize: 400 });
    // An empty text, too, is drawn together with the large one.
    stage.addChild(new Text());
    // Even turns show the text and odd ones empty it, for at least six seconds in all.
    for (let turn = 0; turn < 100; turn++) {
      large.text = turn % 2 ? "" : "大字";
      await new Promise((resolve) => setTimeout(resolve, 60));
    }
  });
  expect(game.errors).toEqual([]);
});

test("Files that fail or stall on the way to the city are requested until they arrive", async () => {
  const asked: string[] = [];
  await using game = await openGame("", async (page) => {
    // A file counts as missing after two failed requests. The latest route is used first.
    await page.route("**/ui/CreateRole.json*", () => {}, { times: 1 });
    // These routes precede the stalling one: requests 1 and 2 for CreateRole are aborted, the
    // third is never answered, and the fourth gets through.
    for (const name of ["Preload", "CommonPlus", "CreateRole"])
      await page.route(`**/ui/${name}.json*`, (route) => route.abort(), { times: 2 });
    page.on("request", (request) => asked.push(request.url()));
  });
  const said: string[] = [];
  // With a listener, Playwright leaves dialogs open until they are answered, which would block the
  // page.
  game.page.on("dialog", (dialog) => {
    said.push(dialog.message());
    void dialog.accept();
  });
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  // One dialog for each of the three files, after its second failure. The stalled request adds
  // none.
  expect(said).toEqual(Array(3).fill("界面加载失败，请检查网络后重试"));
  expect(asked.filter((address) => address.includes("CreateRole.json"))).toHaveLength(4);
});

test("The game continues after its page was hidden for ten minutes", async () => {
  // The clock is replaced before the page loads, so the game's timers depend on it from the start.
  await using game = await openGame("", (page) => page.clock.install());
  const { page } = game;
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  const open = () => game.openWindows();
  // Browsers run the timers of a hidden page only once a minute.
  for (let minute = 0; minute < 10; minute++) {
    // Jumps a minute ahead and runs each due timer at most once.
    await page.clock.fastForward("01:00");
    await expect.poll(open).toBe("TopView,DownView,HomeView");
  }
  await game.tapOn("DownView", "btnBag");
  await expect.poll(open).toBe("TopView,DownView,NewBagView");
  expect(game.errors).toEqual([]);
});
