/*
 * Composes the pictures of four holds from shared building parts and a few local ones such as
 * tents, stakes and sandbags. `draw` maps a picture number to a function that returns the marks,
 * and `warHold` passes those marks to `house`, which makes the picture. Within an entry the order
 * of the parts is the order of painting, so what stands in front comes last.
 */
import { darker, gold, lighter } from "./colors.ts";
import {
  block,
  cone,
  door,
  flag,
  floor,
  house,
  middle,
  roof,
  steel,
  stone,
  tower,
  windows,
  wood,
} from "./houses.ts";
import { at, circle, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The holds of the guild war, from power plants to fortresses. */

const sandbags = (x: number, y: number, count: number) =>
  Array.from({ length: count }, (_, index) => {
    // Bags are 24 wide but only 20 apart, so that neighbours overlap by 4. The row sinks by 5 per
    // bag: four bags from 22, 186 end with one at 82, 201.
    const [left, top] = [x + index * 20, y + index * 5];
    return `<rect x="${left}" y="${top}" width="24" height="13" rx="6" fill="#c9ad78"/><rect x="${left}" y="${top + 7}" width="24" height="6" rx="3" fill="#9a8050"/>`;
  }).join("");

/**
 * The origin is the middle of the foot. The second shape repeats the right outline of the first in
 * a darker colour to make the tower look round.
 */
const cooler = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    `${path("M-34 0Q-18 -50 -26 -96H26Q18 -50 34 0Q0 16 -34 0z", "#d5d9e2")}${path("M8 5Q12 -50 6 -96H26Q18 -50 34 0Q22 6 8 5z", "#9aa3b5")}<ellipse cy="-96" rx="26" ry="9" fill="#6f7890"/>${path("M-29 -24Q0 -12 29 -24L31 -12Q0 2 -31 -12z", "#d65a4a")}`,
    size,
  );

const tent = (x: number, y: number, size: number, color: string) =>
  at(
    x,
    y,
    `${path("M-52 -16L0 0L-16 -62z", lighter(color, 0.18))}${path("M46 -18L0 0L-16 -62L20 -70z", darker(color, 0.2))}${path("M-34 -10.5L-16 -5L-16 -40z", "#2a2620")}`,
    size,
  );

/**
 * A stake is 12 wide and 43 high with its point. The darker second shape covers the right half.
 */
const stake = (x: number, y: number) =>
  path(`M${x} ${y}v-34l6 -9l6 9v34z`, wood) + path(`M${x + 6} ${y}v-43l6 9v34z`, darker(wood, 0.25));
/**
 * A step of 13 leaves a gap of 1 between stakes. `slope` moves each foot up or down: 7 stakes from
 * 168 with slope -4 end at 144, so the fence climbs to the right.
 */
const palisade = (from: number, y: number, count: number, slope: number) =>
  Array.from({ length: count }, (_, index) => stake(from + index * 13, y + index * slope)).join("");

/**
 * The entries are functions because `gate` is a constant declared further down. They run when a
 * hold is requested, after the whole module has been evaluated; building the texts right here
 * would reach `gate` too early.
 */
const draw: Readonly<Record<number, () => string>> = {
  /** A power plant behind sandbags. */
  1: () =>
    `${cooler(84, 172, 1.12)}${cooler(146, 180, 0.9)}${block(150, floor, 52, 40, steel)}${windows(150, 190, 52, 1, 2, 12)}${at(84, 152, path("M6 -22L-14 6H-2L-6 24L14 -4H2z", gold.light))}${sandbags(22, 186, 4)}`,
  /** A barracks: tents around a watchtower. */
  2: () =>
    `${palisade(24, 168, 7, -4)}${palisade(134, 146, 6, 4)}${block(middle, 160, 24, 70, wood)}${windows(middle, 108, 24, 1, 1, 14)}${roof(middle, 96, 34, 30, "#7d5a3a")}${flag(middle, 62, "#ff8a4a", 40)}${tent(74, 196, 1.2, "#98a85e")}${tent(178, 198, 1.25, "#d0a458")}${sandbags(92, 194, 3)}`,
  /** A base: bunkers around a radar. */
  3: () =>
    `${block(middle, floor, 96, 34, "#7f8a78")}${windows(middle, 196, 96, 1, 4, 9)}${block(84, 166, 40, 36, "#97a18d")}${block(162, 164, 34, 58, steel)}${windows(162, 142, 34, 2, 1, 11)}${door(middle, floor, 70, "#2c342c")}${stroke("M84 122V98", "#3a4656", 7)}${at(84, 88, `${path("M-42 -20Q-6 26 40 6Q22 -34 -42 -20z", "#dfe6f0")}${path("M-42 -20Q-6 26 40 6Q4 6 -42 -20z", "#93a0b6")}${stroke("M4 -6L22 -34", "#ff8a4a", 5)}${circle(23, -36, 6, "#ff5a4e")}`)}${stroke("M178 104V66M166 76H190", "#e6ecf8", 4)}`,
  /** A fortress. */
  4: () =>
    `${tower(40, 178, 24, 82, stone)}${tower(200, 178, 24, 82, darker(stone, 0.1))}${cone(40, 98, 30, 44, "#b8452f")}${cone(200, 98, 30, 44, "#96341f")}${block(middle, floor, 82, 64, lighter(stone, 0.06))}${battlements(middle, floor - 64, 82)}${block(middle, 150, 48, 62, lighter(stone, 0.14))}${windows(middle, 118, 48, 1, 2, 18)}${roof(middle, 92, 60, 52, "#d65a3a")}${gate()}${circle(middle, 156, 17, "#96341f")}${circle(middle, 156, 17, "none", `stroke="${gold.edge}" stroke-width="3"`)}${path(starPath(middle, 156, 11), gold.light)}`,
};

/** Battlements along the two visible walls. */
function battlements(x: number, y: number, half: number): string {
  const teeth = [0.12, 0.36, 0.6, 0.84].flatMap((share) =>
    [-1, 1].map((side) => {
      // The teeth get higher towards the outside, along the slanting top of the walls. With `half`
      // 82 and share 0.84, the tooth is centred about 69 beside `x` and its top lies about 30
      // above `y`. Subtracting 7 centres its width of 14.
      const [left, top] = [x + side * half * share - 7, y - half * share * 0.26 - 12];
      return `<rect x="${left.toFixed(0)}" y="${top.toFixed(0)}" width="14" height="15" fill="${side < 0 ? lighter(stone, 0.2) : darker(stone, 0.18)}"/>`;
    }),
  );
  return teeth.join("");
}

/**
 * The coordinates are fixed and not taken from `middle` or `floor`, so the gate has to be adjusted
 * by hand if the front block of the fortress moves.
 */
const gate = () =>
  `${path("M98 208V186Q120 166 142 186V208L120 214z", "#3a2a20")}${stroke("M108 210V182M120 212V176M132 210V182M99 194H141", "#8a6a48", 3)}`;

/**
 * A number without an entry in `draw` throws, as there is no fallback picture. `holdPictures`
 * lists the valid numbers.
 */
export const warHold = (picture: number): Picture => house(draw[picture]!());
/**
 * Object keys are strings, hence the conversion. Whole-number keys come in ascending order, so
 * this gives 1, 2, 3, 4, and a new entry in `draw` appears here by itself.
 */
export const holdPictures = Object.keys(draw).map(Number);
