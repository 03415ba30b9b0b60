import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";

/** The unit tests, which need no browser. The tests of the whole game have their own settings in `tests`. */
export default defineConfig({
  resolve: {
    // The drawing library as a single file. Otherwise each test file would load its 730 files again.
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
    // Threads start faster than processes.
    pool: "threads",
    // Some tests start the whole server, others play for weeks. A busy machine needs time for that.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 20_000 } },
  },
});
