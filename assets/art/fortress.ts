/*
 * Builds three pictures of the same width: a sky, mountains behind water, and the ground with
 * walls, roads and plants. Trees, flowers and lamps are drawn around their foot and copied to
 * lists of places, while `ramparts` turns a line of posts into a wall. The roads and walls are
 * written separately from `fortressPlaces` and from each other, so a moved house needs changes in
 * several places. `fortressGround` reads lists that are declared below it and can only be called
 * after the module has loaded.
 */
import { darker, lighter } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The land of a guild's fortress: a green hill behind walls, above a lake in the morning. */

type Place = readonly [x: number, y: number];

const [width, height] = [1720, 1136];
const green = "#5d9f78";
/** The height at which the hill starts. */
export const hill = 470;

export function fortressSky(): Picture {
  // The ids `s` and `l` are also used by the sky of the city. Within one SVG document the two
  // would collide, so each text has to stay a document of its own.
  const svg = `<defs>${down("s", [0, "#1d4a6e"], [0.45, "#4f9ab0"], [0.8, "#f3d9a0"], [1, "#ffeec4"])}${around("l", [0.5, 0.5, 0.5], [0, "#fff8dc", 0.9], [1, "#ffe7a8", 0])}</defs>
<rect width="${width}" height="620" fill="url(#s)"/>${circle(560, 400, 250, "url(#l)")}${circle(560, 400, 60, "#fff8dc")}
${stroke("M980 190q14 -12 26 0q12 -12 26 0M1070 240q10 -9 20 0q10 -9 20 0M900 262q10 -9 20 0q10 -9 20 0", "#1d3a52", 4, 'opacity=".6"')}`;
  return { svg, width, height: 620 };
}

/** Mountains with the towers of other guilds, far away across the water. */
export function fortressMountains(): Picture {
  // The mountain has a shoulder on each side of its summit, 40 lower on the left and 60 lower on
  // the right. The second path repeats the right outline in a darker colour as the side in shadow.
  const peak = (x: number, top: number, half: number, color: string) =>
    `${path(`M${x - half} 330L${x - half * 0.3} ${top + 40}L${x} ${top}L${x + half * 0.4} ${top + 60}L${x + half} 330z`, color)}${path(`M${x} ${top}L${x + half * 0.4} ${top + 60}L${x + half} 330H${x + half * 0.2}z`, darker(color, 0.16))}`;
  const keep = (x: number, y: number, scale: number) =>
    at(
      x,
      y,
      `${path("M-30 0V-46h8v8h8v-8h8v8h12v-8h8v8h8v-8h8V0z M-8 -40V-84h16v44z M-12 -84L0 -110L12 -84z", "#3b6a7c")}${path("M-4 -70h8v12h-8z M-20 -26h7v10h-7z M13 -26h7v10h-7z", "#ffe6a0")}`,
      scale,
    );
  const tall = [
    [60, 120, 230],
    [420, 40, 270],
    [800, 130, 240],
    [1180, 30, 290],
    [1560, 110, 260],
  ] as const;
  // The water comes after the mountains and the shore, and covers them from 330 downwards. That is
  // also the y of the mountains' feet, so these end at the waterline.
  const svg = `${tall.map(([x, top, half]) => peak(x, top, half, "#5f93a6")).join("")}
${path(`M0 290Q200 220 420 270T860 250T1300 270T${width} 240V400H0z`, "#4f8a92")}${keep(270, 262, 0.9)}${keep(1010, 258, 1.1)}${keep(1450, 262, 0.8)}
${path(`M0 330H${width}V420H0z`, "#8fd0d8")}${stroke("M120 356h120M420 372h80M700 350h150M1060 368h110M1330 352h140", "#e6fbff", 4, 'opacity=".8"')}`;
  return { svg, width, height: 420 };
}

const pine = `${path("M0 -50L24 -8H-24zM0 -74L18 -34H-18z", "#37907a")}${path("M0 -50L24 -8H0zM0 -74L18 -34H0z", "#246a5c")}${path("M-4 -8h8v10h-8z", "#7a5234")}`;
const bush = `${path("M-26 0q-4 -18 14 -20q8 -16 24 -4q18 0 16 24z", "#5ab98a")}${path("M8 0q10 -16 4 -24q18 0 16 24z", "#3d8f6c")}`;
const flowers = `${bush}${circle(-12, -10, 3.5, "#ffe08a")}${circle(2, -16, 3.5, "#ff9ab0")}${circle(14, -8, 3.5, "#fff")}`;

/**
 * The shadow is part of the scaled drawing and grows with it. The sizes repeat after four places,
 * so the order of a list also decides how large its things are.
 */
const standing = (marks: string, places: readonly Place[], scale: number) =>
  places
    .map(([x, y], index) =>
      at(
        x,
        y,
        `<ellipse cy="3" rx="26" ry="8" fill="#0b1a20" opacity=".28"/>${marks}`,
        scale + (index % 4) * 0.1,
      ),
    )
    .join("");

