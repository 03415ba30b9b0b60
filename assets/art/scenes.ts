/*
 * Turns a short description of a land into one SVG string. A single number source, made from the
 * seed, goes to the mountains first and then to the stars, clouds, litter, horizon plants and side
 * plants, and each takes up where the last one stopped. The same description and seed therefore
 * give the same picture, while one extra draw early on changes what comes after it. Later strings
 * cover earlier ones, so the order of the text is the order of depth. Ground, mountains, litter
 * and plants all take their height from the shared horizon.
 */
import { darker, lighter, mix } from "./colors.ts";
import { type Growth, growth } from "./growth.ts";
import { around, circle, down, path } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** Backgrounds with several layers: the sky, mountains that fade into it, and the ground. */

export type Range = "peaks" | "hills" | "towers" | "pines" | "pillars" | "shards" | "dunes";

export interface Scene {
  /** The colours from the top down to the horizon. */
  sky: readonly [string, string, string];
  /**
   * The sun or moon: its position, radius and colour. Lineups show a land only from y 360 on, so that line should not cut
   * the light.
   */
  light?: readonly [x: number, y: number, radius: number, color: string];
  stars?: boolean;
  clouds?: boolean;
  /** The mountains from far to near. */
  ranges: readonly Range[];
  /**
   * Also mixed into the colour of the plants, both along the horizon and at the sides.
   */
  rangeColor: string;
  /**
   * The far colour starts at the horizon and the near one is reached halfway down. Below that the
   * near colour darkens towards the bottom edge. Litter and the glow in the middle take their tint
   * from the far colour.
   */
  ground: readonly [far: string, near: string];
  /** What lies on the ground. */
  litter?: "stones" | "grass" | "plates" | "embers";
  /** The plants and other things. The most frequent ones come first. */
  grows: readonly Growth[];
}

const stageWidth = 640;
/** The height of the tallest screen. */
const height = 1330;
/**
 * Mountains, ground, litter and plants are placed relative to this line, so they move together
 * when it changes. The sun, stars and clouds have their own fixed heights and stay where they are.
 */
const horizon = 500;

/** Numbers from 0 to 1 that look random but are always the same. */
export function chance(seed: number): () => number {
  let state = seed * 7919 + 13;
  return () => {
    // Math.imul keeps the exact low 32 bits, where a plain product would pass the range of exact
    // integers and lose them. The mask clears the sign bit, so the state is never negative and the
    // result never falls below 0.
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x7fffffff;
  };
}

/**
 * Gives pairs in path form. After an M, further pairs count as lines to those points, so callers
 * need to write only the M in front and a z behind.
 */
const points = (list: readonly (readonly [number, number])[]) =>
  list.map(([x, y]) => `${Math.round(x)} ${Math.round(y)}`).join(" ");

/**
 * Draws one whole range. The base is the y of its feet and the size is its rough height, measured
 * upwards, which means towards smaller y. Each call takes a varying count of numbers from next, so
 * the order of calls matters.
 */
type Draw = (next: () => number, base: number, size: number, color: string, width?: number) => string;

/** Single shapes side by side. One half of each is darker. */
const row =
  (
    step: number,
    one: (x: number, y: number, size: number, next: () => number) => readonly [string, string],
  ): Draw =>
  (next, base, size, color, width = stageWidth) => {
    // All shapes of a range are collected into two strings, so a range becomes just two path
    // elements, and no shade is hidden by a neighbour drawn later.
    let light = "";
    let shade = "";
    // Starts left of the picture and runs one step beyond it, so that both edges are filled. The
    // distance is 0.55 to 1.15 steps: for peaks with a step of 150, that is about 83 to 173.
    for (let x = -step * 0.3; x < width + step; x += step * (0.55 + next() * 0.6)) {
      const [whole, half] = one(x, base, size * (0.55 + next() * 0.6), next);
      light += whole;
      shade += half;
    }
    // A strip in the same colour joins the feet. It starts 4 above the base to overlap the shapes
    // and reaches 60 below it, so no sky shows between the range and the ground.
    const floor = `M0 ${base - 4}H${width}V${base + 60}H0z`;
    return path(light + floor, color) + path(shade, darker(color, 0.2));
  };

