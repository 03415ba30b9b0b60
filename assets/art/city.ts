/*
 * Builds the SVG text and the size of a sky, a cloud, a mountain range and the ground. The
 * coordinates are fixed numbers or simple arithmetic without chance, so a repeated call gives the
 * same picture. Small marks such as the pine are drawn around their foot at 0 0, and `standing`
 * copies them to the places in a list. `cityGround` reads constants that are declared below it, so
 * it can only be called once the module has loaded.
 */
import { darker, lighter } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The land of the home city: the ground that scrolls, and two layers behind it that move more slowly. */

type Place = readonly [x: number, y: number];

const width = 1900;
const height = 1438;
/** The height at which the hills start. */
export const hills = 590;
const green = "#5f9a6c";

export function citySky(): Picture {
  // The remainders scatter the stars without random numbers and keep them in the upper 420 pixels.
  // Star 5, for example, is at 1985 % 1900 = 85 and 755 % 420 = 335.
  const stars = Array.from({ length: 90 }, (_, index) => {
    const x = (index * 397) % width;
    const y = (index * 151) % 420;
    return `M${x} ${y}h2.5v2.5h-2.5z`;
  });
  const svg = `<defs>${down("s", [0, "#182650"], [0.45, "#4a5a9e"], [0.78, "#e88f6a"], [1, "#ffd09a"])}${around("l", [0.5, 0.5, 0.5], [0, "#fff0c0", 0.8], [1, "#ffd08a", 0])}</defs>
<rect width="${width}" height="700" fill="url(#s)"/>${path(stars.join(""), "#fff", 'opacity=".5"')}${circle(950, 500, 280, "url(#l)")}${circle(950, 500, 88, "#fff1cf")}`;
  return { svg, width, height: 700 };
}

export function cloud(): Picture {
  const svg = path("M4 66q6 -40 52 -34q26 -48 82 -18q40 -14 56 20q40 2 34 32z", "#ffd9b8");
  return { svg, width: 236, height: 68 };
}

export function cityMountains(): Picture {
  // Draws the whole mountain, then a darker right side, then snow over both. The left end of the
  // snow lies exactly on the slope, because it uses the same share of `half` and of the height.
  // With x 380, top 70, half 240 and base 460 it is 48 to the left and 78 down, at 332 148.
  const peak = (x: number, top: number, half: number, base: number, color: string) =>
    `${path(`M${x - half} ${base}L${x} ${top}L${x + half} ${base}z`, color)}${path(`M${x} ${top}L${x + half} ${base}H${x + half * 0.1}L${x + half * 0.26} ${top + (base - top) * 0.5}z`, darker(color, 0.22))}${path(`M${x} ${top}l${-half * 0.2} ${(base - top) * 0.2}l${half * 0.12} -6l${half * 0.1} 14l${half * 0.1} -12l${half * 0.1} 8z`, "#e8eefc", 'opacity=".8"')}`;
  // Each entry is the x of the summit, its y and half the width of the foot. A smaller y is a
  // higher mountain. The outer ones reach past the edges, so the range has no visible end.
  const far = [
    [90, 150, 190],
    [380, 70, 240],
    [700, 170, 200],
    [1010, 60, 250],
    [1320, 140, 210],
    [1610, 70, 240],
    [1870, 150, 200],
  ] as const;
  const near = [
    [-10, 290, 200],
    [250, 250, 210],
    [560, 300, 190],
    [850, 260, 220],
    [1170, 290, 200],
    [1460, 250, 200],
    [1740, 295, 190],
    [1950, 250, 180],
  ] as const;
  // The near mountains cover the far ones, and the green strip comes last. Its wavy upper edge
  // stays above 460, so it hides the straight feet at 460 and 480.
  const svg = `${far.map(([x, top, half]) => peak(x, top, half, 460, "#6a72ac")).join("")}${near.map(([x, top, half]) => peak(x, top, half, 480, "#46588e")).join("")}
${path(`M0 440Q180 390 360 430T720 425T1080 430T1440 420T${width} 425V520H0z`, "#3f7a72")}`;
  return { svg, width, height: 520 };
}

const pine = `${path("M0 -50L24 -8H-24zM0 -74L18 -34H-18z", "#3d9a70")}${path("M0 -50L24 -8H0zM0 -74L18 -34H0z", "#2a7555")}${path("M-4 -8h8v10h-8z", "#7a5234")}`;
const bush = `${path("M-26 0q-4 -18 14 -20q8 -16 24 -4q18 0 16 24z", "#56b07a")}${path("M8 0q10 -16 4 -24q18 0 16 24z", "#3a8a5e")}`;
const rock = `${path("M-20 0l6 -16 16 -6 18 12 4 10z", "#a9b3c4")}${path("M2 -22l18 12 4 10H4z", "#7a869c")}`;
const lampPost = `${stroke("M0 0V-46", "#3c4a68", 5)}${circle(0, -52, 20, "#ffd98a", 'opacity=".22"')}${circle(0, -52, 8, "#ffe9b0")}`;

/**
 * The water is filled with the gradient `w`, which only `cityGround` defines, so the lake needs
 * that picture around it.
 */
const lake = `${path("M10 60q60 -44 150 -24q70 16 50 56q-30 44 -120 36q-120 -8 -80 -68z", "#3b6a50")}${path("M22 66q54 -36 134 -18q58 14 42 44q-26 34 -106 28q-104 -8 -70 -54z", "url(#w)")}${stroke("M60 80h50M120 96h44", "#e6f8ff", 5, 'opacity=".7"')}`;

