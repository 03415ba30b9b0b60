/*
 * Builds the scenery behind the manor as three SVG pictures of the same width: a sky, a mountain
 * range and the ground. Sky and mountains are fixed shapes, while the ground is driven by tables:
 * for each id in `manorPlaces` it looks up a colour and a kind of plant and sets both around the
 * foot of that territory. SVG paints in document order, so the order of the marks in each template
 * decides what covers what.
 */
import { darker, lighter, mix } from "./colors.ts";
import { type Growth, growth } from "./growth.ts";
import { around, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/**
 * The land of the manor at dusk, with cities on green hills. The lands of plague, war, death and famine are in front
 * of them.
 */

type Place = readonly [x: number, y: number];

export const [width, height] = [1380, 1136];
/** The height at which the hills start. */
export const hill = 300;

/** The position of each territory by its number: the middle of its foot. The cities are in the back. */
export const manorPlaces: Readonly<Record<number, Place>> = {
  1: [160, 356],
  3: [480, 346],
  5: [800, 346],
  7: [1120, 356],
  2: [276, 616],
  4: [610, 622],
  6: [940, 622],
  8: [1250, 616],
};

/**
 * Must have an entry for each id in `manorPlaces`, as must `plants`. The lookups in `manorGround`
 * use `!`, so the compiler doesn't notice a missing one.
 */
const grounds: Readonly<Record<number, string>> = {
  1: "#7fb58a",
  2: "#8f4a34",
  3: "#58b098",
  4: "#6f8f3a",
  5: "#d8b45a",
  6: "#6a5c8c",
  7: "#8f9fb8",
  8: "#c09a5c",
};

export function manorSky(): Picture {
  // The three curves add up to exactly `wide` to the right (0.34 + 0.4 + 0.26) and to no change in
  // height (-14 - 8 + 22), so `z` closes a flat base. The cloud at 80, 150 with width 300 has its
  // base from x 80 to 380.
  const cloud = (x: number, y: number, wide: number, color: string) =>
    path(
      `M${x} ${y}q${wide * 0.12} -22 ${wide * 0.34} -14q${wide * 0.16} -26 ${wide * 0.4} -8q${wide * 0.2} -6 ${wide * 0.26} 22z`,
      color,
      'opacity=".55"',
    );
  const svg = `<defs>${down("s", [0, "#2a1a44"], [0.35, "#77335c"], [0.68, "#e2704a"], [1, "#ffd489"])}${around("l", [0.5, 0.5, 0.5], [0, "#fff1c0", 0.95], [0.4, "#ffc070", 0.4], [1, "#ff9a5a", 0])}</defs>
<rect width="${width}" height="480" fill="url(#s)"/>${circle(690, 290, 250, "url(#l)")}${circle(690, 290, 74, "#fff4d0")}
${cloud(80, 150, 300, "#b84e5c")}${cloud(430, 92, 210, "#8f3f62")}${cloud(900, 130, 340, "#c45a58")}${cloud(1120, 210, 260, "#ee9460")}${cloud(180, 232, 230, "#ee9460")}
${stroke("M520 176q12 -12 22 0q10 -12 22 0M586 214q9 -8 17 0q8 -8 17 0M860 190q10 -9 19 0q9 -9 19 0", "#3a1c3a", 4, 'opacity=".7"')}`;
  return { svg, width, height: 480 };
}

/** Distant mountains, one of them a volcano, with the gate of heaven between them. */
export function manorMountains(): Picture {
  // Draws the whole outline first and then a darker right flank from the same summit and shoulder.
  // The foot is fixed at y 300, where the strip of land painted last in `manorMountains` hides it.
  const peak = (x: number, top: number, half: number, color: string) =>
    `${path(`M${x - half} 300L${x - half * 0.36} ${top + 50}L${x} ${top}L${x + half * 0.42} ${top + 64}L${x + half} 300z`, color)}${path(`M${x} ${top}L${x + half * 0.42} ${top + 64}L${x + half} 300H${x + half * 0.16}z`, darker(color, 0.2))}`;
  // The glowing crater and the smoke are drawn at fixed coordinates for the second summit, at 360,
  // 60, so they must move with it. The second mountain ends at x 590 and the third starts at 780,
  // which leaves the gap for the gate around x 690.
  const far = [
    [60, 110, 220],
    [360, 60, 230],
    [1010, 80, 230],
    [1320, 100, 240],
  ] as const;
  const gate = `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#fffbe6", 0.95], [1, "#ffe9a0", 0])}</defs>${circle(690, 170, 120, "url(#g)")}${path("M640 232V150Q690 92 740 150V232H722V160Q690 124 658 160V232z", "#fff6dc")}${path("M690 121Q716 122 740 150V232H722V160Q706 142 690 142z", "#e0b878")}${path("M658 232V160Q690 124 722 160V232z", "#fffdf0", 'opacity=".85"')}${path("M590 232H790L756 262L720 256L690 288L664 258L626 264z", "#8a5470")}${path("M700 232H790L756 262L720 256L690 288z", "#653a5a")}`;
  const svg = `${far.map(([x, top, half]) => peak(x, top, half, "#94506c")).join("")}${path("M338 78L360 60L386 96L372 120L362 92L350 128z", "#ffb04a")}${stroke("M364 54Q346 30 366 10", "#5a2a4a", 16, 'opacity=".35"')}
${gate}${path(`M0 262Q180 208 380 250T760 268T1100 244T${width} 250V360H0z`, "#6f4a62")}`;
  return { svg, width, height: 360 };
}

/** The plants around the house of each territory. */
const plants: Readonly<Record<number, Growth>> = {
  1: "blossoms",
  2: "rubble",
  3: "bush",
  4: "mushrooms",
  5: "maple",
  6: "bareTree",
  7: "lamp",
  8: "cactus",
};

const around8: readonly Place[] = [
  [-140, 24],
  [132, 30],
  [-112, 112],
  [124, 108],
];

/** The ground, transparent above its hills. */
export function manorGround(): Picture {
  // Two flat ellipses, the inner one lighter and 8 higher, give the patch a stepped edge without a
  // gradient.
  const patch = (id: number) => {
    const [x, y] = manorPlaces[id]!;
    const color = grounds[id]!;
    return `<ellipse cx="${x}" cy="${y + 26}" rx="190" ry="84" fill="${color}" opacity=".5"/><ellipse cx="${x}" cy="${y + 18}" rx="158" ry="62" fill="${lighter(color, 0.1)}" opacity=".75"/>`;
  };
  const grown = (id: number) => {
    const [x, y] = manorPlaces[id]!;
    const look = { color: mix(grounds[id]!, "#3d5f4a", 0.4), haze: "#7a3f50", share: 0.14 };
    // Sizes run 46, 54, 62, 46, and the last argument is true for the two plants on the right. For
    // territory 1 at 160, 356 the first plant is placed at 20, 380. The upper pair comes first in
    // `around8`, so the lower pair is painted over it.
    return around8.map(([right, low], index) =>
      growth(plants[id]!, x + right, y + low, 46 + 8 * (index % 3), look, index % 2 > 0),
    );
  };
  // Integer keys are listed in ascending order, 1 to 8, and not in the order of the literal, so
  // territories of the back and front rows alternate when painted.
  const ids = Object.keys(manorPlaces).map(Number);
  // Two long roads cross the land, and a short one joins each territory to the upper of them. The
  // ends are written by hand to match `manorPlaces`, so moving a territory means changing its road
  // here too. As all roads are one path, each layer of the stroke is finished before the next, and
  // junctions show no borders across them.
  const roads =
    "M0 486Q340 448 690 488T1380 484M160 370Q180 438 200 474M480 360Q500 418 470 466M800 360Q780 418 820 486M1120 370Q1110 438 1130 488M276 610Q300 538 280 470M610 620Q600 548 620 480M940 620Q960 548 930 490M1250 610Q1230 548 1240 486M0 812Q360 796 690 814T1380 808";
  const cracks =
    "M40 700l60 18 24 -12 50 26M430 760l44 -14 36 18M760 740l50 16 30 -10 40 20M1090 700l44 22 20 -8M1080 770l60 -12 30 20";
  const svg = `<defs>${down("g", [0, "#9fae62"], [0.26, "#7d944e"], [0.42, "#7c6a44"], [1, "#4a3238"])}</defs>
${path(`M0 ${hill + 30}Q200 ${hill - 20} 460 ${hill + 6}T920 ${hill + 4}T${width} ${hill + 24}V${height}H0z`, "url(#g)")}
${path(`M0 560Q260 520 520 552T1020 548T${width} 556V${height}H0z`, "#5f3f3a", 'opacity=".45"')}${path(`M0 880Q360 830 760 884T${width} 866V${height}H0z`, "#33222e", 'opacity=".55"')}
${ids.map(patch).join("")}${stroke(cracks, "#3a2428", 5, 'opacity=".6"')}
${stroke(roads, "#3f2c2c", 48, 'opacity=".35"')}${stroke(roads, "#a07c58", 36)}${stroke(roads, "#c9a478", 27)}${stroke(roads, "#ecd0a0", 4, 'stroke-dasharray="3 24" opacity=".7"')}
${ids.flatMap(grown).join("")}`;
  return { svg, width, height };
}
