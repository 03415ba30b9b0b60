/*
 * Drives insist with fake timers and a loading function that rejects twice before it resolves.
 */
import { expect, test, vi } from "vitest";
import { register } from "#declarations/classes.ts";
import { insist } from "./insist.ts";

test("A file that fails to load is requested again after a pause", async () => {
  vi.useFakeTimers();
  const alert = vi.fn();
  register("platform", Object.assign(class {}, { alert }));
  const load = vi.fn().mockRejectedValueOnce("lost").mockRejectedValueOnce("lost").mockResolvedValue("file");
  const loaded = insist(load, "资源加载失败");
  await vi.advanceTimersByTimeAsync(900);
  expect([load.mock.calls.length, alert.mock.calls]).toEqual([1, [["资源加载失败"]]]);
  // By now 2100 ms have passed, beyond the pauses that end at 1000 and 2000, so attempts two and
  // three both happen here.
  await vi.advanceTimersByTimeAsync(1200);
  expect([await loaded, load.mock.calls.length]).toEqual(["file", 3]);
});
