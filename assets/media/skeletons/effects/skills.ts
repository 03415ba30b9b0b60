/*
 * Defines how skills look in a fight, as one table whose keys are checked against the SkillEffect
 * type of the hero tables. Projectiles go through flying, which leaves the picture steady, while
 * the larger effects combine marks with layers from spray and outOfGround. Those that strike by
 * themselves, from effect_beam to effect_heal, also list hits, and each of these numbers lies
 * inside the length of its effect. All layers are computed once, when the module loads.
 */
import type { SkillEffect } from "#assets/tables/heroes/movies.ts";
import type { Part } from "../sheet.ts";
import type { Effect, Layer } from "./effect.ts";
import * as marks from "./marks.ts";
import { arrow, bullet, drone, grenade, rocket } from "./missiles.ts";

const fire = "#ff8a3a";
/**
 * Written out here and not taken from the common palette, so a change of the gold in colors.ts
 * does not reach the skills.
 */
const light = "#ffd56b";
/**
 * The same value as magic in screens.ts, but declared separately: to keep fights and screens
 * alike, change both.
 */
const magic = "#b06cff";
const sky = "#4fd2ff";
/**
 * Colours the two outer crystals of effect_ice. The middle one has its own blue, starts first at 2
 * and ends last at 30, the full length.
 */
const frost = "#9fe4ff";
const leaf = "#3ecf8e";
/**
 * Colours the outer rocks of effect_quake, which follow the paler middle one by 1 and 2.
 */
const earth = "#8a7468";

/** Splinters that fly in all directions. */
function spray(color: string, count: number, reach: number, { from = 0, to = 10, y = 0 } = {}): Layer[] {
  // The scatter is computed from the index and not from chance, so the picture is the same after
  // each start. A count of 0 gives an empty list.
  return Array.from({ length: count }, (_, index) => {
    // Even steps around the circle plus a small shift against a regular look. With 9 splinters,
    // index 1 gets 40 + 1 = 41 degrees and index 2 gets 80 + 2 = 82.
    const turn = (index * 360) / count + ((index * 47) % 23);
    // The factor runs from 0.75 to 1.2, so reach is a middle value and no limit. With a reach of
    // 130, index 0 flies 97.5 and index 8 flies 149.5.
    const far = reach * (0.75 + ((index * 31) % 10) / 20);
    // Math.cos and Math.sin need radians, while the layer's turn stays in degrees.
    const angle = (turn * Math.PI) / 180;
    // Each splinter starts 12 from the centre, so they do not all lie on one point, and points
    // along its own path. The y option moves the centre: at -46, index 0 stays at that height and
    // goes from x 12 to 97.5.
    return {
      part: marks.splinter(color),
      from,
      to,
      turn,
      size: [1.2, 1, 0.3],
      x: [Math.cos(angle) * 12, Math.cos(angle) * far],
      y: [y + Math.sin(angle) * 12, y + Math.sin(angle) * far],
    };
  });
}

/** The flight can have any length, so the picture does not change. */
const flying = (part: Part, trail?: Layer): Effect => ({
  length: 30,
  layers: [...(trail ? [trail] : []), { part, size: [0.7, 1, 1, 1, 1, 1, 1, 1] }],
});

/** Something that grows out of the ground and disappears again. */
const outOfGround = (part: Part, x: number, size: number, turn: number, from: number, to: number): Layer => ({
  part,
  x,
  turn,
  from,
  to,
  size,
  ease: "backOut",
  flat: [0, 1, 1, 1, 0],
});

