import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";

/** Tests of the game in a browser: npx vitest run --config tests/vitest.config.ts [NAME] */
export default defineConfig({
  root: fileURLToPath(new URL("..", import.meta.url)),
  test: {
    include: ["tests/**/*.test.ts"],
    globalSetup: "tests/setup.ts",
    // Each page draws without a graphics card, which needs much of the processor.
    maxWorkers: 6,
    // The game may be slow while other tests run.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: 30_000 } },
  },
});
