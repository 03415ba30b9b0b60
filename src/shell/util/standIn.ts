import { afterAll, beforeAll } from "vitest";
import { type AnyClass, findClass, register } from "#declarations/classes.ts";

/** For tests: puts a class in the place of a registered one while the test file runs. */
export function standIn(name: string, type: AnyClass): void {
  let before: AnyClass | undefined;
  beforeAll(() => {
    before = findClass(name);
    register(name, type);
  });
  afterAll(() => {
    if (before) register(name, before);
  });
}
