import { mkdirSync } from "node:fs";
import { type Browser, chromium, type Page } from "playwright-core";
import { inject } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { root } from "#tools/paths.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;
/** The global object of the page, where the game comes late and the tests keep things of their own. */
declare const self: any;

const { LOGIN_C, SEND_CHAT_C } = HP_proto.code;

/**
 * Finds the page's requests. Their client has no global name, but it is the owner of a listener for the answer to the
 * login.
 */
export const requests = `[...ak.EventMgr.typeMap.get("${LOGIN_C}").keys()].find((owner) => owner.requests).requests`;

interface Point {
  x: number;
  y: number;
}

let browser: Promise<Browser> | undefined;

/**
 * `PAUSE=2000` waits for this many milliseconds after each tap. This shows tests that only pass if the player is
 * quick.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, Number(process.env.PAUSE ?? 0)));

/**
 * `FRAME=1000` makes the game's frames up to this many milliseconds long, as a machine with much else to do does. This
 * shows tests that read what a window will only show in its next frame.
 */
const frameTime = Number(process.env.FRAME ?? 0);

const slowFrames = (longest: number) => {
  const next = self.requestAnimationFrame;
  self.requestAnimationFrame = (onFrame: unknown) =>
    setTimeout(() => next.call(self, onFrame), longest * Math.random());
};

/** A player's page. `await using game = await openGame()` closes it when the test ends. */
export class Game implements AsyncDisposable {
  /** The page's uncaught errors, and errors that it has written to its console. */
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

  /**
   * Taps the point that `find` returns. If the game ignores that, because something has just come by itself, taps
   * again, as a player does. A page that the tap has reloaded can't tell, and needs no other tap.
   */
  async insist(find: () => Promise<[x: number, y: number]>): Promise<void> {
    do await this.tap(...(await find()));
    while (await this.page.evaluate(() => self.isIgnored).catch(() => false));
  }

  /** Opens a window, with its data. */
  async open(window: string, ...data: readonly unknown[]): Promise<void> {
    await this.page.evaluate((target) => ak.FairyGUI.open(target), [window, ...data]);
  }

  /** The names of all open windows, from the lowest to the highest. */
  openWindows(): Promise<string> {
    return this.page.evaluate(() =>
      ak.FairyGUI.getOpenUIList()
        .map(({ className }: { className: string }) => className)
        .join(),
    );
  }

  /** Waits until a window is closed. */
  async closes(window: string): Promise<void> {
    await this.page.waitForFunction((name) => !ak.FairyGUI.isOpenUI(name), window);
  }

  /** Waits until a window is fully open and shows its data, which come a frame later than the window. */
  async shows(window: string): Promise<void> {
    await this.page.waitForFunction(isShown, window);
  }

  /**
   * Taps a control of a window, given as a path of names such as "frame/btnClose". A number stands for an item of a
   * list. Waits until the window is fully open and nothing covers the control.
   */
  async tapOn(window: string, path: string, item?: number): Promise<void> {
    const names = item === undefined ? path : `${path}/${item}`;
    await this.insist(() => this.middleOf(window, `ak.FairyGUI.control("${window}", "${names}")`));
  }

  /**
   * The point to tap for a control of `window`, which an expression finds. Waits until the control is visible, not
   * covered, and has stopped moving, because a slow machine taps where it was a second ago.
   */
  async middleOf(window: string, control: string): Promise<[x: number, y: number]> {
    const point = await this.page.waitForFunction(`(${restingPoint})("${window}", (window) => ${control})`);
    return (await point.jsonValue()) as [number, number];
  }

  /** Taps beside a window, or beside the controls of a full screen, as soon as such a tap counts. */
  async tapBeside(window: string): Promise<void> {
    await this.shows(window);
    await this.insist(async () => {
      await this.page.waitForFunction(takesTapBeside, window);
      return [320, 1100];
    });
  }

