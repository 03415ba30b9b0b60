/*
 * Builds pictures of houses from strings of SVG marks. The shapes take a point at the foot of what
 * they draw, and return marks for the caller to join. Later marks cover earlier ones, so a block
 * has to come before its roof, windows and door. Those four share one slope, so they line up when
 * they get the same x and half. At the end, house puts the joined marks over a shadow and adds the
 * picture's size.
 */
import { darker, gold, lighter } from "./colors.ts";
import { at, circle, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { type Sign, signs } from "./signs.ts";

/** The parts of houses. Houses are seen from a corner. The left side is in the light, the right one in the shade. */

const size = 240;
/** The position of a house's nearest corner. */
export const middle = 120;
export const floor = 214;

export const wall = "#7f8fbf";
export const stone = "#a3a9bd";
export const plaster = "#d9c7a8";
export const wood = "#9a6a40";
export const steel = "#5f7196";
const lamp = "#ffe08a";

/** How much the upper and lower edges of the sides rise with the distance, for a length of 1. */
const rise = 0.26;

type Point = readonly [x: number, y: number];
/**
 * Each corner is rounded on its own, so two sides that share a corner still meet exactly. The z
 * closes the shape, so the first point needn't be repeated.
 */
export const area = (points: readonly Point[], fill: string, more = "") =>
  path(`M${points.map(([x, y]) => `${Math.round(x)} ${Math.round(y)}`).join("L")}z`, fill, more);

/** A block whose nearest corner stands at x, y. */
export function block(x: number, y: number, half: number, height: number, color: string): string {
  // With x 120, y 214, half 100 and height 80, back is 26. The left side's outer edge then runs
  // from 188 up to 108, and the far corner of the top lies at 214 - 80 - 52 = 82.
  const back = half * rise;
  return (
    area(
      [
        [x - half, y - back],
        [x - half, y - back - height],
        [x, y - height],
        [x, y],
      ],
      color,
    ) +
    area(
      [
        [x + half, y - back],
        [x + half, y - back - height],
        [x, y - height],
        [x, y],
      ],
      darker(color, 0.28),
    ) +
    area(
      [
        [x - half, y - back - height],
        [x, y - height],
        [x + half, y - back - height],
        [x, y - height - 2 * back],
      ],
      lighter(color, 0.25),
    )
  );
}

/** A pointed roof for a block of this width. */
export function roof(x: number, y: number, half: number, height: number, color: string): string {
  // Here y is the front corner of the eaves, so a roof on a block needs the block's y minus its
  // height. If the roof's height is less than back, the far corner of the block's top sticks out
  // above it.
  const back = half * rise;
  return (
    area(
      [
        [x - half, y - back],
        [x, y],
        [x, y - back - height],
      ],
      lighter(color, 0.12),
    ) +
    area(
      [
        [x + half, y - back],
        [x, y],
        [x, y - back - height],
      ],
      darker(color, 0.24),
    )
  );
}

/** Rows of lit windows on both sides of a block. */
export function windows(x: number, y: number, half: number, rows: number, columns = 2, high = 15): string {
  let marks = "";
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      // With two columns and a half of 100, the windows span 20 to 41 and 56 to 77, measured from
      // the corner. The last one ends at 0.92 - 0.3 / columns of the half, so it stays on the
      // wall.
      const from = half * (0.2 + (column * 0.72) / columns);
      const to = from + (half * 0.42) / columns;
      const top = y - row * (high + 12);
      for (const side of [-1, 1]) {
        const corner = (distance: number, down: number): Point => [
          x + side * distance,
          top - distance * rise + down,
        ];
        marks += area(
          [corner(from, 0), corner(to, 0), corner(to, high), corner(from, high)],
          side < 0 ? lamp : "#ffc75a",
        );
      }
    }
  }
  return marks;
}

export function door(x: number, y: number, half: number, color = "#4a3426"): string {
  // Place and width follow half, but the height is fixed: 30 at the edges and 36 at the peak.
  const corner = (distance: number, up: number): Point => [x - distance, y - distance * rise - up];
  return area(
    [
      corner(half * 0.3, 0),
      corner(half * 0.3, 30),
      corner(half * 0.5, 36),
      corner(half * 0.7, 30),
      corner(half * 0.7, 0),
    ],
    color,
  );
}

/**
 * x, y is the middle of the foot. The shade starts a quarter of the radius to the right, where the
 * curved foot is 0.33 of the radius deep, so both lower edges coincide. The ellipse comes last to
 * cover the straight upper edge.
 */
export const tower = (x: number, y: number, radius: number, height: number, color: string) =>
  `${path(`M${x - radius} ${y - height}V${y}a${radius} ${radius * 0.34} 0 0 0 ${radius * 2} 0V${y - height}z`, color)}${path(`M${x + radius * 0.25} ${y - height}V${y + radius * 0.33}A${radius} ${radius * 0.34} 0 0 0 ${x + radius} ${y}V${y - height}z`, darker(color, 0.26))}<ellipse cx="${x}" cy="${y - height}" rx="${radius}" ry="${radius * 0.34}" fill="${lighter(color, 0.3)}"/>`;

export const cone = (x: number, y: number, radius: number, height: number, color: string) =>
  `${path(`M${x - radius} ${y}Q${x} ${y + radius * 0.6} ${x + radius} ${y}L${x} ${y - height}z`, color)}${path(`M${x + radius * 0.2} ${y + radius * 0.28}Q${x + radius * 0.7} ${y + radius * 0.2} ${x + radius} ${y}L${x} ${y - height}z`, darker(color, 0.26))}`;

export const flag = (x: number, y: number, color: string, height = 34) =>
  `${stroke(`M${x} ${y}V${y - height}`, "#e6ecf8", 4)}${path(`M${x + 2} ${y - height}l30 8 -30 11z`, color)}`;

/** A shield with a sign over the entrance. */
export const shieldSign = (x: number, y: number, sign: Sign, color: string) =>
  `${circle(x, y + 2, 22, "#0b1220", 'opacity=".4"')}${circle(x, y, 21, color)}${circle(x, y, 21, "none", `stroke="${gold.edge}" stroke-width="3.5"`)}${at(x - 14, y - 14, stroke(signs[sign], "#fff", 5), 0.58)}`;

export const tree = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    `${path("M0 -50 L24 -8 H-24z M0 -72 L18 -34 H-18z", "#3d9a70")}${path("M0 -50 L24 -8 H0z M0 -72 L18 -34 H0z", "#2a7555")}${path("M-4 -8h8v10h-8z", wood)}`,
    scale,
  );

/** A house on its shadow. */
export function house(marks: string): Picture {
  // The shadow must come first to lie under the house. It spans 4 to 236 across and 170 to 230
  // down, so it fits into the 240 of the picture.
  const shadow = `<ellipse cx="${middle}" cy="${floor - 14}" rx="116" ry="30" fill="#0b1a20" opacity=".35"/>`;
  return { svg: shadow + marks, width: size, height: size };
}
