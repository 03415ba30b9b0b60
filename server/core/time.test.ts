import { afterEach, expect, test, vi } from "vitest";
import { at, moveClock, now } from "./time.ts";

afterEach(() => void vi.useRealTimers());

test("what is planned comes at its time, in order, however the clock gets there", () => {
  vi.useFakeTimers();
  const begin = now();
  const heard: [name: string, time: number][] = [];
  const plan = (name: string, time: number) => at(begin + time, () => heard.push([name, now() - begin]));
  plan("late", 7200);
  plan("soon", 10);
  at(begin + 60, () => {
    heard.push(["first", now() - begin]);
    plan("second", 120);
  });
  vi.advanceTimersByTime(11_000);
  expect(heard).toEqual([["soon", 10]]);
  moveClock(3600);
  expect(heard.slice(1)).toEqual([
    ["first", 60],
    ["second", 120],
  ]);
  expect(now() - begin).toBe(3611);
  vi.advanceTimersByTime(3600_000);
  expect(heard.at(-1)).toEqual(["late", 7200]);
});
