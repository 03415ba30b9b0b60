import type { CDPSession } from "playwright-core";
import { inPage } from "./page/openPage.ts";

interface Bench {
  frame(): Promise<[number, number]>;
  list(): Promise<[number, number]>;
  openAndClose(times: number): Promise<void>;
}
declare const bench: Bench;

/**
 * Compares the kit with plain PixiJS, and a long list with a short one. Also measures how much memory a closed screen
 * leaves behind.
 */
export function ratios() {
  return inPage("kit", async (page) => {
    const [kitFrame, bareFrame] = await page.evaluate(() => bench.frame());
    const [long, short] = await page.evaluate(() => bench.list());
    const memory = await page.context().newCDPSession(page);
    // What the browser compiles in the first rounds stays in memory and is not a leak.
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
  });
}

async function heapOf(memory: CDPSession): Promise<number> {
  await memory.send("HeapProfiler.collectGarbage");
  const { usedSize } = await memory.send("Runtime.getHeapUsage");
  return usedSize / 2 ** 20;
}
