/*
 * Takes stretches from a line of 100 and returns them out of order.
 */
import { expect, test } from "vitest";
import { Stretches } from "./Stretches.ts";

test("Stretches of a line never overlap, and neighbours are joined again when they are returned", () => {
  const line = new Stretches(100);
  const taken = [30, 20, 40].map((size) => ({ start: line.take(size), size }));
  expect(taken.map(({ start }) => start)).toEqual([0, 30, 50]);
  expect(line.take(11)).toBe(-1);
  line.give(0, 30);
  line.give(50, 40);
  // The gap at 0 holds only 30; the 40 returned at 50 have joined the last 10.
  expect(line.take(50)).toBe(50);
  line.give(50, 50);
  line.give(30, 20);
  expect(line.unused).toBe(true);
  expect(line.take(100)).toBe(0);
});
