import type { Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, expect, inject, test } from "vitest";
import { item } from "#assets/tables/item.ts";
import { readFrame } from "#net/frames.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "./TestClient.ts";
import { type Game, openGame, requests, someFrames, withoutNotices } from "./game.ts";

/** The game's global name. The functions that use it run in the page. */
declare const ak: any;

const messages = { ...HP_proto.code, ...NetConst };
const names = new Map(Object.entries(messages).map(([name, id]) => [Number(id), name]));

/** Returns the serial numbers of unanswered requests that only read data, or that may be repeated. */
const repeatable = `[...${requests}.inFlight.values()]
  .filter(({ repeat }) => repeat === "question" || repeat === "always")
  .map(({ nSerialNo }) => nSerialNo)`;

/** The connection between the player's page and the server. */
class Line {
  /** The requests that taps have caused, with the server's answer. */
  private asked = new Map<number, string>();
  private held: (() => void)[] | null = null;
  private readonly unanswered = new Set<number>();

  async install(page: Page): Promise<void> {
    await page.routeWebSocket(/./, (player) => {
      // After a reconnection, unanswered requests are sent again.
      this.unanswered.clear();
      const server = player.connectToServer();
      player.onMessage((message) => {
        const { id, serial } = readFrame(message as Buffer)!;
        this.unanswered.add(serial);
        if (this.held && id !== HP_proto.sys.HEART_BEAT) this.asked.set(serial, names.get(id) ?? String(id));
        server.send(message);
      });
      server.onMessage((message) => {
        const { id, retCode, serial } = readFrame(message as Buffer)!;
        if (retCode && this.asked.has(serial)) this.asked.set(serial, `${this.asked.get(serial)} refused`);
        const arrive = () => {
          player.send(message);
          this.unanswered.delete(serial);
        };
        if (this.held && id !== HP_proto.sys.HEART_BEAT) this.held.push(arrive);
        else arrive();
      });
    });
  }

  /**
   * Waits until all requests of the page are answered and the answers are shown. A window may send requests some
   * frames after it has opened.
   */
  async rests(page: Page): Promise<void> {
    do {
      while (this.unanswered.size) await pause(20);
      await page.evaluate(someFrames);
    } while (this.unanswered.size);
  }

  /**
   * Returns the requests that are caused by taps and cost, give or change something. The answers are held back for 300
   * ms.
   */
  async during(page: Page, tap: () => Promise<void>): Promise<string[]> {
    this.asked.clear();
    this.held = [];
    await tap();
    await page.evaluate(someFrames);
    await pause(300);
    for (const serial of await page.evaluate<number[]>(repeatable)) this.asked.delete(serial);
    for (const arrive of this.held) arrive();
    this.held = null;
    return [...this.asked.values()];
  }
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * The request that costs something, the window to open, and the controls to tap there. The last tap sends the request.
 */
export type Purchase = readonly [
  message: keyof typeof messages,
  open: string,
  ...taps: (readonly [window: string, control: string])[],
];

export const onPage = (window: string, control: string) =>
  [window, `window.viewStack.page?.${control}`] as const;
export const inTab = (tab: number, control: string) =>
  `(window.pageIndex === ${tab} ? ${control} : window.selectTab(${tab}))`;

interface Buyer {
  /** Two to six letters. No other test may use the same account. */
  account: string;
  /** Commands of a game master before the player comes: "add_10000_1002_5000". */
  words: readonly string[];
  /** Other preparations. */
  prepare?(player: TestClient): Promise<void>;
}

/**
 * Tests for each purchase in a table that it costs only once if its last button is tapped twice before the answer
 * arrives.
 */
export function costOnce(buyer: Buyer, purchases: readonly Purchase[]): void {
  const line = new Line();
  let game: Game;

  beforeAll(async () => {
    await makeRich(buyer);
    game = await openGame("", (page) => line.install(page));
    await game.shows("LoginView");
    await game.page.evaluate(withoutNotices);
    await game.page.evaluate(`ak.FairyGUI.getOpenUI("LoginView")[0].txtInput.text = "${buyer.account}"`);
    await game.tapOn("LoginView", "btnLogin");
    await game.shows("HomeView");
    await goHome(game.page);
  });

  afterEach(async () => {
    // On a busy machine an answer may still be missing. What it opens would cover the next purchase.
    await line.rests(game.page);
    await goHome(game.page);
  });

  afterAll(() => game?.[Symbol.asyncDispose]());

  /** Waits until the window has received all its data, and returns the point to tap. */
  const find = async (...control: readonly [window: string, control: string]) => {
    await game.middleOf(...control);
    await line.rests(game.page);
    return game.middleOf(...control);
  };

  test.for(purchases)("%s in %s costs once when it is tapped twice", async ([message, open, ...taps]) => {
    await game.page.evaluate(`ak.FairyGUI.open(${open})`);
    for (const tap of taps.slice(0, -1)) await game.insist(() => find(...tap));
    const middle = await find(...taps.at(-1)!);
    const asked = await line.during(game.page, async () => {
      await game.insist(async () => middle);
      await game.tap(...middle);
    });
    expect(asked).toEqual([message]);
  });
}

/** Closes all windows except the city and its bars, and returns how many there were. */
function closeOthers(): number {
  const stays = ["TopView", "DownView", "HomeView"];
  const others = ak.FairyGUI.getOpenUIList().filter((window: any) => !stays.includes(window.className));
  for (const window of others) window.close();
  return others.length;
}

/** Closes all windows, including those that late answers open in the next moments. */
async function goHome(page: Page): Promise<void> {
  await page.evaluate(closeOthers);
  do {
    await pause(250);
    await page.evaluate(someFrames);
  } while (await page.evaluate(closeOthers));
  await page.evaluate(() => ak.FairyGUI.open("HomeView"));
}

/** Gives a new player everything that the purchases may cost or need. */
async function makeRich({ account, words, prepare }: Buyer): Promise<void> {
  const player = await TestClient.connect(Number(new URL(inject("game").address).port));
  // The game adds platform and server to the names of accounts in the plain page.
  await player.ask(HP_proto.code.LOGIN_C, { Puid: `108_1_${account}` });
  await player.ask(HP_proto.code.ROLE_CREATE_C, { RoleName: account });
  const money = ["1004_100000000", "1001_50000", "1002_50000000"].map((entry) => `add_10000_${entry}`);
  const things = item.rows.filter(({ id }) => id > 1100).map(({ id }) => `add_30000_${id}_90`);
  for (const word of [...money, ...things, ...words]) await player.say(`s_${word}`);
  await prepare?.(player);
  player.socket.close();
  await player.closed;
}
