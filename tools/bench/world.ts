import { inPage } from "./page/openPage.ts";

declare const bench: {
  play(): Promise<unknown>;
  roam(): Promise<[number, number]>;
};

/**
 * How much slower a phone of the middle class is. The browser's own throttling stops the page for milliseconds now and
 * then, which says nothing of frames that are over sooner.
 */
const slower = 4;
/** Milliseconds of script that a frame may take there. */
const budget = 8;

/** The idle world with its three heroes and up to fifteen monsters: what 95 of 100 frames stay below. */
export const ratios = () =>
  inPage("world", async (page) => {
    // The first time everything loads.
    await page.evaluate(() => bench.play().then(() => 0));
    const [time] = await page.evaluate(() => bench.roam());
    const ours = slower * time;
    return [{ name: "the idle world on a phone: script / budget", ours, theirs: budget, unit: "ms", aim: 1 }];
  });
