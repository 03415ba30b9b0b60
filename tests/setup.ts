import { createServer } from "node:http";
import { chromium } from "playwright-core";
import type { TestProject } from "vitest/node";
import { findBrowser } from "#tools/browser.ts";
import { reasonOf } from "#tools/failure.ts";
import { GameBuild } from "#tools/GameBuild.ts";
import { listen } from "#tools/listen.ts";
import { serveFile } from "#tools/serveFile.ts";
import { TrialServer } from "#tools/TrialServer.ts";
import { operatorHost } from "./phoneApp.ts";

declare module "vitest" {
  export interface ProvidedContext {
    game: {
      address: string;
      /** The address at which the browser waits for test files. */
      browser: string;
      /** The errors in the sources. */
      faults: string[];
    };
  }
}

/** Builds the game as a release, and starts the server and the browser that all test files share. */
export default async function setup({ provide }: TestProject): Promise<() => Promise<void>> {
  process.env.GAME_SETTINGS = JSON.stringify({ operatorHost });
  const build = new GameBuild(true);
  const http = createServer((request, response) => serveFile(build.files, request, response));
  const failures = await Promise.all([build.update(), new TrialServer(http).update()]);
  const browser = await chromium.launchServer({
    executablePath: findBrowser(),
    args: ["--no-sandbox", "--use-angle=swiftshader", "--enable-unsafe-swiftshader", "--mute-audio"],
  });
  provide("game", {
    address: await listen(http, 0),
    browser: browser.wsEndpoint(),
    faults: failures.flat().map(reasonOf),
  });
  return async () => {
    await browser.close();
    await build.end();
    http.close();
    http.closeAllConnections();
  };
}
