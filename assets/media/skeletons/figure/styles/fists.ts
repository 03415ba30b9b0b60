/*
 * Describes the guard and five attacks of a fighter with bare hands, where each arm is given by
 * its own direction and reach. No support is set, so solve uses farArm and farReach as written and
 * the fists move independently. Each hit has a key at its own frame, and its sweep is one frame
 * earlier, at full brightness then and fading over five frames, so the light is still visible at
 * the blow.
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

const drawnBack = { arm: -60, reach: 0.7, farArm: 80, farReach: 0.9 };
/**
 * The arms change places compared with drawnBack: near from −60 to 88, far from 80 to −30. Blows
 * of the far fist don't use this; their keys write farArm 88 and farReach 1 themselves.
 */
const punch = { arm: 88, reach: 1, farArm: -30, farReach: 0.6 };
const bothUp = { arm: 170, reach: 0.95, farArm: 165, farReach: 0.95 };
/**
 * Both arms are nearly parallel and stretched. Arm angles don't change with lean, but the
 * shoulders do move with it, so attack_2 gets the fists lower by adding hipY 26 and lean 40.
 */
const bothDown = { arm: 48, reach: 1, farArm: 52, farReach: 1 };

/** Fights without weapons. */
export const fists: Style = {
  guard: { ...ready, arm: 30, reach: 0.8, farArm: 46, farReach: 0.8 },
  attacks: {
    atk: {
      length: 26,
      hits: [12],
      sweeps: [{ frame: 11, x: 46, flat: 0.4 }],
      keys: [
        [6, { ...back, ...drawnBack }],
        [9, { ...stepping, ...drawnBack }],
        [12, { ...strike, ...punch }],
        [17, { ...strike, ...punch, arm: 86 }],
      ],
    },
    attack_1: {
      length: 34,
      hits: [11, 20],
      sweeps: [
        { frame: 10, x: 46, flat: 0.4 },
        { frame: 19, x: 60, flat: 0.4 },
      ],
      keys: [
        [6, { ...back, ...drawnBack }],
        [11, { ...strike, ...punch }],
        [15, { ...strike, hipX: 12, lean: 6, arm: 50, farArm: -50, farReach: 0.7 }],
        [20, { ...lunge, arm: -30, reach: 0.6, farArm: 88, farReach: 1 }],
        [25, { ...lunge, arm: -30, reach: 0.6, farArm: 86, farReach: 1 }],
      ],
    },
    // Strikes the ground with both fists.
    attack_2: {
      length: 38,
      hits: [17],
      sweeps: [{ frame: 16, size: 1.2 }],
      keys: [
        [8, { ...back, ...bothUp, hipY: 0 }],
        [13, { ...back, ...bothUp, hipY: -2, lean: -20 }],
        [17, { ...strike, ...bothDown, hipY: 26, lean: 40 }],
        [25, { ...strike, ...bothDown, hipY: 25, lean: 38 }],
      ],
    },
    attack_3: {
      length: 40,
      hits: [10, 17, 24],
      sweeps: [
        { frame: 9, x: 46, flat: 0.4 },
        { frame: 16, x: 54, flat: 0.4 },
        { frame: 23, x: 10, upwards: true },
      ],
      keys: [
        [6, { ...back, ...drawnBack }],
        [10, { ...strike, ...punch }],
        [17, { ...strike, hipX: 26, arm: -30, reach: 0.6, farArm: 88, farReach: 1 }],
        [20, { ...crouch, hipX: 22, arm: -20, farArm: 20, farFoot: 40 }],
        [24, { hipX: 30, hipY: -4, lean: -12, arm: 150, reach: 1, farArm: -20, farFoot: 46 }],
        [30, { hipX: 28, hipY: -2, lean: -10, arm: 156, reach: 1, farFoot: 46 }],
      ],
    },
    attack_4: {
      length: 44,
      hits: [22],
      sweeps: [{ frame: 21, x: 10, y: 20, size: 1.4 }],
      keys: [
        [7, { ...crouch, arm: -30, farArm: -20 }],
        [10, { ...crouch, y: 0, arm: -34, farArm: -24 }],
        [14, { ...rising, ...bothUp }],
        [18, { ...highest, ...bothUp }],
        [20, { x: 38, y: -50, lean: 0, arm: 150, farArm: 150 }],
        [22, { ...landed, ...bothDown }],
        [32, { ...landed, ...bothDown, hipY: 28 }],
      ],
    },
  },
};
