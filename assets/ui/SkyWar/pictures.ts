/*
 * Draws the images of the sky war as SVG strings and collects them in one map from name to
 * picture. The dice and the two ribbons are drawn here, and the rest comes from the shared sign
 * helpers. The whole map is built once, when the module loads.
 */
import { emptySign } from "#assets/art/emblems.ts";
import { circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** The positions of the pips on each face. Face 0 belongs to a die that still rolls. */
const pips: readonly (readonly [x: number, y: number][])[] = [
  [],
  [[1, 1]],
  [
    [0, 0],
    [2, 2],
  ],
  [
    [0, 0],
    [1, 1],
    [2, 2],
  ],
  [
    [0, 0],
    [2, 0],
    [0, 2],
    [2, 2],
  ],
  [
    [0, 0],
    [2, 0],
    [1, 1],
    [0, 2],
    [2, 2],
  ],
  [
    [0, 0],
    [2, 0],
    [0, 1],
    [2, 1],
    [0, 2],
    [2, 2],
  ],
];

/**
 * Pip coordinates run from 0 to 2 and land on a grid with steps of 20, so [1, 1] gives 42, 41, the
 * middle of the light face. Face 1 gets a larger, red pip. Face 0 has no pips and draws a curved
 * arrow instead.
 */
const die = (face: number): Picture => ({
  svg: `<rect x="3" y="7" width="78" height="78" rx="16" fill="#8c97b4"/><rect x="3" y="3" width="78" height="76" rx="16" fill="#f4f7ff"/>
${
  face
    ? pips[face]!.map(([x, y]) =>
        circle(22 + 20 * x, 21 + 20 * y, face === 1 ? 11 : 8, face === 1 ? "#e8402f" : "#24345c"),
      ).join("")
    : stroke("M26 52A18 18 0 1 1 44 60M26 52L22 40M26 52L38 48", "#7f9bd0", 7)
}`,
  width: 84,
  height: 88,
});

/** A ribbon that slides in to announce a present. */
const ribbon = (color: string): Picture => ({
  svg: `${path("M0 0H420L400 36L420 72H0z", color, 'opacity=".92"')}${stroke("M0 2H417L397 36L417 70H0", "#ffe7a0", 3)}`,
  width: 422,
  height: 74,
});

/**
 * The index in pips becomes the name, so the dice are die0 to die6 and a new entry in pips adds a
 * picture by itself.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(pips.map((_, face) => [`die${face}`, die(face)])),
  cupRibbon: ribbon("#3f62b8"),
  rocketRibbon: ribbon("#a8453c"),
  cup: sign("cup", "#ffd36a"),
  rocket: sign("rocket", "#ff9b8a"),
  cheer: sign("heart", "#ff9bd0"),
  ranking: sign("ranking", "#9fe6ff"),
  rewards: sign("chest", "#ffd36a"),
  stars: sign("star", "#ffe1a0"),
  hook: sign("auto", "#9fe6a8"),
  look: sign("hero", "#cfe0ff"),
  flag: sign("flag", "#ff9b8a"),
  fight: sign("fight", "#ffd36a"),
  lock: sign("lock", "#cfe0ff"),
  noRanks: emptySign("ranking"),
  noStars: emptySign("star"),
};
