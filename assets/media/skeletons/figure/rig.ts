import type { BoneFile } from "#engine/skeleton/format.ts";
import type { Stance } from "./stance.ts";

/** The lengths of a body. They define the skeleton and the movements of all figures with two arms and two legs. */
export interface Bones {
  hipHeight: number;
  thigh: number;
  shin: number;
  /** The height of the ankle above the ground. */
  ankle: number;
  /** The distance of the legs from the middle of the body. */
  hip: number;
  farHip: number;
  /** The length from the hips to the neck. */
  trunk: number;
  shoulder: number;
  farShoulder: number;
  /** How far the shoulders are below the neck. */
  slope: number;
  upperArm: number;
  forearm: number;
  /** The length from the neck to the top of the head. */
  head: number;
  /** The distance from the middle of the body to the ground when the figure lies there. */
  girth: number;
  /** The length of its steps, relative to that in the stances. The default is 1. */
  pace?: number;
}

/** The weapon in the hands. */
export interface Grip {
  tip: readonly [x: number, y: number];
  /** Where the far hand holds the weapon, relative to the near hand. */
  support?: number;
  /** Whether the weapon is in the far hand. */
  isFar?: boolean;
}

export const attackNames = ["atk", "attack_1", "attack_2", "attack_3", "attack_4"] as const;

export function bonesOf(build: Bones, grip: Grip): BoneFile[] {
  const {
    hipHeight,
    thigh,
    shin,
    hip,
    farHip,
    trunk,
    shoulder,
    farShoulder,
    slope,
    upperArm,
    forearm,
    head,
  } = build;
  return [
    { name: "bottom" },
    { name: "figure" },
    { name: "hips", parent: "figure", y: -hipHeight },
    { name: "torso", parent: "hips" },
    { name: "body", parent: "torso", y: -trunk * 0.6 },
    { name: "cape", parent: "torso", x: shoulder * 0.63, y: -trunk + 8 },
    { name: "head", parent: "torso", x: 2, y: -trunk },
    { name: "face", parent: "head", x: head * 0.12, y: -head * 0.42 },
    { name: "tail", parent: "head", x: head * -0.26, y: -head * 0.66 },
    { name: "headtop", parent: "head", y: -head },
    { name: "upperArm", parent: "torso", x: shoulder, y: slope - trunk },
    { name: "forearm", parent: "upperArm", y: upperArm },
    { name: "weapon", parent: "forearm", y: forearm },
    { name: "farUpperArm", parent: "torso", x: farShoulder, y: slope - trunk },
    { name: "farForearm", parent: "farUpperArm", y: upperArm },
    { name: "held", parent: "farForearm", y: forearm },
    { name: "tip", parent: grip.isFar ? "held" : "weapon", x: grip.tip[0], y: grip.tip[1] },
    { name: "thigh", parent: "hips", x: hip },
    { name: "shin", parent: "thigh", y: thigh },
    { name: "foot", parent: "shin", y: shin },
    { name: "farThigh", parent: "hips", x: farHip },
    { name: "farShin", parent: "farThigh", y: thigh },
    { name: "farFoot", parent: "farShin", y: shin },
    { name: "sweep", parent: "figure", y: -hipHeight - trunk * 0.5 },
    { name: "top", y: -hipHeight - trunk - head },
    { name: "front", x: hipHeight * 1.3, y: -hipHeight },
    // The bones at which the projectiles and the magic of each attack start.
    ...attackNames.map((name) => ({ name, parent: "tip" })),
  ];
}

const degree = 180 / Math.PI;

/**
 * Returns the angles of two limbs with these lengths whose end is `reach` away: at the first joint and at the second.
 */
function bend(first: number, second: number, reach: number): [number, number] {
  const far = Math.min(Math.max(reach, Math.abs(first - second) + 0.5), first + second - 0.1);
  const near = Math.acos((first * first + far * far - second * second) / (2 * first * far));
  const beyond = Math.acos((second * second + far * far - first * first) / (2 * second * far));
  return [near * degree, beyond * degree];
}

/**
 * Computes the rotations of all bones relative to their parents, so that the hands and feet are where the stance puts
 * them.
 */
export function solve(build: Bones, grip: Grip, stance: Stance): Record<string, number> {
  const { hipHeight, thigh, shin, ankle, upperArm, forearm } = build;
  const { lean } = stance;
  const leg = (side: number, foot: number, up: number, turn: number): [number, number, number] => {
    const x = foot - stance.hipX - side;
    const y = hipHeight - stance.hipY - ankle - up;
    const [knee, below] = bend(thigh, shin, Math.hypot(x, y));
    const forward = Math.atan2(x, y) * degree;
    const upper = -(forward + knee);
    const lower = -(forward - below);
    return [upper, lower - upper, turn - lower];
  };
  const arm = (forward: number, reach: number): [number, number] => {
    const [elbow, below] = bend(upperArm, forearm, reach * (upperArm + forearm));
    return [-(forward - elbow) - lean, -(below + elbow)];
  };
  const [near, nearBend] = arm(stance.arm, stance.reach);
  let { farArm, farReach } = stance;
  if (grip.support !== undefined) {
    const length = stance.reach * (upperArm + forearm);
    const blade = stance.blade / degree;
    const sin = Math.sin(lean / degree);
    const cos = Math.cos(lean / degree);
    const apart = build.shoulder - build.farShoulder;
    const x = apart * cos + Math.sin(stance.arm / degree) * length + Math.cos(blade) * grip.support;
    const y = apart * sin + Math.cos(stance.arm / degree) * length + Math.sin(blade) * grip.support;
    farArm = Math.atan2(x, y) * degree;
    farReach = Math.hypot(x, y) / (upperArm + forearm);
  }
  const [far, farBend] = arm(farArm, farReach);
  const [legUp, legDown, foot] = leg(build.hip, stance.foot, stance.footUp, stance.footTurn);
  const [farLegUp, farLegDown, farFoot] = leg(
    build.farHip,
    stance.farFoot,
    stance.farFootUp,
    stance.farFootTurn,
  );
  return {
    figure: stance.turn,
    torso: lean,
    head: stance.head - lean * 0.6,
    upperArm: near,
    forearm: nearBend,
    weapon: stance.blade - (near + nearBend + lean),
    farUpperArm: far,
    farForearm: farBend,
    held: stance.held - (far + farBend + lean),
    thigh: legUp,
    shin: legDown,
    foot,
    farThigh: farLegUp,
    farShin: farLegDown,
    farFoot,
  };
}
