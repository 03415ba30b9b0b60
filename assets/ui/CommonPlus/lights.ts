import { around, circle } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import type { ClipSource } from "#engine/FrameClip.ts";

/** White light for clips, which give it their colours. */

export interface Edge {
  width: number;
  height: number;
  /** How far the picture reaches beyond the edge, so that there is room for the glow. */
  margin: number;
  round: number;
}

/** The pictures and the clip of two lights that chase each other around an edge. */
export function runningLight(name: string, edge: Edge, steps: number, rate = 14) {
  // After half a round each light is where the other one began.
  const pictures = Array.from({ length: steps }, (_, index) => lightAt(edge, index / steps / 2));
  return numbered(name, pictures, rate);
}

function lightAt(edge: Edge, turn: number): Picture {
  const { width, height } = edge;
  const comets = [turn, turn + 0.5].map((head) => comet(edge, head));
  const glow = around("h", [0.5, 0.5, 0.5], [0, "#fff", 0.95], [0.25, "#fff", 0.5], [1, "#fff", 0]);
  return { svg: `<defs>${glow}</defs>${comets.join("")}`, width, height };
}

/** A bright head, and a tail that grows thin and faint. */
function comet(edge: Edge, head: number): string {
  const pieces = 16;
  const tail = Array.from({ length: pieces }, (_, index) => {
    const [start, end] = [index, index + 1.15].map((piece) => pointOn(edge, head - piece * 0.0135));
    const strength = 1 - index / pieces;
    const line = `M${start.join(" ")}L${end.join(" ")}`;
    return `<path d="${line}" stroke="#fff" stroke-width="${(1.2 + 3.4 * strength).toFixed(1)}" opacity="${(strength ** 1.6).toFixed(2)}"/>`;
  });
  const [x, y] = pointOn(edge, head);
  return tail.join("") + circle(x, y, edge.margin, "url(#h)");
}

/** A point on the rounded edge; `turn` 1 is all the way round. */
function pointOn({ width, height, margin, round }: Edge, turn: number): [x: number, y: number] {
  const [wide, high] = [width - 2 * (margin + round), height - 2 * (margin + round)];
  const bend = (Math.PI / 2) * round;
  let way = (((turn % 1) + 1) % 1) * (2 * (wide + high) + 4 * bend);
  for (let side = 0; ; side = (side + 1) % 4) {
    const length = side % 2 ? high : wide;
    // Seen from the middle, each side lies above, and the next one follows to the right.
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
      return [width / 2 + x * cos - y * sin, height / 2 + x * sin + y * cos].map(rounded) as [number, number];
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
