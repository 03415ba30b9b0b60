/*
 * Composes the arena banners from a landscape, a large sign and two or three heroes, and lists
 * them by resource name next to one full arena picture. `banner` spaces the heroes and lets
 * `figure` scale, mirror and place each of them. Dark gradients are painted over the result so
 * that text on the left stays readable.
 */
import { bust } from "#assets/art/bust.ts";
import { around, at, down, across, path, stroke } from "#assets/art/marks.ts";
import { type Camp, heroLook } from "#assets/art/heroLook.ts";
import type { Picture } from "#assets/art/picture.ts";
import { place } from "#assets/art/places.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import { signs, type Sign } from "#assets/art/signs.ts";
import type { Resources } from "./resources.ts";

const [width, height] = [604, 264];
/**
 * The scene is moved up by this amount, so the banner shows a strip from further down in the
 * landscape.
 */
const fromTop = 330;

interface Way {
  land: keyof typeof scenes;
  color: string;
  sign: Sign;
  /** The heroes from left to right. Those in the second list look to the left. */
  heroes: readonly [facing: readonly number[], others: readonly number[]];
}

const figure = (hero: number, x: number, size: number, isMirrored: boolean) => {
  // The camp is the ten-thousands digit of the hero's number: 10502 gives 1 and 60505 gives 6.
  const picture = bust(heroLook(hero, Math.floor(hero / 10_000) as Camp), { ground: false });
  const scale = size / picture.height;
  // Mirroring happens in the bust's own units, before scaling, and the shift of 128 brings it back
  // into its box. The feet line stays at the lower edge since `y` is `height - size`.
  const turned = isMirrored ? `<g transform="translate(128 0) scale(-1 1)">${picture.svg}</g>` : picture.svg;
  return at(x, height - size, turned, scale);
};

/** The picture of an arena in the list: its land, with a hero, and room for text on the left. */
function banner({ land, color, sign, heroes: [facing, others] }: Way): Picture {
  const size = 172;
  const step = 280 / (facing.length + others.length);
  // Counts back from the right edge, so the last hero starts at 424 for any number of heroes. Two
  // heroes stand 140 apart from 284, and three about 93 apart from 237.
  const from = 596 - step * (facing.length + others.length - 1) - size;
  const figures = [...facing, ...others].map((hero, index) =>
    figure(hero, from + index * step, size, index >= facing.length),
  );
  // The frame is drawn outside the clipped group, so its stroke isn't cut by the rounded corners.
  const svg = `<defs><clipPath id="c"><rect width="${width}" height="${height}" rx="18"/></clipPath>
    ${across("t", [0, "#0b1220", 0.92], [0.42, "#0b1220", 0.6], [0.62, "#0b1220", 0])}${down("f", [0, "#0b1220", 0], [1, "#0b1220", 0.5])}${around("l", [0.5, 0.5, 0.5], [0, color, 0.75], [1, color, 0])}</defs>
    <g clip-path="url(#c)">${at(-18, -fromTop, scene(scenes[land], 5).svg)}
    <ellipse cx="430" cy="150" rx="250" ry="170" fill="url(#l)"/>${at(322, 4, stroke(signs[sign], "#fff", 2.6, 'opacity=".3"'), 4.6)}
    ${figures.join("")}${path(`M0 0H${width}V${height}H0z`, "url(#t)")}${path(`M0 180H${width}V${height}H0z`, "url(#f)")}</g>
    <rect x="1.5" y="1.5" width="${width - 3}" height="${height - 3}" rx="17" fill="none" stroke="${color}" stroke-width="3"/>`;
  return { svg, width, height };
}

export const resources: Resources = {
  ui_3_di_jsjj_001_jpg: place("arena"),
  ui_1_textbanner_jsjj_001_png: banner({
    land: "desert",
    color: "#ff8f4a",
    sign: "fight",
    heroes: [[10_502], [30_509]],
  }),
  ui_1_textbanner_jsjj_002_png: banner({
    land: "temple",
    color: "#ffd05a",
    sign: "cup",
    heroes: [[20_506, 40_507], [60_505]],
  }),
  ui_1_textbanner_jsjj_003_png: banner({
    land: "forest",
    color: "#7fd06a",
    sign: "castle",
    heroes: [[50_404], [10_405, 40_503]],
  }),
};
