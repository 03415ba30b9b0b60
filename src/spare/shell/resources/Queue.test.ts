/*
 * Runs numbered tasks through one queue, where task 2 stays pending until the test resolves it and
 * task 3 throws.
 */
import { expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import { Queue } from "./Queue.ts";

test("A queue waits for each task, continues after failures, and collects tasks while it is off", async () => {
  vi.spyOn(faults, "report").mockReturnValue();
  const done: number[] = [];
  const finish: (() => void)[] = [];
  const queue = new Queue<number>((item) => {
    done.push(item);
    if (item === 2) return new Promise<void>((resolve) => finish.push(resolve));
    if (item === 3) throw new Error("a task that fails");
    return undefined;
  });
  queue.enabled = false;
  for (const item of [1, 2, 3]) queue.push(item);
  expect(done).toEqual([]);
  queue.enabled = true;
  // This push starts with the oldest item: 1 returns no promise, so 2 follows and holds back the
  // rest.
  queue.push(4);
  queue.push(5);
  expect(done).toEqual([1, 2]);
  finish[0]();
  // The queue goes on in promise callbacks, which run before this timer fires.
  await new Promise((resolve) => setTimeout(resolve));
  expect(done).toEqual([1, 2, 3, 4, 5]);

  queue.enabled = false;
  for (const item of [0, 6]) queue.push(item);
  // `next` works even while the queue is off. The falsy 0 is taken out but not run, so the result
  // is 0 and 6 stays.
  expect([queue.next(), queue.items]).toEqual([0, [6]]);
});
