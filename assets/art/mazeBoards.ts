/*
 * Collects the pictures for the pages beside the maze in one table, `mazeBoards`, built once when
 * the module loads. Stretchable frames carry a `slice`, while steps, signs, book covers and
 * counters have a fixed size. The counters reuse marks drawn for a grid of 96 × 96, partly taken
 * from `mazeEvents`, and shrink them to a third.
 */
import { bad, darker, gold, good, lighter, qualityColors } from "./colors.ts";
import { bomb, shovel } from "./items/gear.ts";
import { potion } from "./items/goods.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import { mazeEvents } from "./mazeEvents.ts";
import type { Picture, Pictures } from "./picture.ts";
import { type Sign, signs } from "./signs.ts";

/** The surfaces of the pages beside the maze: boards from the mine, and paper from old books. */

const edges = (size: number): Picture["slice"] => [size, size, size, size];

/** A board of dark wood, edged with worn brass. */
function board(): Picture {
  const svg = `<defs>${down("b", [0, "#6f4a28"], [1, "#472c15"])}</defs><rect x="1" y="4" width="70" height="67" rx="12" fill="#000" opacity=".4"/>
    <rect x="2" y="2" width="68" height="65" rx="11" fill="url(#b)" stroke="#c08f4e" stroke-width="2.5"/>${stroke("M16 6H56", "#fff", 1.5, 'opacity=".2"')}`;
  // The bottom edge is 22 and not 18, because it holds the shadow below the board as well as the
  // rounded corners. Corners that reached past these edges would be distorted when the board is
  // stretched.
  return { svg, width: 72, height: 72, slice: [18, 18, 18, 22] };
}

/** A hollow in the rock for the content of a board. */
function hollow(): Picture {
  const svg = `<rect x="1" y="1" width="46" height="46" rx="12" fill="#1c1009" fill-opacity=".68" stroke="#7a5630" stroke-width="2"/>`;
  return { svg, width: 48, height: 48, slice: edges(16) };
}

/** A page of an old book. */
function page(line: string, width: number): Picture {
  // A stroke lies half outside its shape, so the sheet is inset by half the line width. With a
  // width of 5 it starts at 2.5 and measures 59 × 55, which makes the outer size 64 × 60, the same
  // as with a width of 2. Thus `page` and `pageReady` can replace each other without a shift.
  const svg = `<defs>${down("p", [0, "#fbeccb"], [1, "#e6c994"])}</defs><rect x="1" y="4" width="62" height="59" rx="10" fill="#000" opacity=".4"/>
    <rect x="${width / 2}" y="${width / 2}" width="${64 - width}" height="${60 - width}" rx="9" fill="url(#p)" stroke="${line}" stroke-width="${width}"/>`;
  return { svg, width: 64, height: 64, slice: [16, 16, 16, 20] };
}

/**
 * The border is a larger shape behind a smaller one, not a stroke, so nothing reaches beyond 58 ×
 * 36.
 */
const node = (edge: string, fill: string): Picture => ({
  svg: path("M8 0H50L58 18L50 36H8L0 18z", edge) + path("M9 2.5H49L55.5 18L49 33.5H9L2.5 18z", fill),
  width: 58,
  height: 36,
});

const badge: Picture = {
  svg: `${path("M48 3L84 18V50Q82 80 48 93Q14 80 12 50V18z", gold.dark)}${path("M48 11L77 23V50Q75 73 48 84Q21 73 19 50V23z", "#8a4a1c")}${path("M48 11L77 23V50Q75 73 48 84z", "#6a3412")}`,
  width: 96,
  height: 96,
};

/**
 * The last stop is fully transparent and lies on the rim of the circle, so the glow has no visible
 * edge.
 */
const round: Picture = {
  svg: `<defs>${around("r", [0.5, 0.5, 0.5], [0, "#fffdf2", 0.95], [0.7, "#f6dca0", 0.8], [1, "#d9a85c", 0])}</defs>${circle(70, 70, 70, "url(#r)")}`,
  width: 140,
  height: 140,
};

/** The signs for right and wrong answers. */
const verdict = (color: string, sign: Sign): Picture => ({
  svg: `${circle(65, 67, 60, "#000", 'opacity=".35"')}${circle(65, 63, 60, darker(color, 0.35))}${circle(65, 63, 52, color)}${at(17, 15, stroke(signs[sign], "#fff", 7), 2)}`,
  width: 130,
  height: 130,
});

/** The cover of a book, in the colour of its finds. */
function cover(color: string, sign: Sign): Picture {
  // The layers are the cover, its darker spine and the pale pages at the bottom, then the frame
  // and the sign. The scale of 0.75 also thins the line of the sign, from 5 to 3.75.
  const svg = `${path("M16 12q0 -8 9 -8H78V76H25q-9 0 -9 8z", color)}${path("M16 12q0 -8 9 -8H30V76H25q-9 0 -9 8z", darker(color, 0.35))}${path("M16 84q0 -8 9 -8H78V84H25q-6 0 -9 0z", "#fbeccb")}
    ${stroke("M36 12H70V68H36z", lighter(color, 0.45), 2.5)}${at(35, 22, stroke(signs[sign], gold.edge, 5), 0.75)}`;
  return { svg, width: 88, height: 88 };
}

/** The small icons in the statistics. */
const counter = (marks: string): Picture => ({ svg: at(0, 0, marks, 1 / 3), width: 32, height: 32 });
const soil = `${path("M8 40L30 18L66 16L90 44L82 82L20 84z", "#b07a42")}${path("M66 16L90 44L82 82L58 60z", "#80542a")}`;
/**
 * Takes only the marks, without the size. A name that is not in `mazeEvents` throws while this
 * module loads.
 */
const event = (name: string) => mazeEvents[`maze_${name}_png`]!.svg;
const boxes = qualityColors.slice(0, 6).toReversed();

/**
 * The order is part of the names: the first entry becomes `ui_shadiao_xiaob1`, and steel, the
 * fourth, becomes `ui_shadiao_xiaob4`. An entry inserted in the middle renames all that follow.
 */
const counters = [
  shovel("#c9d3e6"),
  bomb("#5b6f9e"),
  soil,
  ...["steel", "goldMine", "diamondMine", "monster", "elite", "boss"].map(event),
  ...boxes.map(potion),
];

export const mazeBoards: Pictures = {
  board: board(),
  hollow: hollow(),
  page: page("#b98d52", 2),
  pageReady: page(gold.dark, 5),
  step: node("#7a5630", "#3a2412"),
  stepOn: node(gold.edge, "#a8540a"),
  badge,
  round,
  quiz: mazeEvents.maze_quiz_png!,
  right: verdict(good, "check"),
  wrong: verdict(bad, "close"),
  ui_pf0: cover("#3a9a62", "leaf"),
  ui_pf1: cover("#3d78c4", "gem"),
  ui_pf2: cover("#d8742a", "crown"),
  ...Object.fromEntries(counters.map((marks, index) => [`ui_shadiao_xiaob${index + 1}`, counter(marks)])),
};
