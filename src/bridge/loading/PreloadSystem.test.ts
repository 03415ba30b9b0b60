/*
 * Replays timed calls of showSmallLoading on a clock that moves in steps of 20 milliseconds, and
 * compares when the overlay opened and closed. FairyGUI is replaced by stubs that write to the log
 * and keep the open flag.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { frames } from "#engine/frames.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Window } from "#shell/windows/Window.ts";
import { PreloadSystem } from "./PreloadSystem.ts";

/** When the overlay was opened and closed, in milliseconds. */
let log: string[] = [];
let open = false;
let time = 0;

beforeEach(() => {
  [log, open, time] = [[], false, 0];
  const overlay = { close: () => (log.push(`closed ${time}`), (open = false)) } as unknown as Window;
  vi.spyOn(FairyGUI, "open").mockImplementation(() => void (log.push(`opened ${time}`), (open = true)));
  vi.spyOn(FairyGUI, "getOpenUI").mockImplementation(() => (open ? [overlay] : []));
});

type Call = readonly [at: number, on: boolean, delay?: number];

// In the last case the opening at 500 starts the 5 seconds again, so the overlay closes at 5500
// and not at 5100.
test.each<[string, Call[], string[]]>([
  [
    "a short wait shows nothing",
    [
      [0, true, 500],
      [300, false],
    ],
    [],
  ],
  [
    "a new wait begins anew",
    [
      [0, true, 500],
      [400, true, 500],
    ],
    ["opened 900", "closed 5900"],
  ],
  [
    "one overlay serves all, for 5 seconds",
    [
      [0, true],
      [3000, true],
    ],
    ["opened 0", "closed 5000"],
  ],
  [
    "a delayed wait goes on behind one without delay",
    [
      [0, true, 500],
      [100, true],
    ],
    ["opened 100", "opened 500", "closed 5500"],
  ],
])("The loading overlay: %s", (_what, calls, expected) => {
  for (; time <= 7000; time += 20) {
    if (time) frames.step(20);
    // Times are compared for equality, so a call whose time is not a multiple of 20 would never be
    // made.
    for (const [at, on, delay] of calls) if (at === time) PreloadSystem.inst.showSmallLoading(on, delay);
  }
  expect(log).toEqual(expected);
});
