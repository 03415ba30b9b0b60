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

/** Worn ground, in long flat spots. */
const spot: Mark = (x, y, s) => [
  `M${x - 3 * s} ${y}q${s} ${-s * 0.5} ${3 * s} ${-s * 0.42}q${2.6 * s} ${-s * 0.05} ${3 * s} ${s * 0.4}q${-s} ${s * 0.5} ${-3 * s} ${s * 0.46}q${-2.2 * s} 0 ${-3 * s} ${-s * 0.44}z`,
  "",
];

/** The ground with the road on which everybody walks. */
function floor(
  source: Scene,
  next: () => number,
  horizon: number,
  height: number,
  [from, to]: readonly [number, number],
): string {
  const [far, near] = source.ground;
  const { standing, lying } = marks[source.litter ?? "stones"];
  const unit = (to - from) / 374;
  const road = mix(lighter(far, 0.16), near, 0.24);
  const decal = source.litter === "embers" ? lighter(source.sky[2], 0.2) : darker(road, 0.2);
  const thing = mix(far, source.rangeColor, 0.45);
  const sizes = (least: number, greatest: number) => [least * unit, greatest * unit] as const;
  return `<defs>${down("g", [0, far], [0.4, mix(far, near, 0.7)], [1, darker(near, 0.4)])}${down("r", [0, darker(road, 0.1)], [0.35, road], [1, lighter(road, 0.07)])}</defs>
<rect y="${horizon}" width="${width}" height="${height - horizon}" fill="url(#g)"/>
${path(`${edge(next, to + 14 * unit, 16 * unit)}V${from + 30 * unit}H0z`, darker(near, 0.34))}
${path(`${edge(next, to, 16 * unit)}V${from + 14 * unit}H0z`, "url(#r)")}${path(`${edge(next, from, 12 * unit)}V${from + 20 * unit}H0z`, darker(road, 0.1))}
${scatter(next, spot, 30, [from + 24 * unit, to - 22 * unit], sizes(16, 42), darker(road, 0.07))}
${scatter(next, spot, 16, [from + 24 * unit, to - 22 * unit], sizes(10, 34), lighter(road, 0.09))}
${scatter(next, lying, 40, [from + 14 * unit, to - 10 * unit], sizes(7, 17), decal)}
${scatter(next, standing, 11, [horizon + 4, from - 2], sizes(9, 20), thing)}
${scatter(next, spot, 18, [to + 50 * unit, height], sizes(30, 70), darker(near, 0.16))}
${scatter(next, lying, 22, [to + 40 * unit, height], sizes(14, 30), lighter(near, 0.1))}
${scatter(next, standing, 7, [to + 34 * unit, to + 90 * unit], sizes(17, 30), mix(thing, near, 0.5))}`;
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