const shadowed = (marks: string, x: number, y: number, scale = 1) =>
  at(x, y, `<ellipse cy="3" rx="26" ry="8" fill="#0b1a20" opacity=".28"/>${marks}`, scale);

/** The ground, transparent above its hills. Paths lead to the places of buildings (see `cityPlaces`). */
export function cityGround(): Picture {
  // The paths pass a little below the feet in `cityPlaces`: the building at 390 900 has its path
  // at 390 930. Nothing connects the two, so whoever moves a building must also change this
  // string. The first path starts at 1500, below the lower edge, so that its end is not visible.
  const road =
    "M950 1500C960 1330 900 1240 940 1130S860 960 930 860S1010 760 930 690M200 1130C380 1190 560 1100 760 1140S1100 1190 1300 1130S1560 1180 1680 1130M200 730C330 790 420 700 570 735S780 760 930 735S1180 790 1300 735S1530 700 1680 740M390 930C520 980 620 900 750 935S980 970 1110 930S1360 980 1480 930M390 930C300 900 260 820 200 730M1480 930C1600 900 1640 820 1680 740M1590 885Q1690 905 1782 915M570 1130C470 1070 420 1010 390 930M1300 1130C1400 1080 1450 1010 1480 930";
  // Later marks cover earlier ones: land, roads, lakes, then things that stand. The four strokes
  // follow the same line and get narrower, from 66 to 5, which leaves a border on both sides of
  // the road.
  const svg = `<defs>${down("g", [0, lighter(green, 0.1)], [0.5, green], [1, "#2f5f52"])}${down("w", [0, "#8fd8f0"], [1, "#3f8fc4"])}</defs>
${path(`M0 ${hills + 40}Q230 ${hills - 20} 480 ${hills + 20}T930 ${hills}T1400 ${hills + 25}T${width} ${hills + 5}V${height}H0z`, "url(#g)")}${path(`M0 810Q320 740 600 810T1180 840T${width} 790V${height}H0z`, "#4f8a62", 'opacity=".5"')}${path(`M0 1160Q400 1070 850 1190T${width} 1140V${height}H0z`, "#2d6152", 'opacity=".5"')}
${stroke(road, "#3b6a50", 66, 'opacity=".45"')}${stroke(road, "#b28e62", 54)}${stroke(road, "#d6b483", 41)}${stroke(road, "#e8cda0", 5, 'stroke-dasharray="2 30" opacity=".7"')}
${at(60, 880, lake)}${at(1655, 940, lake, 0.9)}
${standing(pine, pines, 0.9)}${standing(bush, bushes, 1.1)}${standing(rock, rocks, 1)}${standing(lampPost, cityLamps, 1)}`;
  return { svg, width, height };
}

/**
 * The size depends on the position in the list: with `scale` 0.9 the sizes are 0.9, 1, 1.1 and
 * 1.2, then 0.9 again. A place inserted in the middle therefore changes the sizes of those after
 * it. Later places are painted over earlier ones.
 */
const standing = (marks: string, places: readonly Place[], scale: number) =>
  places.map(([x, y], index) => shadowed(marks, x, y, scale + (index % 4) * 0.1)).join("");

/** The position of each building: the middle of its foot. There are three rows, from far to near. */
export const cityPlaces: readonly Place[] = [
  [200, 700],
  [570, 700],
  [882, 690],
  [1300, 700],
  [1680, 700],
  [390, 900],
  [750, 900],
  [1078, 900],
  [1480, 900],
  [1782, 900],
  [200, 1100],
  [570, 1100],
  [930, 1100],
  [1300, 1100],
  [1680, 1100],
];

/** The lamps along the roads. */
export const cityLamps: readonly Place[] = [
  [385, 760],
  [750, 730],
  [1115, 780],
  [1490, 730],
  [570, 960],
  [930, 960],
  [1300, 960],
  [385, 1150],
  [750, 1170],
  [1130, 1180],
  [1490, 1170],
  [870, 1290],
];

const pines: readonly Place[] = [
  [60, 690],
  [100, 660],
  [330, 660],
  [400, 640],
  [740, 650],
  [790, 630],
  [1080, 655],
  [1140, 630],
  [1480, 650],
  [1530, 665],
  [1800, 680],
  [1850, 710],
  [590, 830],
  [900, 820],
  [1290, 830],
  [1640, 850],
  [1760, 860],
  [60, 1010],
  [390, 1050],
  [1830, 1010],
  [750, 1040],
  [1120, 1040],
  [1860, 1190],
  [40, 1220],
  [330, 1260],
  [640, 1290],
  [1180, 1280],
  [1560, 1270],
  [1750, 1330],
  [200, 1360],
  [1380, 1380],
  [560, 1400],
];
const bushes: readonly Place[] = [
  [300, 850],
  [640, 1000],
  [1210, 1010],
  [1560, 1040],
  [700, 1250],
  [1280, 1330],
  [100, 1180],
  [450, 1290],
  [1040, 1390],
  [1700, 1230],
];
const rocks: readonly Place[] = [
  [480, 830],
  [1390, 820],
  [820, 1030],
  [1020, 1260],
  [120, 1290],
  [1640, 1390],
  [760, 1400],
];
