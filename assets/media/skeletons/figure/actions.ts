import type { Keys, Stance } from "./stance.ts";

export type Face = "calm" | "blink" | "shout" | "hurt";

/** The trail of light behind a blade: its position relative to the chest, its direction and its size. */
export interface Sweep {
  frame: number;
  x?: number;
  y?: number;
  turn?: number;
  size?: number;
  /** Whether it runs from the bottom to the top. */
  upwards?: boolean;
  /** How much of its height is used. A stab is flat. */
  flat?: number;
}

/** One action of a figure, 30 frames a second. */
export interface Action {
  length: number;
  keys: Keys;
  /** Without end. */
  loops?: boolean;
  /** The frames in which an attack meets its target. */
  hits?: number[];
  /** By default calm, and a shout around the hits. */
  faces?: [frame: number, face: Face][];
  sweeps?: Sweep[];
  /** Light at the tip of the weapon: the frames at which it appears and at which it is brightest. */
  flashes?: [from: number, to: number][];
  /** The frames between which the string of a bow is drawn. */
  draws?: [from: number, to: number][];
  /** Blows the hair and the cape back, in degrees. */
  wind?: number;
}

/** The actions that are the same for all figures, based on how they hold their weapons. */
export function commonActions(
  guard: Partial<Stance>,
  girth: number,
): Record<"wait" | "walk" | "byatk" | "die", Action> {
  /** The basic stance with some values changed by these amounts. */
  const away = (by: Partial<Stance>): Partial<Stance> =>
    Object.fromEntries(
      (Object.keys(by) as (keyof Stance)[]).map((control) => [control, (guard[control] ?? 0) + by[control]!]),
    );
  const leftStep = {
    foot: stride,
    footUp: 2,
    footTurn: -18,
    farFoot: -stride,
    farFootUp: 6,
    farFootTurn: 32,
    ...away({ hipY: 5, lean: 7, arm: -14, farArm: 16, blade: 5 }),
  };
  return {
    wait: {
      length: 48,
      loops: true,
      faces: [
        [0, "calm"],
        [31, "blink"],
        [35, "calm"],
      ],
      keys: [
        [0, away({ hipY: 0, lean: 0, head: 0, arm: 0, blade: 0, farArm: 0, held: 0 })],
        [24, away({ hipY: 5, lean: 3, head: -2, arm: -7, blade: 5, farArm: -8, held: 3 })],
      ],
    },
    walk: {
      length: 20,
      loops: true,
      wind: 24,
      faces: [[0, "calm"]],
      keys: [
        [0, { ...leftStep, head: 2 }],
        [2, { footUp: 0, footTurn: 0 }],
        [5, { foot: 2, farFoot: -8, farFootUp: 20, farFootTurn: 24, head: -2, ...away({ hipY: -3 }) }],
        [8, { footUp: 0 }],
        [10, { foot: -stride, footUp: 6, footTurn: 32, farFoot: stride, farFootUp: 2, farFootTurn: -18 }],
        [10, { head: 2, ...away({ hipY: 5, lean: 10, arm: 12, farArm: -18, blade: -5 }) }],
        [12, { farFootUp: 0, farFootTurn: 0 }],
        [15, { foot: -8, footUp: 20, footTurn: 24, farFoot: 2, head: -2, ...away({ hipY: -3 }) }],
        [18, { farFootUp: 0 }],
        [20, { ...leftStep, head: 2 }],
      ],
    },
    byatk: {
      length: 14,
      faces: [
        [0, "hurt"],
        [11, "calm"],
      ],
      keys: [
        [2, { x: -12, hipX: -5, hipY: 9, lean: -20, head: -14, farFootUp: 7, farFootTurn: -16 }],
        [2, away({ arm: 22, blade: -18, farArm: 32 })],
        [5, { x: -14, hipY: 13, lean: -8, head: 8, farFootUp: 0, farFootTurn: 0 }],
      ],
    },
    die: {
      length: 30,
      faces: [
        [0, "hurt"],
        [17, "blink"],
      ],
      keys: [
        [4, { x: -4, hipX: -4, hipY: 8, lean: -22, head: -16, arm: 70, reach: 0.9, farArm: 90 }],
        [
          10,
          { x: 14, y: -12, turn: -34, hipY: 2, lean: -16, arm: 110, ...together, ...away({ blade: -20 }) },
        ],
        [17, { x: 62, y: -girth, turn: -88, hipY: 0, lean: 0, head: -6, arm: 150, farArm: 120 }],
        [20, { x: 68, y: -girth - 8, turn: -84, lean: 8, head: 8, farFootUp: 12 }],
        [24, { x: 72, y: -girth, turn: -90, lean: 0, head: -4, farFootUp: 0 }],
        [30, { ...lying, y: -girth, ...away({ blade: -60 }) }],
      ],
    },
  };
}

const stride = 30;
const together = { foot: -8, farFoot: 12 };
const lying = {
  x: 74,
  turn: -90,
  hipX: 0,
  hipY: 0,
  lean: 0,
  head: -4,
  arm: 160,
  reach: 0.95,
  farArm: 128,
  farReach: 0.95,
  ...together,
};
