/*
 * Describes two styles for long weapons, which differ in how the far arm is controlled and how a
 * hit is lit. The spear sets support, so solve places the far hand on the shaft and replaces
 * farArm and farReach; its keys therefore give only the near arm and the blade. The staff leaves
 * support out, so its far arm follows the keys. Spear hits have a sweep one frame earlier, whereas
 * a staff hit ends a flash that brightens from the first frame of its pair to the second, which
 * must equal the hit.
 */
import {
  back,
  crouch,
  highest,
  landed,
  lunge,
  planted,
  ready,
  rising,
  stepping,
  strike,
  type Style,
} from "./style.ts";

/**
 * The near hand is behind the body with a bent elbow, and the shaft is almost level. The far hand
 * is computed 36 pixels along the blade from the near hand: at −2 degrees that is about 36 ahead
 * and 1 higher. If such a point is further away than the far arm is long, bend limits the reach
 * and the hand stops short of the shaft, so check arm, reach and blade together when changing
 * them.
 */
const drawnBack = { arm: -50, reach: 0.6, blade: -2 };
/**
 * The arm swings forwards by 134 degrees from drawnBack while the blade turns by 2, so the point
 * travels almost straight. The sweep is squeezed to match: in atk, size 0.8 and flat 0.25 give a
 * scale of 1.36 by 0.34 at first and 1.68 by 0.42 five frames later, a thin streak instead of an
 * arc.
 */
const thrust = { arm: 84, reach: 1, blade: 0 };

/** A spear, held in both hands. */
export const spear: Style = {
  guard: { ...ready, arm: 4, reach: 0.62, blade: -24 },
  support: 36,
  attacks: {
    atk: {
      length: 22,
      hits: [10],
      sweeps: [{ frame: 9, x: 130, y: 2, flat: 0.25, size: 0.8 }],
      keys: [
        [5, { ...back, ...drawnBack }],
        [8, { ...stepping, ...drawnBack }],
        [10, { ...strike, ...thrust }],
        [15, { ...strike, ...thrust, arm: 83 }],
      ],
    },
    // Two quick thrusts, high and low.
    attack_1: {
      length: 28,
      hits: [8, 16],
      sweeps: [
        { frame: 7, x: 126, y: -12, turn: -8, flat: 0.25, size: 0.8 },
        { frame: 15, x: 138, y: 14, turn: 8, flat: 0.25, size: 0.8 },
      ],
      keys: [
        [5, { ...back, ...drawnBack, blade: -8 }],
        [8, { ...strike, ...thrust, arm: 92, blade: -8 }],
        [12, { hipX: 8, hipY: 10, lean: -6, ...drawnBack, farFoot: 42, farFootUp: 6 }],
        [16, { ...lunge, ...thrust, arm: 76, blade: 8 }],
        [21, { ...lunge, ...thrust, arm: 75, blade: 8 }],
      ],
    },
    // A wide circular strike from above.
    attack_2: {
      length: 30,
      hits: [13],
      sweeps: [{ frame: 12, size: 1.25 }],
      keys: [
        [6, { ...back, arm: 150, reach: 0.7, blade: -120 }],
        [10, { ...stepping, arm: 165, reach: 0.8, blade: -150 }],
        [13, { ...strike, arm: 64, reach: 0.8, blade: 12 }],
        [17, { ...strike, arm: 30, reach: 0.8, blade: 42, lean: 28 }],
      ],
    },
    // Many quick thrusts.
    attack_3: {
      length: 36,
      hits: [9, 15, 21],
      sweeps: [
        { frame: 8, x: 126, y: -14, turn: -10, flat: 0.22, size: 0.8 },
        { frame: 14, x: 132, y: 12, turn: 8, flat: 0.22, size: 0.8 },
        { frame: 20, x: 146, y: 0, flat: 0.3 },
      ],
      keys: [
        [6, { ...back, ...drawnBack, blade: -10 }],
        [9, { ...strike, ...thrust, arm: 94, blade: -10 }],
        [12, { ...strike, ...drawnBack, lean: 4 }],
        [15, { ...strike, ...thrust, arm: 74, blade: 8, hipX: 24 }],
        [18, { hipX: 10, hipY: 14, lean: -8, ...drawnBack, farFoot: 44, farFootUp: 8 }],
        [21, { ...lunge, ...thrust, hipX: 42, farFoot: 66 }],
        [28, { ...lunge, ...thrust, hipX: 42, farFoot: 66, arm: 83 }],
      ],
    },
    // A leap that ends with a thrust into the ground.
    attack_4: {
      length: 38,
      hits: [20],
      sweeps: [{ frame: 19, x: 74, y: 50, turn: 52, flat: 0.4, size: 1.1 }],
      keys: [
        [6, { ...crouch, arm: -30, reach: 0.8, blade: -20 }],
        [8, { ...crouch, y: 0, arm: -30, reach: 0.8, blade: -20 }],
        [12, { ...rising, arm: 120, reach: 0.8, blade: -20 }],
        [16, { ...highest, arm: 150, reach: 0.7, blade: 34 }],
        [18, { x: 38, y: -50, lean: 0, arm: 130, blade: 46 }],
        [20, { ...landed, arm: 62, reach: 0.95, blade: 48 }],
        [28, { ...landed, arm: 60, reach: 0.95, blade: 48, hipY: 28 }],
      ],
    },
  },
};

