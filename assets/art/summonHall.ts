/*
 * Paints the hall from back to front: wall, rear pillars, glow and beams, rings, front pillars,
 * then the floor with its reflection, and dust over everything. Only the left side is written out;
 * a mirrored copy makes the right one. The dust comes from a number source with a fixed seed, so
 * it lies in the same places each time.
 */
import { gold, lighter, mix } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance } from "./scenes.ts";

/** The hall for recruiting heroes. A gate of light stands between pillars, and the floor is a mirror. */

const [width, height] = [640, 1330];
/** The middle of the gate. The cards are in front of it. */
const gate = [320, 575] as const;
/**
 * The y where wall and floor meet. Pillars, beams and dust end near it, and the reflection starts
 * from it.
 */
const floor = 1010;
const violet = "#8f5cf0";
const ink = "#0b1026";

/**
 * Calls the function once for each place on a circle, starting at 0 degrees. The full turn isn't
 * reached, so the first mark isn't drawn twice: 24 marks are 15 degrees apart.
 */
const around360 = (count: number, one: (turn: number, index: number) => string) =>
  Array.from({ length: count }, (_, index) => one((360 * index) / count, index)).join("");

/** Several rings with runes, one inside the other. */
function rings(): string {
  const light = lighter(violet, 0.55);
  // Every third mark is a diamond and the others are bars, so there are 8 and 16. They lie between
  // the circles with the radii 240 and 300.
  const runes = around360(24, (turn, index) =>
    at(0, 0, path(index % 3 ? "M-3 -262h6v-16h-6z" : "M0 -290L11 -270L0 -250L-11 -270z", light), 1, turn),
  );
  // A triangle looks the same after 120 degrees, so a second one turned by 60 makes a star with
  // six points. Its corners are about 236 from the middle, just inside the inner circle.
  const star = [0, 60].map((turn) => at(0, 0, stroke("M0 -236L204 118H-204z", light, 2.5), 1, turn));
  return `<g opacity=".55">${circle(0, 0, 300, "none", `stroke="${light}" stroke-width="4"`)}${circle(0, 0, 240, "none", `stroke="${light}" stroke-width="2.5"`)}${runes}</g>
    <g opacity=".28">${star.join("")}</g>`;
}

/** A pillar with a lamp. A mirror image is drawn on the other side. */
const pillar = (x: number, wide: number, color: string) =>
  path(`M${x} 0h${wide}V${floor}h${-wide}z`, color) +
  path(
    `M${x - 12} 210h${wide + 24}v26h${-wide - 24}z M${x - 12} ${floor - 30}h${wide + 24}v40h${-wide - 24}z`,
    lighter(color, 0.14),
  ) +
  path(`M${x + wide * 0.16} 236h${wide * 0.14}V${floor - 30}h${-wide * 0.14}z`, "#fff", 'opacity=".07"');

const lamp = (x: number, y: number) =>
  circle(x, y, 74, "url(#lamp)") +
  path(`M${x} ${y - 20}L${x + 11} ${y}L${x} ${y + 20}L${x - 11} ${y}z`, gold.edge);

/**
 * Mirrors around the middle of the picture, so x becomes 640 - x. The lamp at 68 appears again at
 * 572.
 */
const bothSides = (marks: string) => marks + `<g transform="translate(${width} 0) scale(-1 1)">${marks}</g>`;

export function summonHall(): Picture {
  const next = chance(11);
  const dust = Array.from({ length: 46 }, () => {
    // Keeps the dust between y 60 and the floor. The radius below is rounded to tenths and lies
    // between 1 and 3.
    const [x, y] = [next() * width, 60 + next() * (floor - 60)].map(Math.round);
    return circle(
      x!,
      y!,
      Math.round(10 + next() * 20) / 10,
      "#e9dcff",
      `opacity="${(0.25 + next() * 0.5).toFixed(2)}"`,
    );
  });
  // The floor has to come after the pillars, because their feet reach 10 units below its edge and
  // are cut off by it. The floor lines spread from steps of 70 at the edge to steps of 230 at the
  // bottom.
  const svg = `<defs>${down("w", [0, "#150f38"], [0.5, "#2b1c63"], [1, "#120e2e"])}${down("f", [0, "#35267a"], [0.3, "#1a1440"], [1, ink])}
    ${around("g", [0.5, 0.5, 0.5], [0, lighter(violet, 0.75), 0.95], [0.3, lighter(violet, 0.2), 0.6], [1, violet, 0])}
    ${around("lamp", [0.5, 0.5, 0.5], [0, gold.light, 0.6], [1, gold.light, 0])}${down("b", [0, "#d9c8ff", 0.26], [1, "#d9c8ff", 0])}</defs>
    <rect width="${width}" height="${height}" fill="url(#w)"/>
    ${bothSides(pillar(150, 44, mix(violet, ink, 0.74)))}
    ${circle(...gate, 420, "url(#g)")}${path(`M280 0H360L480 ${floor}H160z`, "url(#b)")}${bothSides(path(`M176 0H216L250 ${floor}H60z`, "url(#b)"))}
    ${at(...gate, rings())}
    ${bothSides(pillar(-24, 92, mix(violet, ink, 0.84)) + lamp(68, 330))}
    <rect y="${floor}" width="${width}" height="${height - floor}" fill="url(#f)"/>${stroke(`M0 ${floor}H${width}`, lighter(violet, 0.2), 3, 'opacity=".6"')}
    <ellipse cx="320" cy="${floor + 40}" rx="300" ry="46" fill="url(#g)" opacity=".7"/>
    ${stroke([-3, -2, -1, 0, 1, 2, 3].map((line) => `M${320 + line * 70} ${floor}L${320 + line * 230} ${height}`).join(""), "#b79cff", 2, 'opacity=".16"')}
    ${dust.join("")}`;
  return { svg, width, height };
}
