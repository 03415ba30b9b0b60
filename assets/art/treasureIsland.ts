/*
 * Draws one vertically repeating piece of an island, and on their own the things that stand on or
 * beside it: platforms, plants and other objects, and a cloud's shadow. For the ground, two wavy
 * shore lines become nested land outlines, each with its own inset, painted from the widest to the
 * narrowest. The random details all draw from a single `next`, so the order of those calls is part
 * of the picture. Pictures leave as SVG text together with their width and height.
 */
import { darker, gold, lighter, mix } from "./colors.ts";
import { across, around, at, circle, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance } from "./scenes.ts";

/** The island of the treasure board. It is an endless strip of meadow and beach in a warm sea. */

/** A piece of the island. Its upper and lower edges fit together. The sea is at the sides. */
const [width, height] = [1188, 2307];

const sea = ["#1f9fc9", "#3cc3d6", "#8fe6dc"] as const;
const sand = "#f6dea6";
const meadow = "#8ecb6b";

const samples = 24;

/** The distance of the shore from the side, from top to bottom. It ends as it starts. */
function shore(next: () => number, distance: number, swing: number): number[] {
  // The two phases take exactly two draws per shore, so the second shore gets different ones and
  // doesn't mirror the first.
  const [first, second] = [next(), next()].map((phase) => phase * Math.PI * 2);
  return Array.from({ length: samples + 1 }, (_, index) => {
    const turn = (index / samples) * Math.PI * 2;
    // Whole numbers of waves (3 and 7) fit into one turn, which makes the last sample equal the
    // first. The weights 0.6 and 0.4 add up to 1, so with distance 280 and swing 56 the shore
    // stays between 224 and 336.
    return distance + swing * (0.6 * Math.sin(3 * turn + first!) + 0.4 * Math.sin(7 * turn + second!));
  });
}

/** The land between two shores. `inset` makes it narrower on both sides. */
function land(left: readonly number[], right: readonly number[], inset: number): string {
  const step = height / samples;
  const line = (points: readonly (readonly [number, number])[]) =>
    points
      .slice(1)
      .map(([x, y], index) => {
        // `slice(1)` shifts the indexes by one, so `points[index]` is the point before the current
        // one. Both control points lie at half height, straight below and above their ends. The
        // curve thus leaves and enters each point vertically and has no kink there, nor at the
        // seam between two pieces.
        const [fromX, fromY] = points[index]!;
        const half = (fromY + y) / 2;
        return `C${fromX.toFixed(0)} ${half.toFixed(0)} ${x.toFixed(0)} ${half.toFixed(0)} ${x.toFixed(0)} ${y.toFixed(0)}`;
      })
      .join("");
  const west = left.map((x, index) => [x + inset, index * step] as const);
  // The outline goes down the west side and back up the east side, hence the reversal. After it
  // `east[0]` is the bottom point, whose x equals that of the top because a shore ends as it
  // starts.
  const east = right.map((x, index) => [width - x - inset, index * step] as const).toReversed();
  // Reaches beyond both ends, so that no sea is visible between two pieces.
  const [from, to] = [west[0]![0].toFixed(0), east[0]![0].toFixed(0)];
  return `M${from} -9V0${line(west)}V${height + 9}H${to}V${height}${line(east)}V-9z`;
}

/** Spots of another colour, which continue in the next piece. */
function spots(
  next: () => number,
  count: number,
  size: number,
  [from, to]: readonly [number, number],
  color: string,
  alpha: number,
): string {
  // A spot takes four draws, for x, y, width and height, whatever its position. Changing `count`
  // or adding a draw shifts the numbers for everything drawn later from the same `next`.
  return Array.from({ length: count }, () => {
    const [x, y] = [from + (to - from) * next(), height * next()];
    const [wide, high] = [size * (0.6 + next()), size * (0.35 + 0.4 * next())];
    // A spot that crosses the upper or lower edge needs a copy at the other end. With y = 10 and a
    // half height of 30, the copies at 10 and 2317 stay, since 2317 is below 2307 + 30, and the
    // one at -2297 is dropped.
    return [y - height, y, y + height]
      .filter((place) => place > -high && place < height + high)
      .map(
        (place) =>
          `<ellipse cx="${x.toFixed(0)}" cy="${place.toFixed(0)}" rx="${wide.toFixed(0)}" ry="${high.toFixed(0)}" fill="${color}" opacity="${alpha}"/>`,
      )
      .join("");
  }).join("");
}

