import { inPage } from "./page/openPage.ts";

declare const bench: {
  play(): Promise<unknown>;
  crowd(): Promise<unknown>;
  roam(): Promise<[number, number]>;
  gather(): Promise<[number, number]>;
};

/**
 * By what factor a mid-range phone is slower than this machine. The browser's own throttling is not used, because it
 * sometimes stops the page for milliseconds, which distorts the times of short frames.
 */
const slower = 4;
/** The milliseconds that a frame's script may take on such a phone. */
const budget = 8;

/**
 * The idle world with its three heroes and up to fifteen monsters, and the sky war with 51 players: the time that 95
 * of 100 frames do not exceed.
 */
export const ratios = () =>
  inPage("world", async (page) => {
    // The first run loads everything.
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
