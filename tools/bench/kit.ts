import { build } from "esbuild";
import { createServer } from "node:http";
import { type CDPSession, chromium } from "playwright-core";
import { findBrowser } from "../browser.ts";
import { GameBuild } from "../GameBuild.ts";
import { listen } from "../listen.ts";
import { root } from "../paths.ts";
import { settings } from "../script/settings.ts";
import { serveFile } from "../serveFile.ts";

interface Bench {
  frame(): Promise<[number, number]>;
  list(): Promise<[number, number]>;
  openAndClose(times: number): Promise<void>;
}
declare const bench: Bench;

const html = `<!doctype html><body style="margin:0;width:640px;height:1136px"><script src="bench.js"></script>`;

/** The kit beside plain PixiJS, a long list beside a short one, and what a screen leaves in memory. */
export async function ratios() {
  const game = new GameBuild();
  const [, script] = await Promise.all([game.update(), bundle()]);
  const files = new Map([...game.files, ["bench.html", html], ["bench.js", script]]);
  const server = createServer((request, response) => serveFile(files, request, response));
  const address = await listen(server, 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
    await page.goto(`${address}bench.html`);
    await page.evaluate("ready");
    const [kitFrame, bareFrame] = await page.evaluate(() => bench.frame());
    const [long, short] = await page.evaluate(() => bench.list());
    const memory = await page.context().newCDPSession(page);
    // What the browser compiles at the first rounds stays and is no leak.
    await page.evaluate(() => bench.openAndClose(100));
    await page.evaluate(() => bench.openAndClose(20));
    const before = await heapOf(memory);
    await page.evaluate(() => bench.openAndClose(180));
    const after = await heapOf(memory);
    return [
      {
        name: "600 moving pictures and 120 texts: kit / PixiJS",
        ours: kitFrame,
        theirs: bareFrame,
        unit: "ms",
        aim: 1.3,
      },
      {
        name: "a frame of a scrolling list: 1,000 items / 20",
        ours: long,
        theirs: short,
        unit: "ms",
        aim: 1.2,
      },
      {
        name: "memory after opening a screen: 200 times / 20",
        ours: after,
        theirs: before,
        unit: "MB",
        aim: 1.05,
      },
    ];
  } finally {
    await browser.close();
    server.close();
    await game.end();
  }
}

async function bundle(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ["tools/bench/page/kit.ts"],
    absWorkingDir: root,
    bundle: true,
    write: false,
    minify: true,
    format: "iife",
    plugins: [settings],
  });
  return outputFiles[0].text;
}

async function heapOf(memory: CDPSession): Promise<number> {
  await memory.send("HeapProfiler.collectGarbage");
  const { usedSize } = await memory.send("Runtime.getHeapUsage");
  return usedSize / 2 ** 20;
}
