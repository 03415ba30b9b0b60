/*
 * Checks the order of planned calls and the time that the clock shows them, with fake timers in
 * place of real waiting. The clock's offset in the module outlasts a test, so times are measured
 * from now() and not from fixed dates.
 */
import { afterEach, expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import { at, every, justBefore, keepUp, later, moveClock, now } from "./time.ts";

afterEach(() => {
  // Comes first because it clears the fake timers, which are gone after the switch to real ones.
  vi.clearAllTimers();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test("Planned functions run in order and at their time, even when the clock is moved forward", () => {
  vi.useFakeTimers();
  const begin = now();
  const heard: [name: string, time: number][] = [];
  const plan = (name: string, time: number) => at(begin + time, () => heard.push([name, now() - begin]));
  plan("late", 7200);
  plan("soon", 10);
  at(begin + 60, () => {
    heard.push(["first", now() - begin]);
    // Planned while the clock is being moved, and still run by the same move, since 120 is before
    // its goal.
    plan("second", 120);
  });
  vi.advanceTimersByTime(11_000);
  expect(heard).toEqual([["soon", 10]]);
  moveClock(3600);
  expect(heard.slice(1)).toEqual([
    ["first", 60],
    ["second", 120],
  ]);
  // 11 seconds of timers and 3600 of the move.
  expect(now() - begin).toBe(3611);
  vi.advanceTimersByTime(3600_000);
  expect(heard.at(-1)).toEqual(["late", 7200]);
});

test("The clock keeps whole seconds when a move ends at a plan for half a second", () => {
  vi.useFakeTimers();
  const goal = now() + 60;
  // The plan takes a real second.
  at(goal - 0.5, () => vi.setSystemTime(Date.now() + 1000));
  moveClock(60);
  // The plan is rounded up to the goal, so the clock gains 60 whole seconds, and the call adds
  // one. Unrounded, it would gain 59.5 and keep the fraction.
  expect(now()).toBe(goal + 1);
});

test("Work for the end of a day runs in its last second, before any work of the new day", () => {
  vi.useFakeTimers();
  const midnight = now() + 600;
  const heard: [name: string, time: number][] = [];
  at(midnight, () => heard.push(["new", now() - midnight]));
  justBefore(midnight, () => heard.push(["old", now() - midnight]));
  // The machine has slept, and a request arrives before any timer runs.
  vi.setSystemTime(Date.now() + 12 * 3600_000);
  keepUp();
  // Each call sees its own planned time, although both run 12 hours late.
  expect(heard).toEqual([
    ["old", -1],
    ["new", 0],
  ]);
});

test("An error in a delayed or repeated function is logged, and repetitions continue", () => {
  vi.useFakeTimers();
  const errors = vi.spyOn(faults, "report").mockReturnValue();
  const fail = vi.fn(() => {
    throw new Error("on purpose");
  });
  later(1, fail);
  every(2, fail);
  vi.advanceTimersByTime(5000);
  // One call after 1 second, and repetitions after 2 and 4.
  expect([fail.mock.calls.length, errors.mock.calls.length]).toEqual([3, 3]);
});