/**
 * The body leans back while the flash grows. The head value balances the lean: solve turns the
 * head by 4 + 6 = 10 relative to a torso at −10, so the face stays level.
 */
const gather = { hipX: -8, hipY: 10, lean: -10, head: 4 };
/**
 * The release moves the hips 22 pixels forwards from gather and tips the torso from −10 to 16. The
 * head again makes up for it, by −4 − 9.6 = −13.6, which leaves it only 2.4 degrees from level.
 * Because planted is spread last, its values win over those written before it here.
 */
const give = { hipX: 14, hipY: 8, lean: 16, head: -4, farFoot: 30, ...planted };

/** A staff in one hand. The other hand directs the magic. */
export const staff: Style = {
  guard: { ...ready, arm: 52, reach: 1, blade: -64, farArm: 24, farReach: 0.8 },
  attacks: {
    atk: {
      length: 24,
      hits: [12],
      flashes: [[6, 12]],
      keys: [
        [7, { ...gather, arm: 120, reach: 0.7, blade: -118, farArm: 70 }],
        [10, { ...gather, arm: 128, reach: 0.7, blade: -124, farArm: 74 }],
        [12, { ...give, arm: 92, reach: 1, blade: -20, farArm: -20 }],
        [17, { ...give, arm: 88, reach: 1, blade: -16, farArm: -24 }],
      ],
    },
    // The raised staff collects magic, and the far hand sends it.
    attack_1: {
      length: 30,
      hits: [16],
      flashes: [[5, 16]],
      keys: [
        [8, { ...gather, arm: 168, reach: 0.95, blade: -92, farArm: 10, farReach: 0.6 }],
        [13, { ...gather, arm: 172, reach: 0.97, blade: -94, farArm: -30, farReach: 0.6 }],
        [16, { ...give, arm: 160, reach: 0.95, blade: -84, farArm: 90, farReach: 1 }],
        [22, { ...give, arm: 160, reach: 0.95, blade: -84, farArm: 88, farReach: 1 }],
      ],
    },
    // The staff turns once around the hand.
    attack_2: {
      length: 34,
      hits: [14, 22],
      flashes: [
        [10, 14],
        [18, 22],
      ],
      keys: [
        [6, { ...gather, arm: 96, reach: 0.95, blade: -140, farArm: 60 }],
        [10, { hipY: 6, lean: 0, arm: 98, reach: 0.95, blade: -270 }],
        [14, { ...give, arm: 92, reach: 1, blade: -380, farArm: -20 }],
        [18, { ...gather, arm: 130, reach: 0.75, blade: -480, farArm: 70 }],
        [22, { ...give, arm: 92, reach: 1, blade: -378, farArm: -24 }],
        [26, { ...give, arm: 88, reach: 1, blade: -380 }],
        [34, { blade: -440 }],
      ],
    },
    // The end of the staff hits the ground.
    attack_3: {
      length: 32,
      hits: [14],
      flashes: [[8, 14]],
      keys: [
        [7, { hipY: -2, lean: -8, arm: 150, reach: 0.95, blade: -88, farArm: 140, farReach: 0.9 }],
        [11, { hipY: -4, lean: -12, arm: 156, reach: 0.98, blade: -88, farArm: 150 }],
        [14, { ...crouch, hipX: 8, arm: 62, reach: 0.75, blade: -92, farArm: 60, farReach: 1 }],
        [21, { ...crouch, hipX: 8, hipY: 26, arm: 62, reach: 0.75, blade: -92, farArm: 64 }],
      ],
    },
    // Magic lifts the figure, whose arms are open.
    attack_4: {
      length: 44,
      hits: [27],
      flashes: [[8, 27]],
      wind: 16,
      keys: [
        [5, { ...crouch, arm: 40, reach: 0.8, farArm: 10 }],
        [
          13,
          {
            y: -40,
            hipY: -2,
            lean: -8,
            arm: 120,
            reach: 1,
            blade: -96,
            farArm: 110,
            farReach: 1,
            footTurn: 40,
            farFootTurn: 36,
          },
        ],
        [
          23,
          {
            y: -52,
            hipY: -2,
            lean: -12,
            arm: 140,
            reach: 1,
            blade: -104,
            farArm: 130,
            footTurn: 46,
            farFootTurn: 40,
          },
        ],
        [27, { y: -46, lean: 18, arm: 92, reach: 1, blade: -10, farArm: 60 }],
        [33, { y: -34, lean: 14, arm: 90, reach: 1, blade: -12, footTurn: 30, farFootTurn: 26 }],
        [39, { y: 0, hipY: 16, footTurn: 0, farFootTurn: 0 }],
      ],
    },
  },
};
