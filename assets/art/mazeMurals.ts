/*
 * Paints eight murals and cuts each into six pieces for the puzzle, all when the module loads.
 * `paint` turns an entry of `murals` into the marks of one full painting, and `cut` shifts these
 * marks so that one part lies in the area of a piece. The number in a piece's name comes from the
 * position of its mural in the list.
 */
import { bust } from "./bust.ts";
import { darker, lighter } from "./colors.ts";
import { heroLook } from "./heroLook.ts";
import { at, circle, down, path, starPath, stroke } from "./marks.ts";
import type { Picture, Pictures } from "./picture.ts";

/** The paintings in the fog tower. Each shows a meeting of two heroes. */

const [columns, rows] = [3, 2];
const piece = { width: 180, height: 126 };
/**
 * The full painting is 540 × 252. The skies, hills and heroes use coordinates written for this
 * size, such as 270 for the middle, so they don't follow a change of `piece`.
 */
const [width, height] = [columns * piece.width, rows * piece.height];

/** The thing in the sky between the two heroes. */
type Sky = "sun" | "moon" | "star" | "rainbow";

const skies: Record<Sky, (color: string) => string> = {
  sun: (color) =>
    `${path(starPath(270, 74, 66, 44, 12), lighter(color, 0.3))}${circle(270, 74, 36, "#fff3c4")}`,
  moon: (color) => path("M262 24a52 52 0 1 0 44 78a42 42 0 1 1 -44 -78z", lighter(color, 0.65)),
  star: (color) =>
    [
      [270, 66, 46],
      [196, 44, 14],
      [344, 48, 16],
      [230, 128, 10],
      [318, 124, 11],
    ]
      .map(([x, y, size]) => path(starPath(x!, y!, size!), lighter(color, 0.6)))
      .join(""),
  // Ignores the colour of the air. All bands share the middle at x 270: the first starts at 150
  // with radius 120, the last at 194 with radius 76. They are 11 apart but 12 wide, so no gaps
  // show between them.
  rainbow: () =>
    ["#ff6a5a", "#ffb938", "#ffe86b", "#4fd08a", "#4fa6f2"]
      .map((color, index) =>
        stroke(
          `M${150 + 11 * index} 190a${120 - 11 * index} ${130 - 11 * index} 0 0 1 ${240 - 22 * index} 0`,
          color,
          12,
        ),
      )
      .join(""),
};

interface Mural {
  /**
   * The first hero stands on the left, the second on the right and mirrored.
   */
  heroes: readonly [number, number];
  sky: Sky;
  /** The colours of the sky and of the land. */
  colors: readonly [string, string];
}

const murals: readonly Mural[] = [
  { heroes: [10_510, 20_510], sky: "sun", colors: ["#e88b4a", "#9a5a34"] },
  { heroes: [30_510, 40_510], sky: "moon", colors: ["#31457f", "#24365c"] },
  { heroes: [50_504, 60_504], sky: "rainbow", colors: ["#7cc4e8", "#5f9a4a"] },
  { heroes: [10_405, 30_509], sky: "star", colors: ["#5a3b86", "#3c2a5e"] },
  { heroes: [20_509, 40_509], sky: "sun", colors: ["#58b8b0", "#c9a45a"] },
  { heroes: [50_506, 10_511], sky: "moon", colors: ["#7a3b52", "#4c2438"] },
  { heroes: [60_509, 20_407], sky: "star", colors: ["#2f6f8f", "#1f4a60"] },
  { heroes: [40_511, 60_505], sky: "rainbow", colors: ["#f0a8b8", "#8a6aa8"] },
];

function paint({ heroes, sky, colors: [air, land] }: Mural): string {
  const [left, right] = heroes.map((hero) => bust(heroLook(hero), { ground: false }).svg);
  // The round ends of `stroke` add 6 to both sides of each dash, so dashes of 18 look 30 long with
  // gaps of 6.
  const tiles = stroke(
    `M0 9H${width}M0 ${height - 9}H${width}`,
    darker(land, 0.3),
    12,
    'stroke-dasharray="18 18"',
  );
  // The right hero needs its own group, because `at` has a single scale for both axes and can't
  // mirror. The border comes last and covers the heroes where they meet.
  return `<defs>${down("a", [0, darker(air, 0.15)], [1, lighter(air, 0.35)])}</defs><rect width="${width}" height="${height}" fill="url(#a)"/>${skies[sky](air)}
    ${path(`M0 170Q130 110 270 168T${width} 150V${height}H0z`, lighter(land, 0.2))}${path(`M0 206Q160 160 300 206T${width} 190V${height}H0z`, land)}
    ${at(6, 22, left!, 1.72)}<g transform="translate(${width - 6} 22) scale(-1.72 1.72)">${right}</g>${tiles}`;
}

/** One of the six parts, from the upper left to the lower right. */
function cut(painting: string, place: number): Picture {
  // `place` counts from 0, row by row. Place 4 is the middle of the lower row, so the painting
  // moves by -180 and -126. The marks are not clipped here: each piece holds the whole painting,
  // and its width and height limit what is seen.
  const [x, y] = [(place % columns) * piece.width, Math.floor(place / columns) * piece.height];
  return { ...piece, svg: at(-x, -y, painting) };
}

/** The parts of each painting. The puzzle loads them by these names. */
export const muralPieces: readonly Pictures[] = murals.map((mural, index) => {
  const painting = paint(mural);
  return Object.fromEntries(
    Array.from({ length: columns * rows }, (_, place) => [
      `pt_juese${index + 1}_${place + 1}_png`,
      cut(painting, place),
    ]),
  );
});