  /**
   * Executes a command of a game master, and waits until the server has done it. The page has to be opened with
   * "?gm=1".
   */
  async obey(command: string): Promise<void> {
    const window = "NewGMorderView";
    await this.open(window);
    await this.shows(window);
    await this.page.evaluate(`ak.FairyGUI.getOpenUI("${window}")[0].txtinput_gmcode.text = "${command}"`);
    await this.tapOn(window, "btn_send");
    await this.page.waitForFunction(`!${requests}.underWay(${SEND_CHAT_C}).length`);
    // Not closed by a tap, which would also close notices about the command's effects.
    await this.page.evaluate(`ak.FairyGUI.close("${window}")`);
    await pause();
  }

  /**
   * The value of a member of an open window, or what a function reads there, as soon as it can be read. The function
   * runs in the page.
   */
  async ask(window: string, member: string | ((view: any) => unknown)): Promise<any> {
    const view = `ak.FairyGUI.getOpenUI("${window}")[0]`;
    const value = typeof member === "string" ? `${view}.${member}` : `(${member})(${view})`;
    const answer = await this.page.waitForFunction(`({ value: ${value} })`);
    return ((await answer.jsonValue()) as unknown as { value: unknown }).value;
  }

  /** Saves a picture of the page as `.shots/NAME.png`. */
  async screenshot(name: string): Promise<void> {
    mkdirSync(`${root}.shots`, { recursive: true });
    await this.page.evaluate(() => self.drawNow?.());
    await this.page.screenshot({ path: `${root}.shots/${name}.png` });
  }

  /**
   * Lets the page's `waitForFunction` also wait while the state cannot be read, for example because its window or list
   * is still missing. If it never comes, the error tells why, and which windows are open.
   */
  waitPatiently(): void {
    const { page } = this;
    const wait = page.waitForFunction.bind(page);
    page.waitForFunction = (async (state: unknown, given?: unknown) => {
      const sought = typeof state === "string" ? state : `(${state})(${JSON.stringify(given)})`;
      try {
        return await wait(`(() => {
          try {
            globalThis.whyUnread = "";
            return ${sought};
          } catch (reason) {
            globalThis.whyUnread = String(reason);
          }
        })()`);
      } catch (cause) {
        await this.screenshot("missing");
        const why = await page.evaluate(() => self.whyUnread ?? "");
        throw new Error(`There is no ${sought}. ${why} Open are ${await this.openWindows()}`, { cause });
      }
    }) as typeof page.waitForFunction;
  }

  async [Symbol.asyncDispose](): Promise<void> {
    await this.page.context().close();
  }
}

function isShown(name: string): boolean {
  const [window] = self.ak?.FairyGUI.getOpenUI(name) ?? [];
  return window?.showed && !window.commitAsked;
}

/** Where to tap on a control that is visible, not covered, and has not moved since the last look. */
function restingPoint(
  name: string,
  find: (window: any) => unknown,
): [x: number, y: number] | false | undefined {
  const [window] = self.ak?.FairyGUI.getOpenUI(name) ?? [];
  const control = window && !window.isUnseen && find(window);
  const point: Point | undefined = control && ak.FairyGUI.reach(control);
  if (point && window.stage.touches.guard.isUnmeant(point.x, point.y)) return false;
  const before = self.pointBefore;
  self.pointBefore = point;
  const isStill = point && before && Math.hypot(point.x - before.x, point.y - before.y) < 10;
  return isStill && [point.x, point.y];
}

function takesTapBeside(name: string): boolean {
  const [window] = ak.FairyGUI.getOpenUI(name);
  const met = window?.stage.hitTest(320, 1100);
  if (!met || window.isUnseen || window.stage.touches.guard.isUnmeant(320, 1100)) return false;
  return window.contains(met) || met.order === window.order - 1;
}

/** A script for the page that runs a function as soon as something exists there. */
const whenThere = <Given>(find: () => unknown, then: (it: any, given: Given) => void, given?: Given) =>
  `{
    const timer = setInterval(() => {
      const it = (${find})();
      if (!it) return;
      clearInterval(timer);
      (${then})(it, ${JSON.stringify(given)});
    }, 20);
  }`;

/** Notes whether the game has ignored the last tap. */
const noteIgnoredTaps = whenThere(
  () => self.ak?.FairyGUI.getOpenUIList()[0]?.stage?.touches,
  (touches) => {
    const { begin } = touches;
    touches.begin = (...finger: number[]) => {
      begin.apply(touches, finger);
      self.isIgnored = !touches.active;
    };
  },
);

