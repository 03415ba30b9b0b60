/*
 * Draws two pictures that share a sky, clouds and floating isles: the ground for the fight against
 * a boss, and the map that leads from boss to boss. Each makes its own number source with a fixed
 * seed and passes it to every group of clouds in turn, so adding a group changes the clouds after
 * it. The sky comes first and defines the gradients s and l; whatever is drawn later lies in
 * front.
 */
import { darker, lighter, mix } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance, cloudsOf } from "./scenes.ts";
import { signs } from "./signs.ts";

/** The sky above the clouds, where the guilds fight. */

const sky = ["#1d3f8c", "#4f8fdc", "#cfeaff"] as const;
const stone = "#cbbf9f";
const goldLine = "#ffd36a";

/**
 * Each y adds a group of five clouds, moved down by that amount. As the clouds start at 110 on
 * their own, a y of -40 puts the first one at 70.
 */
const rows = (next: () => number, width: number, ys: readonly number[]) =>
  ys.map((y) => at(0, y, cloudsOf(next, "#ffffff", width))).join("");

/** A floating isle. The point is the middle of its surface. */
export function isle(x: number, y: number, size: number, color = stone): string {
  // The rock is mixed from the surface colour, so an isle in another colour still looks like one
  // piece.
  const rock = mix(color, "#5b5470", 0.55);
  // The rock is drawn first, and the ellipses then hide its straight upper edge.
  return at(
    x,
    y,
    `${path("M-60 0Q-40 44 -14 62L0 92L18 58Q46 40 60 0z", rock)}${path("M-14 62L0 92L18 58L4 30z", darker(rock, 0.25))}
<ellipse cx="0" cy="0" rx="62" ry="19" fill="${color}"/><ellipse cx="0" cy="-3" rx="54" ry="14" fill="${lighter(color, 0.25)}"/>`,
    size,
  );
}

/**
 * The sun stands at 72 percent of the width, so both pictures have it at the upper right in spite
 * of their different widths. Further gradients need ids other than s and l.
 */
const heaven = (width: number, height: number) =>
  `<defs>${down("s", [0, sky[0]], [0.5, sky[1]], [1, sky[2]])}${around("l", [0.5, 0.5, 0.5], [0, "#fff3c8", 0.9], [0.4, "#ffe7a0", 0.35], [1, "#ffe7a0", 0])}</defs>
<rect width="${width}" height="${height}" fill="url(#s)"/>${circle(width * 0.72, 170, 330, "url(#l)")}${circle(width * 0.72, 170, 46, "#fff7dc")}`;

const banner = (x: number, y: number, color: string) =>
  at(
    x,
    y,
    `${stroke("M0 0V-120", "#6b6076", 8)}${path("M4 -118H58L44 -98L58 -78H4z", color)}${path("M4 -98H49L58 -78H4z", darker(color, 0.2))}`,
  );

/** The ground with the boss, in front of the sky. The figures walk below the banners. */
export function skyGround(): Picture {
  // Figures don't walk on the lowest part. It is only visible on tall screens.
  const [width, height, edge] = [1299, 1460, 372];
  const next = chance(7);
  // The middle of the edge rises by half of 46, so it lies at 349 while both ends stay at 372.
  const top = `M0 ${edge}Q${width / 2} ${edge - 46} ${width} ${edge}`;
  const lines = Array.from({ length: 9 }, (_, index) => {
    // The gaps between the lines grow by 22 each time, 33, 55, 77 and so on, which makes the floor
    // seem to lie flat.
    const y = edge + 34 + index * index * 11 + index * 22;
    return `M0 ${y}Q${width / 2} ${y - 40} ${width} ${y}`;
  }).join("");
  const joints = Array.from({ length: 15 }, (_, index) => {
    const x = (width / 14) * index;
    // Every joint ends twice as far from the middle as it starts. The first runs from 0 to about
    // -650, and the eighth goes straight down. The starts are hidden under the thick edge, which
    // is drawn later.
    return `M${x} ${edge - 6}L${(x - width / 2) * 2 + width / 2} ${height}`;
  }).join("");
  const svg = `${heaven(width, height)}${rows(next, width, [-40, 40, 90])}
${isle(170, 250, 0.9)}${isle(430, 180, 0.55)}${isle(1120, 290, 1)}
<defs>${down("g", [0, lighter(stone, 0.2)], [1, darker(stone, 0.35)])}</defs>
${path(`${top}V${height}H0z`, "url(#g)")}${stroke(lines, darker(stone, 0.22), 4, 'opacity=".5"')}${stroke(joints, darker(stone, 0.22), 3, 'opacity=".35"')}
<ellipse cx="649" cy="770" rx="330" ry="150" fill="none" stroke="${goldLine}" stroke-width="12" opacity=".7"/>
<ellipse cx="649" cy="770" rx="292" ry="130" fill="${darker(stone, 0.12)}" opacity=".55"/>
${at(649 - 82, 770 - 79, stroke(signs.wings, goldLine, 2, 'opacity=".5"'), 3.4)}
${stroke(top, darker(stone, 0.4), 20)}${stroke(top, goldLine, 6)}
${[90, 330, 970, 1210].map((x, index) => banner(x, edge - 8, index % 2 ? "#3f7fd0" : "#d05a4a")).join("")}`;
  return { svg, width, height };
}

/** The positions of the eight bosses, from the lowest isle to the highest. */
export const skyPlaces: readonly (readonly [x: number, y: number])[] = [
  [150, 900],
  [400, 850],
  [520, 700],
  [300, 640],
  [110, 540],
  [330, 450],
  [520, 360],
  [320, 240],
];

/** The path from one boss to the next. */
export function skyWay(): Picture {
  const [width, height] = [640, 1330];
  const next = chance(11);
  // The order of skyPlaces is the order of the line, so moving an entry changes the way as well as
  // the isle.
  const way = skyPlaces.map(([x, y]) => `${x} ${y}`).join("L");
  // The isles shrink from 1.1 at the bottom to 0.89 at the top, as if they were farther away.
  const isles = skyPlaces.map(([x, y], index) => isle(x, y, 1.1 - index * 0.03)).join("");
  // The isles cover the line where it reaches them. The last clouds come after the isles and lie
  // in front.
  const svg = `${heaven(width, height)}${rows(next, width, [60, 320, 620, 900])}
${stroke(`M${way}`, "#fff7dc", 8, 'stroke-dasharray="2 22" opacity=".9"')}${isles}${rows(next, width, [1000])}`;
  return { svg, width, height };
}
