import { mazeEvents } from "#assets/art/mazeEvents.ts";
import { type Depth, lumpsOfEarth, mineWall } from "#assets/art/mazeEarth.ts";
import { around, circle, path, starPath } from "#assets/art/marks.ts";
import { clip, type Frame } from "./clips.ts";
import type { Resources } from "./resources.ts";
import { effectSkeleton } from "./skeletons/effects/effect.ts";
import { halo, puff } from "./skeletons/effects/marks.ts";
import { skeletonFiles } from "./skeletons/sheet.ts";

/** The mine of the fog tower: what lies around its maze, and what moves there. */

const walls = ([0, 1, 2] as const).map((depth: Depth) => [`ui_shadiao_bg${depth + 1}_jpg`, mineWall(depth)]);

/** A block of earth falls to pieces. */
const crumbling = Array.from({ length: 9 }, (_, index): Frame => {
  const time = index / 8;
  return { picture: lumpsOfEarth(time), x: -80, y: -80 };
});

/** Light where the hero lands on a new floor. */
const landing = Array.from({ length: 8 }, (_, index): Frame => {
  const time = index / 7;
  const fade = 1 - time ** 2;
  const rays = Array.from({ length: 6 }, (_ray, ray) => {
    const turn = (Math.PI * 2 * ray) / 6;
    const reach = 20 + 44 * time;
    return path(starPath(80 + Math.cos(turn) * reach, 90 + Math.sin(turn) * reach * 0.5, 9 * fade, 3, 4), "#fff4cf");
  });
  const svg = `<defs>${around("u", [0.5, 0.5, 0.5], [0, "#fff4cf", 0.9], [0.5, "#ffc565", 0.5], [1, "#ffc565", 0])}</defs>
<g opacity="${fade.toFixed(2)}"><g transform="translate(0 45) scale(1 .5)">${circle(80, 90, Math.round(28 + 50 * time), "url(#u)")}</g>${rays.join("")}</g>`;
  return { picture: { svg, width: 160, height: 150 }, x: -80, y: -90 };
});

/** The boss looks out of the fog. */
const boss = effectSkeleton({
  sd_bossbj: {
    sd_bossbj: {
      length: 60,
      times: 0,
      layers: [
        { part: halo("#b06cff"), y: -44, size: [1.5, 1.9, 1.5], alpha: [0.55, 0.85, 0.55], ease: "sineInOut" },
        {
          part: { ...mazeEvents.maze_boss_png!, joint: [48, 88] },
          flat: [1, 0.95, 1],
          size: 1.08,
          ease: "sineInOut",
        },
        { part: puff("#a9b9bd"), x: [-34, -26, -34], y: -4, size: 1.1, ease: "sineInOut" },
        { part: puff("#8ea1a8"), x: [32, 25, 32], y: 0, size: 1, ease: "sineInOut" },
      ],
    },
  },
});

export const resources: Resources = {
  ...Object.fromEntries(walls),
  ...clip("ui_eff_roundMiss", crumbling, 20),
  ...clip("ui_eff_shaodiaoshow", landing, 20),
  ...skeletonFiles("sd_bossbj", boss),
};
