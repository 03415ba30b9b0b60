import { darker, lighter } from "./colors.ts";
import { at, circle, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The dice of the treasure board: their faces, and a rolling die. */

type Spots = readonly (readonly [x: number, y: number])[];

const [near, mid, far] = [27, 48, 69];
const corners: Spots = [
  [near, near],
  [far, far],
];
const others: Spots = [
  [far, near],
  [near, far],
];
const centre: Spots = [[mid, mid]];
const sides: Spots = [
  [near, mid],
  [far, mid],
];

const faces: readonly Spots[] = [
  centre,
  corners,
  [...corners, ...centre],
  [...corners, ...others],
  [...corners, ...others, ...centre],
  [...corners, ...others, ...sides],
];

/** One and four are red, as usual on Chinese dice. */
const spotsOf = (face: number, ink = "#31456e") =>
  faces[face - 1]!.map(([x, y]) =>
    circle(x, y, face === 1 ? 14 : 8.5, face === 1 || face === 4 ? "#f0413a" : ink),
  ).join("");

export const dieFace = (face: number): Picture => ({
  svg: `<rect x="3" y="9" width="90" height="86" rx="20" fill="#a9825a"/><rect x="3" y="2" width="90" height="88" rx="20" fill="#fffaf0"/><rect x="8" y="7" width="80" height="78" rx="16" fill="#fff"/>${stroke("M22 9H70", "#fff", 4)}${spotsOf(face)}`,
  width: 96,
  height: 96,
});

/** A side of a cube seen from a corner. */
const slanted = (matrix: string, face: number, color: string) =>
  `<g transform="matrix(${matrix})"><rect width="96" height="96" rx="16" fill="${color}"/>${spotsOf(face)}</g>`;

/** A die that stands on a corner, 120 × 120, with three visible faces. */
export const cornerDie = (color: string, [top, left, right]: readonly [number, number, number]) =>
  path("M60 9L108 33V86L60 112L12 86V33z", darker(color, 0.12)) +
  slanted(".5 .25 -.5 .25 60 9", top, lighter(color, 0.7)) +
  slanted(".5 .25 0 .54 12 33", left, color) +
  slanted(".5 -.25 0 .54 60 57", right, darker(color, 0.16));

const turns: readonly (readonly [number, number, number])[] = [
  [1, 2, 3],
  [5, 4, 6],
  [2, 6, 4],
  [3, 1, 5],
  [6, 5, 3],
  [4, 3, 1],
  [5, 1, 2],
  [2, 4, 6],
];

/** The pictures of a rolling die, in their order. */
export const rollingDie: readonly Picture[] = turns.map((seen, index) => ({
  svg: at(70, 70, at(-60, -60, cornerDie("#fff4dc", seen)), 1, index * 45 + 12),
  width: 140,
  height: 140,
}));
