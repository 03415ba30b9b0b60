/*
 * Composes a map as one SVG text: paper, stains and dunes at the back, then a river, mountains,
 * the given road and small drawings, and dark edges on top. The dunes and stains take their
 * numbers from one shared source, so the order of the calls matters. The caller chooses the size
 * and the road, but the river and the drawings have fixed coordinates and do not move with them.
 */
import { around, at, circle, curve, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance } from "./scenes.ts";

/** An old map of a road through the desert, drawn with brown ink. */

const ink = "#7a4a1e";
const faint = 'opacity=".42"';

const palm = `${stroke("M0 0Q4 -18 2 -34", ink, 4)}${stroke("M2 -34Q-14 -42 -22 -30M2 -34Q-8 -50 -20 -48M2 -34Q4 -52 14 -52M2 -34Q18 -44 26 -32M2 -34Q14 -34 18 -22", "#5f7a34", 4.5)}`;

const camel = path(
  "M0 0V-20Q2 -28 10 -28Q16 -42 24 -28Q30 -42 38 -28L44 -26Q50 -30 50 -44Q52 -50 62 -46L62 -42H56Q56 -24 46 -16V0H42V-14H12L6 0z",
  ink,
);

const tent = (color: string) =>
  path("M-34 0L0 -46L34 0z", color) +
  path("M0 -46L34 0H10z", "#000", 'opacity=".16"') +
  path("M-8 0L0 -20L8 0z", ink) +
  stroke("M0 -46V-56", ink, 3);

/** A town with domes, where the road ends. */
const town =
  path(
    "M-90 0V-44H-62V-70H-34V-44H-20V-84H20V-44H34V-70H62V-44H90V0z",
    "#dba45a",
    `stroke="${ink}" stroke-width="3"`,
  ) +
  path(
    "M-62 -70Q-48 -96 -34 -70z M34 -70Q48 -96 62 -70z M-20 -84Q0 -126 20 -84z",
    "#3f8f8a",
    `stroke="${ink}" stroke-width="3"`,
  ) +
  path("M-12 0V-24Q0 -38 12 -24V0z", ink);

const peaks = stroke("M0 0L28 -44L42 -22L62 -58L96 0M62 -58L70 -30L58 -16M28 -44L32 -24", ink, 3.5);

/**
 * The star is first drawn fully in ink. Four pale triangles then cover one half of each point,
 * which makes the points look folded.
 */
const compass = `${circle(0, 0, 46, "none", `stroke="${ink}" stroke-width="3"`)}${circle(0, 0, 38, "none", `stroke="${ink}" stroke-width="1.5" stroke-dasharray="2 6"`)}
  ${path("M0 -58L9 -9L58 0L9 9L0 58L-9 9L-58 0L-9 -9z", ink, 'opacity=".85"')}${path("M0 -58L0 0L-9 -9z M58 0L0 0L9 -9z M0 58L0 0L9 9z M-58 0L0 0L-9 9z", "#e8cf9a")}`;

export function desertMap(
  [width, height]: readonly [number, number],
  road: readonly (readonly [number, number])[],
): Picture {
  // The 48 dunes take three numbers each, and after them the 26 stains take four each. Another
  // call of `next` in between would move what follows.
  const next = chance(23);
  // A dune is a flat arc that starts and ends at the same height. Only x, width and bend vary,
  // while y goes down by 24 each time. If `next` gives 0.5 for the width and the bend, the arc is
  // `q60 -22 120 0`.
  const dune = (_: unknown, index: number) => {
    const [x, y] = [next() * width, 150 + index * 24];
    const wide = 60 + next() * 120;
    return `M${x.toFixed(0)} ${y}q${(wide / 2).toFixed(0)} ${(-14 - next() * 16).toFixed(0)} ${wide.toFixed(0)} 0`;
  };
  const dunes = Array.from({ length: 48 }, dune).join("");
  const stain = () =>
    circle(
      next() * width,
      next() * height,
      40 + next() * 90,
      "#a8702e",
      `opacity="${(0.04 + next() * 0.06).toFixed(2)}"`,
    );
  const way = curve(road);
  // The last rectangle must stay last, because it darkens the edges of everything below it. Its
  // gradient is clear up to 0.6 of the radius. The road is a broad pale band with dots of ink on
  // it, so it stays readable over the dunes and mountains.
  const svg = `<defs>${down("p", [0, "#e3c288"], [0.45, "#edd5a2"], [1, "#cf9f5c"])}${around("e", [0.5, 0.5, 0.72], [0.6, "#6b3a10", 0], [1, "#6b3a10", 0.42])}</defs>
    <rect width="${width}" height="${height}" fill="url(#p)"/>${Array.from({ length: 26 }, stain).join("")}${stroke(dunes, ink, 2.5, 'opacity=".2"')}
    ${stroke("M-10 1010Q180 980 330 1030T660 1010T980 1040T1300 990", "#4f9aa0", 16, 'opacity=".45"')}
    <g ${faint}>${at(40, 200, peaks, 1.2)}${at(400, 330, peaks, 1.1)}${at(1150, 190, peaks, 1.1)}${at(690, 480, peaks)}</g>
    ${stroke(way, "#f6e6bf", 24, 'opacity=".75"')}${stroke(way, ink, 5, 'stroke-dasharray="2 16" opacity=".85"')}
    ${at(60, 670, palm, 1.1)}${at(96, 680, palm, 0.9)}${at(480, 480, palm)}${at(700, 860, palm, 1.2)}${at(1210, 640, palm, 1.1)}${at(880, 500, palm)}
    ${at(572, 440, tent("#c8553a"))}${at(700, 620, tent("#3f7f9a"), 0.9)}${at(1190, 960, tent("#c8553a"), 0.9)}
    <g opacity=".8">${at(250, 740, camel, 0.9)}${at(180, 748, camel, 0.9)}${at(900, 420, camel, 0.9)}${at(960, 428, camel, 0.9)}</g>
    ${at(940, 972, town, 0.8)}${at(530, 190, compass, 0.9)}
    <rect width="${width}" height="${height}" fill="url(#e)"/>`;
  return { svg, width, height };
}
