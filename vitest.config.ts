import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";

/** The unit tests, without a browser. Those of the whole game have their own settings in `tests`. */
export default defineConfig({
  resolve: {
    // The drawing library as one file instead of 730, which each test file would load anew.
    alias: [
      {
        find: /^pixi\.js(\/filters)?$/,
        replacement: fileURLToPath(new URL("node_modules/pixi.js/dist/pixi.mjs", import.meta.url)),
      },
    ],
  },
  test: {
    include: ["{src,server,tools,assets}/**/*.test.ts"],
    setupFiles: "tests/steady.ts",
    // They start quicker than processes.
    pool: "threads",
    // The whole server starts in some, and plays weeks in others: a busy machine takes its time for that.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 20_000 } },
  },
});
