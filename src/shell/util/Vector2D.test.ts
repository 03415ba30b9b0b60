/*
 * Checks `Vector2D` by converting angles to vectors and back.
 */
import { expect, test } from "vitest";
import { Vector2D } from "./Vector2D.ts";

test("A vector and its angle can be converted into each other", () => {
  // At 300 degrees `atan2` is negative, which tests the wrap to 0 to 360.
  for (const angle of [0, 45, 90, 180, 300]) {
    expect(new Vector2D().setFromAngle(angle).mul(7).vector2Angle()).toBeCloseTo(angle);
  }
  expect(new Vector2D(-30, 40).normalized()).toEqual(new Vector2D(-0.6, 0.8));
  expect(new Vector2D().normalized().vector2Angle()).toBe(0);
});
