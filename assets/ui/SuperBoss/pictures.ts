/*
 * Draws the SVG pictures for the super boss screens and gathers them by name in one table. The
 * helpers each return a picture with its own width and height, and the table at the end calls them
 * once while the module loads. Two groups of entries grow with data: one card for each entry of
 * maps and one connecting line for each entry of steps, both named by position from 1. So the
 * order of those two lists decides which name gets which picture.
 */
import { bust } from "#assets/art/bust.ts";
import { gold, ground } from "#assets/art/colors.ts";
import { coloredSign, emptySign } from "#assets/art/emblems.ts";
import { type Camp, heroLook } from "#assets/art/heroLook.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import { signs } from "#assets/art/signs.ts";
import { star } from "#assets/art/stars.ts";
import { bossOfStage, stagesOfMap } from "#assets/tables/monsters/superBoss.ts";
import { lineMargin, steps } from "#assets/tables/superBoss/sites.ts";
import { maps, mapCard } from "./places.ts";

/**
 * The scene is moved up by this much in mapPicture, so the card, 334 high, shows the band of the
 * landscape that starts 330 below its top.
 */
const horizon = 330;

/** The picture of a map in the list: its landscape, with the last boss. */
function mapPicture({ land, color }: (typeof maps)[number], index: number): Picture {
  const [width, height] = mapCard;
  // Stages count on through the maps, so this takes the last one of this map. With 10 stages to a
  // map, index 1 would give 10 * 2 - 1 = 19.
  const boss = bossOfStage(stagesOfMap * (index + 1) - 1);
  // The camp is what stands before the last four digits of the boss id: 30012 gives 3. The cast is
  // not checked at run time, so an id outside this pattern would pass a wrong camp to heroLook.
  const figure = bust(heroLook(boss, Math.floor(boss / 10_000) as Camp), { ground: false });
  // Brings any bust to a height of 220, whatever its own size: one that is 440 high gets 0.5. The
  // placing below relies on this 220.
  const scale = 220 / figure.height;
  // Later shapes cover earlier ones: landscape, light, boss, then a dark fade over the lowest 130
  // that also hides the cut edge of the bust, which ends 70 above the bottom. The border comes
  // after the clipped group and is inset by 2, half its stroke of 4, so that its outer edge meets
  // the edge of the card.
  const svg = `<defs><clipPath id="c"><rect width="${width}" height="${height}" rx="18"/></clipPath>
    ${around("l", [0.5, 0.5, 0.5], [0, color, 0.8], [1, color, 0])}${down("f", [0, ground.ink, 0], [0.6, ground.ink, 0.85], [1, ground.ink, 0.95])}</defs>
    <g clip-path="url(#c)">${at(-170, -horizon, scene(scenes[land], index + 2).svg)}
    <ellipse cx="${width / 2}" cy="120" rx="150" ry="130" fill="url(#l)"/>
    ${at((width - figure.width * scale) / 2, height - 70 - 220, figure.svg, scale)}
    ${path(`M0 ${height - 130}H${width}V${height}H0z`, "url(#f)")}</g>
    <rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="17" fill="none" stroke="${color}" stroke-width="4"/>`;
  return { svg, width, height };
}

/** The line from the middle of a stage to the middle of the next one. */
function line([x, y]: readonly [x: number, y: number]): Picture {
  // The margin on both sides keeps the thick stroke from being cut off at the ends. Whoever places
  // the picture must allow for the same lineMargin.
  const [width, height] = [Math.abs(x) + 2 * lineMargin, Math.abs(y) + 2 * lineMargin];
  const [right, low] = [width - lineMargin, height - lineMargin];
  // Only the sign of x chooses the slant; the line runs from the bottom to the top whatever the
  // sign of y. With a margin of 20, a step of [-100, -60] gives a picture of 140 by 100 and the
  // path M120 80L20 20. When x is 0, right equals lineMargin and the line is vertical.
  const way =
    x < 0 ? `M${right} ${low}L${lineMargin} ${lineMargin}` : `M${lineMargin} ${low}L${right} ${lineMargin}`;
  // The wide dark stroke lies under the gold one, so the small dashes stay readable on a bright
  // landscape.
  const svg = `${stroke(way, ground.ink, 16, 'opacity=".45"')}${stroke(way, gold.light, 6, 'stroke-dasharray="2 16"')}`;
  return { svg, width, height };
}

/** The number of skulls is the difficulty. */
function difficulty(count: number, color: string): Picture {
  // Spreads the skulls evenly around x = 25, 26 apart: one stands at 25, two at 12 and 38, three
  // at -1, 25 and 51.
  const skulls = Array.from({ length: count }, (_, index) =>
    at(25 + 26 * (index - (count - 1) / 2), 9, stroke(signs.skull, color, 5), 0.62),
  );
  // The size stays the same for any count, so the three difficulty pictures can replace each other
  // without moving the layout.
  return { svg: skulls.join(""), width: 80, height: 48 };
}

/** The frame around the face of a stage's boss. */
const rim = (color: string, edge: string): Picture => ({
  svg: `<rect x="4" y="8" width="96" height="94" rx="16" fill="#000" opacity=".4"/><rect x="5" y="5" width="94" height="94" rx="15" fill="${color}" stroke="${edge}" stroke-width="6"/>`,
  width: 104,
  height: 104,
});

/**
 * The light fades to nothing exactly at the edge of the circle, which touches the sides of the
 * square, so no outline shows.
 */
const halo: Picture = {
  svg: `<defs>${around("h", [0.5, 0.5, 0.5], [0, gold.light, 0.9], [0.55, gold.light, 0.4], [1, gold.light, 0])}</defs>${circle(80, 80, 80, "url(#h)")}`,
  width: 160,
  height: 160,
};

/**
 * The keys are the names by which the pictures are looked up, so renaming one breaks the layouts
 * or code that use it.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(maps.map((map, index) => [`map${index + 1}`, mapPicture(map, index)])),
  ...Object.fromEntries(steps.map((step, index) => [`ui_text_line${index + 1}`, line(step)])),
  ui_texticon_nd1: difficulty(1, "#8fe07a"),
  ui_texticon_nd2: difficulty(2, "#ffc95a"),
  ui_texticon_nd3: difficulty(3, "#ff7f6b"),
  rim: rim("#2b3f6b", gold.light),
  rimLocked: rim("#26304a", "#5a6a90"),
  halo,
  allTaken: emptySign("star"),
  star: star(),
  noStar: star("empty"),
  chest: coloredSign("chest", gold.light),
};
