import { darker, lighter, mix } from "./colors.ts";
import { at, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { growth, type Look } from "./growth.ts";
import { chance, cloudsOf, oneOf, ranges, type Scene, starsOf } from "./scenes.ts";

/** Endless grounds. The right edge of each picture fits its left edge, so copies can be placed side by side. */

const width = 1280;

/** Draws marks again on the other side if they reach beyond an edge. */
const looped = (marks: string) => [-width, 0, width].map((x) => at(x, 0, marks)).join("");

interface Measures {
  height: number;
  /** The height of the horizon. */
  horizon: number;
  /** The height of the highest mountains. */
  size: number;
}

function skyOf({ sky, stars, clouds }: Scene, next: () => number, { height, horizon }: Measures): string {
  const gradient = down("s", [0, sky[0]], [0.55, sky[1]], [1, sky[2]]);
  return `<defs>${gradient}</defs><rect width="${width}" height="${height}" fill="${sky[2]}"/><rect width="${width}" height="${horizon}" fill="url(#s)"/>
${stars ? looped(starsOf(next, width)) : ""}${clouds ? looped(cloudsOf(next, lighter(sky[1], 0.35), width)) : ""}`;
}

/** Distant mountains. The farther away they are, the paler they are. */
function distance(source: Scene, next: () => number, { horizon, size }: Measures): string {
  const kinds = source.ranges.slice(0, 2);
  return kinds
    .map((kind, index) => {
      const color = mix(source.sky[2], source.rangeColor, 0.34 + index * 0.26);
      return looped(ranges[kind](next, horizon - 10 + index * 14, size * (1 - index * 0.3), color, width));
    })
    .join("");
}

type Mark = (x: number, y: number, size: number) => string;

/** What lies on the ground. */
const litter: Record<NonNullable<Scene["litter"]>, Mark> = {
  stones: (x, y, s) => `M${x - s} ${y}l${s * 0.5} ${-s * 0.45}h${s}l${s * 0.6} ${s * 0.45}z`,
  grass: (x, y, s) =>
    `M${x - s * 0.5} ${y}l${-s * 0.3} ${-s * 0.8}l${s * 0.5} ${s * 0.45}l${s * 0.2} ${-s}l${s * 0.25} ${s}l${s * 0.5} ${-s * 0.5}l${-s * 0.3} ${s * 0.85}z`,
  plates: (x, y, s) => `M${x - 2 * s} ${y}l${s * 0.7} ${-s * 0.7}h${s * 3}l${s * 0.4} ${s * 0.7}z`,
  embers: (x, y, s) =>
    `M${x - 2 * s} ${y}l${s * 1.5} ${-s * 0.4}l${s * 2} ${s * 0.15}l${-s * 1.3} ${s * 0.45}z`,
};

/** Random marks between two heights. Those nearer to the viewer are larger. */
function scatter(
  next: () => number,
  mark: Mark,
  count: number,
  [top, bottom]: readonly [number, number],
  [least, greatest]: readonly [number, number],
  color: string,
): string {
  const drawn = Array.from({ length: count }, () => {
    const depth = next();
    const size = least + (greatest - least) * (0.6 * depth + 0.4 * next());
    return mark(Math.round(next() * width), Math.round(top + (bottom - top) * depth), Math.round(size));
  });
  return looped(path(drawn.join(""), color));
}

/** Plants and other things side by side, in groups with gaps. */
function grove(
  { grows }: Scene,
  next: () => number,
  [top, bottom]: readonly [number, number],
  [least, greatest]: readonly [number, number],
  look: Look,
  density = 1,
): string {
  const things: (readonly [y: number, marks: string])[] = [];
  for (let x = 0; x < width; x += (next() > 0.7 ? 1.9 : 0.5 + next() * 0.6) * (greatest / density)) {
    const [name, y, size] = [
      oneOf(grows, next),
      top + (bottom - top) * next(),
      least + (greatest - least) * next(),
    ];
    const isTurned = next() > 0.5;
    // Draws things again on the other side if they reach beyond an edge.
    const places = [x, x - width, x + width].filter((place) => place > -size && place < width + size);
    things.push([y, places.map((place) => growth(name, place, y, size, look, isTurned)).join("")]);
  }
  return things
    .sort(([a], [b]) => a - b)
    .map(([, marks]) => marks)
    .join("");
}

/** A wavy line from left to right. It ends at the height at which it starts. */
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

/** Worn ground: long flat spots. */
const spot: Mark = (x, y, s) =>
  `M${x - 3 * s} ${y}q${s} ${-s * 0.5} ${3 * s} ${-s * 0.42}q${2.6 * s} ${-s * 0.05} ${3 * s} ${s * 0.4}q${-s} ${s * 0.5} ${-3 * s} ${s * 0.46}q${-2.2 * s} 0 ${-3 * s} ${-s * 0.44}z`;

/** The sizes for a road of another width. Trees change less than the road. */
const heights = (unit: number, least: number, greatest: number) =>
  [least * Math.sqrt(unit), greatest * Math.sqrt(unit)] as const;

/** Things between the horizon and the road. */
function woods(source: Scene, next: () => number, horizon: number, road: number, unit: number): string {
  const look = { color: mix(source.ground[0], source.rangeColor, 0.55), haze: source.sky[2] };
  const far = grove(source, next, [horizon + 2, road - 12 * unit], heights(unit, 60, 112), {
    ...look,
    share: 0.24,
  });
  const near = [road - 2 * unit, road + 14 * unit] as const;
  return far + grove(source, next, near, heights(unit, 26, 52), { ...look, share: 0.06 }, 0.5);
}

/** Things between the road and the viewer. */
function thicket(source: Scene, next: () => number, road: number, unit: number): string {
  const color = mix(mix(source.ground[0], source.rangeColor, 0.55), source.ground[1], 0.4);
  const look = { color, haze: "#0b1220", share: 0.2 };
  const row = (from: number, to: number, least: number, greatest: number) =>
    grove(source, next, [road + from * unit, road + to * unit], heights(unit, least, greatest), look, 0.65);
  return row(30, 60, 50, 84) + row(120, 190, 100, 150);
}

/** The ground with the road on which all figures walk. */
function floor(
  source: Scene,
  next: () => number,
  horizon: number,
  height: number,
  [from, to]: readonly [number, number],
): string {
  const [far, near] = source.ground;
  const lying = litter[source.litter ?? "stones"];
  const unit = (to - from) / 374;
  const road = mix(lighter(far, 0.16), near, 0.24);
  const decal = source.litter === "embers" ? lighter(source.sky[2], 0.2) : darker(road, 0.2);
  /** The worn middle of the road. */
  const track = (share: number) =>
    stroke(edge(next, from + (to - from) * share, 9 * unit), darker(road, 0.28), 9 * unit, 'opacity=".24"');
  const sizes = (least: number, greatest: number) => [least * unit, greatest * unit] as const;
  return `<defs>${down("g", [0, far], [0.4, mix(far, near, 0.7)], [1, darker(near, 0.4)])}${down("r", [0, mix(road, source.sky[2], 0.34)], [0.45, road], [1, darker(road, 0.12)])}</defs>
<rect y="${horizon}" width="${width}" height="${height - horizon}" fill="url(#g)"/>
${path(`${edge(next, to + 14 * unit, 16 * unit)}V${from + 30 * unit}H0z`, darker(near, 0.34))}
${path(`${edge(next, to, 16 * unit)}V${from + 14 * unit}H0z`, "url(#r)")}${path(`${edge(next, from, 12 * unit)}V${from + 20 * unit}H0z`, darker(road, 0.1))}
${scatter(next, spot, 30, [from + 24 * unit, to - 22 * unit], sizes(16, 42), darker(road, 0.07))}
${scatter(next, spot, 12, [from + 24 * unit, to - 22 * unit], sizes(34, 62), mix(road, source.rangeColor, 0.13))}
${scatter(next, spot, 16, [from + 24 * unit, to - 22 * unit], sizes(10, 34), lighter(road, 0.06))}
${track(0.42)}${track(0.62)}
${scatter(next, lying, 40, [from + 14 * unit, to - 10 * unit], sizes(7, 17), decal)}
${woods(source, next, horizon, from, unit)}
${scatter(next, spot, 18, [to + 50 * unit, height], sizes(30, 70), darker(near, 0.16))}
${scatter(next, lying, 22, [to + 40 * unit, height], sizes(14, 30), lighter(near, 0.1))}
${thicket(source, next, to, unit)}`;
}

/** The sky and the mountains, which scroll slowly. */
export function farGround(source: Scene, seed: number): Picture {
  const next = chance(seed + 20);
  const measures = { height: 640, horizon: 590, size: 260 };
  return { svg: skyOf(source, next, measures) + distance(source, next, measures), width, height: 640 };
}

/** The ground, and the plants behind the road. */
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
