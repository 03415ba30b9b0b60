import type { Key } from "#engine/skeleton/format.ts";

/** The values of a pose at some frames. Two keys may have the same frame. */
export type PoseKeys<Pose> = [frame: number, pose: Partial<Pose>][];

/**
 * Computes the pose at each frame from 0 to `length`. It starts and ends with the pose at rest. Values that are
 * missing in a key are interpolated between the keys before and after it. The movement is smooth through the keys, and
 * slows down where it changes its direction.
 */
export function posesBetween<Pose extends object>(rest: Pose, keys: PoseKeys<Pose>, length: number): Pose[] {
  const frames = Array.from({ length: length + 1 }, () => ({ ...rest }) as Record<string, number>);
  for (const [control, atRest] of Object.entries(rest) as [string, number][]) {
    const named = keys.flatMap(([frame, pose]) => {
      const value = (pose as Record<string, number>)[control];
      return value === undefined ? [] : [{ frame, value }];
    });
    if (!named.length) continue;
    if (named[0]!.frame > 0) named.unshift({ frame: 0, value: atRest });
    if (named.at(-1)!.frame < length) named.push({ frame: length, value: atRest });
    const at = curveThrough(named);
    frames.forEach((pose, frame) => (pose[control] = at(frame)));
  }
  return frames as Pose[];
}

interface Knot {
  frame: number;
  value: number;
}

function curveThrough(knots: Knot[]): (frame: number) => number {
  const slopes = knots.map((knot, index) => {
    const before = knots[index - 1];
    const after = knots[index + 1];
    if (!before || !after) return 0;
    const left = (knot.value - before.value) / (knot.frame - before.frame);
    const right = (after.value - knot.value) / (after.frame - knot.frame);
    // The value never goes beyond those of the neighbouring keys. Otherwise a foot could sink into the ground between
    // two keys.
    return left * right <= 0 ? 0 : (2 * left * right) / (left + right);
  });
  return (frame) => {
    const next = Math.max(
      1,
      knots.findIndex((knot) => knot.frame >= frame),
    );
    const from = knots[next - 1]!;
    const to = knots[next]!;
    const span = to.frame - from.frame;
    const t = (frame - from.frame) / span;
    const rest = 1 - t;
    return (
      from.value * rest * rest * (1 + 2 * t) +
      to.value * t * t * (3 - 2 * t) +
      slopes[next - 1]! * span * t * rest * rest -
      slopes[next]! * span * t * t * rest
    );
  };
}

/**
 * Returns as few keys as possible, so that straight lines between them differ from the values by at most this much.
 */
export function keysThrough(values: number[], tolerance: number): Key[] {
  const keep = new Set([0]);
  const split = (from: number, to: number) => {
    let worst = tolerance;
    let at = 0;
    for (let frame = from + 1; frame < to; frame++) {
      const straight = values[from]! + ((values[to]! - values[from]!) * (frame - from)) / (to - from);
      const error = Math.abs(values[frame]! - straight);
      if (error > worst) [worst, at] = [error, frame];
    }
    if (!at) return;
    keep.add(at);
    split(from, at);
    split(at, to);
  };
  const last = values.length - 1;
  if (values.some((value) => Math.abs(value - values[0]!) > tolerance)) {
    keep.add(last);
    split(0, last);
  }
  return [...keep].toSorted((a, b) => a - b).map((frame) => [frame, Number(values[frame]!.toPrecision(3))]);
}