/** A wall with battlements that follows a line of posts. */
function ramparts(posts: readonly Place[], high: number): string {
  const top = posts.map(([x, y]) => `${x} ${y - high}`);
  // The lower edge runs backwards, so that the outline goes once around the wall and does not
  // cross itself.
  const bottom = posts.toReversed().map(([x, y]) => `${x} ${y}`);
  let marks = path(`M${[...top, ...bottom].join("L")}z`, "#8a9bb0");
  for (const [index, [x, y]] of posts.entries()) {
    const next = posts[index + 1];
    // A wall has one section fewer than it has posts, so the last post only ends the section
    // before it.
    if (!next) break;
    // Teeth are about 36 apart, adjusted to fill the section evenly. From 0 500 to 330 478 there
    // are 9, and with a height of 34 tooth 3 starts at x 110 and y 461. Posts must go from left to
    // right, because a negative distance gives no teeth.
    const count = Math.round((next[0] - x) / 36);
    for (let tooth = 0; tooth < count; tooth++) {
      const share = tooth / count;
      const [left, up] = [x + (next[0] - x) * share, y + (next[1] - y) * share - high];
      // The tooth starts 2 below the upper edge of the wall, so that no gap shows between them.
      // Odd teeth also get a darker stone below.
      marks += path(`M${left.toFixed(0)} ${(up + 2).toFixed(0)}v-13h20v13z`, "#a9b8ca");
      if (tooth % 2) marks += path(`M${left.toFixed(0)} ${(up + 18).toFixed(0)}h26v9h-26z`, "#75869d");
    }
  }
  return marks;
}

/** The position of each house: the middle of its foot. The castle is in the middle of the first row. */
export const fortressPlaces = {
  guardian: [200, 572],
  training: [530, 566],
  headquarters: [860, 590],
  league: [1190, 566],
  patrol: [1520, 572],
  toBuild: [96, 722],
  research: [366, 730],
  donation: [680, 740],
  shop: [1040, 740],
  redPackets: [1354, 730],
  toClear: [1624, 722],
} as const satisfies Record<string, Place>;

export const fortressLamps: readonly Place[] = [
  [365, 612],
  [700, 622],
  [1020, 622],
  [1355, 612],
  [520, 806],
  [860, 812],
  [1200, 806],
];
const lampPost = `${stroke("M0 0V-46", "#3c4a68", 5)}${circle(0, -52, 8, "#ffe9b0")}`;

/** The ground, transparent above the hill. */
export function fortressGround(): Picture {
  // The ends of the paths are 20 below the feet of their houses, such as 366 750 for the house at
  // 366 730. The main road goes straight from the lower edge to the castle.
  const roads =
    "M860 1136V590M200 592Q520 650 860 610T1520 592M96 742Q480 778 860 756T1624 742M0 900Q430 884 860 900T1720 896M366 750L420 640M1354 750L1300 640M680 760L860 690L1040 760";
  const walls: Place[] = [
    [0, 500],
    [330, 478],
    [860, 466],
    [1390, 478],
    [1720, 500],
  ];
  // This is only the left half of the front wall. It ends at 720, and its mirrored copy starts at
  // 1000, which leaves an opening for the main road at 860.
  const front: Place[] = [
    [0, 1010],
    [420, 990],
    [720, 986],
  ];
  // The order of painting gives the depth: the far wall stands behind the roads, the fountain
  // covers the point where they meet, and the front walls cover what is behind them. The right
  // front wall is mirrored as a finished drawing, because mirrored posts would run from right to
  // left and `ramparts` would give them no teeth.
  const svg = `<defs>${down("g", [0, lighter(green, 0.16)], [0.45, green], [1, "#2c6658"])}</defs>
${path(`M0 ${hill + 26}Q430 ${hill - 16} 860 ${hill - 4}T${width} ${hill + 26}V${height}H0z`, "url(#g)")}${ramparts(walls, 34)}
${path(`M0 660Q430 610 860 650T${width} 660V${height}H0z`, "#4d8f6e", 'opacity=".45"')}${path(`M0 900Q500 850 1000 900T${width} 890V${height}H0z`, "#2f6c5a", 'opacity=".5"')}
${stroke(roads, "#3a6b56", 58, 'opacity=".4"')}${stroke(roads, "#8d99a6", 46)}${stroke(roads, "#b9c3cc", 35)}${stroke(roads, "#d8dfe6", 5, 'stroke-dasharray="3 26" opacity=".8"')}
<ellipse cx="860" cy="690" rx="120" ry="34" fill="#8d99a6"/><ellipse cx="860" cy="686" rx="110" ry="29" fill="#c3ccd4"/><ellipse cx="860" cy="684" rx="52" ry="15" fill="#6f7f92"/><ellipse cx="860" cy="680" rx="44" ry="11" fill="#8fe0ee"/>${stroke("M860 678V656", "#dff8ff", 6)}${stroke("M850 662q10 -14 20 0", "#dff8ff", 4)}
${standing(pine, pines, 0.9)}${standing(flowers, beds, 1)}${standing(lampPost, fortressLamps, 0.85)}
${ramparts(front, 44)}${at(width, 0, `<g transform="scale(-1 1)">${ramparts(front, 44)}</g>`)}`;
  return { svg, width, height };
}

const pines: readonly Place[] = [
  [40, 560],
  [370, 536],
  [410, 548],
  [690, 540],
  [1030, 540],
  [1350, 536],
  [1390, 550],
  [1680, 562],
  [230, 690],
  [520, 690],
  [1200, 690],
  [1490, 690],
  [40, 850],
  [170, 962],
  [230, 850],
  [560, 966],
  [1150, 966],
  [1480, 850],
  [1560, 966],
  [1690, 850],
];
const beds: readonly Place[] = [
  [270, 620],
  [460, 650],
  [1260, 650],
  [1450, 620],
  [760, 830],
  [960, 830],
  [440, 840],
  [1280, 840],
  [100, 820],
  [1610, 826],
];
