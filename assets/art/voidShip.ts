/*
 * Builds a tall picture in layers: sky and stars, the glow of the gate with its beam, decks, loose
 * shards, the portal and finally the hull on both sides. Deck shapes are computed once when the
 * module loads, while stars and ribs take their random numbers from one `next` inside `voidShip`.
 * The portal and the wall refer to gradients by id that `voidShip` defines, so they work only
 * inside its SVG.
 */
import { darker, lighter, mix } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance, starsOf } from "./scenes.ts";

/**
 * The wreck of a warship in the void, seen through a hole in its hull. Its decks form a shaft with a gate of light.
 */

const [width, height] = [640, 1330];
/** The middle of the gate, where the number of the floor is shown. */
const gate = [320, 322] as const;
const [hull, light, ink] = ["#2a1c46", "#e04fe0", "#08040f"];

/**
 * The second copy maps x to 640 - x, so a lamp at 24 also appears at 616. Both sides use the same
 * text, hence the wall is generated once and its ribs match left and right.
 */
const bothSides = (marks: string) => marks + `<g transform="translate(${width} 0) scale(-1 1)">${marks}</g>`;

/**
 * Spreads marks evenly around the origin: 12 plates stand 30 degrees apart and 36 ticks stand 10
 * degrees apart. `one` has to draw its mark in the position at the top, away from the origin.
 */
const turned = (count: number, one: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => at(0, 0, one(index), 1, (360 * index) / count)).join("");

/** Metal plates around a ring of light. Some are missing. */
function portal(): string {
  // Plates 3 and 8 stay empty, which leaves gaps at 90 and 240 degrees. `turned` still counts
  // them, so the other plates keep their places.
  const plate = (index: number) =>
    [3, 8].includes(index)
      ? ""
      : path("M-46 -214L-38 -166H38L46 -214L30 -226H-30z", index % 2 ? hull : lighter(hull, 0.12)) +
        path("M-46 -214L-30 -226H30L46 -214L42 -208H-42z", lighter(hull, 0.3)) +
        path("M-12 -196h24v6h-24z", light, 'opacity=".8"');
  return `${circle(0, 0, 168, "#120820")}${circle(0, 0, 166, "url(#inner)")}${turned(12, plate)}
    ${circle(0, 0, 160, "none", `stroke="${light}" stroke-width="5"`)}${circle(0, 0, 150, "none", `stroke="${lighter(light, 0.5)}" stroke-width="2" opacity=".7"`)}
    ${turned(36, () => path("M-1.5 -146h3v9h-3z", lighter(light, 0.4), 'opacity=".6"'))}`;
}

/** The broken edge of the hull with its ribs. A few lamps still work. */
function wall(next: () => number): string {
  // The list of y values and the list of x values belong together by index and need the same
  // length. The first point is 96 0, where the stroke of the edge also starts.
  const edge = [0, 96, 170, 262, 330, 470, 560, 690, 800, 930, 1060, 1200, height].map((y, index) => {
    const x = [96, 62, 88, 48, 40, 34, 62, 44, 78, 56, 92, 70, 110][index]!;
    return `L${x} ${y}`;
  });
  // Each rib takes one draw for its length, 60 to 86 up to the slanted tip. The lighter strip on
  // top has a fixed length of 62.
  const ribs = [120, 300, 500, 700, 900, 1100].map(
    (y) =>
      path(`M0 ${y}H${60 + Math.round(next() * 26)}l10 14v16H0z`, lighter(hull, 0.1)) +
      path(`M0 ${y}H62l4 5H0z`, lighter(hull, 0.34)),
  );
  const lamps = [210, 410, 610, 1010].map(
    (y) => circle(24, y, 44, "url(#lamp)") + path(`M18 ${y - 16}h10v32h-10z`, lighter(light, 0.6)),
  );
  return `${path(`M0 0${edge.join("")}L0 ${height}z`, darker(hull, 0.3))}${stroke(`M96 0${edge.join("")}`, mix(hull, light, 0.35), 3, 'opacity=".7"')}${ribs.join("")}${lamps.join("")}`;
}

/** The decks below the gate. */
const decks = [620, 780, 940, 1100].map((y, index) => {
  // Lower decks reach further, as if they were nearer. The first spans 70 to 570, and the last,
  // with a reach of 328, begins at -8 and so runs out of the picture.
  const reach = 250 + index * 26;
  return (
    path(
      `M${320 - reach} ${y}H${320 + reach}L${320 + reach + 20} ${y + 26}H${300 - reach}z`,
      lighter(hull, 0.06),
    ) +
    path(`M${300 - reach} ${y + 26}H${320 + reach + 20}v12H${300 - reach}z`, darker(hull, 0.35)) +
    stroke(`M${320 - reach} ${y}H${320 + reach}`, light, 2, 'opacity=".45"')
  );
});

/**
 * A row holds x, y, size and turn in degrees, in the order in which `voidShip` unpacks it.
 */
const shards = [
  [150, 560, 1, 20],
  [500, 590, 1.3, -30],
  [210, 120, 0.8, 60],
  [470, 96, 0.7, 10],
  [560, 520, 0.6, 80],
] as const;

export function voidShip(): Picture {
  // The template is evaluated from left to right, so both fields of stars draw before the ribs of
  // the wall. Another field of stars would also change the lengths of the ribs.
  const next = chance(23);
  const svg = `<defs>${down("sky", [0, ink], [0.4, "#1d0b33"], [0.75, "#2c1046"], [1, ink])}${around("glow", [0.5, 0.5, 0.5], [0, light, 0.75], [0.4, "#8a34c8", 0.4], [1, "#6a3cff", 0])}
    ${around("inner", [0.5, 0.5, 0.5], [0, "#5a1c78"], [0.6, "#2c0f48"], [1, "#160824"])}${around("lamp", [0.5, 0.5, 0.5], [0, light, 0.7], [1, light, 0])}${down("beam", [0, light, 0.3], [1, light, 0])}</defs>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>${starsOf(next)}${at(0, 260, starsOf(next))}
    ${circle(...gate, 400, "url(#glow)")}${path("M200 430H440L600 1200H40z", "url(#beam)")}${decks.join("")}
    ${shards.map(([x, y, size, turn]) => at(x, y, path("M0 -16L14 -6L10 12L-8 14L-14 -2z", lighter(hull, 0.2)) + path("M0 -16L14 -6L0 -2z", lighter(hull, 0.4)), size, turn)).join("")}
    ${at(...gate, portal())}${bothSides(wall(next))}`;
  return { svg, width, height };
}
