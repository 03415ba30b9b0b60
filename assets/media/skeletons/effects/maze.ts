import { mazeEvents } from "#assets/art/mazeEvents.ts";
import type { Effect, Layer } from "./effect.ts";
import { flash, halo, puff } from "./marks.ts";

const breathing = { ease: "sineInOut" } as const;

/** A found item that comes nearer and then floats in its light. */
const find = (slot: string, name: string): Layer => ({
  slot,
  part: { ...mazeEvents[`maze_${name}_png`]!, joint: [48, 48] },
  size: [2.1, 2.25, 2.1],
  y: [6, -8, 6],
  ...breathing,
});

/** Animations of the fog tower. */
export const mazeEffects: Record<string, Record<string, Record<string, Effect>>> = {
  // The boss that looks out of the fog.
  sd_bossbj: {
    sd_bossbj: {
      sd_bossbj: {
        length: 60,
        times: 0,
        layers: [
          { part: halo("#b06cff"), y: -44, size: [1.5, 1.9, 1.5], alpha: [0.55, 0.85, 0.55], ...breathing },
          { part: { ...mazeEvents.maze_boss_png!, joint: [48, 88] }, flat: [1, 0.95, 1], ...breathing },
          { part: puff("#a9b9bd"), x: [-34, -26, -34], y: -4, ...breathing },
          { part: puff("#8ea1a8"), x: [32, 25, 32], ...breathing },
        ],
      },
    },
  },
  // Shows that the player has found a key or a mine. The game only shows one of the three pictures.
  sd_gxfx: {
    sd_gxfx: {
      sd_gxfx: {
        length: 60,
        times: 0,
        layers: [
          { part: flash("#ffd56b"), size: 3.6, turn: [0, 90], alpha: 0.5, ease: "linear" },
          { part: halo("#ffc565"), size: [3, 3.5, 3], ...breathing },
          find("yaoshi", "key"),
          find("kuangshan", "goldMine"),
          find("zuanshi", "diamondMine"),
        ],
      },
    },
  },
};
