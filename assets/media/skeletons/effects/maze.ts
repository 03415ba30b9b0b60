import { mazeEvents } from "#assets/art/mazeEvents.ts";
import type { Effect } from "./effect.ts";
import { halo, puff } from "./marks.ts";

const breathing = { ease: "sineInOut" } as const;

/** What moves in the fog tower. */
export const mazeEffects: Record<string, Record<string, Record<string, Effect>>> = {
  // The boss looks out of the fog.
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
};
