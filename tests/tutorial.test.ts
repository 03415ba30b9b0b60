import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { firstSteps } from "#assets/tables/tutorial/firstSteps.ts";
import { StepType } from "#declarations/tutorial.ts";
import { enterGame, openGame, someFrames } from "./game.ts";

type Point = [x: number, y: number];

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;
/** The page's global object. */
declare const self: any;

/** Whether a drawn hero fills the whole screen, with other cards still face down. */
const meetsHero = (): boolean => ak.FairyGUI.getOpenUI("SummonIngView")[0]?.ui?.pages.status === "hero";
/** How many cards are face up when the player is shown how to leave the screen. */
function cardsSeen(): number {
  const [draw] = ak.FairyGUI.getOpenUI("SummonIngView");
  const [guide] = ak.FairyGUI.getOpenUI("GuideGameView");
  return draw && guide?.ui.visible && guide.fnger.visible && !draw.isPlaying ? draw.cardData.length : 0;
}

/**
 * The points that an obedient player taps: a name or a new connection to confirm, a choice, the control that the
 * finger points at, a speaking figure, a result or a reward. Two points are the start and end of a drag.
 */
function nextTaps(): Point[] {
  const { FairyGUI } = ak;
  const guide = FairyGUI.getOpenUI("GuideGameView")[0];
  const ui = guide?.showed && guide.ui.visible ? guide.ui : undefined;
  const middle = (control: any): Point => {
    const point = control && FairyGUI.reach(control);
    return point && [point.x, point.y];
  };
  const at = (window: string, path: string) =>
    FairyGUI.getOpenUI(window)[0]?.showed && middle(FairyGUI.control(window, path));
  const placeOf = (object: any, dy = 0): Point => {
    const { x, y } = object.toStage(object.width / 2, object.height / 2);
    return [x, y + dy];
  };
  const { location1, location2 } = guide?._guideInfo?.extra || {};
  if (ui?.imgFinger.visible)
    return [location1, location2].map((place) =>
      placeOf(FairyGUI.control("FightReadyView", "board/pos1" + place), -30),
    );
  const result = FairyGUI.getOpenUIList().find(({ className }: { className: string }) =>
    className.startsWith("FightSettlement"),
  );
  const beside = ["HookGainitemView", "GainitemView", "FastFightChapterView"];
  const one =
    at("CreateRole", "btnConfirm") ||
    at("ConfirmView", "btnConfirm") ||
    (FairyGUI.getOpenUI("SummonIngView")[0]?.ui?.pages.status === "hero" && [320, 560]) ||
    at("ItemChooseView", "listItems/0/btnSelected") ||
    at("FirstFreeVipRewardView", "receiveBtn") ||
    (ui?.fnger.visible && placeOf(ui.fnger)) ||
    ((ui?.talkGroup2.visible || ui?.cartoonGroup.visible) && middle(ui.bgclose)) ||
    (result && at(result.className, "frame/listButton/0")) ||
    (beside.some((name) => FairyGUI.getOpenUI(name)[0]?.showed) && [320, 1130]);
  return one ? [one] : [];
}
function words(): string {
  const { ui } = ak.FairyGUI.getOpenUI("GuideGameView")[0] ?? {};
  return ui?.visible && ui.talkGroup2.visible ? ui.talktxt.text : "";
}

const step = (): number => ak.FairyGUI.getOpenUI("GuideGameView")[0]?._guideInfo?.id;

const openWindows = (): string =>
  ak.FairyGUI.getOpenUIList()
    .map(({ className }: { className: string }) => className)
    .join();
/** Milliseconds within which a lesson has to continue, even on a busy machine. */
const patience = 120_000;

/**
 * The game's clock runs faster than the server's, because nobody watches the fights. The times of taps have to follow,
 * or the game takes them for old ones.
 */
const hurry = `{
  const now = performance.now.bind(performance);
  performance.now = () => 4 * now();
  const { get } = Object.getOwnPropertyDescriptor(Event.prototype, "timeStamp");
  Object.defineProperty(Event.prototype, "timeStamp", { get() { return 4 * get.call(this); } });
}`;

const lastWords = firstSteps.at(-1)!.steps.at(-1)!.content!.at(-1)![3];

