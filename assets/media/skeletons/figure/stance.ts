/**
 * How a figure stands at one moment, said as an animator would: where feet and hands are, not how joints bend.
 * Pixels and degrees; the figure looks to the right. Arms hang at 0 and point forward at 90; a blade at 0 points
 * forward, at −90 up.
 */
export interface Stance {
  /** The whole figure, turned around the ground below it. */
  x: number;
  y: number;
  turn: number;
  /** The hips, away from where they are at rest; down is positive. */
  hipX: number;
  hipY: number;
  lean: number;
  head: number;
  /** Where the near hand is, seen from the shoulder: its direction, and how far the arm is stretched, up to 1. */
  arm: number;
  reach: number;
  blade: number;
  farArm: number;
  farReach: number;
  /** The shield or bow in the far hand. */
  held: number;
  foot: number;
  footUp: number;
  footTurn: number;
  farFoot: number;
  farFootUp: number;
  farFootTurn: number;
}

export type Keys = [frame: number, stance: Partial<Stance>][];

const upright: Stance = {
  x: 0,
  y: 0,
  turn: 0,
  hipX: 0,
  hipY: 0,
  lean: 0,
  head: 0,
  arm: 10,
  reach: 0.95,
  blade: 0,
  farArm: 10,
  farReach: 0.95,
  held: 0,
  foot: -13,
  footUp: 0,
  footTurn: 0,
  farFoot: 13,
  farFootUp: 0,
  farFootTurn: 0,
};

/**
 * The stance at each frame from 0 to `length`. What a key does not name passes from the key before to the one after;
 * the movement flows through the keys and comes to rest where it turns back.
 */
export function stancesBetween(guard: Partial<Stance>, keys: Keys, length: number): Stance[] {
  const base: Stance = { ...upright, ...guard };
  const frames = Array.from({ length: length + 1 }, () => ({ ...base }));
  for (const control of Object.keys(base) as (keyof Stance)[]) {
    const named = keys.flatMap(([frame, stance]) => {
      const value = stance[control];
      return value === undefined ? [] : [{ frame, value }];
    });
    if (!named.length) continue;
    if (named[0]!.frame > 0) named.unshift({ frame: 0, value: base[control] });
    if (named.at(-1)!.frame < length) named.push({ frame: length, value: base[control] });
    const at = curveThrough(named);
    frames.forEach((stance, frame) => (stance[control] = at(frame)));
  }
  return frames;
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
    // Never beyond the neighbours: a foot must not sink into the ground between two keys.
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
