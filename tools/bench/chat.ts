import { inPage } from "./page/openPage.ts";

declare const bench: { talk(): [ours: number, theirs: number] };

/** Compares a long chat with a short one. Both have heads, frames, titles, links and bubbles. */
export function ratios() {
  return inPage("chat", async (page) => {
    const [ours, theirs] = await page.evaluate(() => bench.talk());
    return [{ name: "a frame of the scrolling chat: 300 lines / 20", ours, theirs, unit: "ms", aim: 1.2 }];
  });
}
