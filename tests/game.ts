import { mkdirSync } from "node:fs";
import { type Browser, chromium, type Page } from "playwright-core";
import { inject } from "vitest";
import { root } from "#tools/paths.ts";

let browser: Promise<Browser> | undefined;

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
  }

  /** Keeps a picture of the page as `.shots/NAME.png`. */
  async screenshot(name: string): Promise<void> {
    mkdirSync(`${root}.shots`, { recursive: true });
    await this.page.screenshot({ path: `${root}.shots/${name}.png` });
  }

  async [Symbol.asyncDispose](): Promise<void> {
    await this.page.context().close();
  }
}

/** Opens the game in a page of 640 × 1136, as a player who has not been there before. */
export async function openGame(query = ""): Promise<Game> {
  const { address, browser: endpoint } = inject("game");
  browser ??= chromium.connect(endpoint);
  const context = await (await browser).newContext({ viewport: { width: 640, height: 1136 } });
  const game = new Game(await context.newPage());
  await game.page.goto(address + query);
  return game;
}
