/*
 * Composes the dungeon's pictures as SVG strings, each with its own size. The keys of `pictures`
 * are the names that the layouts use after "HeavenZone/", as in "HeavenZone/stageWon". Gradients
 * are defined inside the string that refers to them by id.
 */
import { bad, darker, gold, ground, lighter, mix } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { chestPictures } from "#assets/art/chests.ts";
import { around, circle, curve, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";
import { star } from "#assets/art/stars.ts";
import { mapSize, paths } from "./paths.ts";

/**
 * Shared by the won stage, the dots of the trail and a ring of the altar, so one change recolours
 * them together.
 */
const blood = "#c2263a";

/** The stone base of a stage. */
function stone(color: string, edge: string): Picture {
  const outline = "M40 4 L70 20 V56 L40 74 L10 56 V20z";
  // The order is the stacking: shadow, body, then a light top and a dark left face that meet at
  // (40, 38). The shadow is shifted by 5 and ends at 79, just inside the height of 80.
  const svg = `<defs>${down("g", [0, lighter(color, 0.25)], [1, darker(color, 0.35)])}</defs>${path(outline, "#000", 'opacity=".4" transform="translate(0 5)"')}
    ${path(outline, "url(#g)", `stroke="${edge}" stroke-width="3.5" stroke-linejoin="round"`)}${path("M40 4 L70 20 L40 38 L10 20z", "#fff", 'opacity=".16"')}${path("M40 38 V74 L10 56 V20z", "#000", 'opacity=".14"')}`;
  return { svg, width: 80, height: 80 };
}

/**
 * Takes the points as they are, without the offset of a stage. The picture therefore has the size
 * of the map and must lie at its origin, unscaled, to run under the centres of the stones.
 */
const trail = (points: (typeof paths)[number]): Picture => {
  const line = curve(points);
  const svg = `${stroke(line, "#0b0610", 15, 'opacity=".5"')}${stroke(line, mix(blood, "#ffffff", 0.35), 5, 'stroke-dasharray="2 15" opacity=".9"')}`;
  return { svg, width: mapSize[0], height: mapSize[1] };
};

/**
 * Fades to zero opacity at the rim, so the circle shows no edge.
 */
const glow = (color: string, size: number): Picture => ({
  svg: `<defs>${around("o", [0.5, 0.5, 0.5], [0, color, 0.85], [0.5, color, 0.35], [1, color, 0])}</defs>${circle(size / 2, size / 2, size / 2, "url(#o)")}`,
  width: size,
  height: size,
});

/** A drop of blood in rings of runes. The weapons appear from it. */
function altar(): Picture {
  const ring = (radius: number, color: string, width: number, dash = "") =>
    circle(170, 170, radius, "none", `stroke="${color}" stroke-width="${width}" stroke-dasharray="${dash}"`);
  // Symmetrical about x = 170. The arc of radius 62 spans 124, from 232 back to 108, so width and
  // radius have to change together.
  const drop = "M170 62 Q232 146 232 192 a62 62 0 0 1 -124 0 Q108 146 170 62z";
  const svg = `<defs>${around("h", [0.5, 0.5, 0.5], [0, bad, 0.55], [0.6, "#6b1030", 0.35], [1, "#2a0616", 0])}${around("d", [0.4, 0.35, 0.8], [0, "#ffb3a8"], [0.35, "#f0404a"], [1, "#5c0a1e"])}</defs>
    ${circle(170, 170, 168, "url(#h)")}${ring(150, gold.dark, 3)}${ring(140, mix(blood, "#ffffff", 0.3), 9, "3 19")}${ring(118, gold.light, 2, "30 10")}
    ${path(drop, "#000", 'opacity=".35" transform="translate(0 8)"')}${path(drop, "url(#d)", `stroke="${gold.edge}" stroke-width="4"`)}${path("M152 112 Q126 154 128 186 Q138 150 160 122z", "#fff", 'opacity=".55"')}`;
  return { svg, width: 340, height: 340 };
}

/** A shade behind the head of a page, so that it stands out from the background. */
const shade: Picture = {
  svg: `<defs>${down("s", [0, ground.ink, 0.92], [0.7, ground.ink, 0.6], [1, ground.ink, 0])}</defs><rect width="8" height="90" fill="url(#s)"/>`,
  width: 8,
  height: 90,
  slice: [3, 0, 3, 0],
};

/**
 * The trails are named by their index in `paths`: trail0, trail1 and trail2. A further formation
 * would get its picture here by itself, but ZoneComView lists its trails and pages by hand.
 */
export const pictures: Pictures = {
  stageWon: stone(blood, "#ffb7a8"),
  stageLocked: stone("#46526e", "#7a8ab0"),
  stageNow: stone(gold.dark, gold.edge),
  lock: sign("lock", "#c9d6f0", 5),
  noStarYet: emptySign("star"),
  halo: glow(gold.light, 120),
  ...Object.fromEntries(paths.map((points, index) => [`trail${index}`, trail(points)])),
  star: star(),
  noStar: star("empty"),
  ...chestPictures(bad),
  altar: altar(),
  shade,
  power: sign("fight", gold.light, 5.5),
};
