import type { AnimationFile, BoneFile, Key, SlotFile } from "#engine/skeleton/format.ts";
import { keysThrough, type PoseKeys, posesBetween } from "../curves.ts";
import { attackNames } from "../figure/rig.ts";
import { dressed, type Parts, type SkeletonSource } from "../sheet.ts";

/** The posture of a whole creature, which looks to the right. */
interface Bearing {
  x: number;
  y: number;
  turn: number;
  /** The scale of its width and height. The centre is on the ground. */
  wide: number;
  high: number;
  head: number;
  jaw: number;
}

const calm: Bearing = { x: 0, y: 0, turn: 0, wide: 1, high: 1, head: 0, jaw: 0 };

/** A leg, wing or tail: how far it swings in a step, at which time of the step, and whether it always moves. */
export interface Limb {
  bone: string;
  swing: number;
  phase: number;
  always?: boolean;
}

export interface Creature {
  parts: Parts;
  height: number;
  /** The height at which it floats above the ground. */
  hover?: number;
  /** All of them belong to the bone "trunk", which stands on the ground. "head" and "jaw" must exist. */
  bones: BoneFile[];
  slots: SlotFile[];
  limbs: Limb[];
  /** Its posture after death. */
  fallen: Partial<Bearing>;
  /** The scale of its pictures. All positions are given for the unscaled pictures. */
  size?: number;
  /** Additional actions of this creature. */
  moves?: Record<string, Move>;
}

export interface Move {
  length: number;
  keys: PoseKeys<Bearing>;
  loops?: boolean;
  hits?: number[];
  /** How many steps it makes in 18 frames. */
  pace?: number;
  /** Whether nothing moves after the action. */
  isLast?: boolean;
}

const ducked = { x: -18, wide: 1.06, high: 0.9, turn: -5, head: -8 };
const bite = { x: 50, turn: 6, wide: 1.08, high: 0.96, head: 8, jaw: 0 };
const snap = { x: 36, turn: -2, wide: 1, high: 1.04, head: -14, jaw: 34 };

const moves: Record<string, Move> = {
  wait: { length: 44, loops: true, keys: [[22, { wide: 1.025, high: 0.96, head: 4, jaw: 4 }]] },
  walk: {
    length: 18,
    loops: true,
    pace: 1,
    keys: [
      [0, { y: 0, turn: 2, head: 3 }],
      [5, { y: -8, turn: -2, high: 1.03, head: -3 }],
      [9, { y: 0, turn: 2, high: 0.97, head: 3 }],
      [14, { y: -8, turn: -2, high: 1.03, head: -3 }],
      [18, { y: 0, turn: 2, head: 3 }],
    ],
  },
  byatk: {
    length: 14,
    keys: [
      [2, { x: -16, turn: -12, wide: 0.92, high: 1.06, head: -20, jaw: 20 }],
      [6, { x: -18, turn: 4, wide: 1.08, high: 0.9, head: 8, jaw: 0 }],
    ],
  },
  atk: {
    length: 24,
    hits: [11],
    keys: [
      [6, ducked],
      [9, snap],
      [11, bite],
      [16, { ...bite, x: 46 }],
    ],
  },
  // A long run, and a hit with the head.
  attack_1: {
    length: 30,
    hits: [14],
    pace: 2,
    keys: [
      [8, { ...ducked, x: -34, head: 18 }],
      [14, { x: 76, turn: 5, wide: 1.12, high: 0.92, head: 22 }],
      [17, { x: 60, turn: -9, wide: 0.94, high: 1.05, head: 0 }],
    ],
  },
  // An attack from above.
  attack_2: {
    length: 34,
    hits: [18],
    keys: [
      [7, { ...ducked, high: 0.8, wide: 1.12 }],
      [13, { x: 26, y: -80, turn: -16, wide: 0.92, high: 1.1, head: -10, jaw: 30 }],
      [16, { x: 46, y: -56, turn: 14, head: 4 }],
      [18, { x: 58, y: 0, turn: 8, wide: 1.18, high: 0.78, head: 12, jaw: 0 }],
      [23, { x: 56, turn: 0, wide: 0.97, high: 1.04 }],
    ],
  },
  attack_3: {
    length: 38,
    hits: [10, 18, 26],
    keys: [
      [6, ducked],
      [8, snap],
      [10, bite],
      [14, { ...snap, x: 20 }],
      [18, { ...bite, x: 54 }],
      [22, { ...snap, x: 24 }],
      [26, { ...bite, x: 66, turn: 9 }],
      [31, { ...bite, x: 62 }],
    ],
  },
  // A roar that hits everyone.
  attack_4: {
    length: 44,
    hits: [18, 26],
    keys: [
      [9, { ...ducked, high: 0.84, wide: 1.1, head: 14 }],
      [15, { x: 10, turn: -13, wide: 0.95, high: 1.12, head: -18, jaw: 40 }],
      [18, { x: 16, turn: -10, wide: 1.03, high: 1.05, head: -10, jaw: 46 }],
      [22, { x: 12, turn: -13, wide: 0.97, high: 1.1, head: -16, jaw: 40 }],
      [26, { x: 18, turn: -9, wide: 1.04, high: 1.04, head: -8, jaw: 46 }],
      [34, { x: 12, turn: -6, jaw: 20 }],
    ],
  },
};

