/*
 * Turns the table of holds into a map: it joins their feet with roads, bends the roads, lays the
 * river and places bridges where the two meet. This happens once when the module loads, and the
 * constants build on each other from top to bottom. `warLand` then paints these results and
 * scatters things where there is room, while `warGround` makes the plain tiles beneath. Roads and
 * river are also kept as sampled points, which serve to measure distances.
 */
import { legionWarStronghold } from "#assets/tables/legionWarStronghold.ts";
import { darker, lighter, mix } from "./colors.ts";
import { growth } from "./growth.ts";
import { at, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance } from "./scenes.ts";

/** The land of the guild war: dry hills and woods around a river, with roads between the holds. */

type Point = readonly [x: number, y: number];

/** The ground consists of two rows of four tiles. Both rows are the same. */
export const [tileWidth, tileHeight] = [610, 1030];
export const [width, height] = [4 * tileWidth, 2 * tileHeight];

/** The position of a hold's foot, relative to its position in the table. */
export const holdFoot: Point = [120, 126];

const earth = "#9a7d4e";
const grass = "#7b8a4c";

/** A tile of plain ground. Its lower edge fits the upper edge of the next row. */
export function warGround(column: number): Picture {
  // The same number for all columns is essential: each tile generates the blots of the whole row
  // and keeps those that touch it. With different sequences, a blot on a border would be cut off.
  const next = chance(77);
  const marks: string[] = [];
  const blot = (size: number, color: string, alpha: number) => {
    // The four draws happen before any test of visibility, so the sequence stays in step between
    // columns even where a blot is left out.
    const [x, y] = [next() * width, next() * tileHeight];
    const [wide, high] = [size * (0.8 + next()), size * (0.35 + 0.35 * next())];
    const left = x - column * tileWidth;
    // Copies one row width to either side and one tile height above and below close the seams. A
    // blot at x = 2430 with a half width of 200 shows in column 3 at 600, and in column 0 as the
    // copy at 2430 - 2440 = -10.
    for (const side of [left, left - width, left + width])
      for (const row of [y - tileHeight, y, y + tileHeight])
        if (side > -wide && side < tileWidth + wide && row > -high && row < tileHeight + high)
          marks.push(
            `<ellipse cx="${side.toFixed(0)}" cy="${row.toFixed(0)}" rx="${wide.toFixed(0)}" ry="${high.toFixed(0)}" fill="${color}" opacity="${alpha}"/>`,
          );
  };
  // Large blots come first and small ones last, so the fine specks stay visible on top.
  for (let count = 0; count < 26; count++) blot(240, count % 3 ? grass : lighter(earth, 0.12), 0.3);
  for (let count = 0; count < 40; count++)
    blot(90, count % 2 ? darker(earth, 0.16) : mix(grass, earth, 0.3), 0.32);
  for (let count = 0; count < 160; count++)
    blot(9, count % 3 ? darker(earth, 0.3) : lighter(grass, 0.25), 0.5);
  const svg = `<rect width="${tileWidth}" height="${tileHeight}" fill="${mix(earth, grass, 0.45)}"/>${marks.join("")}`;
  return { svg, width: tileWidth, height: tileHeight };
}

/**
 * The order of the table rows is kept, since `crossings` refers to holds by their place in this
 * list.
 */
const feet: Point[] = legionWarStronghold.rows.map(({ pointCoordinate: [x, y] }) => [
  x + holdFoot[0],
  y + holdFoot[1],
]);

const distance = ([x, y]: Point, [toX, toY]: Point) => Math.hypot(toX - x, toY - y);

/** The pairs of holds between which a road crosses the river. */
const crossings = [
  [5, 38],
  [7, 10],
  [32, 9],
] as const;

/** The roads from each hold to its nearest ones. Together they connect all holds. */
function roadsBetween(places: readonly Point[]): (readonly [Point, Point])[] {
  const roads: [Point, Point][] = [];
  const reached = [places[0]!];
  const left = places.slice(1);
  while (left.length) {
    // Picks the shortest link between a connected hold and one that is still left. Repeated until
    // none is left, this gives a network without loops, with one road fewer than there are holds.
    // On equal distances the earlier pair wins.
    const [, from, to] = reached
      .flatMap((from) => left.map((to) => [distance(from, to), from, to] as const))
      .reduce((best, road) => (road[0] < best[0] ? road : best));
    roads.push([from, to]);
    // `to` is the very object stored in `left`, so `indexOf` finds it by identity. The removal
    // shortens `left` by one per round, which ends the loop.
    reached.push(...left.splice(left.indexOf(to), 1));
  }
  // The numbers in `crossings` start at 1, so the pair 5, 38 means `places[4]` and `places[37]`.
  return [...roads, ...crossings.map(([from, to]) => [places[from - 1]!, places[to - 1]!] as const)];
}

