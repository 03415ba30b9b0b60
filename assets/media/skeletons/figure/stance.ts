import type { PoseKeys } from "../curves.ts";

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

export type Keys = PoseKeys<Stance>;

export const upright: Stance = {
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

/** A stance of somebody whose legs are longer or shorter than those for which it was written. */
export function paced(stance: Stance, pace: number): Stance {
  if (pace === 1) return stance;
  const longer = { ...stance };
  for (const control of steps) longer[control] *= pace;
  return longer;
}

const steps = ["x", "y", "hipX", "hipY", "foot", "footUp", "farFoot", "farFootUp"] as const;