/** The effects of skills, in the size of fights. A fighter is 130 high. */
export const skillEffects: Record<SkillEffect, Effect> = {
  effect_bullet: flying(bullet),
  effect_arrow: flying(arrow),
  effect_grenade: flying(grenade),
  effect_rocket: flying(rocket),
  effect_drone: flying(drone),
  effect_orb: {
    length: 30,
    layers: [
      { part: marks.halo(magic), size: [0.6, 1, 0.85, 1, 0.85, 1, 0.85, 1], glow: true },
      { part: marks.flash("#d9b3ff"), size: 0.42, turn: [0, 540], ease: "linear" },
    ],
  },
  effect_beam: {
    length: 14,
    hits: [4],
    layers: [
      { part: marks.beam(fire), flat: [0.2, 1.3, 1, 0.7, 0], alpha: [0.8, 1, 1, 0.8, 0] },
      { part: marks.halo(light), size: [0.4, 1.1, 0.2], glow: true },
    ],
  },
  effect_blast: {
    length: 26,
    hits: [5],
    layers: [
      { part: marks.ring(fire), from: 3, to: 15, size: [0.3, 2.1], flat: 0.4, alpha: [1, 0.8, 0] },
      {
        part: marks.puff("#5d4a5e"),
        from: 6,
        x: [-20, -62],
        y: [-24, -74],
        size: [0.5, 1.3, 1.4],
        alpha: [1, 0.9, 0],
      },
      {
        part: marks.puff("#6d5568"),
        from: 6,
        x: [18, 58],
        y: [-24, -88],
        size: [0.5, 1.4, 1.5],
        alpha: [1, 0.9, 0],
      },
      {
        part: marks.halo(fire),
        from: 2,
        to: 18,
        y: -46,
        size: [0.5, 2.3, 2.1, 1.2],
        alpha: [1, 1, 0],
        glow: true,
      },
      {
        part: marks.flash(light),
        from: 3,
        to: 12,
        y: -48,
        size: [0.6, 1.9, 1.2],
        turn: [0, 20],
        alpha: [1, 1, 0],
      },
      ...spray(fire, 9, 130, { from: 4, to: 18, y: -46 }),
    ],
  },
  effect_lightning: {
    length: 20,
    hits: [4],
    layers: [
      { part: marks.ring(sky), from: 4, to: 15, size: [0.3, 1.5], flat: 0.4, alpha: [1, 0.8, 0] },
      { part: marks.bolt(sky), from: 2, to: 6, size: [1, 1], alpha: [1, 1, 0.4] },
      {
        part: marks.bolt(sky),
        from: 8,
        to: 12,
        x: 8,
        size: [0.9, 0.9],
        flat: 1,
        turn: 8,
        alpha: [1, 0.9, 0.3],
      },
      { part: marks.halo(sky), from: 3, to: 16, y: -14, size: [0.6, 1.7, 1], alpha: [1, 0.8, 0], glow: true },
      ...spray(sky, 6, 76, { from: 4, to: 14, y: -14 }),
    ],
  },
  effect_ice: {
    length: 30,
    hits: [8],
    layers: [
      { part: marks.ring(frost), from: 2, to: 16, size: [0.3, 1.5], flat: 0.4, alpha: [1, 0.8, 0] },
      outOfGround(marks.crystal(frost), -30, 0.6, -20, 3, 28),
      outOfGround(marks.crystal(frost), 32, 0.66, 22, 4, 29),
      outOfGround(marks.crystal("#7fd2f5"), 0, 0.84, -2, 2, 30),
      ...spray(frost, 6, 84, { from: 7, to: 20, y: -50 }),
    ],
  },
  effect_seal: {
    length: 32,
    hits: [14],
    layers: [
      { part: marks.circle(magic), size: [0.2, 1.05, 1, 1, 1.2], flat: 0.4, alpha: [0, 1, 1, 1, 0] },
      { part: marks.pillar(magic), from: 8, to: 28, size: [0.6, 0.8, 0.7], alpha: [0, 0.9, 0] },
      {
        part: marks.circle("#d9b3ff"),
        from: 6,
        to: 24,
        y: [-20, -64, -70],
        size: [0.2, 0.5, 0.4],
        turn: [0, 200],
        alpha: [0, 1, 1, 0],
      },
    ],
  },
  effect_quake: {
    length: 28,
    hits: [5],
    layers: [
      { part: marks.ring(earth), from: 2, to: 16, size: [0.3, 2], flat: 0.36, alpha: [1, 0.8, 0] },
      outOfGround(marks.rock(earth), -44, 0.55, -24, 3, 24),
      outOfGround(marks.rock(earth), 46, 0.62, 26, 4, 25),
      outOfGround(marks.rock("#a08a7c"), 2, 0.7, 3, 2, 26),
      {
        part: marks.puff("#b8a596"),
        from: 3,
        to: 22,
        x: [-20, -76],
        y: [-8, -26],
        size: [0.4, 1.1],
        alpha: [0.9, 0.7, 0],
      },
      {
        part: marks.puff("#b8a596"),
        from: 3,
        to: 22,
        x: [20, 78],
        y: [-8, -22],
        size: [0.4, 1.1],
        alpha: [0.9, 0.7, 0],
      },
    ],
  },
  effect_heal: {
    length: 32,
    hits: [12],
    layers: [
      { part: marks.circle(leaf), size: [0.3, 0.85, 0.9], flat: 0.36, turn: 0, alpha: [0, 0.9, 0.9, 0] },
      { part: marks.pillar(leaf), from: 3, size: [0.7, 0.85, 0.8], alpha: [0, 0.85, 0.8, 0] },
      ...[-30, 22, -8, 34, -22].map((x, index): Layer => {
        // The five crosses start at 5, 8, 11, 14 and 17, and the last ends at 31 of 32. A sixth
        // would run to 34, past the end.
        const from = 5 + index * 3;
        // Each cross climbs from -20 to -128, almost the height of a fighter, and is invisible at
        // both ends.
        return {
          part: marks.cross(leaf),
          from,
          to: from + 14,
          x,
          y: [-20, -128],
          size: [0.4, 0.95, 0.7],
          alpha: [0, 1, 0],
        };
      }),
    ],
  },
  effect_hit_blade: {
    length: 12,
    layers: [
      { part: marks.halo(light), to: 9, size: [0.5, 1.1, 0.7], alpha: [0.9, 0.8, 0], glow: true },
      {
        part: marks.cut("#fff0c2"),
        to: 9,
        turn: -32,
        x: [-20, 10],
        size: [0.5, 1.05, 1.15],
        flat: [1, 0.9, 0.2],
      },
      ...spray(light, 6, 72, { from: 1, to: 11 }),
    ],
  },
  effect_hit_shot: {
    length: 10,
    layers: [
      { part: marks.flash(light), to: 7, size: [0.4, 0.95, 0.6], turn: [0, 24], alpha: [1, 1, 0] },
      ...spray(fire, 5, 58, { from: 1, to: 10 }),
    ],
  },
  effect_hit_magic: {
    length: 14,
    layers: [
      { part: marks.halo(magic), to: 12, size: [0.4, 1.3, 1], alpha: [1, 0.9, 0], glow: true },
      { part: marks.ring("#d9b3ff"), size: [0.3, 1.1], alpha: [1, 0.8, 0] },
      ...spray("#d9b3ff", 6, 66, { from: 2, to: 14 }),
    ],
  },
};
