import { darker, lighter, mix } from "./colors.ts";
import { at, down, path } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance, cloudsOf, ranges, type Scene, starsOf } from "./scenes.ts";

/** Grounds without end: each picture goes on where it began, so that copies of it stand side by side. */

const width = 1280;

/** What reaches beyond an edge comes in again at the other one. */
const looped = (marks: string) => [-width, 0, width].map((x) => at(x, 0, marks)).join("");

interface Measures {
  height: number;
  /** Where the ground begins. */
  horizon: number;
  /** How high the highest mountains are. */
  size: number;
}

function skyOf({ sky, stars, clouds }: Scene, next: () => number, { height, horizon }: Measures): string {
  const gradient = down("s", [0, sky[0]], [0.55, sky[1]], [1, sky[2]]);
  return `<defs>${gradient}</defs><rect width="${width}" height="${height}" fill="${sky[2]}"/><rect width="${width}" height="${horizon}" fill="url(#s)"/>
${stars ? looped(starsOf(next, width)) : ""}${clouds ? looped(cloudsOf(next, lighter(sky[1], 0.35), width)) : ""}`;
}

/** The mountains that stand far away, paler the farther they are. */
function distance(source: Scene, next: () => number, { horizon, size }: Measures): string {
  const kinds = source.ranges.slice(0, 2);
  return kinds
    .map((kind, index) => {
      const color = mix(source.sky[2], source.rangeColor, 0.34 + index * 0.26);
      return looped(ranges[kind](next, horizon - 10 + index * 14, size * (1 - index * 0.3), color, width));
    })
    .join("");
}

type Mark = (x: number, y: number, size: number) => readonly [light: string, shade: string];

/** What stands or lies on the ground: its outline, and the side that the light does not reach. */
const marks: Record<NonNullable<Scene["litter"]>, { standing: Mark; lying: Mark }> = {
  stones: {
    standing: (x, y, s) => [
      `M${x - 2 * s} ${y}l${s * 0.7} ${-s * 1.5}l${s * 1.2} ${-s * 0.7}l${s * 1.4} ${s * 0.8}l${s * 0.9} ${s * 1.4}z`,
      `M${x - s * 0.1} ${y - s * 2.2}l${s * 1.4} ${s * 0.8}l${s * 0.9} ${s * 1.4}h${-s * 1.9}z`,
    ],
    lying: (x, y, s) => [
      `M${x - s} ${y}l${s * 0.5} ${-s * 0.45}h${s}l${s * 0.6} ${s * 0.45}z`,
      `M${x + s * 0.2} ${y}l${s * 0.3} ${-s * 0.45}l${s * 0.6} ${s * 0.45}z`,
    ],
  },
  grass: {
    standing: (x, y, s) => [
      `M${x - 2.2 * s} ${y}q${-s * 0.5} ${-s * 1.2} ${s * 0.7} ${-s * 1.4}q${s * 0.2} ${-s * 1.3} ${s * 1.5} ${-s * 1.1}q${s * 1.5} ${-s * 0.2} ${s * 1.4} ${s * 1.1}q${s * 1.1} ${s * 0.3} ${s * 0.7} ${s * 1.4}z`,
      `M${x} ${y}q${s * 1.3} ${-s * 0.5} ${s * 1.4} ${-s * 1.4}q${s * 1.1} ${s * 0.3} ${s * 0.7} ${s * 1.4}z`,
    ],
    lying: (x, y, s) => [
      `M${x - s * 0.5} ${y}l${-s * 0.3} ${-s * 0.8}l${s * 0.5} ${s * 0.45}l${s * 0.2} ${-s}l${s * 0.25} ${s}l${s * 0.5} ${-s * 0.5}l${-s * 0.3} ${s * 0.85}z`,
      "",
    ],
  },
  plates: {
    standing: (x, y, s) => [
      `M${x - s} ${y}v${-s * 2.4}h${s * 0.8}l${s * 0.5} ${s * 0.5}l${s * 0.7} ${-s * 0.2}V${y}z`,
      `M${x + s * 0.2} ${y}v${-s * 2}l${s * 0.1} ${s * 0.1}l${s * 0.7} ${-s * 0.2}V${y}z`,
    ],
    lying: (x, y, s) => [`M${x - 2 * s} ${y}l${s * 0.7} ${-s * 0.7}h${s * 3}l${s * 0.4} ${s * 0.7}z`, ""],
  },
  embers: {
    standing: (x, y, s) => [
      `M${x - s} ${y}l${s * 0.3} ${-s * 2}l${s * 0.5} ${-s * 0.8}l${s * 0.8} ${s}l${s * 0.6} ${s * 1.8}z`,
      `M${x - s * 0.2} ${y - s * 2.8}l${s * 0.8} ${s}l${s * 0.6} ${s * 1.8}h${-s * 1.2}z`,
    ],
    lying: (x, y, s) => [
      `M${x - 2 * s} ${y}l${s * 1.5} ${-s * 0.4}l${s * 2} ${s * 0.15}l${-s * 1.3} ${s * 0.45}z`,
      "",
    ],
  },
};

