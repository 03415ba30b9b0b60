import { inPage } from "./page/openPage.ts";

declare const bench: {
  play(): Promise<unknown>;
  crowd(): Promise<unknown>;
  roam(): Promise<[number, number]>;
  gather(): Promise<[number, number]>;
};

/**
 * How much slower a phone of the middle class is. The browser's own throttling stops the page for milliseconds now and
 * then, which says nothing of frames that are over sooner.
 */
const slower = 4;
/** Milliseconds of script that a frame may take there. */
const budget = 8;

/**
 * The idle world with its three heroes and up to fifteen monsters, and the sky war with 51 players: what 95 of 100 frames
 * stay below.
 */
export const ratios = () =>
  inPage("world", async (page) => {
    // The first time everything loads.
    await page.evaluate(() =>
      bench
        .play()
        .then(() => bench.crowd())
        .then(() => 0),
    );
    const worlds = [
      ["the idle world", await page.evaluate(() => bench.roam())],
      ["the sky war", await page.evaluate(() => bench.gather())],
    ] as const;
    return worlds.map(([name, [time]]) => ({
      name: `${name} on a phone: script / budget`,
      ours: slower * time,
      theirs: budget,
      unit: "ms",
      aim: 1,
    }));
  });
