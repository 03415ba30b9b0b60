/*
 * Checks when `ifStillHere` notes the window that asks, and by which rule it later lets an answer
 * through. Each case replaces the list of open windows three times: for the tap itself, for the
 * microtask after it and for the moment at which the answer arrives.
 */
import { afterEach, expect, test, vi } from "vitest";
import { FairyGUI } from "./FairyGUI.ts";
import { ifStillHere } from "./ifStillHere.ts";

afterEach(() => void vi.restoreAllMocks());

const screen = { option: { screen: true } };
const other = { option: { screen: true } };
const dialog = { option: {} };
const bar = { option: { disWindow: true } };

test.each([
  ["the screen is still there", [screen, bar], [screen, bar], true],
  ["a dialog has opened above it", [screen], [screen, dialog], true],
  ["another screen covers it", [screen], [screen, other], false],
  ["the player has gone back", [other, screen], [other], false],
  ["the dialog that has asked is closed", [screen, dialog], [screen], false],
])("Whether a late answer still counts: %s", async (_case, before, after, isHeard) => {
  const open = vi.spyOn(FairyGUI, "getOpenUIList");
  const answer = vi.fn<(text: string) => void>();
  // This dialog closes with the tap that asks.
  open.mockReturnValue([...before, dialog] as never);
  const hear = ifStillHere(answer);
  open.mockReturnValue(before as never);
  // Lets the queued microtask read `before`, so the dialog that closes with the tap is not taken
  // for the asker.
  await Promise.resolve();
  open.mockReturnValue(after as never);
  hear("late");
  expect(answer.mock.calls).toEqual(isHeard ? [["late"]] : []);
});