/** Marks by chance between two heights, those below before those above. */
function scatter(
  next: () => number,
  mark: Mark,
  count: number,
  [top, bottom]: readonly [number, number],
  [least, greatest]: readonly [number, number],
  color: string,
): string {
  const depths = Array.from({ length: count }, () => next()).sort((a, b) => a - b);
  const drawn = depths.map((depth) => {
    const size = least + (greatest - least) * (0.6 * depth + 0.4 * next());
    const [light, shade] = mark(
      Math.round(next() * width),
      Math.round(top + (bottom - top) * depth),
      Math.round(size),
    );
    return path(light, color) + (shade && path(shade, darker(color, 0.22)));
  });
  return looped(drawn.join(""));
}

/** A line across that goes up and down, and ends at the height at which it began. */
function edge(next: () => number, y: number, swing: number): string {
  const steps = 16;
  const step = width / steps;
  const first = y + (next() - 0.5) * swing;
  const heights = Array.from({ length: steps - 1 }, () => y + (next() - 0.5) * swing);
  return [...heights, first].reduce(
    (line, height, index) => `${line}L${Math.round((index + 1) * step)} ${Math.round(height)}`,
    `M0 ${Math.round(first)}`,
  );
}

/** The ground with the road on which everybody walks. */
function floor(
  source: Scene,
  next: () => number,
  horizon: number,
  height: number,
  road: readonly [number, number],
): string {
  const [far, near] = source.ground;
  const { standing, lying } = marks[source.litter ?? "stones"];
  const glows = source.litter === "embers";
  const roadColor = mix(lighter(far, 0.16), near, 0.24);
  const decal = glows ? lighter(source.sky[2], 0.2) : darker(roadColor, 0.16);
  const [from, to] = road;
  const unit = (to - from) / 300;
  return `<defs>${down("g", [0, far], [0.4, mix(far, near, 0.7)], [1, darker(near, 0.4)])}</defs>
<rect y="${horizon}" width="${width}" height="${height - horizon}" fill="url(#g)"/>
${path(`${edge(next, from, 12 * unit)}V${to}H0z`, roadColor)}${path(`${edge(next, to, 26 * unit)}V${to - 30 * unit}H0z`, roadColor)}
${path(`${edge(next, to + 9 * unit, 18 * unit)}V${to}H0z`, darker(near, 0.3), 'opacity=".35"')}
${scatter(next, lying, 44, [from + 12 * unit, to - 8 * unit], [7 * unit, 15 * unit], decal)}
${scatter(next, standing, 11, [horizon + 4, from - 2], [8 * unit, 17 * unit], mix(far, source.rangeColor, 0.45))}
${scatter(next, lying, 26, [to + 24 * unit, height], [12 * unit, 26 * unit], lighter(near, 0.1))}`;
}

/** Sky and mountains, which pass slowly. */
export function farGround(source: Scene, seed: number): Picture {
  const next = chance(seed + 20);
  const measures = { height: 640, horizon: 590, size: 260 };
  return { svg: skyOf(source, next, measures) + distance(source, next, measures), width, height: 640 };
}

/** The ground itself, and what grows behind the road. */
export function nearGround(source: Scene, seed: number): Picture {
  const next = chance(seed + 40);
  const [height, horizon] = [1440, 574];
  const kind = source.ranges.at(-1)!;
  const color = mix(source.sky[2], source.rangeColor, 0.86);
  const behind = looped(ranges[kind](next, horizon + 6, 118, color, width));
  return { svg: behind + floor(source, next, horizon, height, [612, 986]), width, height };
}

/** All of it in one strip. */
export function passingGround(source: Scene, seed: number): Picture {
  const next = chance(seed + 60);
  const measures = { height: 372, horizon: 236, size: 150 };
  const svg = skyOf(source, next, measures) + distance(source, next, measures);
  return { svg: svg + floor(source, next, 236, 372, [262, 352]), width, height: 372 };
}
