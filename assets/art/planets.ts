/*
 * Builds SVG strings for a star map: planets, a burning star, a black hole, a ship and the chart
 * behind them. The round bodies share ball, which lays a halo, a coloured disc, clipped surface
 * marks and a shade over one another, while its callers add rings, rays, moons or signs around it.
 * Later strings cover earlier ones, so the order of joining is the order of depth. No state is
 * kept between calls, and the short gradient ids are unique only within one picture.
 */
import { darker, gold, lighter, mix } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance, starsOf } from "./scenes.ts";
import { type Sign, signs } from "./signs.ts";

/** A map of the stars with its planets, and the ship that flies between them. */

const size = 120;
const middle = size / 2;
/**
 * The margin of 16 outside the body holds the halo up to 57, the rays up to 59, the ring and the
 * moon, so a larger radius affects all of them.
 */
const radius = 44;

const space = "#0a1638";
const sun = "#ff9a3c";
/** The lines of the chart. */
const chart = "#5f8fe8";

interface Planet {
  color: string;
  /** The surface. */
  ground?: "bands" | "craters" | "seas";
  ring?: string;
  moon?: string;
}

/**
 * The position is the number that planet takes, here 0 to 9. An entry inserted before the end
 * changes the look of those after it.
 */
const planets: readonly Planet[] = [
  { color: "#e8824a", ground: "bands" },
  { color: "#4f9be8", ground: "seas" },
  { color: "#b9a27c", ground: "craters" },
  { color: "#d8b25c", ground: "bands", ring: "#f2dca0" },
  { color: "#7b6cd8", ground: "craters", moon: "#cfd6f2" },
  { color: "#3fb6a8", ground: "seas", moon: "#e8c98a" },
  { color: "#c8566a", ground: "craters" },
  { color: "#8fb6d8", ground: "bands", ring: "#9fd0ff" },
  { color: "#8a9a4c", ground: "seas" },
  { color: "#a0607f", ground: "bands", moon: "#f2b48a" },
];

const grounds = {
  // A band runs from x 10 to 110, wider than the disc from 16 to 104, and relies on the clip in
  // ball. Its two edges curve in opposite ways, so it swells on one half and narrows on the other;
  // odd bands swap the halves.
  bands: (color: string) =>
    [34, 52, 70, 84]
      .map((y, index) =>
        path(
          `M10 ${y}q25 ${index % 2 ? 7 : -7} 50 0t50 0v${6 + 2 * (index % 2)}q-25 ${index % 2 ? 7 : -7} -50 0t-50 0z`,
          darker(color, 0.28),
          'opacity=".55"',
        ),
      )
      .join(""),
  // The inner circle is moved by 1.5 and 2, a distance of 2.5, and its radius is smaller by the
  // same 2.5. So it touches the outer one at the lower right and leaves a dark crescent at the
  // upper left. A radius must stay above 2.5.
  craters: (color: string) =>
    (
      [
        [44, 42, 9],
        [74, 52, 12],
        [52, 76, 10],
        [82, 80, 6],
        [34, 62, 5],
      ] as const
    )
      .map(
        ([x, y, r]) =>
          circle(x, y, r, darker(color, 0.35), 'opacity=".6"') +
          circle(x + 1.5, y + 2, r - 2.5, darker(color, 0.18), 'opacity=".8"'),
      )
      .join(""),
  seas: (color: string) =>
    path(
      "M20 44Q34 28 50 34Q58 40 48 50Q36 54 34 64Q22 62 20 44z M66 26Q90 30 98 50Q90 60 80 52Q66 52 64 40z M52 72Q72 62 86 76Q82 96 64 100Q50 92 52 72z",
      lighter(mix(color, "#7ed67a", 0.6), 0.1),
      'opacity=".75"',
    ),
};

