/*
 * Describes the styles of the bow, the pistol and the rifle, whose hits are shots with a recoil. A
 * body posture is combined with an arm posture, and the keys lie one frame before and one after
 * the hit, so the weapon is steady until the shot and jerks across it. The guns build these keys
 * with shots and flash at the hit frame; the bow writes them by hand and ends each of its draws at
 * the hit.
 */
import type { Keys, Stance } from "../stance.ts";
import { planted, ready, type Style } from "./style.ts";

const aiming = { hipX: -2, hipY: 8, lean: 2, farFoot: 24, ...planted };
/**
 * Hips 34 pixels lower shorten the distance to the feet, and solve bends the knees to fit. The
 * near foot is 21 pixels further back than in upright.
 */
const kneeling = { hipX: -8, hipY: 34, lean: 8, foot: -34, footTurn: 30, farFoot: 22, ...planted };
/**
 * Negative y lifts the whole figure, feet included, since foot heights count from the figure's own
 * ground. The landing keys of both leaps therefore set y, footTurn and farFootUp to 0 again by
 * name.
 */
const leapingBack = {
  x: -20,
  y: -46,
  hipY: 4,
  lean: 14,
  foot: -10,
  footTurn: 34,
  farFoot: 30,
  farFootUp: 16,
};

/** Several shots. Each pushes the body and the weapon back, then the figure aims again. */
function shots(frames: number[], aim: Partial<Stance>, recoil: Partial<Stance>, pause = 4): Keys {
  // Recoil is spread over the aim, so it changes only the controls it names. With frame 8 and a
  // pause of 6 the keys are at 7, 9 and 14. To keep keys in ascending order, pause must be above 1
  // and shots more than pause + 1 frames apart: 8 and 14 with a pause of 4 give 7, 9, 12, 13, 15,
  // 18.
  return frames.flatMap((frame): Keys => [
    [frame - 1, aim],
    [frame + 1, { ...aim, ...recoil }],
    [frame + pause, aim],
  ]);
}

/**
 * The draw comes from reach alone: the first key overrides it with 0.95, and the return to 0.64
 * pulls the near hand towards the shoulder.
 */
const strung = { farArm: 88, farReach: 1, held: 0, arm: 90, reach: 0.64 };
const loosed = { farArm: 88, farReach: 1, held: 0, arm: 84, reach: 0.42 };
/**
 * Bow and both arms tilt upwards together. The release in attack_3 writes its own arm and reach,
 * because spreading loosed would level the bow again.
 */
const highDrawn = { farArm: 122, farReach: 1, held: -34, arm: 118, reach: 0.62, lean: -10, head: -8 };

/** A bow in the far hand. The near hand draws the string. */
export const bow: Style = {
  guard: { ...ready, arm: 30, reach: 0.66, farArm: 52, farReach: 0.9, held: 16 },
  attacks: {
    atk: {
      length: 26,
      hits: [14],
      draws: [[6, 14]],
      keys: [
        [5, { ...aiming, ...strung, reach: 0.95 }],
        [11, { ...aiming, ...strung, lean: -4 }],
        [13, { ...aiming, ...strung, lean: -5 }],
        [15, { ...aiming, ...loosed, lean: -8 }],
        [20, { ...aiming, ...loosed }],
      ],
    },
    // A shot on one knee.
    attack_1: {
      length: 32,
      hits: [18],
      draws: [[8, 18]],
      keys: [
        [7, { ...kneeling, ...strung, reach: 0.95 }],
        [14, { ...kneeling, ...strung, lean: 2 }],
        [17, { ...kneeling, ...strung, lean: 1 }],
        [19, { ...kneeling, ...loosed, lean: -4 }],
        [25, { ...kneeling, ...loosed, lean: 2 }],
      ],
    },
    // Two arrows one after the other.
    attack_2: {
      length: 36,
      hits: [11, 23],
      draws: [
        [5, 11],
        [17, 23],
      ],
      keys: [
        [4, { ...aiming, ...strung, reach: 0.95 }],
        [10, { ...aiming, ...strung, lean: -4 }],
        [12, { ...aiming, ...loosed, lean: -8 }],
        [16, { ...aiming, ...strung, reach: 0.95, lean: 2 }],
        [22, { ...aiming, ...strung, lean: -4 }],
        [24, { ...aiming, ...loosed, lean: -8 }],
        [29, { ...aiming, ...loosed }],
      ],
    },
    // A shot high into the air, which lets arrows rain.
    attack_3: {
      length: 36,
      hits: [20],
      draws: [[8, 20]],
      keys: [
        [7, { ...aiming, ...highDrawn, reach: 0.95 }],
        [16, { ...aiming, ...highDrawn, hipY: 14 }],
        [19, { ...aiming, ...highDrawn, hipY: 15 }],
        [21, { ...aiming, ...highDrawn, hipY: 2, arm: 110, reach: 0.4 }],
        [28, { ...aiming, ...highDrawn, hipY: 4, arm: 104, reach: 0.4 }],
      ],
    },
    // A shot during a leap backwards.
    attack_4: {
      length: 36,
      hits: [16],
      draws: [[8, 16]],
      keys: [
        [5, { hipY: 28, lean: 18, farArm: 40 }],
        [11, { ...leapingBack, ...strung, farArm: 76, held: 12 }],
        [15, { ...leapingBack, ...strung, x: -28, y: -50, farArm: 72, held: 16 }],
        [17, { ...leapingBack, ...loosed, x: -32, y: -44, farArm: 72, held: 16, lean: 2 }],
        [22, { x: -40, y: 0, hipY: 24, lean: 16, foot: -28, footTurn: 0, farFoot: 24, farFootUp: 0 }],
        [27, { x: -36, y: 0, hipY: 18 }],
      ],
    },
  },
};