export const ranges: Record<Range, Draw> = {
  peaks: row(150, (x, y, size, next) => {
    // The tip moves up to 15 to either side while the feet stay put, which makes the slopes
    // uneven. The shaded half starts at the same tip, so both outlines meet there.
    const top = [x + (next() - 0.5) * 30, y - size] as const;
    const foot = size * 0.85;
    return [
      `M${points([[x - foot, y], top, [x + foot, y]])}z`,
      `M${points([top, [x + foot, y], [x + foot * 0.1, y], [x + foot * 0.28, y - size * 0.45]])}z`,
    ];
  }),
  pines: row(46, (x, y, size) => {
    // Three tiers overlap, and the tip of the highest is at 0.55 + 0.55 = 1.1 times this value.
    // With a size of 100 the value is 62 and the tree is about 68 high.
    const tree = size * 0.62;
    const tier = (from: number, wide: number) =>
      `M${points([
        [x - wide, y - from],
        [x, y - from - tree * 0.55],
        [x + wide, y - from],
      ])}z`;
    const half = (from: number, wide: number) =>
      `M${points([
        [x, y - from],
        [x, y - from - tree * 0.55],
        [x + wide, y - from],
      ])}z`;
    const tiers = [
      [0, tree * 0.3],
      [tree * 0.28, tree * 0.24],
      [tree * 0.55, tree * 0.17],
    ] as const;
    return [
      tiers.map(([from, wide]) => tier(from, wide)).join(""),
      tiers.map(([from, wide]) => half(from, wide)).join(""),
    ];
  }),
  towers: row(70, (x, y, size, next) => {
    const half = 16 + next() * 18;
    const top = y - size;
    // About 40 percent of the towers get a point 24 above the top. The text is put between the two
    // upper corners of the outline, so an empty string simply leaves a flat roof.
    const roof = next() > 0.6 ? `L${Math.round(x)} ${Math.round(top - 24)}` : "";
    return [
      `M${points([
        [x - half, y],
        [x - half, top],
      ])}${roof}L${points([
        [x + half, top],
        [x + half, y],
      ])}z`,
      `M${points([
        [x + half * 0.25, y],
        [x + half * 0.25, top],
        [x + half, top],
        [x + half, y],
      ])}z`,
    ];
  }),
  pillars: row(90, (x, y, size, next) => {
    const half = 13;
    // How far the right corner of a pillar without a head drops. The number is drawn even when a
    // head follows and it isn't used, so both kinds take equally many numbers.
    const broken = next() * 22;
    const head =
      next() > 0.5
        ? `M${points([
            [x - 21, y - size - 12],
            [x + 21, y - size - 12],
            [x + 21, y - size],
            [x - 21, y - size],
          ])}z`
        : "";
    return [
      `M${points([
        [x - half, y],
        [x - half, y - size],
        [x + half, y - size + (head ? 0 : broken)],
        [x + half, y],
      ])}z${head}`,
      `M${points([
        [x + 3, y],
        [x + 3, y - size + (head ? 0 : broken * 0.6)],
        [x + half, y - size + (head ? 0 : broken)],
        [x + half, y],
      ])}z`,
    ];
  }),
  shards: row(64, (x, y, size, next) => {
    // Moves the upper points up to 25 sideways while the foot stays in place. Outline and shade
    // share the value, or the shade would stick out of the shard.
    const lean = (next() - 0.5) * 50;
    return [
      `M${points([
        [x - 20, y],
        [x + lean - 8, y - size * 0.8],
        [x + lean, y - size],
        [x + lean + 10, y - size * 0.72],
        [x + 22, y],
      ])}z`,
      `M${points([
        [x + 2, y],
        [x + lean, y - size],
        [x + lean + 10, y - size * 0.72],
        [x + 22, y],
      ])}z`,
    ];
  }),
  hills: waves(0.55),
  dunes: waves(0.32),
};

/**
 * Makes the drawing function for rolling land; a greater steepness gives higher crests. It has to
 * stay a function declaration, because the table above calls it while the module loads and only
 * declarations are ready by then.
 */
