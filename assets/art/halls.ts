/*
 * Draws the background of a place as SVG markup from a name, a colour and a seed. `hall` makes a
 * number generator from the seed and passes it to the drawing as `next`; drawings with a fixed
 * shape ignore it. Each call of `next` uses up a number, so an extra call or another order changes
 * the shapes that follow. `boards` and `standing` don't draw themselves but return drawings for
 * the table.
 */
import { at, circle, path, stroke } from "./marks.ts";
import { chance, type Range, ranges, starsOf } from "./scenes.ts";

/** The insides of places, as flat shapes in one colour on 640 × 1330. Lists and panels cover the middle. */

const width = 640;
/**
 * Many drawings write 640 and 1330 directly in their paths, so changing these constants alone
 * doesn't resize them.
 */
const height = 1330;

type Draw = (color: string, next: () => number) => string;

const rows = (count: number, one: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => one(index)).join("");

/** Draws the left half, and the right one as its mirror image. */
const bothSides = (marks: string) => marks + `<g transform="translate(${width} 0) scale(-1 1)">${marks}</g>`;

/** Shelves from wall to wall. `thing` gets the position of an object, and returns its shape and width. */
function boards(thing: (x: number, y: number, next: () => number) => readonly [shape: string, wide: number]) {
  // Seven boards, the lowest at 232 + 6 × 176 = 1288, so its lower edge at 1302 is still inside
  // the picture.
  return (color: string, next: () => number) =>
    rows(7, (row) => {
      const y = 232 + row * 176;
      let things = "";
      // The last object may begin just before 600 and run past the right edge, so the row doesn't
      // end in a gap. The loop relies on `thing` returning a positive width.
      for (let x = 18 + next() * 20; x < width - 40;) {
        const [shape, wide] = thing(Math.round(x), y, next);
        things += shape;
        // The usual gap is 4; about one in five is 38, which breaks up the row.
        x += wide + 4 + (next() > 0.8 ? 34 : 0);
      }
      return path(things, color, 'opacity=".62"') + path(`M0 ${y}H${width}V${y + 14}H0z`, color);
    });
}

/**
 * The distant row stands 90 higher and is a quarter larger, for the city 560 × 1.25 = 700. It is
 * drawn first and paler. The second call takes new numbers, so the near row isn't a copy of it.
 */
const standing =
  (range: Range, base: number, size: number): Draw =>
  (color, next) =>
    `<g opacity=".55">${ranges[range](next, base - 90, size * 1.25, color)}</g>${ranges[range](next, base, size, color)}` +
    path(`M0 ${base}H${width}V${height}H0z`, color);

const gear = (x: number, y: number, size: number, color: string) => {
  // Twelve teeth at 30 degrees make the full turn. They begin at 58, just where the ring ends:
  // radius 46 plus half of its stroke of 24. The ring's arc stops 0.1 beside its start, because an
  // arc that ends exactly where it began isn't drawn.
  const teeth = rows(12, (tooth) => at(0, 0, path("M-9 -58 L-6 -72 H6 L9 -58z", color), 1, tooth * 30));
  return at(
    x,
    y,
    `${teeth}${stroke("M0 -46 a46 46 0 1 0 .1 0z", color, 24)}${circle(0, 0, 14, color)}`,
    size,
  );
};

const banner = (x: number, long: number, color: string) =>
  path(`M${x} 0 H${x + 84} V${long} L${x + 42} ${long - 34} L${x} ${long}z`, color) +
  path(
    `M${x + 12} 0 H${x + 18} V${long - 30} H${x + 12}z M${x + 66} 0 H${x + 72} V${long - 30} H${x + 66}z`,
    "#fff",
    'opacity=".25"',
  );

const lamp = (x: number, y: number, color: string) =>
  stroke(`M${x} 0V${y}`, color, 4) +
  path(`M${x - 26} ${y + 30} Q${x - 22} ${y} ${x} ${y} Q${x + 22} ${y} ${x + 26} ${y + 30}z`, color);

