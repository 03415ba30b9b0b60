/*
 * Checks splitting and phone numbers.
 */
import { expect, test } from "vitest";
import { StringUtils } from "./StringUtils.ts";

test("Table cells with pairs become nested lists", () => {
  // The empty piece between the semicolons is dropped, and "x" stays text because it is no number.
  expect(StringUtils.multiSplit("1:2;;3:x", [";", ":"], true)).toEqual([
    [1, 2],
    [3, "x"],
  ]);
});

test("A phone number is recognised by its digits", () => {
  expect([StringUtils.isPhone("13800000000"), StringUtils.isPhone("12800000000")]).toEqual([true, false]);
});