function waves(steepness: number): Draw {
  return (next, base, size, color, width = stageWidth) => {
    let line = `M-20 ${base + 60}V${Math.round(base - size * 0.3)}`;
    let shade = "";
    let x = -20;
    while (x < width + 20) {
      const wide = 130 + next() * 130;
      // The crest of this wave. Every wave ends at the same low height, 0.2 of the size above the
      // base, so the next one joins without a step.
      const top = Math.round(base - size * steepness * (0.6 + next() * 0.8));
      const end = Math.round(base - size * 0.2);
      // A quadratic curve reaches only halfway to its control point, so that point is put twice as
      // high above the ends as the crest. With a crest at 381 and ends at 449 it is 762 - 449 =
      // 313, and the middle of the curve is (449 + 313) / 2 = 381.
      line += `Q${Math.round(x + wide * 0.45)} ${top * 2 - end} ${Math.round(x + wide)} ${end}`;
      shade += `M${Math.round(x + wide * 0.47)} ${top}Q${Math.round(x + wide * 0.72)} ${top} ${Math.round(x + wide)} ${end}L${Math.round(x + wide * 0.55)} ${end + 30}z`;
      x += wide;
    }
    return path(`${line}V${base + 60}z`, color) + path(shade, darker(color, 0.14));
  };
}

/**
 * Builds the picture for one land. Another seed moves the mountains, plants, stars, clouds and
 * litter, but keeps the colours and the sun.
 */
export function scene(source: Scene, seed = 1): Picture {
  const width = stageWidth;
  const { sky, light, ranges: kinds, rangeColor, ground } = source;
  const next = chance(seed);
  // The ranges are drawn here, before the text below is put together, so they take the first
  // numbers. Their list must not be empty if mountains should appear, and the sixth entry would
  // already have a negative size: 250 - 5 * 55 = -25.
  const far = kinds.map((kind, index) => {
    const nearness = (index + 1) / kinds.length;
    const base = horizon - 34 + index * 22;
    // Nearer ranges stand lower, are smaller and take more of their own colour. Three ranges have
    // bases at 466, 488 and 510, sizes of 250, 195 and 140, and mix factors of about 0.51, 0.71
    // and 0.92.
    return ranges[kind](next, base, 250 - index * 55, mix(sky[2], rangeColor, 0.3 + nearness * 0.62));
  });
  // The ids s, g, m and l are used by the shapes below, and l exists only when the land has a
  // light. The sky reaches 40 below the horizon so that no seam shows, and the ground then covers
  // the feet of the mountains. The last gradient lays a haze over the first 130 units of the
  // ground.
  const svg = `<defs>${down("s", [0, sky[0]], [0.6, sky[1]], [1, sky[2]])}${down("g", [0, ground[0]], [0.5, ground[1]], [1, darker(ground[1], 0.45)])}${down("m", [0, sky[2], 0.42], [1, sky[2], 0])}
${light ? around("l", [0.5, 0.5, 0.5], [0, light[3], 0.55], [1, light[3], 0]) : ""}</defs>
<rect width="${width}" height="${horizon + 40}" fill="url(#s)"/>
${source.stars ? starsOf(next) : ""}${light ? lightOf(light) : ""}${source.clouds ? cloudsOf(next, lighter(sky[1], 0.35)) : ""}
${far.join("")}<rect y="${horizon}" width="${width}" height="${height - horizon}" fill="url(#g)"/><rect y="${horizon}" width="${width}" height="130" fill="url(#m)"/>
${litterOf(source, next)}${fringeOf(source, next)}${stageLight(source)}${framingOf(source, next)}`;
  return { svg, width, height };
}

/** The place where the fighters meet. */
const middle = [320, 740] as const;

/** The light around the fighters. */
function stageLight({ ground, sky, light }: Scene): string {
  // Without a sun or moon, the colour of the sky at the horizon tints the glow.
  const color = mix(lighter(ground[0], 0.3), light?.[3] ?? sky[2], 0.35);
  const [x, y] = middle;
  return `<defs>${around("p", [0.5, 0.5, 0.5], [0, color, 0.8], [0.45, color, 0.46], [1, color, 0])}</defs><ellipse cx="${x}" cy="${y}" rx="390" ry="270" fill="url(#p)"/>`;
}

