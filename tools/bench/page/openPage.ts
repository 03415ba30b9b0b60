import { build } from "esbuild";
import { createServer } from "node:http";
import { chromium, type Page } from "playwright-core";
import { findBrowser } from "../../browser.ts";
import { GameBuild } from "../../GameBuild.ts";
import { listen } from "../../listen.ts";
import { root } from "../../paths.ts";
import { settings } from "../../script/settings.ts";
import { serveFile } from "../../serveFile.ts";

const html = `<!doctype html><body style="margin:0;width:640px;height:1136px"><script src="bench.js"></script>`;

/**
 * With these headers, the page does not share its process with others. Only then is its clock precise enough for
 * single frames.
 */
const alone = {
  "Cross-Origin-Opener-Policy": "same-origin",
  "Cross-Origin-Embedder-Policy": "require-corp",
};

/** Opens a page with the game's files and a script of this folder, and measures there as soon as the page is ready. */
export async function inPage<Result>(
  script: string,
  measure: (page: Page) => Promise<Result>,
): Promise<Result> {
  const game = new GameBuild();
  const [, text] = await Promise.all([game.update(), bundle(script)]);
  const files = new Map([...game.files, ["bench.html", html], ["bench.js", text]]);
  const server = createServer((request, response) => {
    for (const [name, value] of Object.entries(alone)) response.setHeader(name, value);
    serveFile(files, request, response);
  });
  const address = await listen(server, 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
    await page.goto(`${address}bench.html`);
    await page.evaluate("ready");
    return await measure(page);
  } finally {
    await browser.close();
    server.close();
    await game.end();
  }
}

async function bundle(script: string): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [`tools/bench/page/${script}.ts`],
    absWorkingDir: root,
    bundle: true,
    write: false,
    minify: true,
    format: "iife",
    plugins: [settings(false)],
  });
  return outputFiles[0].text;
}
