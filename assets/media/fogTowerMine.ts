/*
 * Provides the three wall pictures of the maze and two short animations, which `clip` turns into
 * sheets with positions. Both animations let a time run from 0 to 1 over their frames.
 */
import { type Depth, lumpsOfEarth, mineWall } from "#assets/art/mazeEarth.ts";
import { around, circle, path, starPath } from "#assets/art/marks.ts";
import { clip, type Frame } from "./clips.ts";
import type { Resources } from "./resources.ts";

/** The surroundings of the fog tower's maze, and its animations. */

const walls = ([0, 1, 2] as const).map((depth: Depth) => [`ui_shadiao_bg${depth + 1}_jpg`, mineWall(depth)]);

/** A block of soil that breaks into pieces. */
const crumbling = Array.from({ length: 9 }, (_, index): Frame => {
  // Divided by 8 for 9 frames, so that the last one reaches exactly 1.
  const time = index / 8;
  return { picture: lumpsOfEarth(time), x: -80, y: -80 };
});

/** The light where the hero lands on a new floor. */
const landing = Array.from({ length: 8 }, (_, index): Frame => {
  const time = index / 7;
  // Falls slowly at first and then quickly: about 0.82 in the fourth frame, 0 in the last, which
  // is therefore invisible.
  const fade = 1 - time ** 2;
  const rays = Array.from({ length: 6 }, (_ray, ray) => {
    const turn = (Math.PI * 2 * ray) / 6;
    const reach = 20 + 44 * time;
    return path(
      starPath(80 + Math.cos(turn) * reach, 90 + Math.sin(turn) * reach * 0.5, 9 * fade, 3, 4),
      "#fff4cf",
    );
  });
  // Halving the height would move the centre from 90 to 45; the shift by 45 brings it back to the
  // origin of the rays.
  const svg = `<defs>${around("u", [0.5, 0.5, 0.5], [0, "#fff4cf", 0.9], [0.5, "#ffc565", 0.5], [1, "#ffc565", 0])}</defs>
<g opacity="${fade.toFixed(2)}"><g transform="translate(0 45) scale(1 .5)">${circle(80, 90, Math.round(28 + 50 * time), "url(#u)")}</g>${rays.join("")}</g>`;
  return { picture: { svg, width: 160, height: 150 }, x: -80, y: -90 };
});

export const resources: Resources = {
  ...Object.fromEntries(walls),
  ...clip("ui_eff_roundMiss", crumbling, 20),
  ...clip("ui_eff_shaodiaoshow", landing, 20),
};
