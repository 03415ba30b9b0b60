import { defineConfig } from "vitest/config";

/** The unit tests, without a browser. Those of the whole game have their own settings in `tests`. */
export default defineConfig({
  test: {
    include: ["{src,server,tools,assets}/**/*.test.ts"],
    // The whole server starts in some, and plays weeks in others: a busy machine takes its time for that.
    testTimeout: 120_000,
    hookTimeout: 120_000,
  },
});