/**
 * The `t` command mirrors the control point of the first half, so a crest is followed by an equal
 * trough. Together they span `wide`.
 */
const ripple = (x: number, y: number, wide: number) =>
  `M${x.toFixed(0)} ${y.toFixed(0)}q${wide / 4} -7 ${wide / 2} 0t${wide / 2} 0`;

export function islandGround(): Picture {
  // All random parts share this one sequence: shores, waves, pebbles, then the grass from top to
  // bottom. Moving one of these statements changes the parts after it.
  const next = chance(160);
  const [left, right] = [shore(next, 280, 56), shore(next, 280, 56)];
  const inland = [400, width - 400] as const;
  const waves = Array.from({ length: 110 }, (_, index) => {
    const x = next() * 130;
    // Odd ripples go to the left side and even ones to the right. The right ones start between 998
    // and 1128 and are less than 58 wide, so they end before the edge at 1188. The margin of 20
    // above and below keeps them off the seam, as they have no wrapped copy.
    return ripple(index % 2 ? x : width - 60 - x, 20 + next() * (height - 40), 34 + next() * 24);
  }).join("");
  const flowers = (color: string) =>
    spots(next, 60, 5, inland, color, 0.9) + spots(next, 26, 8, inland, color, 0.5);
  const deep = [0, sea[0]] as const;
  // The marks are scattered over a plain rectangle, so the land outline has to cut them off at the
  // wavy edge. The ids must differ within the picture, because `url(#…)` finds the clip by its id.
  const within = (id: string, inset: number, marks: string) =>
    `<clipPath id="${id}">${path(land(left, right, inset), "#000")}</clipPath><g clip-path="url(#${id})">${marks}</g>`;
  const pebbles = spots(next, 170, 20, [180, width - 180], "#e3bd7c", 0.4);
  const grass = [
    spots(next, 34, 120, inland, lighter(meadow, 0.22), 0.35),
    spots(next, 30, 90, inland, darker(meadow, 0.16), 0.28),
    spots(next, 12, 62, inland, sand, 0.55),
    flowers("#fff6d2"),
    flowers("#ff9fb8"),
  ].join("");
  // Later shapes cover earlier ones, so the insets grow from -70 to 95: two bands of shallow
  // water, foam, darker sand, sand, a dark rim of grass and the meadow. A wider outline placed
  // later would hide the narrower ones.
  const svg = `<defs>${across("s", deep, [0.16, sea[1]], [0.84, sea[1]], [1, sea[0]])}</defs><rect width="${width}" height="${height}" fill="url(#s)"/>
${path(land(left, right, -70), sea[2], 'opacity=".35"')}${path(land(left, right, -36), sea[2], 'opacity=".7"')}
${stroke(waves, "#d9fbf4", 5, 'opacity=".5"')}
${path(land(left, right, -9), "#ffffff", 'opacity=".85"')}${path(land(left, right, 0), mix(sand, "#c79a5e", 0.35))}${path(land(left, right, 16), sand)}${within("b", 18, pebbles)}
${path(land(left, right, 84), darker(meadow, 0.16))}${path(land(left, right, 95), meadow)}${within("m", 95, grass)}`;
  return { svg, width, height };
}

// The cells of the path

const [wide, high, top, edge] = [100, 106, 80, 20];

const woods = ["#f3d3a0", "#f8ddb0", "#efca92"] as const;

/** A platform of planks. There are three variants. */
export function platform(variant: 0 | 1 | 2): Picture {
  const wood = woods[variant];
  // The gaps end at `top`, the height of the planks. Variant 0 has gaps across, variant 1 has them
  // from top to bottom and variant 2 has both.
  const gaps = [`M6 30H94M6 54H94`, `M35 6V${top}M66 6V${top}`, `M6 42H94M40 6V42M64 42V${top}`][variant]!;
  const nails = [
    [15, 15],
    [85, 15],
    [15, 71],
    [85, 71],
  ]
    .map(([x, y]) => circle(x!, y!, 3.2, "#a8703c"))
    .join("");
  // The thickness comes from two shifted boards. The lower one ends at 20 + 80 = 100 and the upper
  // one at 3 + 81 = 84, so 16 units of the side stay visible. The shadow ends at 105, just within
  // the height of 106.
  const svg = `<rect x="1" y="12" width="98" height="93" rx="20" fill="#1d3a2c" opacity=".28"/>
<rect x="3" y="${edge}" width="94" height="${top}" rx="18" fill="#9a5f30"/><path d="M5 ${top + 4}Q8 ${top + edge - 3} 22 ${top + edge - 3}H78Q92 ${top + edge - 3} 95 ${top + 4}" fill="none" stroke="#7a4520" stroke-width="4" opacity=".6"/>
<rect x="3" y="3" width="94" height="${top + 1}" rx="18" fill="#c98a4e"/><rect x="6" y="5" width="88" height="${top - 5}" rx="15" fill="${wood}"/>
${stroke(gaps, "#cf9a5c", 3, 'opacity=".75"')}${stroke(`M20 10H80`, "#fff6df", 4, 'opacity=".8"')}${nails}`;
  return { svg, width: wide, height: high };
}

