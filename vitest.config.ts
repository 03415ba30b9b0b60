import { defineConfig } from "vitest/config";

/** The unit tests, without a browser. Those of the whole game have their own settings in `tests`. */
export default defineConfig({
  test: {
    include: ["{src,server,tools,assets}/**/*.test.ts"],
    testTimeout: 20_000,
    // The whole server starts in some, which takes its time on a busy machine.
    hookTimeout: 60_000,
  },
});
