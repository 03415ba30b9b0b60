import type { ClipSource } from "#engine/FrameClip.ts";
import { around, at, circle, path } from "./marks.ts";
import type { Picture, Pictures } from "./picture.ts";

/** White lights for animations, which give them their colours. */

type Point = [x: number, y: number];

export interface Edge {
  width: number;
  height: number;
  /** How far the picture reaches beyond the edge, to make room for the glow. */
  margin: number;
  round: number;
}

/** The pictures and the animation of two lights that run around an edge. */
export function runningLight(name: string, edge: Edge, steps: number, rate = 14) {
  // After half a round, each light is where the other one has started, so the animation can be repeated.
  const pictures = Array.from({ length: steps }, (_, index) => lightAt(edge, index / steps / 2));
  return numbered(name, pictures, rate);
}

const glow = `<defs>${around("h", [0.5, 0.5, 0.5], [0, "#fff", 0.95], [0.25, "#fff", 0.5], [1, "#fff", 0])}</defs>`;

function lightAt(edge: Edge, turn: number): Picture {
  const { width, height } = edge;
  const comets = [turn, turn + 0.5].map((head) => comet(edge, head));
  return { svg: glow + comets.join(""), width, height };
}

const pieces = 28;
/** The points of a tail, starting at the head. */
const tailOf = (edge: Edge, head: number) =>
  Array.from({ length: pieces + 1 }, (_, piece) => pointOn(edge, head - (piece * 0.21) / pieces));

/** A bright head with a tail that becomes thin and faint. The tail consists of several bands of different lengths. */
function comet(edge: Edge, head: number): string {
  const tail = tailOf(edge, head);
  const ribbons = [1, 0.75, 0.5, 0.3].map((share) =>
    ribbon(tail.slice(0, Math.round(pieces * share) + 1), 4.6),
  );
  const [x, y] = tail[0];
  return ribbons.map((d) => path(d, "#fff", 'opacity=".36"')).join("") + circle(x, y, edge.margin, "url(#h)");
}

/** The outline of a band that ends in a point. */
function ribbon(points: readonly Point[], width: number): string {
  const sides = [1, -1].map((side) =>
    points.map(([x, y], index) => {
      const [before, after] = [
        points[Math.max(index - 1, 0)],
        points[Math.min(index + 1, points.length - 1)],
      ];
      const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
      const reach = (side * width * (1 - index / (points.length - 1))) / 2 / (Math.hypot(dx, dy) || 1);
      return [x - dy * reach, y + dx * reach].map(rounded).join(" ");
    }),
  );
  return `M${[...sides[0], ...sides[1].toReversed()].join("L")}z`;
}

/** One light on a large edge, cut out of it, with its position. */
export function lonelyLight(edge: Edge, head: number): { picture: Picture; x: number; y: number } {
  const points = tailOf(edge, head);
  const [x, y] = [0, 1].map((axis) =>
    Math.floor(Math.min(...points.map((point) => point[axis])) - edge.margin),
  );
  const [right, bottom] = [0, 1].map((axis) =>
    Math.ceil(Math.max(...points.map((point) => point[axis])) + edge.margin),
  );
  return {
    picture: { svg: glow + at(-x, -y, comet(edge, head)), width: right - x, height: bottom - y },
    x,
    y,
  };
}

/** A point on the rounded edge. `turn` 1 is a whole round. */
function pointOn({ width, height, margin, round }: Edge, turn: number): Point {
  const [wide, high] = [width - 2 * (margin + round), height - 2 * (margin + round)];
  const bend = (Math.PI / 2) * round;
  let way = (((turn % 1) + 1) % 1) * (2 * (wide + high) + 4 * bend);
  for (let side = 0; ; side = (side + 1) % 4) {
    const length = side % 2 ? high : wide;
    // Each side is computed as if it was the upper one. The next side follows to the right.
    const [across, up] = side % 2 ? [high, wide] : [wide, high];
    if (way < length + bend) {
      const angle = Math.max(0, way - length) / round;
      const x = -across / 2 + Math.min(way, length) + round * Math.sin(angle);
      const y = -up / 2 - round * Math.cos(angle);
      const [cos, sin] = [
        [1, 0],
        [0, 1],
        [-1, 0],
        [0, -1],
      ][side];
      return [width / 2 + x * cos - y * sin, height / 2 + x * sin + y * cos].map(rounded) as Point;
    }
    way -= length + bend;
  }
}

const rounded = (value: number) => Math.round(value * 10) / 10;

/** Rays that turn slowly behind something. */
export function turningRays(name: string, size: number, steps: number, rate = 10) {
  const half = size / 2;
  const rays = 8;
  const pictures = Array.from({ length: steps }, (_, step): Picture => {
    const marks = Array.from({ length: rays }, (_, ray) => {
      const turn = (Math.PI * 2 * (ray + step / steps)) / rays;
      const end = (angle: number) =>
        `${(half + half * Math.sin(angle)).toFixed(1)} ${(half - half * Math.cos(angle)).toFixed(1)}`;
      return `M${half} ${half}L${end(turn - 0.16)} ${end(turn + 0.16)}z`;
    });
    const svg = `<defs>${around("r", [0.5, 0.5, 0.5], [0.2, "#fff", 0.9], [1, "#fff", 0])}</defs><path d="${marks.join("")}" fill="url(#r)" opacity=".6"/>${circle(half, half, half, "url(#r)", 'opacity=".5"')}`;
    return { svg, width: size, height: size };
  });
  return numbered(name, pictures, rate);
}

function numbered(name: string, pictures: Picture[], rate: number): { pictures: Pictures; clip: ClipSource } {
  const named = Object.fromEntries(pictures.map((picture, index) => [`${name}${index}`, picture]));
  return { pictures: named, clip: { rate, frames: Object.keys(named) } };
}