/** Chooses one of a land's plants. The first ones are the most likely. */
export const oneOf = (grows: readonly Growth[], next: () => number) =>
  grows[Math.floor(next() ** 1.6 * grows.length)]!;

/** The plants along the horizon, in groups with gaps. */
function fringeOf({ grows, ground, rangeColor, sky }: Scene, next: () => number): string {
  const look = { color: mix(ground[0], rangeColor, 0.62), haze: sky[2], share: 0.2 };
  let things = "";
  // Plants stand 26 to 52 apart, and in about 28 percent of the steps a gap of 96 follows instead.
  for (let x = -10; x < stageWidth + 30; x += next() > 0.72 ? 96 : 26 + next() * 26) {
    // The power of 1.6 in oneOf favours small indexes: with four plants the shares are about 42,
    // 23, 19 and 16 percent. The order of the arguments fixes which number serves for kind,
    // height, size and direction.
    things += growth(oneOf(grows, next), x, horizon + 4 + next() * 20, 40 + next() * 40, look, next() > 0.5);
  }
  return things;
}

/** Plants that reach into the picture from both sides. Nearer ones are larger and darker. */
function framingOf({ grows, ground, rangeColor, sky }: Scene, next: () => number): string {
  const rows = [0, 1, 2, 3, 4, 5, 6, 7];
  return rows
    .map((row) => {
      // Runs from 0 for the farthest row to 1 for the nearest. The rows are drawn in this order,
      // so near plants cover far ones.
      const depth = row / (rows.length - 1);
      const color = mix(mix(ground[0], ground[1], depth), rangeColor, 0.55);
      const size = 66 + depth * 130 + next() * 20;
      // Lies between 0.24 and -0.06 of the size. A negative value puts the foot of the plant just
      // outside the picture.
      const inset = size * (0.24 - next() * 0.3);
      const isRight = row % 2 > 0;
      // The square widens the distances towards the viewer: the first row stands at 570, the
      // second at about 600 and the last at 1260.
      const y = horizon + 70 + depth * depth * 560 + depth * 130;
      const look = { color, haze: mix(sky[2], "#0b1220", depth), share: 0.1 + depth * 0.22 };
      return growth(oneOf(grows, next), isRight ? stageWidth - inset : inset, y, size, look, isRight);
    })
    .join("");
}

/**
 * The inner disc is shifted up and to the left, which leaves a darker crescent at the lower right.
 * For a radius of 50 it has a radius of 42 and is moved by 6 each way, so it just about touches
 * the opposite edge. The halo needs the gradient l from scene().
 */
const lightOf = ([x, y, radius, color]: NonNullable<Scene["light"]>) =>
  `${circle(x, y, radius * 3.2, "url(#l)")}${circle(x, y, radius, lighter(color, 0.35))}${circle(x - radius * 0.12, y - radius * 0.12, radius * 0.84, lighter(color, 0.6))}`;

export function starsOf(next: () => number, width = stageWidth): string {
  const one = () => {
    // About 15 percent of the stars are larger. Position and size come from the same source, in
    // the order size, x, y.
    const size = next() > 0.85 ? 3 : 1.6;
    return `M${Math.round(next() * width)} ${Math.round(next() * 330)}h${size}v${size}h-${size}z`;
  };
  return path(Array.from({ length: 60 }, one).join(""), "#fff", 'opacity=".65"');
}

export function cloudsOf(next: () => number, color: string, width = stageWidth): string {
  const one = (_: unknown, index: number) => {
    const x = Math.round(next() * width - 60);
    // The height depends on the index alone, 110 to 342 for the five clouds, so they don't pile
    // up. Only x and width vary.
    const y = 110 + index * 58;
    const wide = Math.round(90 + next() * 90);
    // Only the flat piece at the bottom grows with the width. Since the width is at least 90, its
    // length never becomes negative.
    return `M${x} ${y}q4 -22 30 -20q16 -26 46 -10q22 -8 30 12h${wide - 90}q16 4 14 18z`;
  };
  return path(Array.from({ length: 5 }, one).join(""), color, 'opacity=".4"');
}