/** A curve from one point to another, bent towards a third. All roads and the river consist of such curves. */
type Bend = readonly [from: Point, past: Point, to: Point];

const roads = roadsBetween(feet).map(([from, to], index): Bend => {
  // The side of the bend alternates from road to road. A first road from 0, 0 to 100, 0 gets its
  // control point at 50, -12, and the curve itself swings out by half of that, 6.
  const bend = (index % 2 ? 1 : -1) * 0.12;
  const past = [
    (from[0] + to[0]) / 2 - (to[1] - from[1]) * bend,
    (from[1] + to[1]) / 2 + (to[0] - from[0]) * bend,
  ] as const;
  return [from, past, to];
});

const between = ([x, y]: Point, [toX, toY]: Point, share = 0.5): Point => [
  x + (toX - x) * share,
  y + (toY - y) * share,
];

/** The river, which comes from the hills in the north and runs between the holds. */
const course: readonly Point[] = [
  [1150, -260],
  [1290, 40],
  [1170, 240],
  [1290, 430],
  [1360, 660],
  [1300, 900],
  [1210, 1130],
  [1290, 1340],
  [1390, 1520],
  [1270, 1730],
  [1170, 1930],
  [1330, 2320],
];
/**
 * The inner points of the course are control points, and the curves start and end midway between
 * them. Neighbouring curves therefore share a point and a direction, and the river has no corners.
 * The first runs from 1220, -110 past 1290, 40 to 1230, 140. Because of the `slice`,
 * `course[index]` is the point before `past`.
 */
const river = course
  .slice(1, -1)
  .map((past, index): Bend => [between(course[index]!, past), past, between(past, course[index + 2]!)]);

const line = (bends: readonly Bend[]) =>
  bends
    .map(([from, past, to]) => `M${from.map(Math.round)}Q${past.map(Math.round)} ${to.map(Math.round)}`)
    .join("");

const samples = 12;
/**
 * Interpolating twice with the same share gives the exact point on the quadratic curve. The 13
 * points include both ends.
 */
const alongBend = ([from, past, to]: Bend): Point[] =>
  Array.from({ length: samples + 1 }, (_, step) => {
    const share = step / samples;
    return between(between(from, past, share), between(past, to, share), share);
  });
const wet = river.flatMap(alongBend);
const dusty = roads.flatMap(alongBend);
/**
 * Measures to the nearest sample on the middle line of the river, not to its bank, which lies
 * about 44 further out.
 */
const fromWater = (place: Point) => Math.min(...wet.map((other) => distance(place, other)));

const bridge = `<rect x="-70" y="-23" width="140" height="50" rx="6" fill="#4a3426" opacity=".55"/><rect x="-68" y="-22" width="136" height="42" rx="5" fill="#a87a4a"/>${stroke("M-56 -20V18M-40 -20V18M-24 -20V18M-8 -20V18M8 -20V18M24 -20V18M40 -20V18M56 -20V18", "#7a5432", 3)}${stroke("M-68 -21H68M-68 20H68", "#d9b27a", 6)}`;

