/*
 * Layers a city at sunset, a rock ledge and six heroes into the picture behind the start screens.
 * The parts are drawn in stage coordinates, where y 0 is the top of the stage, and titleScene()
 * moves the whole by the margin at the end. eveningCity() gives the background without that shift,
 * so its sky starts at a negative y and whoever uses it alone has to place it. Nothing here is
 * random: all positions are written down or calculated from an index.
 */
import { type Camp, heroLook } from "./heroLook.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { standing } from "#assets/media/skeletons/figure/still.ts";
import type { Stance } from "#assets/media/skeletons/figure/stance.ts";

/**
 * The scene behind all start screens: one hero of each camp in front of the city. It is wider and higher than the
 * stage, so that it fills every phone. Everything important is within the middle 640 × 1136.
 */
export function titleScene(): Picture {
  const svg = [
    eveningCity(),
    `<defs>${down("rock", [0, "#2c4a5e"], [0.5, "#14243a"], [1, "#0b1220"])}</defs>`,
    path(`${ledge} V1430 H0z`, "url(#rock)"),
    stroke(ledge, "#5f9a86", 7, 'opacity=".7"'),
    ...squad.map(hero),
  ];
  return { svg: at(0, margin, svg.join("")), width: 750, height };
}

/** The city in the evening light, without the heroes in front of it. */
export const eveningCity = (): string =>
  [
    `<defs>${sky}${around("sun", [0.5, 0.5, 0.5], [0, "#fff3c8", 0.95], [0.22, "#ffd27a", 0.75], [1, "#ff9a4a", 0])}${down("hill", [0, "#3a5a78"], [1, "#16263f"])}${down("haze", [0, "#ffb46a", 0], [1, "#ffb46a", 0.5])}</defs>`,
    `<rect y="${-margin}" width="750" height="${height}" fill="url(#sky)"/>`,
    stars(),
    rays(),
    circle(375, 610, 330, "url(#sun)"),
    path(mountains, "#4a4f8c", 'opacity=".8"'),
    city(),
    `<rect y="560" width="750" height="260" fill="url(#haze)"/>`,
    path("M0 770 Q150 722 375 744 T750 754 V1430 H0z", "url(#hill)"),
    pines(),
  ].join("");

/**
 * The functions above read these constants although they are declared further down. That works
 * because the functions run after the module has loaded; a call during loading would fail.
 */
const height = 1520;
/** The additional sky for tall phones. */
const margin = 93;

/** The edge of the rock below the heroes. */
const ledge = "M-10 880 Q90 838 190 852 Q300 816 400 832 Q560 824 640 856 Q700 848 760 868";

/**
 * Only the gradient. It is calculated once while the module loads, and eveningCity() puts it into
 * its definitions.
 */
const sky = down(
  "sky",
  [0, "#0e1736"],
  [0.22, "#27346f"],
  [0.4, "#6a56a0"],
  [0.5, "#e8836a"],
  [0.57, "#ffc27a"],
  [1, "#ffc27a"],
);

/** Stars with equal distances: each is a fixed share of the sky further to the right and down. */
function stars(): string {
  return Array.from({ length: 60 }, (_, index) => {
    // The remainder keeps each value below 1, so the steps wrap around at the right and lower
    // edges. Star 1 has the shares 0.7549 and 0.5698 and lands at x 566, y 220; star 2 wraps to
    // 0.5098 and 0.1396.
    const [x, y] = [(index * 0.7549) % 1, (index * 0.5698) % 1];
    // Stars fade towards the horizon, from 0.9 at the top to about 0.1 at the lower end.
    const light = (0.9 - y * 0.8).toFixed(2);
    return circle(
      Math.round(x * 750),
      Math.round(y * 550) - margin,
      index % 6 ? 1.5 : 2.6,
      "#fff",
      `opacity="${light}"`,
    );
  }).join("");
}

function rays(): string {
  // A beam is 12 wide at the sun and widens over a length of 900. It turns around the same point
  // as the middle of the sun, which is drawn later and covers the narrow ends.
  const beam = (turn: number, width: number) =>
    at(375, 610, path(`M-6 0 L${-width} -900 H${width} L6 0z`, "#ffd9a0", 'opacity=".09"'), 1, turn);
  return [-68, -44, -20, 6, 30, 56, 78].map((turn, index) => beam(turn, index % 2 ? 46 : 72)).join("");
}

const mountains =
  "M0 690 L70 590 L130 640 L220 520 L300 630 L360 580 L430 650 L540 500 L620 620 L680 560 L750 650 V860 H0z";