const dying = (fallen: Partial<Bearing>): Move => {
  const { turn = 0, y = 0 } = fallen;
  const still = { x: -16, jaw: 8, ...fallen };
  return {
    length: 30,
    isLast: true,
    keys: [
      [3, { x: -14, turn: -14, head: -20, jaw: 30 }],
      [12, { x: -16, y: y - 34, turn: turn * 0.6 }],
      [18, { wide: 1.06, high: 0.92, ...still }],
      [22, { y: y - 7 }],
      [26, still],
      [30, { head: 0, wide: 1, high: 1, ...still }],
    ],
  };
};

export function creature(animal: Creature): SkeletonSource {
  const { parts, hover = 0, bones, slots, fallen, size = 1 } = animal;
  const height = animal.height * size;
  const all: Record<string, Move> = { ...moves, die: dying(fallen), ...animal.moves };
  const armature = {
    name: "creature",
    bounds: [-height / 2, -height - hover, height, height] as const,
    bones: [
      { name: "bottom" },
      { name: "ground", scaleX: size, scaleY: size },
      { name: "trunk", parent: "ground", y: -hover },
      { name: "body", parent: "trunk", y: -animal.height * 0.5 },
      ...bones,
      { name: "headtop", y: -height - hover },
      { name: "top", y: -height - hover },
      { name: "front", x: height * 0.7, y: -height * 0.5 },
      ...attackNames.map((name) => ({ name, parent: "head", x: animal.height * 0.3 })),
    ],
    slots,
    animations: Object.entries(all).map(([name, move]) => animate(animal, name, move)),
  };
  return dressed({ rate: 30, armatures: [armature] }, parts);
}

function animate({ limbs, parts }: Creature, name: string, move: Move): AnimationFile {
  const { length, hits, loops, keys } = move;
  const bearings = posesBetween(calm, keys, length);
  const through = (control: keyof Bearing, tolerance = 0.5) =>
    keysThrough(
      bearings.map((bearing) => bearing[control]),
      tolerance,
    );
  const isHurt = name === "byatk" || name === "die";
  return {
    name,
    length,
    times: loops ? 0 : 1,
    fade: 3,
    events: hits?.map((frame) => [frame, "hit"]),
    bones: {
      ground: { x: through("x"), y: through("y") },
      trunk: { rotation: through("turn"), scaleX: through("wide", 0.008), scaleY: through("high", 0.008) },
      head: { rotation: through("head") },
      jaw: { rotation: through("jaw") },
      ...Object.fromEntries(limbs.map((limb) => [limb.bone, { rotation: swinging(limb, move, bearings) }])),
    },
    slots: {
      ...(isHurt && "eyeHurt" in parts && { eye: { picture: [[0, "eyeHurt"]] } }),
      ...(hits && "flash" in parts && { flash: { alpha: flashes(hits) } }),
    },
  };
}

const flashes = (hits: readonly number[]): Key[] => [
  [0, 0, "hold"],
  ...hits.flatMap((frame): Key[] => [
    [frame - 1, 1],
    [frame + 5, 0, "hold"],
  ]),
];

/** The limbs swing with the steps. During a leap they stay behind. */
function swinging(
  { swing, phase, always }: Limb,
  { length, pace = 0, isLast }: Move,
  bearings: Bearing[],
): Key[] {
  const steps = always ? Math.round(length / 9) : Math.round((length / 18) * pace);
  const angles = bearings.map(({ x }, frame) => {
    const strength = isLast ? Math.max(1 - frame / 15, 0) : 1;
    const stride = steps ? Math.sin((frame / length) * steps * 2 * Math.PI + phase) : 0;
    const speed = x - bearings[Math.max(frame - 1, 0)]!.x;
    const drag = always ? 0 : Math.min(Math.max(speed * 2.5, -34), 34);
    return swing * stride * strength + drag;
  });
  return keysThrough(angles, 1);
}