/** The light comes from the upper left, and the other side is dark. */
function ball(color: string, marks: string): string {
  const light = around(
    "b",
    [0.34, 0.3, 0.78],
    [0, lighter(color, 0.42)],
    [0.42, color],
    [1, darker(color, 0.6)],
  );
  const shade = around("d", [0.3, 0.28, 0.8], [0.55, "#040817", 0], [1, "#040817", 0.72]);
  const air = around("a", [0.5, 0.5, 0.5], [0.74, lighter(color, 0.3), 0.5], [1, color, 0]);
  // The shade comes after the marks to darken them too. The ids are fixed, so a second ball in the
  // same picture would take the colours of the first.
  return `<defs>${light}${shade}${air}<clipPath id="c"><circle cx="${middle}" cy="${middle}" r="${radius}"/></clipPath></defs>
    ${circle(middle, middle, 57, "url(#a)")}${circle(middle, middle, radius, "url(#b)")}<g clip-path="url(#c)">${marks}</g>${circle(middle, middle, radius, "url(#d)")}`;
}

/**
 * The radii are slightly too short for the end points, so SVG enlarges them until each arc is
 * exactly half an ellipse around the centre. Sweep 1 gives the upper half, 0 the lower one.
 */
const half = (color: string, sweep: 0 | 1) =>
  `<path d="M4 70 A58 17 -14 0 ${sweep} 116 50" fill="none" stroke="${color}" stroke-width="7" opacity=".85"/>`;

/** A plain planet, by its number. Numbers start at 0. */
export function planet(kind: number): Picture {
  const { color, ground, ring, moon } = planets[kind]!;
  const body = ball(color, ground ? grounds[ground](color) : "");
  // The body is joined between the halves: it hides part of the upper one, and the lower one
  // passes in front.
  const marks = ring ? half(darker(ring, 0.3), 1) + body + half(ring, 0) : body;
  return {
    svg:
      marks + (moon ? circle(101, 24, 9, moon) + circle(104, 27, 7, darker(moon, 0.3), 'opacity=".5"') : ""),
    width: size,
    height: size,
  };
}

/** A planet whose look shows its event. */
export function signedPlanet(color: string, sign: Sign): Picture {
  // A sign has its middle at 24, so 24 times the scale is taken off to centre it: 30 + 24 × 1.25 =
  // 60.
  const mark = (y: number, colored: string, width: number) =>
    at(middle - 24 * 1.25, y - 24 * 1.25, stroke(signs[sign], colored, width), 1.25);
  const svg = `${ball(color, "")}${mark(middle + 2, darker(color, 0.65), 7)}${mark(middle, "#fff", 4.6)}`;
  return { svg, width: size, height: size };
}

/** A burning star with a strong ruler. */
export function bossStar(): Picture {
  // Angle 0 points up. The first ray is M52.1 20.8L60.0 1.0L67.9 20.8z. Its base lies at 40,
  // hidden behind the body of 44, and is 0.4 wide in radians, less than the step of about 0.45, so
  // neighbours don't meet. An even number of rays keeps long and short ones alternating all the
  // way round.
  const rays = Array.from({ length: 14 }, (_, index) => {
    const turn = (Math.PI * 2 * index) / 14;
    const tip = index % 2 ? 52 : 59;
    const point = (angle: number, far: number) =>
      `${(middle + far * Math.sin(angle)).toFixed(1)} ${(middle - far * Math.cos(angle)).toFixed(1)}`;
    return `M${point(turn - 0.2, 40)}L${point(turn, tip)}L${point(turn + 0.2, 40)}z`;
  });
  const mark = (y: number, color: string, width: number) =>
    at(middle - 34, y - 34, stroke(signs.skull, color, width), 1.42);
  const svg = `${path(rays.join(""), sun)}${ball("#c2303a", "")}${mark(middle + 2, "#3a0410", 7)}${mark(middle, "#ffe6c9", 4.4)}`;
  return { svg, width: size, height: size };
}