/** Turns the tutorial for new players on or off. The game reads this row of its tables at each login. */
const leadPlayers = (isOn: boolean) =>
  whenThere(
    () => self.ak?.JsonTableMgr.getByKey("common", 170_001),
    (row, value) => Object.defineProperty(row, "common", { value }),
    Number(isOn),
  );

/**
 * On a busy machine, answers can take seconds. Instead of asking the player about it, the game reconnects by itself.
 * Windows may take as long as they need to load.
 */
const bearSlowness = whenThere(
  () => self.ak?.FairyGUI,
  (windows) => {
    const { load } = windows.prototype;
    windows.prototype.load = async function () {
      this.loadTimeout = 0;
      try {
        await load.call(this);
      } catch (reason) {
        if (!String(reason).includes("took longer")) throw reason;
        await this.load();
      }
    };
    const { open } = windows;
    windows.open = (target: any, ...others: unknown[]) => {
      const isSlow = target[1]?.content === "您的网络较差,已断开连接";
      return isSlow ? ak.EventMgr.dispatch("closeUI://ConfirmView") : open.call(windows, target, ...others);
    };
  },
);

/**
 * Without a graphics card, drawing takes most of the machine's time, and nobody looks at these pages. So only one
 * frame in five seconds is drawn, which is enough to find errors in drawing. Each screenshot draws a frame of its own.
 * Drawing into textures has a target and is always done.
 */
const drawSeldom = whenThere(
  () => self.ak?.FairyGUI.getOpenUIList()[0]?.stage?.renderer,
  (renderer) => {
    const { render } = renderer;
    let due = 0;
    let onDrawn: (value?: unknown) => void = () => {};
    renderer.render = (picture: { target?: unknown }) => {
      const isFrame = !picture.target;
      if (isFrame && performance.now() < due) return;
      render.call(renderer, picture);
      if (!isFrame) return;
      due = performance.now() + 5000;
      onDrawn();
    };
    self.drawNow = () => {
      due = 0;
      return new Promise((resolve) => (onDrawn = resolve));
    };
  },
);

/**
 * Opens the game in a page of 640 × 1136, for a new player. The tutorial is skipped unless the test needs it.
 * `prepare` sets up the page.
 */
export async function openGame(
  query = "",
  prepare?: (page: Page) => Promise<unknown>,
  hasTutorial = false,
): Promise<Game> {
  const { address, browser: endpoint } = inject("game");
  browser ??= chromium.connect(endpoint);
  const context = await (await browser).newContext({ viewport: { width: 640, height: 1136 } });
  const game = new Game(await context.newPage());
  // On a slow machine, a frame can take a second.
  game.page.setDefaultTimeout(60_000);
  await game.page.addInitScript(leadPlayers(hasTutorial));
  await game.page.addInitScript(bearSlowness);
  await game.page.addInitScript(drawSeldom);
  await game.page.addInitScript(noteIgnoredTaps);
  if (frameTime) await game.page.addInitScript(slowFrames, frameTime);
  await prepare?.(game.page);
  await game.page.goto(address + query);
  game.waitPatiently();
  return game;
}

/** Waits for some frames, until the effect of a tap is visible. */
export async function someFrames(): Promise<void> {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
}

/** Turns off notices about new modules and offers, since they could cover what a test is about to tap. */
export function withoutNotices(): void {
  const { open } = ak.FairyGUI;
  const notices = /^(ModuleOpenEffect,1|(LimitGift2Activity|Advertising)View,.*)$/;
  ak.FairyGUI.open = (target: unknown, ...others: unknown[]) => {
    if (!notices.test(String(target))) return open.call(ak.FairyGUI, target, ...others);
  };
}

/** The same, but creates a new role and goes on to the home city. */
export async function enterGame(query = ""): Promise<Game> {
  const game = await openGame(query);
  await game.tapOn("LoginView", "btnLogin");
  await game.tapOn("CreateRole", "btnConfirm");
  await game.shows("HomeView");
  await game.page.evaluate(withoutNotices);
  return game;
}