/** Things on the ground. Nearer ones are larger. */
function litterOf({ litter, ground, sky }: Scene, next: () => number): string {
  const width = stageWidth;
  const light = lighter(ground[0], 0.12);
  const bands = [0, 1, 2, 3, 4]
    .map((index) => `M0 ${horizon + 26 + index * index * 34}H${width}v${3 + index * 2}H0z`)
    .join("");
  // One outline for each kind of litter, all relative to the point and in units of the size, so
  // that a single loop can place any of them.
  const marks: Record<NonNullable<Scene["litter"]>, (x: number, y: number, size: number) => string> = {
    stones: (x, y, size) => `M${x} ${y}l${size} ${-size}h${size * 1.4}l${size} ${size}z`,
    grass: (x, y, size) =>
      `M${x} ${y}l${-size * 0.7} ${-size * 1.5}l${size} ${size}l${size * 0.3} ${-size * 1.6}l${size * 0.6} ${size * 1.6}l${size} ${-size}l${-size * 0.5} ${size * 1.5}z`,
    plates: (x, y, size) => `M${x} ${y}h${size * 5}l${size} ${size}h${-size * 7}z`,
    embers: (x, y, size) =>
      `M${x} ${y}l${size * 2} ${-size * 0.5}l${size * 3} ${size * 0.4}l${size * 1.5} ${-size * 0.6}l${-size} ${size}l${-size * 4} ${size * 0.3}z`,
  };
  // Leaves before any number is drawn. The plants that follow therefore get other numbers than in
  // a land with litter.
  if (!litter) return path(bands, light, 'opacity=".18"');
  const all = Array.from({ length: 44 }, () => {
    const depth = next();
    // The square gathers the litter near the horizon. A depth of 0.5 gives a y of 730 and a size
    // of 10, while the full range runs from 540 to 1300 and from 4 to 15.
    const y = Math.round(horizon + 40 + depth * depth * 760);
    return marks[litter](Math.round(next() * width), y, Math.round(4 + depth * 11));
  });
  // Embers take their colour from the sky at the horizon and are less transparent, so they glow
  // instead of blending into the ground.
  const color = litter === "embers" ? lighter(sky[2], 0.25) : light;
  return (
    path(bands, light, 'opacity=".14"') +
    path(all.join(""), color, `opacity="${litter === "embers" ? 0.7 : 0.4}"`)
  );
}