/** The black hole that leads to the next chapter after the ruler is beaten. */
export function blackHole(): Picture {
  // The arm is drawn around the origin, so that turning it in steps of 72 degrees carries it
  // around the hole.
  const spiral = (turn: number) =>
    at(middle, middle, path("M0 -56Q44 -50 46 -6Q34 -38 0 -36z", "url(#w)"), 1, turn);
  const svg = `<defs>${around("h", [0.5, 0.5, 0.5], [0.3, "#b06cff", 0.9], [0.62, "#5a3ad8", 0.5], [1, "#2a1a78", 0])}${down("w", [0, "#ffe1b0"], [1, "#b06cff", 0.2])}</defs>
    ${circle(middle, middle, 59, "url(#h)")}${[0, 72, 144, 216, 288].map(spiral).join("")}
    ${circle(middle, middle, 27, "#05030f")}${circle(middle, middle, 28, "none", 'stroke="#ffd9a0" stroke-width="3.5"')}`;
  return { svg, width: size, height: size };
}

/** The player's ship. It points upwards. */
export const ship: Picture = {
  svg: `<defs>${down("s", [0, "#ffffff"], [1, "#a9bfe8"])}${down("f", [0, "#ffe9a0"], [0.5, sun], [1, sun, 0])}</defs>
    ${path("M31 66Q40 96 49 66z", "url(#f)")}${path("M26 44L8 66L9 74L30 66z M54 44L72 66L71 74L50 66z", "#e0533a")}
    ${path("M40 4Q58 26 54 68H26Q22 26 40 4z", "url(#s)", 'stroke="#1b2a52" stroke-width="2"')}${path("M40 4Q49 15 52 29H28Q31 15 40 4z", "#e0533a")}
    ${circle(40, 40, 8, "#1b2a52")}${circle(40, 40, 5.5, "#4fd2ff")}${path("M30 68h20v5h-20z", gold.dark)}`,
  width: 80,
  height: 96,
};

const [width, height] = [640, 1330];

/** The background: orbits around two suns, with lines for the navigation. */
export function starChart(): Picture {
  const next = chance(41);
  const stars = [0, 330, 660, 1000].map((y) => at(0, y, starsOf(next))).join("");
  const orbits = (x: number, y: number, radii: readonly number[]) =>
    radii
      .map((r, index) =>
        circle(
          x,
          y,
          r,
          "none",
          `stroke="${chart}" stroke-width="1.6" opacity=".3" ${index % 2 ? 'stroke-dasharray="3 9"' : ""}`,
        ),
      )
      .join("");
  const grid = [160, 480, 800, 1120].map((y) => `M0 ${y}H${width}`).join("") + "M160 0V1330M480 0V1330";
  // Both suns are in one picture, so each needs its own gradient id. Their centres repeat those
  // given to orbits and have to move together with them.
  const star = (x: number, y: number, r: number, id: string) =>
    `<defs>${around(id, [0.5, 0.5, 0.5], [0, "#ffe9c0", 0.95], [0.16, sun, 0.9], [0.3, sun, 0.34], [1, "#c2401c", 0])}</defs>${circle(x, y, r, `url(#${id})`)}`;
  const svg = `<defs>${down("n", [0, "#13296a"], [0.5, space], [1, "#060b20"])}${around("m", [0.5, 0.5, 0.5], [0, "#2f62c8", 0.5], [1, "#2f62c8", 0])}</defs>
    <rect width="${width}" height="${height}" fill="url(#n)"/><ellipse cx="180" cy="640" rx="420" ry="330" fill="url(#m)"/>${stars}
    ${stroke(grid, chart, 1, 'opacity=".13"')}${orbits(560, 120, [110, 190, 290, 420, 560])}${orbits(60, 1090, [90, 170, 270, 390])}
    ${star(560, 120, 170, "o")}${star(60, 1090, 130, "p")}`;
  return { svg, width, height };
}
