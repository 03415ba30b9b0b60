/*
 * Describes effects as plain data: three heaps of income that grow in size, and a radar sweep.
 * Small functions make the parts and layers, `pile` wraps layers into an endless loop, and the
 * exported table arranges them by skeleton, armature and animation. Within an effect, later layers
 * cover earlier ones, so the order of the entries matters.
 */
import { gold } from "#assets/art/colors.ts";
import type { Part } from "../sheet.ts";
import type { Effect, Layer } from "./effect.ts";
import { halo, ring, star } from "./marks.ts";
import { chest } from "./things.ts";

const light = gold.light;
const sky = "#4fd2ff";

/**
 * Y is the middle of the upper face. The darker ellipse 5 units below it gives the coin its
 * thickness.
 */
const coin = (x: number, y: number) =>
  `<ellipse cx="${x}" cy="${y + 5}" rx="17" ry="8" fill="${gold.edge}"/><ellipse cx="${x}" cy="${y}" rx="17" ry="8" fill="${gold.dark}"/><ellipse cx="${x}" cy="${y - 1}" rx="12" ry="5" fill="${light}"/>`;

/** A heap of coins with this many rows. The lowest row is the widest. The joint is at the bottom. */
function heap(rows: number): Part {
  const width = 40 * rows + 20;
  const height = 15 * rows + 20;
  // Each row has two coins fewer than the one below. With 2 rows, the picture is 100 wide and 50
  // high: three coins at x 30, 50 and 70, then one at x 50, 15 units higher. Lower rows come first
  // in the SVG, so upper ones cover them. Every second coin sits 3 units higher, which makes the
  // heap look less even.
  const coins = Array.from({ length: rows }, (_, row) =>
    Array.from({ length: 2 * (rows - row) - 1 }, (_, index) =>
      coin(width / 2 + 20 * (index - (rows - row - 1)), height - 14 - 15 * row - 3 * (index % 2)),
    ).join(""),
  ).join("");
  return { width, height, joint: [width / 2, height - 6], svg: coins };
}

/**
 * Each spark starts 12 frames after the previous one and lives for 24, so two overlap. The third
 * runs from 24 to 48. A fifth would last until 72, beyond the 60 frames of a pile.
 */
const sparks = (xs: number[], reach: number): Layer[] =>
  xs.map((x, index) => ({
    part: star(light),
    x,
    from: 12 * index,
    to: 12 * index + 24,
    y: [-10, -reach],
    size: [0.3, 0.7, 0.4],
    alpha: [0, 1, 0],
  }));

const pile = (...layers: Layer[]): Effect => ({ length: 60, times: 0, layers });

/**
 * The tip of the wedge lies on the joint, so a turn of the layer sweeps it around the middle of
 * the dial. Its radius of 73 stays inside the dial's 76.
 */
const beam: Part = {
  width: 150,
  height: 150,
  joint: [75, 75],
  svg: `<linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${sky}" stop-opacity="0"/><stop offset="1" stop-color="${sky}" stop-opacity=".8"/></linearGradient><path d="M75 75 L75 2 A73 73 0 0 1 140 42z" fill="url(#g)"/>`,
};

/**
 * Its joint is the middle, like that of the beam, so both stay concentric while the dial grows.
 */
const dial: Part = {
  width: 160,
  height: 160,
  joint: [80, 80],
  svg: `<circle cx="80" cy="80" r="76" fill="#0e2036" stroke="${sky}" stroke-width="5"/><g fill="none" stroke="${sky}" stroke-width="2" opacity=".6"><circle cx="80" cy="80" r="50"/><circle cx="80" cy="80" r="25"/><path d="M80 4 V156 M4 80 H156"/></g>`,
};

/** The heaps of income in the idle world, and the radar of a quick exploration. */
export const explorationEffects: Record<string, Record<string, Record<string, Effect>>> = {
  ui_guajishouyi: {
    pile: {
      start1: pile({ part: heap(2) }, ...sparks([-18, 20], 60)),
      start2: pile({ part: heap(4) }, ...sparks([-40, 34, -6], 90)),
      start3: pile(
        { part: halo(light), y: -50, size: [1.6, 2, 1.6], alpha: [0.4, 0.8, 0.4], ease: "sineInOut" },
        { part: chest, y: -14, turn: [0, 0, 0, -4, 4, -3, 0, 0], ease: "sineInOut" },
        { part: heap(3), x: -56 },
        { part: heap(3), x: 60 },
        ...sparks([-70, 70, 0], 130),
      ),
    },
  },
  leida: {
    radar: {
      leida: {
        length: 45,
        layers: [
          { part: dial, size: [0.6, 1.05, 1, 1, 1], alpha: [0, 1, 1, 1, 1] },
          { part: beam, turn: [0, 360], ease: "linear" },
          {
            part: star(light),
            x: 34,
            y: -26,
            from: 14,
            to: 45,
            size: [0, 0.9, 0.6, 0.9],
            alpha: [0, 1, 1, 0],
          },
          {
            part: star(light),
            x: -40,
            y: 20,
            from: 24,
            to: 45,
            size: [0, 0.9, 0.6, 0.9],
            alpha: [0, 1, 1, 0],
          },
          { part: ring(sky), from: 30, size: [0.6, 2], alpha: [1, 0] },
        ],
      },
    },
  },
};
