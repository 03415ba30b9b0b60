/*
 * Checks that values come out in ascending order, duplicates included, and that an empty heap
 * gives undefined.
 */
import { expect, test } from "vitest";
import { BinaryHeap } from "./BinaryHeap.ts";

test("A heap returns its smallest values first", () => {
  const heap = new BinaryHeap<number>();
  for (const value of [5, 3, 8, 1, 9, 2, 3]) heap.ins(value);
  expect(Array.from({ length: 8 }, () => heap.pop())).toEqual([1, 2, 3, 3, 5, 8, 9, undefined]);
});
