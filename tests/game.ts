import { mkdirSync } from "node:fs";
import { type Browser, chromium, type Page } from "playwright-core";
import { inject } from "vitest";
import { root } from "#tools/paths.ts";

let browser: Promise<Browser> | undefined;

/** `PAUSE=2000` lets as many milliseconds pass after each tap: no test may count on a quick player. */
const pause = () => new Promise((resolve) => setTimeout(resolve, Number(process.env.PAUSE ?? 0)));

/** A player's page. `await using game = await openGame()` closes it when the test ends. */
export class Game implements AsyncDisposable {
  /** What the page reported as error, uncaught or written to its console. */
  readonly errors: string[] = [];

  constructor(readonly page: Page) {
    page.on("pageerror", (error) => this.errors.push(error.stack ?? error.message));
    page.on("console", (message) => {
      if (message.type() === "error") this.errors.push(message.text());
    });
  }

  /** Taps a point of the stage. */
  async tap(x: number, y: number): Promise<void> {
    await this.page.mouse.click(x, y);
    await pause();
  }

  /** Waits until a window is fully open. */
  async shows(window: string): Promise<void> {
    await this.page.waitForFunction(`globalThis.ak?.FairyGUI.getOpenUI("${window}")[0]?.showed`);
  }

  /**
   * Taps a control of a window by its path of names, as "frame/btnClose"; a number stands for an item of a list. It waits
   * until the window is fully open and nothing lies over the control any more.
   */
  async tapOn(window: string, path: string, item?: number): Promise<void> {
    const names = item === undefined ? path : `${path}/${item}`;
    await this.tap(...(await this.middleOf(window, `ak.FairyGUI.control("${window}", "${names}")`)));
  }

  /**
   * Where to tap on what an expression finds in the `window`, as soon as that has been seen, nothing lies over it any more
   * and it has come to rest: a slow machine taps where it was a second ago.
   */
  async middleOf(window: string, control: string): Promise<[x: number, y: number]> {
    const point = await this.page.waitForFunction(`(() => {
      const [window] = globalThis.ak?.FairyGUI.getOpenUI("${window}") ?? [];
      const control = window && !window.isUnseen && ${control};
      const point = control && ak.FairyGUI.reach(control);
      const before = globalThis.pointBefore;
      globalThis.pointBefore = point;
      const isStill = point && before && Math.hypot(point.x - before.x, point.y - before.y) < 10;
      return isStill && [point.x, point.y];
    })()`);
    return (await point.jsonValue()) as [number, number];
  }

  /** Taps beside a window, as soon as it or the dark ground under it would take the touch. */
  async tapBeside(window: string): Promise<void> {
    await this.shows(window);
    await this.page.waitForFunction(`(() => {
      const [window] = ak.FairyGUI.getOpenUI("${window}");
      const met = window?.stage.hitTest(320, 1100);
      return met && !window.isUnseen && !window.stage.touches.isSecond(320, 1100) && (window.contains(met) || met.order === window.order - 1);
    })()`);
    await this.tap(320, 1100);
  }

  /** Does what a game master says. The page is opened with "?gm=1". */
  async obey(command: string): Promise<void> {
    const window = "NewGMorderView";
    await this.page.evaluate(`ak.FairyGUI.open("${window}")`);
    await this.shows(window);
    await this.page.evaluate(`ak.FairyGUI.getOpenUI("${window}")[0].txtinput_gmcode.text = "${command}"`);
    await this.tapOn(window, "btn_send");
    // Not by a tap: that would also close what tells of the command's effects.
    await this.page.evaluate(`ak.FairyGUI.close("${window}")`);
    await pause();
  }

  /** What a member of an open window says. */
  ask(window: string, member: string): Promise<any> {
    return this.page.evaluate(`ak.FairyGUI.getOpenUI("${window}")[0].${member}`);
  }

  /** Keeps a picture of the page as `.shots/NAME.png`. */
  async screenshot(name: string): Promise<void> {
    mkdirSync(`${root}.shots`, { recursive: true });
    await this.page.evaluate("globalThis.drawNow?.()");
    await this.page.screenshot({ path: `${root}.shots/${name}.png` });
  }

