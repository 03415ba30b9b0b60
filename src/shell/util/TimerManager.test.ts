/*
 * Drives the shared `TimerManager` by stepping the engine's frames by hand, so that no test waits
 * for real time. The callbacks write into `heard`, and the tests compare its order and elapsed
 * milliseconds with what is due.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { TimerManager } from "./TimerManager.ts";

const timers = TimerManager.ins();
const owner = {};
let heard: unknown[];
const hear = (value: unknown) => heard.push(value);
const removed = () => hear("removed");

beforeEach(() => {
  heard = [];
  frames.step(0);
});
// The manager outlives each test, so a timer with count 0 would go on into the next one. The extra
// frame sweeps out what was marked.
afterEach(() => {
  timers.removeAll(owner);
  frames.step(0);
  vi.restoreAllMocks();
});

function step(count: number, milliseconds: number): void {
  for (let index = 0; index < count; index++) frames.step(milliseconds);
}

test("A timer with a count runs that many times, reports its end and is removed", () => {
  timers.doTimer(500, 3, hear, owner, () => hear("end"));
  step(40, 50);
  expect(heard).toEqual([500, 500, 500, "end"]);
  expect(timers.isExists(hear, owner)).toBe(false);
});

test("A delayed timer catches up with one call per frame", () => {
  timers.doTimer(100, 0, hear, owner);
  step(1, 350);
  // The calls due at 100, 200 and 300 ms run at 350, 360 and 370. The next is due at 400, so the
  // last two frames add nothing.
  step(4, 10);
  expect(heard).toEqual([350, 10, 10]);
});

test("A new timer with the same callback and owner replaces the old one", () => {
  timers.doTimer(100, 1, hear, owner, () => hear("old"));
  timers.doTimer(200, 1, hear, owner);
  // A negative delay is turned down before the old timer is removed, so the one of 200 ms
  // survives.
  timers.doTimer(-1, 1, hear, owner);
  step(3, 100);
  expect(heard).toEqual([200]);
});

test("Calls for the next frames run in order, and removed ones never run", () => {
  timers.doNext2(() => hear("second"), owner);
  timers.doNext(() => {
    hear("first");
    timers.remove(removed, owner);
  }, owner);
  timers.doNext(removed, owner);
  step(1, 33);
  expect(heard).toEqual(["first"]);
  step(1, 33);
  expect(heard).toEqual(["first", "second"]);
});

test("A timer that throws an error keeps its rhythm and does not stop others", () => {
  const error = vi.spyOn(faults, "report").mockReturnValue();
  const broken = () => {
    hear("broken");
    throw new Error("on purpose");
  };
  timers.doTimer(100, 2, broken, owner);
  timers.doTimer(100, 2, hear, owner);
  step(6, 50);
  expect(heard).toEqual(["broken", 100, "broken", 100]);
  expect(error).toHaveBeenCalledTimes(2);
});

test("A chain of timers without delay does not block the frame", () => {
  const again = () => {
    hear("again");
    timers.doTimer(0, 1, () => again(), owner);
  };
  again();
  // One direct call, one from the waiting timer and one from the timer which that starts make
  // three entries. The next timer waits for another frame.
  step(1, 33);
  expect(heard.length).toBeLessThan(5);
});

test("A countdown reports its first number twice and ends at 0", () => {
  timers.setCountdown(3, hear);
  step(10, 500);
  expect(heard).toEqual([3, 3, 2, 1, 0]);
  // The sixth entry is the immediate 3; nothing follows once the id is cleared.
  timers.clearCountdown(timers.setCountdown(3, hear));
  step(4, 500);
  expect(heard).toHaveLength(6);
});
