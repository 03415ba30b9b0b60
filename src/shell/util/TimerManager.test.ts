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
afterEach(() => {
  timers.removeAll(owner);
  frames.step(0);
  vi.restoreAllMocks();
});

function step(count: number, milliseconds: number): void {
  for (let index = 0; index < count; index++) frames.step(milliseconds);
}

test("a counted timer runs so many times, tells its end and is gone", () => {
  timers.doTimer(500, 3, hear, owner, () => hear("end"));
  step(40, 50);
  expect(heard).toEqual([500, 500, 500, "end"]);
  expect(timers.isExists(hear, owner)).toBe(false);
});

test("a timer that has fallen behind catches up once a frame", () => {
  timers.doTimer(100, 0, hear, owner);
  step(1, 350);
  step(4, 10);
  expect(heard).toEqual([350, 10, 10]);
});

test("a new timer of the same callback and object replaces the old one", () => {
  timers.doTimer(100, 1, hear, owner, () => hear("old"));
  timers.doTimer(200, 1, hear, owner);
  timers.doTimer(-1, 1, hear, owner);
  step(3, 100);
  expect(heard).toEqual([200]);
});

test("calls of the next frames come in order, and a removed one never", () => {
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

test("a timer that throws goes on in time and stops no other", () => {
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

test("a chain of timers without delay does not hold the frame", () => {
  const again = () => {
    hear("again");
    timers.doTimer(0, 1, () => again(), owner);
  };
  again();
  step(1, 33);
  expect(heard.length).toBeLessThan(5);
});

test("a countdown tells its first count twice and ends at 0", () => {
  timers.setCountdown(3, hear);
  step(10, 500);
  expect(heard).toEqual([3, 3, 2, 1, 0]);
  timers.clearCountdown(timers.setCountdown(3, hear));
  step(4, 500);
  expect(heard).toHaveLength(6);
});