/** The bridges where roads cross the river. */
const bridges = roads.flatMap((road) => {
  // The two ends are left out because they are the holds themselves.
  const steps = alongBend(road).slice(1, -1);
  const nearest = steps.reduce((best, step) => (fromWater(step) < fromWater(best) ? step : best));
  // A road whose samples all stay more than 30 from the middle of the river gets no bridge, and
  // any other road gets exactly one.
  if (fromWater(nearest) > 30) return [];
  const [from, , to] = road;
  // The straight direction from hold to hold is enough, as the curve runs parallel to it at its
  // middle. From 0, 0 to 100, 100 this gives 45 degrees.
  const turn = (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;
  return at(Math.round(nearest[0]), Math.round(nearest[1]), bridge, 1, Math.round(turn));
});

const crater = `<ellipse rx="46" ry="20" fill="${darker(earth, 0.45)}" opacity=".7"/><ellipse cy="3" rx="36" ry="14" fill="${darker(earth, 0.62)}" opacity=".8"/>${stroke("M-44 -6Q0 -30 44 -6", lighter(earth, 0.25), 5, 'opacity=".7"')}`;
const ruin = `${path("M-46 0V-52L-30 -60V-34L-14 -40V0z", "#9a9382")}${path("M-14 0V-40L0 -22V0z", "#6f6a5e")}${path("M8 0V-30L22 -44L34 -36V0z", "#a8a190")}${path("M34 0V-36L44 -18V0z", "#787264")}${path("M-60 2h18l6 8h-30zM50 4h16l4 8h-24z", "#8a8474")}`;
const trench =
  stroke("M-70 10L-40 -8L-10 8L20 -10L50 6L80 -8", darker(earth, 0.5), 13, 'opacity=".65"') +
  stroke("M-70 3L-40 -15L-10 1L20 -17L50 -1L80 -15", lighter(earth, 0.2), 5, 'opacity=".8"');

/** Plants and stones on the land without holds and roads. */
function scattered(): string {
  const next = chance(601);
  const look = { color: "#5d7a48", haze: "#2a3a35", share: 0.1 };
  const things: (readonly [y: number, marks: string])[] = [];
  // A copy, because the places found below are added to it and `feet` must keep just the holds.
  const taken: Point[] = [...feet];
  // `room` applies to holds and things already placed, while roads and river have fixed margins.
  // The 96 from the middle of the river leaves its widest stroke, 52 to each side, uncovered by
  // the centres.
  const isFree = (place: Point, room: number) =>
    taken.every((other) => distance(place, other) > room) &&
    dusty.every((other) => distance(place, other) > 62) &&
    fromWater(place) > 96;
  const kinds: (readonly [room: number, count: number, draw: (x: number, y: number) => string])[] = [
    [175, 16, (x, y) => at(x, y, crater, 0.8 + next() * 0.6)],
    [160, 10, (x, y) => at(x, y, ruin, 0.8 + next() * 0.4)],
    [150, 9, (x, y) => at(x, y, trench, 0.8 + next() * 0.3)],
    [130, 60, (x, y) => grove(x, y)],
    [105, 70, (x, y) => growth(next() > 0.5 ? "bush" : "stones", x, y, 26 + 18 * next(), look, next() > 0.5)],
  ];
  const grove = (x: number, y: number): string =>
    Array.from({ length: 3 + Math.floor(next() * 3) }, (_, index) =>
      growth("pine", x + (index - 2) * 30 + 20 * next(), y + (index % 2) * 16, 62 + 26 * next(), look),
    ).join("");
  // Kinds that need the most room come first, while there is still space. The limit of 4000 tries
  // ends the search on crowded land, so `count` is a maximum and not a promise.
  for (const [room, count, draw] of kinds)
    for (let tries = 0, placed = 0; placed < count && tries < 4000; tries++) {
      const place: Point = [Math.round(next() * width), Math.round(next() * height)];
      if (!isFree(place, room)) continue;
      placed++;
      taken.push(place);
      things.push([place[1], draw(...place)]);
    }
  return things
    .sort(([one], [other]) => one - other)
    .map(([, marks]) => marks)
    .join("");
}

/** Everything on the ground. It is drawn above the tiles. */
export function warLand(): Picture {
  const sand = "#d9bd84";
  const worn = feet.map(
    ([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="104" ry="42" fill="${sand}" opacity=".55"/>`,
  );
  // One path text per network is stroked several times, from wide to narrow, which gives the banks
  // and edges without separate outlines.
  const [water, way] = [line(river), line(roads)];
  const svg = `${stroke(water, darker(grass, 0.3), 104, 'opacity=".5"')}${stroke(water, "#d8c48e", 88)}${stroke(water, "#3f8fa8", 72)}${stroke(water, "#62b4c6", 46)}${stroke(water, "#d5f2f6", 5, 'stroke-dasharray="46 90" opacity=".6"')}
${stroke(way, darker(earth, 0.4), 40, 'opacity=".4"')}${stroke(way, "#b99a63", 32)}${stroke(way, sand, 23)}${stroke(way, "#f0dcaa", 4, 'stroke-dasharray="2 26" opacity=".6"')}${bridges.join("")}${worn.join("")}
${scattered()}`;
  return { svg, width, height };
}
