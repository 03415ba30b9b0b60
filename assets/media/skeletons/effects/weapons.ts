/*
 * Composes glowing effects from layers of simple marks and registers them by name. Each layer
 * animates one mark through lists of values for place, size, turn and opacity. Lists that return
 * to their first value, or end a full turn later, join up with their own start. The registry at
 * the end is the sole export, so an effect must be entered there to be used.
 */
import { gold } from "#assets/art/colors.ts";
import type { Effect, Layer } from "./effect.ts";
import { circle, flash, halo, rays, ring, star } from "./marks.ts";

/**
 * Shared by the cores and the second set of rays behind a weapon, so a change here recolours both.
 */
const sky = "#4fd2ff";
/**
 * Colours just the halo of the beta core. Its ring and flash have their own paler codes, which
 * need changing along with it.
 */
const magic = "#b06cff";

/** Lights that fly in a circle, one behind the other. */
const circling = (color: string, count: number, reach: number, flat: number, length: number): Layer[] =>
  Array.from({ length: count }, (_, index) => {
    // An angle in radians: 16 steps make a full circle, and the index spreads the lights evenly.
    // With three lights they start at 0, 120 and 240 degrees.
    const turn = (step: number) => 2 * Math.PI * (step / 16 + index / count);
    // 17 points for 16 steps, so that the last point falls on the first and the circle closes.
    const steps = Array.from({ length: 17 }, (_step, step) => turn(step));
    // Size follows the same sine as y, between 0.26 and 0.58, so a light is largest where y is
    // greatest. For the cores, the first light at step 4 has x 0, y 123 and size 0.58. The length
    // passed in has to match that of the effect.
    return {
      part: halo(color),
      ease: "linear",
      glow: true,
      to: length,
      x: steps.map((angle) => Math.round(reach * Math.cos(angle))),
      y: steps.map((angle) => Math.round(reach * flat * Math.sin(angle))),
      size: steps.map((angle) => 0.42 + 0.16 * Math.sin(angle)),
    };
  });

/** The three cores, which turn around their middle. */
const cores: Effect = {
  length: 120,
  times: 0,
  layers: [
    { part: halo(sky), size: [3, 3.5, 3], alpha: [0.5, 0.75, 0.5], ease: "sineInOut" },
    { part: circle(sky), size: 2.1, turn: [0, 360], alpha: 0.8, ease: "linear" },
    { part: circle(gold.light), size: 1.35, turn: [0, -360], alpha: 0.55, ease: "linear" },
    ...circling(sky, 3, 128, 0.96, 120),
  ],
};

/** The beta core, which beats like a heart. */
const beta: Effect = {
  length: 60,
  times: 0,
  layers: [
    { part: halo(magic), size: [1.1, 1.5, 1.1], alpha: [0.8, 1, 0.8], ease: "sineInOut", glow: true },
    { part: ring("#e2c6ff"), size: [0.4, 1.1], alpha: [1, 0] },
    { part: flash("#d9b3ff"), size: [0.5, 0.62, 0.5], turn: [0, 45], ease: "linear" },
  ],
};

/** The light behind a new weapon, with rising sparks. */
const stageLight: Effect = {
  length: 120,
  times: 0,
  layers: [
    { part: rays(gold.light), size: 3.1, turn: [0, 45], alpha: 0.6, ease: "linear" },
    { part: rays(sky), size: 2.4, turn: [0, -45], alpha: 0.45, ease: "linear" },
    { part: halo(gold.light), size: [4, 4.8, 4], alpha: [0.65, 0.9, 0.65], ease: "sineInOut" },
  ],
};
/**
 * Eight sparks that start 8 frames apart and last 30 each, invisible at both ends. The last one
 * runs from frame 56 to 86, inside the length of 90; a ninth would end at 94 and need a longer
 * effect.
 */
const stageSparks: Effect = {
  length: 90,
  times: 0,
  layers: [-250, 190, -150, 260, -210, 140, -90, 230].map((x, index) => ({
    part: star(gold.light),
    x: [x, x + (index % 2 ? 14 : -14)],
    from: index * 8,
    to: index * 8 + 30,
    y: [120, -170 - (index % 3) * 40],
    size: [0.4, 1.1, 0.5],
    turn: [0, 90],
    alpha: [0, 1, 0],
  })),
};

/**
 * Found by three names in turn, the last of which is "wait" throughout. The type accepts any
 * string, so a misspelt name gives undefined at run time.
 */
export const weaponEffects: Record<string, Record<string, Record<string, Effect>>> = {
  hy_aef: { cores: { wait: cores } },
  hy_beita: { core: { wait: beta } },
  godweaponStageEffect: { sparks: { wait: stageSparks } },
  godweaponStageEffect2: { light: { wait: stageLight } },
};