// Plants and objects beside the path

const box = (svg: string, width = 120, height = 120): Picture => ({ svg, width, height });
const shade = (x: number, y: number, radius: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${radius}" ry="${radius * 0.3}" fill="#173a2a" opacity=".26"/>`;

const parasol = `${shade(60, 108, 40)}${stroke("M62 108V40", "#f4ead2", 6)}${path("M8 56Q14 12 62 10Q110 12 114 56Q100 46 88 56Q76 46 62 56Q48 46 36 56Q22 46 8 56z", "#ff6b5a")}${path("M36 56Q36 24 62 10Q88 24 88 56Q76 46 62 56Q48 46 36 56z", "#fff4dc")}${path("M62 10Q110 12 114 56Q100 46 88 56Q88 24 62 10z", "#d94a44")}`;
/**
 * The origin is the middle of the foot, so `x` and `y` say where the barrel stands. Of the two in
 * `beside`, the right one is drawn later and stands 4 lower, which puts it in front.
 */
const barrel = (x: number, y: number) =>
  at(
    x,
    y,
    `${path("M-24 -46H24Q32 -22 24 0Q0 8 -24 0Q-32 -22 -24 -46z", "#b9743c")}${path("M6 -46H24Q32 -22 24 0Q16 3 6 4Q14 -20 6 -46z", "#8f5529")}<ellipse cy="-46" rx="24" ry="8" fill="#e0a566"/>${stroke("M-28 -32Q0 -24 28 -32M-28 -12Q0 -4 28 -12", "#6d7fa8", 5)}`,
  );
const starfish = at(
  60,
  92,
  `${path("M0 -26Q4 -9 25 -9Q10 2 16 21Q0 10 -16 21Q-10 2 -25 -9Q-4 -9 0 -26z", "#ff8a5c")}${[0, 72, 144, 216, 288].map((turn) => at(0, 0, circle(0, -12, 2.4, "#ffd9a8"), 1, turn)).join("")}`,
);
const reef = `<ellipse cx="60" cy="96" rx="54" ry="15" fill="#fff" opacity=".7"/>${path("M18 96L28 62L50 44L72 40L94 66L102 96Q60 106 18 96z", "#7f8fa6")}${path("M28 62L50 44L72 40L60 60L40 66z", "#b6c3d4")}${path("M72 40L94 66L102 96Q86 101 66 102L60 60z", "#5f6f88")}`;
const buoy = `<ellipse cx="60" cy="98" rx="36" ry="10" fill="#fff" opacity=".7"/>${path("M38 96L50 46H70L82 96Q60 104 38 96z", "#ff5a4e")}${path("M45 68H75L79 82H41z", "#fff6e6")}${path("M62 46H70L82 96Q74 99 66 100z", "#c93a34", 'opacity=".6"')}${circle(60, 38, 9, gold.light)}`;

export const beside = {
  parasol: box(parasol),
  barrels: box(`${shade(60, 108, 48)}${barrel(40, 100)}${barrel(84, 104)}`),
  starfish: box(starfish),
  reef: box(reef),
  buoy: box(buoy),
};

/** The shadow of a cloud that moves over the island. */
export const cloudShadow: Picture = {
  svg: `<defs>${around("c", [0.5, 0.5, 0.5], [0, "#0f4a3a", 0.2], [0.6, "#0f4a3a", 0.12], [1, "#0f3a4a", 0])}</defs><ellipse cx="180" cy="90" rx="180" ry="90" fill="url(#c)"/><ellipse cx="250" cy="110" rx="110" ry="66" fill="url(#c)"/>`,
  width: 360,
  height: 180,
};
