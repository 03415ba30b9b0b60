import { build } from "esbuild";
import { createServer } from "node:http";
import { type Browser, chromium } from "playwright-core";
import { findBrowser } from "../browser.ts";
import { GameBuild } from "../GameBuild.ts";
import { listen } from "../listen.ts";
import { root } from "../paths.ts";
import { serveFile } from "../serveFile.ts";

/** The smallest possible page with the drawing library. */
const barePage = `<!doctype html><body><script src="bare.js"></script>`;
const bareScript = `
  import { Graphics, WebGLRenderer } from "pixi.js";
  const renderer = new WebGLRenderer();
  renderer.init({ width: 640, height: 1136 }).then(() => {
    document.body.append(renderer.canvas);
    renderer.render(new Graphics().rect(0, 0, 100, 100).fill("red"));
  });`;

interface Opened {
  time: number;
  size: number;
  requests: number;
}

const runs = 5;
/** The shortest time. All runs do the same work, so longer times come from interruptions by other programs. */
const least = (opened: Opened[]) => Math.min(...opened.map(({ time }) => time));

/**
 * Measures the time from opening the address to the first screen on a slow phone, compared with a bare page, and how
 * much is loaded until then.
 */
export async function ratios() {
  const game = new GameBuild(true);
  const [, bare] = await Promise.all([game.update(), bundle()]);
  const files = new Map([...game.files, ["bare.html", barePage], ["bare.js", bare]]);
  const server = createServer((request, response) => serveFile(files, request, response));
  const address = await listen(server, 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const theirs: Opened[] = [];
    const ours: Opened[] = [];
    for (let run = 0; run < runs; run++) {
      theirs.push(await open(browser, `${address}bare.html`));
      ours.push(await open(browser, address));
    }
    const [{ size, requests }] = ours;
    return [
      { name: "first screen / bare page", ours: least(ours), theirs: least(theirs), unit: "ms", aim: 3 },
      { name: "loaded until the first screen / budget", ours: size, theirs: 3, unit: "MB", aim: 1 },
      { name: "requests until the first screen / budget", ours: requests, theirs: 30, unit: "", aim: 1 },
    ];
  } finally {
    await browser.close();
    await game.end();
    server.close();
  }
}

async function bundle(): Promise<Uint8Array> {
  const stdin = { contents: bareScript, resolveDir: root };
  const { outputFiles } = await build({ stdin, bundle: true, minify: true, write: false });
  return outputFiles[0].contents;
}

async function open(browser: Browser, address: string): Promise<Opened> {
  const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
  const phone = await page.context().newCDPSession(page);
  await phone.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  const bodies: Promise<Buffer>[] = [];
  // The features begin to load after the first screen, so they do not count. Requests that are still running when the
  // page closes do not count either.
  page.on("response", (response) => {
    if (!response.url().includes("features")) bodies.push(response.body().catch(() => Buffer.alloc(0)));
  });
  const started = performance.now();
  await page.goto(address, { waitUntil: "commit" });
  await page.locator("canvas").waitFor({ state: "visible" });
  const time = performance.now() - started;
  const loaded = await Promise.all(bodies);
  await page.close();
  return { time, size: loaded.reduce((sum, { length }) => sum + length / 1e6, 0), requests: loaded.length };
}