test("The tutorial leads a new player through all early lessons, despite a lost connection and a reload", async () => {
  const lines = new Set<{ close(): Promise<void> }>();
  const prepare = async (page: Page) => {
    await page.addInitScript(hurry);
    await page.routeWebSocket(/./, (line) => {
      line.connectToServer();
      lines.add(line);
    });
  };
  await using game = await openGame("", prepare, true);
  const { page } = game;
  const heard = new Set<string>();
  await game.tapOn("LoginView", "btnLogin");
  const draws = new Set<number>();
  /** Disturbances in the middle of lessons, by the step at which they happen. */
  const disturbances = new Map<number, () => Promise<unknown>>([
    [1204, () => Promise.all([...lines].map((line) => line.close()))],
    [1304, () => page.reload().then(() => game.tapOn("LoginView", "btnLogin"))],
  ]);
  let [at, since] = [0, Date.now()];
  while (!heard.has(lastWords) || (await page.evaluate(words))) {
    if (Date.now() - since > patience) {
      await game.screenshot("tutorialStandsStill");
      expect.fail(`Step ${at} does not end; open are ${await page.evaluate(openWindows)}`);
    }
    heard.add(await page.evaluate(words));
    if (await page.evaluate(meetsHero)) {
      // Six seconds on the game's clock: nothing may remove what the player is looking at.
      await page.waitForTimeout(1500);
      expect(await page.evaluate(meetsHero)).toBe(true);
    }
    const points = await page.evaluate(nextTaps);
    draws.add(await page.evaluate(cardsSeen));
    if (points.length === 2) {
      await page.mouse.move(...points[0]!);
      await page.mouse.down();
      await page.mouse.move(...points[1]!, { steps: 5 });
      await page.mouse.up();
    } else if (points[0]) await game.tap(...points[0]);
    await page.waitForTimeout(150);
    await page.evaluate(someFrames);
    const next = await page.evaluate(step);
    if (next !== at) [at, since] = [next, Date.now()];
    const disturb = disturbances.get(at);
    disturbances.delete(at);
    await disturb?.();
  }
  await game.shows("ExplorationView");
  await game.screenshot("tutorialEnd");
  expect([...draws]).toEqual([0, 1, 10]);
  expect(disturbances.size).toBe(0);
  // All lessons have taken place.
  const talks = firstSteps.map(({ steps }) => steps.find(({ type }) => type === StepType.talk));
  const openings = talks.flatMap((step) => (step ? [step.content![0]![3]] : []));
  expect(openings.filter((text) => !heard.has(text))).toEqual([]);
  expect(game.errors).toEqual([]);
});

/** Half a second of a red picture, as the address of a film. */
async function recordFilm(): Promise<string> {
  const pen = document.createElement("canvas").getContext("2d")!;
  const recorder = new MediaRecorder(pen.canvas.captureStream(10));
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const end = new Promise((resolve) => (recorder.onstop = resolve));
  recorder.start();
  for (let frame = 0; frame < 10; frame++) {
    pen.fillStyle = `#${(Date.now() % 4096).toString(16).padStart(3, "0")}`;
    pen.fillRect(0, 0, 300, 150);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
  recorder.stop();
  await end;
  return URL.createObjectURL(new Blob(parts, { type: "video/webm" }));
}

test("A film plays until it ends or is skipped, and a missing film is passed over", async () => {
  await using game = await enterGame();
  const { page } = game;
  const film = await page.evaluate(recordFilm);
  const show = (url: string) =>
    page.evaluate((film) => {
      const onFinish = () => (self.seen = (self.seen ?? 0) + 1);
      ak.FairyGUI.open(["VideoView", { url: film, onFinish }]);
    }, url);
  const hasSeen = (count: number) => page.waitForFunction((times) => self.seen === times, count);
  // The film may be over before a slow machine has found it or tapped its button.
  await page.evaluate(() =>
    new MutationObserver(() => {
      const button = document.querySelector<HTMLElement>("video + button");
      if (button && self.skips) button.click();
      self.shown ||= button !== null;
    }).observe(document.body, { childList: true, subtree: true }),
  );
  await show(film);
  await hasSeen(1);
  expect(await page.evaluate(() => self.shown)).toBe(true);
  await page.evaluate(() => (self.skips = true));
  await show(film);
  await hasSeen(2);
  await show("resource/video/missing.mp4");
  await hasSeen(3);
  expect(await page.locator("video").count()).toBe(0);
});
