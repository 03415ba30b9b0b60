import type { PoseKeys } from "../curves.ts";

/**
 * The posture of a figure at one moment. It says where the feet and hands are; the angles of the joints are computed
 * from that. The values are in pixels and degrees, for a figure that looks to the right. For arms, 0 is down and 90 is
 * forwards. For blades, 0 is forwards and −90 is up.
 */
export interface Stance {
  /** The position and rotation of the whole figure. The centre is on the ground. */
  x: number;
  y: number;
  turn: number;
  /** The position of the hips relative to the posture at rest. Positive values are further down. */
  hipX: number;
  hipY: number;
  lean: number;
  head: number;
  /**
   * The position of the near hand relative to the shoulder: the direction, and how far the arm is stretched (up to 1).
   */
  arm: number;
  reach: number;
  blade: number;
  farArm: number;
  farReach: number;
  /** The rotation of the shield or bow in the far hand. */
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

/** Adapts a stance to a figure with longer or shorter legs. */
export function paced(stance: Stance, pace: number): Stance {
  if (pace === 1) return stance;
  const longer = { ...stance };
  for (const control of steps) longer[control] *= pace;
  return longer;
}

const steps = ["x", "y", "hipX", "hipY", "foot", "footUp", "farFoot", "farFootUp"] as const;
