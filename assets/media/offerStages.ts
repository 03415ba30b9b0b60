import { around, at, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import { heroPlaces } from "./heroGrounds.ts";
import type { Resources } from "./resources.ts";

/**
 * The backgrounds for the best item of an offer (see `OfferStage`): the land of each camp for heroes, and a night with
 * lanterns for items.
 */

const [width, height] = [576, 340];
/** The source of the light, which is behind the hero's shoulders. */
const [x, y] = [288, 130];
const rays = 14;

const ray = (index: number) => {
  const end = (turn: number) =>
    `${(x + 480 * Math.sin(turn)).toFixed(0)} ${(y - 480 * Math.cos(turn)).toFixed(0)}`;
  const turn = (2 * Math.PI * (index + 0.5)) / rays;
  return `M${x} ${y}L${end(turn - 0.1)} ${end(turn + 0.1)}z`;
};
const light = path(Array.from({ length: rays }, (_, index) => ray(index)).join(""), "url(#rays)");

function stage(land: keyof typeof scenes, seed: number): Picture {
  const svg = `<defs><clipPath id="edge"><rect width="${width}" height="${height}" rx="14"/></clipPath>
    <radialGradient id="rays" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="400"><stop stop-color="#fff6d0" stop-opacity=".75"/><stop offset="1" stop-color="#fff6d0" stop-opacity="0"/></radialGradient>
    ${around("halo", [0.5, 0.5, 0.5], [0, "#fff6d0", 0.7], [1, "#fff6d0", 0])}</defs>
    <g clip-path="url(#edge)">${at(0, -240, scene(scenes[land], seed).svg, 0.9)}${light}<circle cx="${x}" cy="${y}" r="190" fill="url(#halo)"/></g>`;
  return { svg, width, height };
}

export const resources: Resources = Object.fromEntries(
  (["lanterns", ...heroPlaces] as const).map((land, camp) => [`offer_stage_${camp}_png`, stage(land, camp)]),
);
