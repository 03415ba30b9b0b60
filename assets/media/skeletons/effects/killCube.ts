/*
 * Describes the effects of a shooting game as plain data: a floating cube, a cannon that fires,
 * and a burst. Cube and barrel are drawn here, while glows, rings and flashes come from the shared
 * marks. The splinters are computed once and spread into the layers of the burst. Later layers
 * cover earlier ones, so the flash and the smoke of the shot appear behind the barrel.
 */
import { gold } from "#assets/art/colors.ts";
import type { Part } from "../sheet.ts";
import type { Effect, Layer } from "./effect.ts";
import { flash, halo, puff, ring, splinter, star } from "./marks.ts";

/** The cubes that players shoot at, and the cannon. */

const magic = "#9a6bff";
/**
 * All three sides of the cube share this outline, so they differ only in colour, from the light
 * top to the dark right side.
 */
const face = (points: string, color: string) =>
  `<path d="${points}" fill="${color}" stroke="#2a1a52" stroke-width="3" stroke-linejoin="round"/>`;

/** The cube is seen from above, with an edge in front. */
const cube: Part = {
  width: 108,
  height: 112,
  joint: [54, 56],
  svg: `${face("M54 4 L102 28 L54 54 L6 28z", "#c9b2ff")}${face("M6 28 L54 54 V108 L6 80z", "#7d55e0")}${face("M102 28 L54 54 V108 L102 80z", "#5b37b8")}
  <path d="M22 28 L54 13 L86 28 L54 44z" fill="#efe6ff" opacity=".7"/><path d="M30 54 L42 74 L30 86 L18 66z" fill="#ffe28a"/><path d="M30 54 L42 74 L30 74z" fill="#fff6d8"/>
  <path d="M78 54 L90 66 L78 86 L66 74z" fill="#ffc94d"/><path d="M54 58 V104" stroke="#b39aff" stroke-width="3" opacity=".7"/>`,
};

/** The barrel points up and turns around its joint. */
const barrel: Part = {
  width: 84,
  height: 150,
  joint: [42, 112],
  svg: `<path d="M20 18 H64 L72 122 Q42 158 12 122z" fill="#46587e" stroke="#18223a" stroke-width="4"/><path d="M26 22 H40 L38 136 Q22 134 16 122z" fill="#8ba3cf" opacity=".8"/>
  <rect x="12" y="4" width="60" height="22" rx="7" fill="${gold.light}" stroke="${gold.edge}" stroke-width="3"/><path d="M14 78 H70 L71 94 H13z" fill="${gold.dark}"/><path d="M14 78 H70 V84 H14z" fill="${gold.light}"/>
  <circle cx="42" cy="112" r="15" fill="${magic}" stroke="#2a1a52" stroke-width="4"/><circle cx="38" cy="107" r="5" fill="#fff" opacity=".8"/>`,
};

/**
 * Eight splinters fly apart, 45 degrees from each other. The extra 0.3 radians, about 17 degrees,
 * keep them off the horizontal and vertical axes.
 */
const splinters = Array.from({ length: 8 }, (_, index): Layer => {
  const angle = (index * Math.PI) / 4 + 0.3;
  // Gives the way from the middle to 96 units away along one axis. For the first splinter, x goes
  // from 0 to 92 and y from 0 to 28.
  const reach = (way: number) => [0, Math.round(way * 96)];
  // The mark points to the right when it isn't turned, so turning it by the angle of its flight
  // makes it point outwards. It has faded out at frame 20, before the burst ends at 22.
  return {
    part: splinter(index % 2 ? "#ffd76a" : "#b894ff"),
    x: reach(Math.cos(angle)),
    y: reach(Math.sin(angle)),
    turn: (angle * 180) / Math.PI,
    to: 20,
    size: [1.5, 1, 0.4],
    alpha: [1, 1, 0],
  };
});

/**
 * When the cannon fires, the four values of the barrel's `y` fall on frames 0, 6, 12 and 18: it
 * kicks back by 22, returns to 8 and comes to rest. The flash at -128 lies just above the muzzle,
 * whose upper edge is 108 above the joint.
 */
export const killCubeEffects: Record<string, Record<string, Record<string, Effect>>> = {
  ui_xmmf: {
    ui_xmmf: {
      mofang: {
        length: 80,
        times: 0,
        layers: [
          { part: halo(magic), size: [1.2, 1.4, 1.2], alpha: [0.35, 0.7, 0.35], ease: "sineInOut" },
          { part: cube, y: [0, -7, 0], ease: "sineInOut" },
          { part: star("#fff6d8"), x: 26, y: -34, from: 20, to: 44, size: [0, 0.7, 0], turn: [0, 90] },
        ],
      },
      paokou: {
        length: 18,
        layers: [
          { part: flash("#ffb347"), y: -128, to: 9, size: [0.4, 1.5, 0.6], alpha: [1, 1, 0], glow: true },
          { part: puff("#cfd8ee"), y: [-120, -150], from: 3, to: 16, size: [0.4, 1.2], alpha: [0.8, 0] },
          { part: barrel, y: [0, 22, 8, 0], flat: [1, 0.92, 1, 1] },
        ],
      },
    },
  },
  ui_mfzk: {
    ui_mfzk: {
      ui_mfzk: {
        length: 22,
        layers: [
          { part: halo("#ffcf5e"), size: [0.6, 2.6], alpha: [1, 0], glow: true },
          { part: ring(magic), size: [0.3, 1.6], alpha: [1, 0] },
          { part: flash("#ffe28a"), to: 10, size: [0.5, 1.9, 1], alpha: [1, 1, 0] },
          ...splinters,
        ],
      },
    },
  },
};
