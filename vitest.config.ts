import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["{src,server,tools,assets}/**/*.test.ts"],
    isolate: false,
    testTimeout: 20_000,
  },
});
