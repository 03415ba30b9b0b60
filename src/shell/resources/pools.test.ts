import { beforeEach, expect, test } from "vitest";
import { standIn } from "#tests/standIn.ts";
import { ObjectPool } from "./ObjectPool.ts";
import { Queue } from "./Queue.ts";

class Coin {
  resets = 0;
  constructor(readonly value: unknown) {}
  reset(): void {
    this.resets++;
  }
}
standIn("Coin", Coin);
beforeEach(() => ObjectPool.clear());

test("objects come back to the pool they are from, once, and leave it last first", () => {
  const [one, two] = [ObjectPool.pop("Coin", 1), ObjectPool.pop("Coin", 2)];
  expect([one.value, two.value]).toEqual([1, 2]);
  expect([one, two, two, new Coin(3), null].map((coin) => ObjectPool.push(coin))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  expect([ObjectPool.pop("Coin", 9), ObjectPool.pop("Coin", 9)]).toEqual([two, one]);

  ObjectPool.push(one);
  ObjectPool.clearClass("Coin", "reset");
  expect([one.resets, ObjectPool.getObjectsByKey("Coin")]).toEqual([1, undefined]);
});

test("an object made with a key is found by it", () => {
  const [red, blue] = ["red", "blue"].map((key) => ObjectPool.popWithExtraKey("Coin", key));
  for (const coin of [red, blue]) ObjectPool.push(coin);
  expect(ObjectPool.popWithExtraKey("Coin", "red")).toBe(red);
  expect(ObjectPool.popWithExtraKey("Coin", "green").value).toBe("green");
});

test("only registered classes are made, whatever a name means elsewhere", () => {
  expect(() => ObjectPool.pop("Function", "return 1")).toThrow('No class is registered as "Function"');
});

test("a queue waits for its tasks, goes on after failures, and collects while it is switched off", async () => {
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
  queue.push(4);
  queue.push(5);
  expect(done).toEqual([1, 2]);
  finish[0]();
  await new Promise((resolve) => setTimeout(resolve));
  expect(done).toEqual([1, 2, 3, 4, 5]);

  queue.enabled = false;
  for (const item of [0, 6]) queue.push(item);
  expect([queue.next(), queue.items]).toEqual([0, [6]]);
});
