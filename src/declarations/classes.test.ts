/*
 * Checks that lookups by name see only registered classes, so neither globals nor inherited
 * property names such as "constructor" match.
 */
import { expect, test } from "vitest";
import { classNamed, findClass, register } from "#declarations/classes.ts";

test("Only registered classes are found by name", () => {
  class Door {}
  register("Door", Door);
  expect(findClass("Door")).toBe(Door);
  expect(findClass("Array")).toBeUndefined();
  expect(() => classNamed("constructor" as never)).toThrow('"constructor"');
});
