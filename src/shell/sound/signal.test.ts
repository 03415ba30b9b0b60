/*
 * Checks which sounds are played when signals coincide or follow closely. Each row lists moments,
 * which the test replays on a stepped clock before it compares the names given to
 * SoundMgr.playSound with the expected text.
 */
import { expect, test, vi } from "vitest";
import type { Signal } from "#declarations/signals.ts";
import { frames } from "#engine/frames.ts";
import { SoundMgr } from "./SoundMgr.ts";
import { signal } from "./signal.ts";

/** The signals that are given at one moment, after a pause in milliseconds. */
type Moment = [pause: number, ...given: Signal[]];

// For the held button, signals come 110 ms apart. After the first, the next to fall outside the
// 300 ms rest come 330 and 660 ms later, so seven signals give three sounds.
test.each<[string, Moment[], string]>([
  ["a tap that closes one window and opens another", [[0, "dianji", "close", "open"]], "open"],
  ["the order does not matter", [[0, "level_up", "put_on", "dianji"]], "level_up"],
  [
    "a tap, and the window when it is there",
    [
      [0, "confirm"],
      [90, "open"],
    ],
    "confirm open",
  ],
  [
    "a reward, and the closing of what it came from",
    [
      [0, "gongxihuode"],
      [90, "close"],
    ],
    "gongxihuode",
  ],
  ["a button that is held", [1, 2, 3, 4, 5, 6, 7].map(() => [110, "level_up"]), "level_up level_up level_up"],
  [
    "one after the other",
    [
      [0, "star_up"],
      [350, "close"],
    ],
    "star_up close",
  ],
])("Choosing between sounds: %s", (_name, moments, heard) => {
  const play = vi.spyOn(SoundMgr.inst, "playSound").mockReturnValue(null!);
  play.mockClear();
  // The last sound and its time outlive a case, so the clock first moves past the rest.
  frames.step(1000);
  for (const [pause, ...given] of moments) {
    if (pause) frames.step(pause);
    for (const name of given) signal(name);
    // Ends the frame, because signal only collects names and the choice is made then.
    frames.step(0);
  }
  expect(play.mock.calls.map(([name]) => name.replace("_mp3", "")).join(" ")).toBe(heard);
});
