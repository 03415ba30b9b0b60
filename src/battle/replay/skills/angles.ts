import type { Point } from "#engine/geometry.ts";

/** The direction from one point to another, in degrees. */
export const degreesTo = (from: Point, to: Point): number =>
  (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