export const halls = {
  shelves: boards((x, y, next) => {
    // Takes the width first, then the height; the test below takes a third number and makes a
    // little under half of the objects boxes, the others jars.
    const [wide, high] = [34 + next() * 46, 36 + next() * 62].map(Math.round) as [number, number];
    if (next() > 0.55) return [`M${x} ${y}v${-high}h${wide}v${high}z`, wide];
    return [
      `M${x + wide * 0.3} ${y}q${-wide * 0.5} ${-high * 0.8} 0 ${-high}h${wide * 0.4}q${wide * 0.5} ${high * 0.2} 0 ${high}z`,
      wide,
    ];
  }),
  books: boards((x, y, next) => {
    const [wide, high] = [12 + next() * 16, 74 + next() * 40].map(Math.round) as [number, number];
    return [`M${x} ${y}v${-high}h${wide}v${high}z`, wide];
  }),
  banners: (color) =>
    bothSides(banner(96, 250, color) + banner(216, 196, color)) +
    bothSides(path("M0 0 H56 V70 H44 V1110 H64 V1330 H0z", color)),
  // The outline and the arches run in the same direction, so without the even-odd rule the
  // openings would be filled as well.
  arches: (color) =>
    path(
      `M0 0H640V1330H0z${rows(3, (index) => {
        const x = 26 + index * 204;
        return `M${x} 1090V330Q${x} 200 ${x + 90} 170Q${x + 180} 200 ${x + 180} 330V1090z`;
      })}`,
      color,
      'fill-rule="evenodd"',
    ),
  cave: (color, next) =>
    path(
      rows(9, (index) => {
        // One length serves both spikes: 100 hangs down to 100 and rises from the floor to 1180 -
        // 60 = 1120. The spikes are 92 wide but 76 apart, so they overlap and leave no gap along
        // the edges.
        const [x, long] = [index * 76 - 20, Math.round(90 + next() * 170)];
        return `M${x} 0H${x + 92}L${x + 50} ${long}z M${x + 10} 1330L${x + 44} ${1180 - long * 0.6}L${x + 98} 1330z`;
      }),
      color,
    ) + bothSides(path("M0 0 Q70 200 34 420 Q64 640 22 860 Q60 1100 0 1330z", color)),
  tents: (color) =>
    bothSides(
      path("M-60 1040 L70 760 L190 1040z", color) +
        stroke("M70 760V690", color, 6) +
        path("M70 690 L120 706 L70 724z", color),
    ) + path("M180 1040 L320 800 L460 1040z M0 1036H640V1330H0z", color),
  market: (color) =>
    path(
      rows(8, (index) => `M${index * 80} 0h40v128a20 20 0 0 1 -40 0z`),
      color,
    ) +
    path(
      rows(8, (index) => `M${index * 80 + 40} 0h40v128a20 20 0 0 1 -40 0z`),
      color,
      'opacity=".45"',
    ) +
    bothSides(path("M0 1000 H86 V1086 H0z M20 914 H96 V996 H20z M96 1030 H150 V1086 H96z", color)) +
    path("M0 1090H640V1330H0z", color) +
    lamp(150, 236, color) +
    lamp(490, 236, color),
  machines: (color) =>
    gear(66, 250, 1.5, color) +
    gear(592, 420, 1.9, color) +
    gear(36, 900, 2, color) +
    gear(560, 1010, 1.4, color) +
    stroke(
      "M150 0V120Q150 150 180 150H640 M0 620H90Q120 620 120 650V800 M640 700H540Q510 700 510 730V860",
      color,
      22,
    ),
  // The middle sinks faster than the ends, by 62 against 44 per row, so lower rows curve more. The
  // opacity falls from 0.9 to 0.3.
  stands: (color) =>
    rows(6, (index) =>
      stroke(
        `M-60 ${330 + index * 44}Q320 ${520 + index * 62} 700 ${330 + index * 44}`,
        color,
        20,
        `opacity="${0.9 - index * 0.12}"`,
      ),
    ) +
    bothSides(
      stroke("M60 330V170 M190 388V228", color, 7) +
        path("M60 170 L118 190 L60 212z M190 228 L248 248 L190 270z", color),
    ) +
    path("M0 1060Q320 980 640 1060V1330H0z", color),
  // Each call takes new numbers, so the three fields of stars differ.
  stars: (color, next) =>
    starsOf(next) +
    at(0, 420, starsOf(next)) +
    at(0, 800, starsOf(next)) +
    circle(560, 250, 120, color) +
    stroke("M400 320 Q560 330 720 190", color, 12) +
    circle(60, 980, 190, color, 'opacity=".7"') +
    circle(210, 180, 30, color),
  tavern: (color) =>
    path("M0 96H640V130H0z M0 470H640V494H0z", color) +
    bothSides(path("M60 130H90V1330H60z M90 130 L180 130 L90 220z", color)) +
    lamp(210, 230, color) +
    lamp(430, 230, color) +
    path("M0 1040H640V1330H0z", color),
  screens: (color) =>
    [60, 250, 440]
      .map((x) => stroke(`M${x} 170h140v100h-140z M${x + 16} 240l26 -30l30 20l34 -36`, color, 7))
      .join("") +
    [170, 240, 310]
      .map((radius) =>
        stroke(`M320 ${640 - radius}a${radius} ${radius} 0 1 0 .1 0z`, color, 5, 'stroke-dasharray="60 22"'),
      )
      .join("") +
    path("M0 1080H640V1330H0z", color),
  city: standing("towers", 1000, 560),
  forest: standing("pines", 1010, 520),
  mountains: standing("peaks", 980, 480),
  ruins: standing("pillars", 1010, 460),
  crystals: standing("shards", 1020, 520),
} satisfies Record<string, Draw>;

export type Hall = keyof typeof halls;

export const hall = (name: Hall, color: string, seed: number) => halls[name](color, chance(seed));