/** Towers, from the farthest to the keep in the middle. */
function city(): string {
  const tower = (x: number, top: number, width: number, wall: string, roof: string) => {
    const half = width / 2;
    // One row for every 34 units above y 770. The keep starts at 516, so 254 / 34 gives 7 rows.
    // The wall drawn after the towers hides those that reach too low.
    const windows = Array.from({ length: Math.floor((770 - top) / 34) }, (_, row) =>
      [-0.26, 0.14]
        .map((side) => {
          // A fixed pattern in place of chance. Steps of 3 meet a multiple of 4 in every fourth
          // row, so one window in four of a column is dark. For the keep, the left column starts
          // with 372, so rows 0 and 4 are dark.
          const lit = (row * 3 + Math.round(x + side * 10)) % 4 !== 0;
          return lit
            ? `<rect x="${(x + side * width).toFixed(1)}" y="${top + 18 + row * 34}" width="${(width * 0.14).toFixed(1)}" height="13" rx="2" fill="#ffe08a"/>`
            : "";
        })
        .join(""),
    ).join("");
    return [
      `<rect x="${x - half}" y="${top}" width="${width}" height="${820 - top}" fill="${wall}"/>`,
      path(`M${x - half} ${top} h${half * 0.7} V820 h${-half * 0.7}z`, "#fff", 'opacity=".1"'),
      windows,
      path(`M${x - half - 7} ${top + 2} L${x} ${top - width * 1.05} L${x + half + 7} ${top + 2}z`, roof),
      path(`M${x - half - 7} ${top + 2} L${x} ${top - width * 1.05} V${top + 2}z`, "#fff", 'opacity=".16"'),
    ].join("");
  };
  const flag = (x: number, y: number, color: string) =>
    stroke(`M${x} ${y} v-46`, "#e9eefb", 3.5) +
    path(`M${x + 2} ${y - 46} q18 -9 34 2 q-8 9 0 20 q-16 -9 -34 2z`, color);
  // Towers come from the outside in, and the wall covers their feet. The y of a flag is set by
  // hand a little below the tip of its roof: the keep ends at 516 - 104 * 1.05, about 407, and its
  // flag starts at 410. Whoever changes a tower has to move its flag too.
  return [
    tower(96, 655, 52, "#5a5c9a", "#b8567a"),
    tower(654, 660, 54, "#5a5c9a", "#4f7fd0"),
    tower(172, 622, 60, "#4d5590", "#d9614f"),
    tower(582, 616, 62, "#4d5590", "#3f9a86"),
    tower(258, 584, 66, "#454e86", "#4f7fd0"),
    tower(494, 580, 66, "#454e86", "#d9614f"),
    tower(375, 516, 104, "#3d467c", "#e8a23a"),
    `<rect x="60" y="716" width="630" height="110" fill="#39426f"/>`,
    Array.from(
      { length: 16 },
      (_, index) => `<rect x="${62 + index * 40}" y="702" width="24" height="18" fill="#39426f"/>`,
    ).join(""),
    path("M345 826 V770 q0 -30 30 -30 q30 0 30 30 V826z", "#ffd98a"),
    flag(375, 410, "#ff5a4e"),
    flag(258, 518, "#ffd36a"),
    flag(494, 514, "#ffd36a"),
  ].join("");
}

function pines(): string {
  // Drawn around its own foot, so that a single string serves for all four trees. The second path
  // lightens the left half.
  const pine =
    path("M0 -64 L26 -16 H-26z M0 -40 L32 10 H-32z", "#1f4a50") +
    path("M0 -64 V10 H-32 L-14 -16 H-26z", "#fff", 'opacity=".07"');
  const places = [
    [36, 812, 1.2],
    [108, 786, 0.9],
    [714, 816, 1.2],
    [646, 790, 0.9],
  ] as const;
  return places.map(([x, y, size]) => at(x, y, pine, size)).join("");
}

interface Member {
  hero: number;
  /**
   * The point between the feet, where the shadow lies, in stage coordinates.
   */
  x: number;
  y: number;
  size: number;
  /** Whether the hero looks to the left. */
  back?: boolean;
  /**
   * Given only for heroes that shouldn't use the usual pose. It is handed on to the figure as it
   * is.
   */
  stance?: Partial<Stance>;
}

/** From the farthest hero to the nearest. They stand back to back. */
const squad: Member[] = [
  { hero: 60101, x: 246, y: 826, size: 1.1, back: true, stance: { arm: 40, reach: 0.75, blade: -58 } },
  { hero: 50404, x: 510, y: 832, size: 1.1 },
  { hero: 20403, x: 178, y: 902, size: 1.24, back: true },
  { hero: 10401, x: 584, y: 902, size: 1.24, stance: { arm: 46, reach: 0.75, blade: -62 } },
  { hero: 40511, x: 298, y: 922, size: 1.34, back: true },
  {
    hero: 30302,
    x: 424,
    y: 936,
    size: 1.5,
    stance: { arm: 208, reach: 1, blade: -74, farArm: 52, farReach: 0.6, foot: -24, farFoot: 22 },
  },
];

/**
 * Draws a member around the point 0, 0 and then moves it into place. A negative horizontal scale
 * mirrors a hero who looks to the left, and the shadow is symmetrical, so it doesn't change. The
 * camp is the first digit of the number, as 60101 gives 6.
 */
function hero({ hero, x, y, size, back, stance }: Member): string {
  const shadow = `<ellipse cx="0" cy="2" rx="52" ry="11" fill="#050a18" opacity=".5"/>`;
  const figure = standing(heroLook(hero, Math.floor(hero / 10_000) as Camp), stance);
  return `<g transform="translate(${x} ${y}) scale(${back ? -size : size} ${size})">${shadow}${figure}</g>`;
}
