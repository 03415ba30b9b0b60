/*
 * Describes the guard and five attacks of a one-handed blade as data: a key is a frame and the
 * stance controls set at it. Where a key spreads a body posture from style.ts, the arm posture
 * follows it and single values come last, so the rightmost value wins. Frames tie the lists
 * together: each hit has a key at its own frame and a sweep one frame before, so a hit can't be
 * moved alone.
 */
import {
  back,
  crouch,
  highest,
  landed,
  lunge,
  ready,
  rising,
  stepping,
  strike,
  type Style,
} from "./style.ts";

/**
 * Arm 198 is 18 degrees past straight up, and blade −156 points backwards, 24 above level. From
 * here to the 8 of cut the number rises through −90, so the blade passes overhead. Writing 204
 * would look the same at rest but turn it the other way.
 */
const raised = { arm: 198, reach: 0.88, blade: -156, farArm: 70 };
/**
 * A reach of 1 is limited by bend to 0.1 pixel less than the whole arm, so the elbow is almost
 * straight.
 */
const cut = { arm: 70, reach: 1, blade: 8, farArm: -20 };
const through = { arm: 34, reach: 1, blade: 54, farArm: -34 };
/**
 * The near hand is behind the body but the blade is nearly level already. Going to stab, the arm
 * swings 132 degrees while the blade turns only 4, so the point stays ahead.
 */
const pulled = { arm: -44, reach: 0.72, blade: -4, farArm: 82, farReach: 0.95 };
const stab = { arm: 88, reach: 1, blade: 0, farArm: -50 };

/** Swords and axes in one hand. The other hand is free or holds a shield. */
export const blades: Style = {
  guard: { ...ready, arm: 34, reach: 0.8, blade: -46, farArm: 42, farReach: 0.66 },
  attacks: {
    atk: {
      length: 22,
      hits: [10],
      sweeps: [{ frame: 9 }],
      keys: [
        [5, { ...back, ...raised }],
        [8, { ...stepping, ...raised, blade: -166 }],
        [10, { ...strike, ...cut }],
        [13, { ...strike, ...through, lean: 28 }],
        [16, { ...strike, ...through, hipY: 15 }],
      ],
    },
    // A stab with the whole weight of the body.
    attack_1: {
      length: 24,
      hits: [11],
      sweeps: [{ frame: 10, x: 92, y: 2, flat: 0.3 }],
      keys: [
        [6, { ...back, ...pulled, hipY: 14 }],
        [9, { ...stepping, ...pulled, hipX: -16, hipY: 16 }],
        [11, { ...lunge, ...stab }],
        [17, { ...lunge, ...stab, arm: 87, blade: 2 }],
      ],
    },
    // A strike from below, then one from above.
    attack_2: {
      length: 30,
      hits: [9, 18],
      sweeps: [
        { frame: 8, upwards: true },
        { frame: 17, x: 12, size: 1.1 },
      ],
      keys: [
        [5, { hipX: -4, hipY: 22, lean: 16, arm: -32, reach: 0.98, blade: 122, farArm: 60 }],
        [7, { hipX: -2, hipY: 22, arm: -34, blade: 128 }],
        [9, { hipX: 16, hipY: 2, lean: -6, arm: 112, reach: 1, blade: -30, farArm: -10, farFoot: 34 }],
        [12, { hipX: 14, hipY: -2, lean: -16, ...raised, farFoot: 34 }],
        [15, { hipX: 10, hipY: 0, lean: -20, ...raised, farFoot: 36, farFootUp: 10 }],
        [18, { ...strike, ...cut, hipX: 30, farFoot: 52 }],
        [22, { ...strike, ...through, hipX: 30, lean: 30, farFoot: 52 }],
      ],
    },
    // A strike from above, one from below, and a stab.
    attack_3: {
      length: 36,
      hits: [9, 16, 24],
      sweeps: [{ frame: 8 }, { frame: 15, x: 10, upwards: true }, { frame: 23, x: 104, y: 2, flat: 0.3 }],
      keys: [
        [5, { ...back, ...raised }],
        [9, { ...strike, ...cut, farFoot: 34 }],
        [12, { ...strike, arm: 10, reach: 1, blade: 80, farFoot: 34 }],
        [16, { hipX: 24, hipY: 2, lean: -4, arm: 116, reach: 1, blade: -34, farArm: 10, farFoot: 38 }],
        [20, { hipX: 8, hipY: 16, lean: -14, ...pulled, farFoot: 40, farFootUp: 8 }],
        [24, { ...lunge, ...stab, hipX: 42, farFoot: 66 }],
        [29, { ...lunge, ...stab, hipX: 42, farFoot: 66, arm: 87 }],
      ],
    },
    // A leap with a strike at its end.
    attack_4: {
      length: 38,
      hits: [20],
      sweeps: [{ frame: 19, x: 10, y: 10, size: 1.35 }],
      keys: [
        [6, { ...crouch, arm: -20, reach: 0.9, blade: 60, farArm: -30 }],
        [8, { ...crouch, y: 0, arm: -22, blade: 62 }],
        [12, { ...rising, arm: 170, reach: 0.9, blade: -110, farArm: 120 }],
        [16, { ...highest, arm: 206, reach: 0.9, blade: -170, farArm: 140 }],
        [18, { x: 38, y: -56, lean: -10, arm: 170 }],
        [20, { ...landed, arm: 58, reach: 1, blade: 34, farArm: -50 }],
        [28, { ...landed, arm: 54, reach: 1, blade: 38, farArm: -48, hipY: 28 }],
      ],
    },
  },
};
