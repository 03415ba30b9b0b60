/*
 * Checks which objects `ObjectPool` takes back, in which order it reuses them and which classes it
 * creates. The tests share one pool, so it is emptied before each.
 */
import { beforeEach, expect, test } from "vitest";
import { standIn } from "#tests/standIn.ts";
import { ObjectPool } from "./ObjectPool.ts";

class Coin {
  resets = 0;
  constructor(readonly value: unknown) {}
  reset(): void {
    this.resets++;
  }
}
standIn("Coin", Coin);
beforeEach(() => ObjectPool.clear());

test("Objects return to their own pool only once, and the last one returned is reused first", () => {
  const [one, two] = [ObjectPool.pop("Coin", 1), ObjectPool.pop("Coin", 2)];
  expect([one.value, two.value]).toEqual([1, 2]);
  // The second `two` is refused because it already lies in the pool, and the coin 3 because it was
  // not popped from it.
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

test("An object created with a key is reused for the same key", () => {
  const [red, blue] = ["red", "blue"].map((key) => ObjectPool.popWithExtraKey("Coin", key));
  for (const coin of [red, blue]) ObjectPool.push(coin);
  expect(ObjectPool.popWithExtraKey("Coin", "red")).toBe(red);
  // The idle blue coin has another key, so a new coin is built with "green" as its constructor
  // argument.
  expect(ObjectPool.popWithExtraKey("Coin", "green").value).toBe("green");
});

test("Object pools create only registered classes", () => {
  expect(() => ObjectPool.pop("Function", "return 1")).toThrow('No class is registered as "Function"');
});