const pointed = { arm: 89, reach: 0.98, blade: 0, farArm: 20, farReach: 0.7 };
/**
 * Lifts the muzzle by 30 degrees from pointed. An aim with another blade needs its own value here:
 * attack_3 aims at −360, so it recoils to −390; a plain −30 would spin the gun back a whole turn.
 */
const kick = { arm: 101, reach: 0.84, blade: -30, lean: -5 };

export const pistol: Style = {
  guard: { ...ready, arm: 54, reach: 0.8, blade: -24, farArm: 34, farReach: 0.7 },
  attacks: {
    atk: {
      length: 20,
      hits: [8],
      flashes: [[8, 8]],
      keys: shots([8], { ...aiming, ...pointed }, kick, 6),
    },
    // Two quick shots.
    attack_1: {
      length: 26,
      hits: [8, 14],
      flashes: [
        [8, 8],
        [14, 14],
      ],
      keys: shots([8, 14], { ...aiming, ...pointed }, kick),
    },
    // A careful shot on one knee.
    attack_2: {
      length: 34,
      hits: [18],
      flashes: [[18, 18]],
      keys: [
        [8, { ...kneeling, ...pointed, farArm: 80, farReach: 0.95 }],
        ...shots([18], { ...kneeling, ...pointed, farArm: 80, farReach: 0.95 }, { ...kick, blade: -44 }, 8),
      ],
    },
    // The gun turns around the finger, then fires.
    attack_3: {
      length: 40,
      hits: [16, 21, 26],
      flashes: [
        [16, 16],
        [21, 21],
        [26, 26],
      ],
      keys: [
        [4, { hipY: 8, arm: 60, reach: 0.85, blade: -90 }],
        [12, { hipY: 8, arm: 66, reach: 0.85, blade: -320 }],
        ...shots([16, 21, 26], { ...aiming, ...pointed, blade: -360 }, { ...kick, blade: -390 }, 3),
        [40, { blade: -404 }],
      ],
    },
    // Shots during a leap backwards.
    attack_4: {
      length: 36,
      hits: [12, 17],
      flashes: [
        [12, 12],
        [17, 17],
      ],
      keys: [
        [5, { hipY: 28, lean: 18 }],
        ...shots([12, 17], { ...leapingBack, ...pointed, arm: 80, blade: 10 }, { ...kick, blade: -20 }, 2),
        [23, { x: -40, y: 0, hipY: 24, lean: 16, foot: -28, footTurn: 0, farFoot: 24, farFootUp: 0 }],
        [28, { x: -36, y: 0, hipY: 18 }],
      ],
    },
  },
};

/**
 * Only the near arm is given, because support makes solve put the far hand 36 pixels along the
 * gun.
 */
const shouldered = { arm: 58, reach: 0.56, blade: 0 };
/**
 * Pushes the hips from −2 to −12 when combined with aiming. The blade is absolute, not an offset,
 * so attack_3, which aims at 14, 7, 0 and −7, calls shots once per frame and recoils to 8, 1, −6
 * and −13.
 */
const jolt = { hipX: -12, lean: -7, arm: 46, blade: -10 };

/** A long gun, held in both hands. */
export const rifle: Style = {
  guard: { ...ready, arm: 26, reach: 0.6, blade: 16 },
  support: 36,
  attacks: {
    atk: {
      length: 22,
      hits: [9],
      flashes: [[9, 9]],
      keys: shots([9], { ...aiming, ...shouldered }, jolt, 6),
    },
    attack_1: {
      length: 30,
      hits: [8, 12, 16],
      flashes: [
        [8, 8],
        [12, 12],
        [16, 16],
      ],
      keys: shots([8, 12, 16], { ...aiming, ...shouldered }, jolt, 2),
    },
    // A single strong shot on one knee.
    attack_2: {
      length: 38,
      hits: [20],
      flashes: [[20, 20]],
      keys: [
        [8, { ...kneeling, ...shouldered }],
        ...shots([20], { ...kneeling, ...shouldered }, { hipX: -20, lean: -12, arm: 66, blade: -20 }, 8),
      ],
    },
    // Shots at the whole row.
    attack_3: {
      length: 40,
      hits: [10, 15, 20, 25],
      flashes: [
        [10, 10],
        [15, 15],
        [20, 20],
        [25, 25],
      ],
      keys: [10, 15, 20, 25].flatMap((frame, index) =>
        shots(
          [frame],
          { ...aiming, ...shouldered, blade: 14 - index * 7 },
          { ...jolt, blade: 8 - index * 7 },
          2,
        ),
      ),
    },
    // A high shot that comes down behind the first enemies.
    attack_4: {
      length: 38,
      hits: [18],
      flashes: [[18, 18]],
      keys: [
        [7, { hipX: -8, hipY: 18, lean: -14, arm: 40, reach: 0.6, blade: -34 }],
        ...shots(
          [18],
          { hipX: -8, hipY: 20, lean: -16, arm: 44, reach: 0.6, blade: -38 },
          { hipX: -18, hipY: 28, lean: -26, arm: 36, blade: -52 },
          8,
        ),
      ],
    },
  },
};
