import { darker, lighter, mix } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance } from "./scenes.ts";

/** The mine of the fog tower: the soil, the dug cells, and the light of the lantern. */

/** The three parts of the tower, from top to bottom: golden soil, copper, and rock with glowing crystals. */
const depths = [
  { earth: "#c98f36", vein: "#ffdf8a" },
  { earth: "#b0603a", vein: "#ffb27d" },
  { earth: "#6a5296", vein: "#b9a2ff" },
] as const;
export type Depth = 0 | 1 | 2;

const side = 100;
const tile = (svg: string, size = side): Picture => ({ svg, width: size, height: size });

/** A few stones. Each seed gives other positions. */
function stones(seed: number, count: number, color: string, [low, high]: readonly [number, number]): string {
  const next = chance(seed);
  return Array.from({ length: count }, () => {
    const [x, y, size] = [14 + next() * 72, 18 + next() * 62, low + next() * (high - low)];
    const corners = [0, 1, 2, 3, 4].map((corner) => {
      const turn = (Math.PI * 2 * corner) / 5 + next() * 0.5;
      return `${(x + Math.cos(turn) * size).toFixed(1)} ${(y + Math.sin(turn) * size * 0.75).toFixed(1)}`;
    });
    return path(`M${corners.join("L")}z`, color);
  }).join("");
}

/** A block of soil that was not dug. It looks solid, so that players don't think it is a path. */
export function soil(depth: Depth, variant: number): Picture {
  const { earth, vein } = depths[depth];
  const seed = depth * 10 + variant;
  const block = (inset: number, bottom: number, fill: string) =>
    `<rect x="${inset}" y="${inset}" width="${side - 2 * inset}" height="${side - inset - bottom}" rx="13" fill="${fill}"/>`;
  return tile(`${block(1, 1, darker(earth, 0.55))}${block(1, 10, earth)}
${path("M14 4H86Q96 4 97 14Q80 9 50 10Q20 9 3 14Q4 4 14 4z", lighter(earth, 0.4))}
${stones(seed, 5, darker(earth, 0.22), [6, 12])}${stones(seed + 40, 3, vein, [2.5, 5])}
${stroke(`M${20 + variant * 9} 30l9 12l-6 11l10 10`, darker(earth, 0.35), 3)}`);
}

/** The ground of a dug cell. */
export function way(variant: number): Picture {
  const ground = "#4a3423";
  return tile(`<rect width="${side}" height="${side}" fill="${darker(ground, 0.3)}"/>
<rect x="1.5" y="1.5" width="97" height="97" rx="9" fill="${ground}"/>${stones(variant + 70, 5, lighter(ground, 0.1), [5, 10])}
${stones(variant + 90, 4, darker(ground, 0.25), [3, 6])}`);
}

/** A bank of fog. It reaches beyond its cell, so that there are no gaps between cells. */
export function fog(variant: number): Picture {
  const size = 200;
  const middle = size / 2;
  const next = chance(variant + 11);
  // Each cloud covers the lower part of those behind it.
  const puffs = [-34, -6, 26].flatMap((y, row) =>
    (row === 1 ? [-40, 34] : [-6]).map((x) =>
      circle(
        Math.round(middle + x + 16 * (next() - 0.5)),
        Math.round(middle + y + 12 * (next() - 0.5)),
        Math.round(44 + next() * 12),
        "url(#p)",
      ),
    ),
  );
  const [light, shade] = ["#b3c2c9", "#8495a4"];
  return tile(
    `<defs>${down("p", [0, light], [0.22, mix(light, shade, 0.45)], [0.7, shade])}</defs>
${circle(middle, middle, 74, shade)}${puffs.join("")}`,
    size,
  );
}

/** The surroundings of the maze: the walls of the mine with their beams. */
export function mineWall(depth: Depth): Picture {
  const [width, height] = [1280, 1330];
  const { earth, vein } = depths[depth];
  const rock = mix(earth, "#150d12", 0.62);
  const next = chance(depth + 3);
  const lumps = Array.from({ length: 70 }, (_, index) => {
    const [x, y, wide] = [next() * width, next() * height, 40 + next() * 110];
    const color = index % 2 ? darker(rock, 0.25) : lighter(rock, 0.07);
    return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="${wide.toFixed(0)}" ry="${(wide * 0.55).toFixed(0)}" fill="${color}" opacity=".5"/>`;
  });
  const sparks = Array.from({ length: 60 }, () =>
    circle(
      Math.round(next() * width),
      Math.round(next() * height),
      2 + Math.round(next() * 3),
      vein,
      'opacity=".5"',
    ),
  );
  const lamps = [160, 480, 800, 1120].map((x) => at(x, 64, hangingLamp));
  return {
    svg: `<defs>${down("d", [0, "#0b0a12", 0.75], [0.12, "#0b0a12", 0], [0.8, "#0b0a12", 0], [1, "#0b0a12", 0.6])}${glow}</defs>
<rect width="${width}" height="${height}" fill="${rock}"/>${lumps.join("")}${sparks.join("")}<rect width="${width}" height="${height}" fill="url(#d)"/>
${path(`M0 40H${width}V66H0z`, "#6d4526")}${path(`M0 58H${width}V66H0z`, "#452a17")}${lamps.join("")}`,
    width,
    height,
  };
}

const glow = around("g", [0.5, 0.5, 0.5], [0, "#ffd98a", 0.6], [1, "#ffb347", 0]);
const hangingLamp = `${circle(0, 26, 90, "url(#g)")}${stroke("M0 0V12", "#2c1a0f", 4)}${path("M-11 12H11L14 36H-14z", "#ffe9b0")}${path("M-13 10H13V15H-13z M-15 35H15V40H-15z", "#3b2517")}`;

/** The light around the hero. */
export const lanternLight: Picture = {
  svg: `<defs>${around("l", [0.5, 0.5, 0.5], [0, "#ffe6a8", 0.5], [0.4, "#ffc565", 0.26], [1, "#ff9d3a", 0])}</defs>${circle(100, 100, 100, "url(#l)")}`,
  width: 200,
  height: 200,
};

/** Covers cells outside the light of the lantern. The edges fade, because the next cell has its own cover. */
export const darkness: Picture = {
  svg: `<rect width="${side}" height="${side}" fill="#140b1e"/>`,
  width: side,
  height: side,
};

/** Pieces of soil that fly apart. `time` goes from 0 to 1. */
export function lumpsOfEarth(time: number): Picture {
  const size = 160;
  const next = chance(9);
  const lumps = Array.from({ length: 14 }, (_, index) => {
    const turn = Math.PI * 2 * next();
    const reach = 16 + next() * 52;
    const [x, y] = [
      size / 2 + Math.cos(turn) * reach * (0.4 + time),
      size / 2 + Math.sin(turn) * reach * (0.4 + time * 0.7) - 34 * time + 60 * time * time,
    ];
    const lump = (7 + next() * 10) * (1 - time * 0.6);
    const color = [depths[0].earth, darker(depths[0].earth, 0.3), depths[0].vein][index % 3]!;
    return at(
      x,
      y,
      path(`M${-lump} 0L0 ${-lump}L${lump} ${-lump * 0.2}L${lump * 0.4} ${lump}z`, color),
      1,
      200 * time * next(),
    );
  });
  const dust = circle(
    80,
    80,
    Math.round(30 + 40 * time),
    "#e6c58d",
    `opacity="${(0.5 * (1 - time)).toFixed(2)}"`,
  );
  return tile(`${dust}<g opacity="${(1 - time ** 3).toFixed(2)}">${lumps.join("")}</g>`, size);
}