  /** Whoever waits in vain for a state of the game also hears what the player sees instead. */
  tellOfVainWaits(): void {
    const { page } = this;
    const wait = page.waitForFunction.bind(page);
    page.waitForFunction = ((state: string) =>
      wait(state).catch(async (reason) => {
        await this.screenshot("missing");
        const open = await page.evaluate(
          `ak.FairyGUI.getOpenUIList().map(({ className }) => className).join()`,
        );
        throw new Error(`There is no ${state}. Open are ${open}`, { cause: reason });
      })) as typeof page.waitForFunction;
  }

  async [Symbol.asyncDispose](): Promise<void> {
    await this.page.context().close();
  }
}

/** Does something with what the page will have, called `it`, as soon as it is there. */
const whenThere = (it: string, then: string) => `{
  const timer = setInterval(() => {
    const it = ${it};
    if (!it) return;
    clearInterval(timer);
    ${then}
  }, 20);
}`;

/** Whether the tutorial leads new players: the game looks at this row of its tables at each login. */
const leadPlayers = (isOn: boolean) =>
  whenThere(
    `globalThis.ak?.JsonTableMgr.getByKey("common", 170001)`,
    `Object.defineProperty(it, "common", { value: ${Number(isOn)} });`,
  );

/** Answers wait for seconds on a busy machine. No dialog asks the player about that: the game connects again by itself. */
const bearSlowness = whenThere(
  "globalThis.ak?.FairyGUI",
  `const { open } = it;
    it.open = (target, ...others) => {
      const isSlow = target[1]?.content === "您的网络较差,已断开连接";
      return isSlow ? ak.EventMgr.dispatch("closeUI://ConfirmView") : open.call(it, target, ...others);
    };`,
);

/**
 * Without a graphics card, drawing takes most of the machine's time, and nobody looks at these pages: a picture every five
 * seconds tells of faults in drawing, and each screenshot has its own. What the game draws into textures has a target, and
 * is needed.
 */
const drawSeldom = whenThere(
  "globalThis.ak?.FairyGUI.getOpenUIList()[0]?.stage?.renderer",
  `const { render } = it;
    let due = 0;
    let onDrawn = () => {};
    it.render = (picture) => {
      const isFrame = !picture.target;
      if (isFrame && performance.now() < due) return;
      render.call(it, picture);
      if (!isFrame) return;
      due = performance.now() + 5000;
      onDrawn();
    };
    globalThis.drawNow = () => {
      due = 0;
      return new Promise((resolve) => (onDrawn = resolve));
    };`,
);

/**
 * Opens the game in a page of 640 × 1136, as a player who has not been there before and needs no tutorial, unless the test
 * asks for one. `prepare` sets up the page.
 */
export async function openGame(
  query = "",
  prepare?: (page: Page) => Promise<void>,
  hasTutorial = false,
): Promise<Game> {
  const { address, browser: endpoint } = inject("game");
  browser ??= chromium.connect(endpoint);
  const context = await (await browser).newContext({ viewport: { width: 640, height: 1136 } });
  const game = new Game(await context.newPage());
  // A slow machine draws a frame in a second.
  game.page.setDefaultTimeout(60_000);
  await game.page.addInitScript(leadPlayers(hasTutorial));
  await game.page.addInitScript(bearSlowness);
  await game.page.addInitScript(drawSeldom);
  await prepare?.(game.page);
  await game.page.goto(address + query);
  game.tellOfVainWaits();
  return game;
}

/** What a tap has begun is seen some frames later, however long these take. */
export const someFrames = `(async () => {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
})()`;

/** New modules and offers are told over everything, also over what a test is about to tap. */
export const withoutNotices = `(() => {
  const { open } = ak.FairyGUI;
  ak.FairyGUI.open = (target, ...others) => {
    if (!/^(ModuleOpenEffect,1|(LimitGift2Activity|Advertising)View,.*)$/.test(target)) return open.call(ak.FairyGUI, target, ...others);
  };
})()`;

/** The same, and goes on with a new role to the home city. */
export async function enterGame(query = ""): Promise<Game> {
  const game = await openGame(query);
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await game.page.evaluate(withoutNotices);
  return game;
}