/** The grounds of battles and journeys by name. */
export const scenes = {
  dusk: {
    sky: ["#25143f", "#7c3b64", "#e88a55"],
    light: [470, 308, 50, "#ffc27a"],
    ranges: ["peaks", "peaks", "hills"],
    rangeColor: "#3d2450",
    ground: ["#6a5168", "#3a2f4c"],
    litter: "stones",
    grows: ["boulder", "maple", "stones", "bareTree"],
  },
  meadow: {
    sky: ["#2b62b8", "#69a8e8", "#cdeafc"],
    light: [150, 150, 40, "#fff0b0"],
    clouds: true,
    ranges: ["peaks", "hills", "pines"],
    rangeColor: "#3f8a5c",
    ground: ["#7dbb62", "#3d7d4e"],
    litter: "grass",
    grows: ["bush", "blossoms", "pine", "stones"],
  },
  desert: {
    sky: ["#2f5f9e", "#e8b47a", "#ffe0a8"],
    light: [460, 220, 52, "#fff2c0"],
    ranges: ["peaks", "dunes", "dunes"],
    rangeColor: "#c07a42",
    ground: ["#e3b06a", "#a5673a"],
    litter: "stones",
    grows: ["boulder", "cactus", "stones"],
  },
  snow: {
    sky: ["#1c3a6e", "#6d9fd2", "#dcefff"],
    light: [180, 190, 34, "#ffffff"],
    clouds: true,
    ranges: ["peaks", "peaks", "pines"],
    rangeColor: "#5b86b4",
    ground: ["#e4f1ff", "#8fb4d8"],
    litter: "stones",
    grows: ["snowPine", "snowRock"],
  },
  ruins: {
    sky: ["#1b2238", "#4a5578", "#a8a3a8"],
    clouds: true,
    ranges: ["towers", "towers", "pillars"],
    rangeColor: "#343b55",
    ground: ["#7f7d84", "#474a5c"],
    litter: "plates",
    grows: ["rubble", "column", "stones"],
  },
  volcano: {
    sky: ["#1a0d1c", "#5a1c28", "#e8572e"],
    light: [320, 430, 60, "#ff8a3a"],
    ranges: ["peaks", "peaks", "shards"],
    rangeColor: "#2c1420",
    ground: ["#5a3038", "#25161f"],
    litter: "embers",
    grows: ["lavaRock", "boulder", "bareTree"],
  },
  forest: {
    sky: ["#0f2b33", "#2b6a5c", "#a9dca0"],
    light: [330, 308, 50, "#f2ffc0"],
    ranges: ["pines", "pines", "pines"],
    rangeColor: "#174238",
    ground: ["#4b8a5a", "#1f4a3c"],
    litter: "grass",
    grows: ["fern", "bush", "pine", "mushrooms"],
  },
  moon: {
    sky: ["#050914", "#141d3c", "#39477c"],
    light: [470, 180, 66, "#7fb2ff"],
    stars: true,
    ranges: ["peaks", "shards", "hills"],
    rangeColor: "#333b5c",
    ground: ["#8d93ad", "#454b69"],
    litter: "stones",
    grows: ["boulder", "crater", "stones", "dish"],
  },
  temple: {
    sky: ["#241a4a", "#7a4fa0", "#ffc9a0"],
    light: [320, 424, 62, "#ffe6b0"],
    ranges: ["peaks", "pillars", "pillars"],
    rangeColor: "#5b3f7c",
    ground: ["#b79aa6", "#5c4668"],
    litter: "plates",
    grows: ["column", "bush", "brazier", "stones"],
  },
  crystal: {
    sky: ["#0c1238", "#3a2f86", "#b07ae8"],
    stars: true,
    light: [180, 200, 40, "#d9b8ff"],
    ranges: ["shards", "shards", "shards"],
    rangeColor: "#3b2a7a",
    ground: ["#6d56b0", "#2f2560"],
    litter: "embers",
    grows: ["crystals", "stones"],
  },
  lanterns: {
    sky: ["#0b1440", "#2b4492", "#f0a886"],
    stars: true,
    light: [320, 300, 92, "#ffe2b0"],
    ranges: ["peaks", "hills", "pines"],
    rangeColor: "#1f2f66",
    ground: ["#5a6fb0", "#1b2450"],
    litter: "embers",
    grows: ["blossoms", "stones", "bush"],
  },
  metropolis: {
    sky: ["#081026", "#1e3a78", "#4fa6d8"],
    stars: true,
    light: [480, 170, 38, "#cfeaff"],
    ranges: ["towers", "towers", "towers"],
    rangeColor: "#12244c",
    ground: ["#3c5688", "#18243f"],
    litter: "plates",
    grows: ["crates", "barrier", "lamp"],
  },
  warship: {
    sky: ["#0a0514", "#2c1046", "#8a34a8"],
    stars: true,
    light: [320, 250, 60, "#ff9cf4"],
    ranges: ["towers", "pillars"],
    rangeColor: "#2c1a48",
    ground: ["#5c4488", "#1f1436"],
    litter: "plates",
    grows: ["rubble", "barrier", "crates", "dish"],
  },
  coast: {
    sky: ["#1f4f9a", "#4fa8de", "#ffe3b4"],
    light: [330, 420, 44, "#fff0c0"],
    clouds: true,
    ranges: ["hills", "dunes"],
    rangeColor: "#2f7fa8",
    ground: ["#f0d9a0", "#b98a58"],
    litter: "stones",
    grows: ["palm", "tuft", "boulder"],
  },
  battlefield: {
    sky: ["#171a3c", "#4a4b85", "#b4b9dc"],
    light: [190, 318, 42, "#d6e4ff"],
    clouds: true,
    ranges: ["peaks", "hills", "hills"],
    rangeColor: "#3a416f",
    ground: ["#8791b8", "#343a63"],
    litter: "stones",
    grows: ["standard", "wisp", "blades", "boulder"],
  },
} satisfies Record<string, Scene>;
