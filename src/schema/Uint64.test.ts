/*
 * Checks the arithmetic, conversions and factories of Uint64 on values given as two words, low
 * first, so that 5 with a high word of 1 means 4294967301. The sums and differences are picked to
 * carry or borrow across the word boundary.
 */
import { expect, test } from "vitest";
import { Uint64 } from "./Uint64.ts";

const value = (low: number, high = 0) => new Uint64(low, high);

test("64-bit values calculate and compare correctly across both words", () => {
  expect(Uint64.addUInt64(value(4294967295), value(1))).toEqual(value(0, 1));
  expect(Uint64.subUInt64(value(0, 1), value(1))).toEqual(value(4294967295));
  expect(Uint64.div64To64(value(0, 1), value(0, 2))).toBe(0.5);
  expect([Uint64.compare64To32(value(0, 1), 5), Uint64.compare64To32(value(5), 5)]).toEqual([1, 0]);
  // The number is split into words too: 2^33 becomes low 0 and high 2, so the high words decide
  // before 5 is looked at.
  expect(Uint64.compare64To32(value(5), 2 ** 33)).toBe(-1);
  expect(Uint64.equals(value(5, 1), Uint64.Create(4294967301))).toBe(true);
});

test("64-bit values can be used as numbers and texts", () => {
  expect([Number(value(5, 1)), String(value(5, 1)), String(value(0))]).toEqual([
    4294967301,
    "4294967301",
    "0",
  ]);
  expect(value(255).toString(16)).toBe("ff");
  expect(JSON.stringify({ money: value(5, 1) })).toBe('{"money":4294967301}');
  expect([value(0, 1), value(7), value(9)].sort((a, b) => Number(a) - Number(b)).map(Number)).toEqual([
    7,
    9,
    2 ** 32,
  ]);
});

test("64-bit values are created from texts, numbers and objects with two words", () => {
  expect(Uint64.parseUInt64("18446744073709551615")).toEqual(value(4294967295, 4294967295));
  expect(Uint64.parseUInt64("")).toEqual(value(0));
  // The sign is no digit, so parsing stops there and the error quotes the whole text.
  expect(() => Uint64.parseUInt64("-5")).toThrow('"-5"');
  expect(Uint64.Create({ low: -1, high: 2 })).toEqual(value(4294967295, 2));
});
