/*
 * Turns a name, a place, a size and the look of a land into SVG markup for one plant, rock or
 * other object. `growth` finds the entry in `kinds`, tints its colours with the haze, derives four
 * tones and lets the entry draw with them; then it adds the shadow, mirrors the shapes if asked,
 * and moves and scales the result. The drawings join their shapes from back to front, so the order
 * of the parts decides what is covered. Colours written directly into a drawing, such as trunks
 * and snow, don't take on the haze.
 */
import { darker, lighter, mix } from "./colors.ts";
import { around, at, circle, path, starPath, stroke } from "./marks.ts";

/** Plants, rocks and other things in a land. They stand on the point 0, 0 and are about a hundred high. */

interface Tones {
  body: string;
  /** The colours of the bright side and of the dark side. */
  light: string;
  shade: string;
  /** The colour of flowers, flames and other bright parts. */
  glow: string;
}

/**
 * What an entry leaves out is filled in by `growth`: the colour by that of the land, the glow by
 * white. A drawing that uses `glow` should therefore name one, unless white is wanted.
 */
interface Kind {
  /** Its own colour. By default it is the colour of the land. */
  color?: string;
  glow?: string;
  draw(tones: Tones): string;
}

/**
 * A soft light around a point. The disc is three times as wide as the given radius, so 26 gives a
 * radius of 78. It covers what was drawn before it, which is why most callers put it first and the
 * dish puts it between bowl and bulb.
 */
function shine(x: number, y: number, radius: number, color: string): string {
  // The id is the colour without its first character, so "#ff8a3a" gives "shineff8a3a". Things
  // with the same glow share an id, but their gradients are the same as well, so it doesn't matter
  // which one a reference finds.
  const id = `shine${color.slice(1)}`;
  const light = around(id, [0.5, 0.5, 0.5], [0, color, 0.5], [0.4, color, 0.2], [1, color, 0]);
  return `<defs>${light}</defs>${circle(x, y, radius * 3, `url(#${id})`)}`;
}

/**
 * Each row holds the base line, half the width and the height of one tier, from the bottom up. The
 * tips are at -60, -80 and -100, and each base lies below the tip of the tier beneath it (-38
 * against -60), so no gap opens between them.
 */
const tiers = (from: (y: number, wide: number, high: number) => string) =>
  [
    [-12, 34, 48],
    [-38, 27, 42],
    [-62, 19, 38],
  ]
    .map(([y, wide, high]) => from(y!, wide!, high!))
    .join("");

/**
 * Each tier is painted three times: the whole triangle, its right side in shade, then a patch at
 * the tip. The patch starts on the left edge: at 0.45 of the height, a triangle is still 0.55 of
 * its half width wide. Its four zigzag steps add up to one half width and to no change in height,
 * so on the lowest tier it runs from -18.7 to 15.3. Snow is opaque, while the ordinary highlight
 * lets the body show through.
 */
const pineOf = ({ body, light, shade }: Tones, snow?: string) =>
  path("M-5 -14h10V2h-10z", "#5a4038") +
  path(
    tiers((y, wide, high) => `M${-wide} ${y}L0 ${y - high}L${wide} ${y}z`),
    body,
  ) +
  path(
    tiers((y, wide, high) => `M${wide * 0.1} ${y}L0 ${y - high}L${wide} ${y}z`),
    shade,
  ) +
  path(
    tiers(
      (y, wide, high) =>
        `M0 ${y - high}L${-wide * 0.55} ${y - high * 0.45}l${wide * 0.3} -3l${wide * 0.2} 7l${wide * 0.3} -8l${wide * 0.2} 4z`,
    ),
    snow ?? light,
    snow ? "" : 'opacity=".55"',
  );

/**
 * `boulderOf` repeats these corners in its bright and dark faces. Whoever moves a corner has to
 * move it there too, and check the snow and the cracks of the rocks built on it.
 */
const boulder = "M-60 0L-50 -34L-22 -60L18 -66L46 -38L62 0z";
const boulderOf = ({ body, light, shade }: Tones) =>
  path(boulder, body) +
  path("M-50 -34L-22 -60L18 -66L-6 -40L-24 -28z", light) +
  path("M18 -66L46 -38L62 0H16L-6 -40z", shade);

const bushOf = ({ body, light, shade }: Tones) =>
  path("M-60 0a26 26 0 0 1 6 -44a32 32 0 0 1 52 -22a30 30 0 0 1 48 24a26 26 0 0 1 12 42z", body) +
  path("M58 0a26 26 0 0 0 -12 -42q2 24 -22 26q-22 2 -30 16z", shade) +
  path(
    "M-50 -38a24 24 0 0 1 22 -16a28 28 0 0 1 34 -8q-22 4 -26 18q-18 -6 -30 6zM14 -50a20 20 0 0 1 26 8q-14 -4 -22 4z",
    light,
  );

/**
 * `satisfies` gives the `draw` parameters their types and still keeps the exact names for
 * `Growth`. The ground is at y 0 and up is negative. Shapes should stay centred on x 0, because
 * the shadow lies there and mirroring turns them around that line.
 */
const kinds = {
  boulder: { draw: boulderOf },
  stones: {
    draw: ({ body, light, shade }) =>
      path("M-56 0l8 -22l24 -10l20 14l6 18zM8 0l6 -32l20 -8l22 20l6 20z", body) +
      path("M-48 -22l24 -10l8 6l-20 10zM14 -32l20 -8l8 8l-18 8z", light) +
      path("M-24 -32l20 14l6 18h-20zM42 -32l14 12l6 20H36z", shade),
  },
  snowRock: {
    color: "#7f9fc6",
    // The cap reaches slightly beyond the rock, to -69 where the rock ends at -66, so no edge of
    // stone shows above the snow.
    draw: (tones) =>
      boulderOf(tones) +
      path(
        "M-52 -32L-22 -62L18 -69L48 -38Q38 -30 30 -42Q22 -28 8 -42Q-4 -26 -16 -40Q-30 -20 -52 -32z",
        "#f4faff",
      ),
  },
  lavaRock: {
    glow: "#ff8a3a",
    // The light comes before the rock and shows only around it. The cracks come after, or the rock
    // would hide them.
    draw: (tones) =>
      shine(4, -20, 26, tones.glow) +
      boulderOf(tones) +
      stroke("M-30 -4L-18 -24L-26 -38M-18 -24L2 -30L10 -50M20 -2L28 -20L44 -24", tones.glow, 4),
  },
  bush: { draw: bushOf },
  blossoms: {
    glow: "#ffd9e6",
    draw: (tones) =>
      bushOf(tones) +
      path(
        [
          [-38, -24],
          [-14, -46],
          [10, -28],
          [32, -42],
          [-8, -12],
          [40, -16],
        ]
          .map(([x, y]) => starPath(x!, y!, 7, 3.5))
          .join(""),
        tones.glow,
      ),
  },
  tuft: {
    draw: ({ body, light }) =>
      path(
        "M-26 0Q-30 -26 -44 -36Q-20 -30 -14 -8Q-14 -40 -24 -58Q0 -40 0 -8Q6 -44 24 -56Q12 -30 12 -8Q22 -26 42 -32Q28 -20 26 0z",
        body,
      ) + path("M-8 0Q-10 -36 -24 -58Q0 -40 0 -8Q6 -44 24 -56Q8 -28 8 0z", light, 'opacity=".5"'),
  },
  pine: { draw: (tones) => pineOf(tones) },
  snowPine: { color: "#3f6f8c", draw: (tones) => pineOf(tones, "#f4faff") },
  maple: {
    color: "#c9653f",
    draw: ({ body, light, shade }) =>
      stroke("M0 0Q-3 -24 0 -46M0 -30L16 -48", "#4a3040", 8) +
      path(
        "M-40 -44a22 22 0 0 1 2 -36a30 30 0 0 1 42 -30a30 30 0 0 1 38 26a22 22 0 0 1 4 40q-42 14 -86 0z",
        body,
      ) +
      path("M46 -44a22 22 0 0 0 -4 -40q0 30 -28 32q-30 2 -38 14q36 6 70 -6z", shade) +
      path("M-34 -84a28 28 0 0 1 38 -24q14 4 20 12q-26 -6 -34 12q-12 -8 -24 0z", light),
  },
  bareTree: {
    // The same trunk twice: a wide dark stroke, then a narrow bright one moved 2 to the left,
    // which leaves a dark rim on the right. The twigs appear in the first stroke only and stay
    // dark.
    draw: ({ body, shade }) =>
      stroke(
        "M2 0Q-6 -30 0 -58L-26 -92M0 -58L16 -112M-14 -76L-40 -80M8 -86L32 -104M-2 -40L28 -66L50 -70",
        shade,
        9,
      ) + stroke("M0 0Q-8 -30 -2 -58L-26 -92M-2 -58L14 -112", body, 5),
  },
  cactus: {
    color: "#5c9a63",
    glow: "#ff8fa8",
    // The flowers sit on the tips: the trunk ends at -84 - 12 = -96 with a star at -98, the right
    // arm at -54 - 8 = -62 with a star at -64. A change in height has to move them along.
    draw: ({ body, light, shade, glow }) =>
      path(
        "M-12 0V-84a12 12 0 0 1 24 0V0zM10 -30h14v-24a8 8 0 0 1 16 0v30q0 10 -10 10H10zM-10 -22h-16v-20a8 8 0 0 0 -16 0v28q0 10 10 10h22z",
        body,
      ) +
      path("M2 0V-94a12 12 0 0 1 10 10V0zM10 -14h20q10 0 10 -10v-32q-4 26 -12 28H10z", shade) +
      stroke("M-6 -8V-80M-36 -18V-40", light, 3) +
      path(starPath(0, -98, 9, 4) + starPath(32, -64, 7, 3), glow),
  },
  palm: {
    color: "#4aa873",
    draw: ({ body, light, shade }) =>
      stroke("M0 0Q-4 -50 14 -92", "#8a6242", 10) +
      path(
        "M14 -94Q-20 -118 -48 -78Q-14 -96 14 -90zM14 -94Q50 -122 74 -80Q44 -98 14 -90zM14 -94Q-4 -130 -34 -126Q-6 -116 12 -90z",
        body,
      ) +
      path(
        "M14 -94Q34 -134 62 -126Q34 -116 16 -90zM12 -92Q-16 -84 -22 -50Q-4 -78 16 -88zM14 -92Q42 -84 46 -50Q32 -78 12 -88z",
        shade,
      ) +
      path("M14 -94Q-20 -118 -48 -78Q-16 -106 14 -92z", light),
  },
  fern: {
    draw: ({ body, light, shade }) =>
      path("M0 0Q-20 -50 -62 -44Q-30 -30 -8 0zM0 0Q20 -50 62 -44Q30 -30 8 0z", shade) +
      path("M-4 0Q-16 -66 -44 -76Q-10 -66 4 0zM4 0Q10 -66 40 -78Q16 -46 8 0z", body) +
      path("M-4 0Q-6 -60 4 -92Q14 -50 6 0z", light),
  },
  mushrooms: {
    color: "#d65a6a",
    glow: "#ffe9c8",
    draw: ({ body, light, shade, glow }) =>
      path("M-18 0q4 -24 0 -40h22q-4 20 2 40zM26 0q2 -12 0 -20h12q0 10 2 20z", "#e9dcc4") +
      path(
        "M-46 -36Q-40 -80 -6 -80Q30 -80 36 -36Q-4 -24 -46 -36zM12 -18Q16 -42 34 -42Q52 -42 56 -18Q34 -10 12 -18z",
        body,
      ) +
      path("M-6 -80Q30 -80 36 -36Q20 -31 4 -30Q20 -56 -6 -80z", shade) +
      path("M-40 -48Q-34 -76 -10 -78Q-30 -66 -32 -46z", light) +
      circle(-14, -56, 7, glow) +
      circle(12, -48, 5, glow) +
      circle(34, -30, 4, glow),
  },
  crystals: {
    glow: "#e6c8ff",
    draw: ({ body, light, shade, glow }) =>
      shine(0, -40, 34, glow) +
      path(
        "M-40 0L-54 -46L-40 -62L-18 0zM-22 0L-12 -92L4 -112L20 -88L20 0zM16 0L40 -58L56 -66L58 -46L42 0z",
        body,
      ) +
      path("M-54 -46L-40 -62L-34 -44L-30 0H-40zM-12 -92L4 -112L2 0H-22zM40 -58L56 -66L36 0H16z", light) +
      stroke("M4 -104L3 -20", glow, 3, 'opacity=".8"') +
      path("M20 -88V0H10L4 -112zM58 -46L42 0H36L56 -66z", shade),
  },
  column: {
    draw: ({ body, light, shade }) =>
      path("M-26 0v-10h52V0zM-17 -10V-82L-6 -74L4 -90L17 -80V-10z", body) +
      path("M-17 -10V-82L-6 -74V-10zM-26 -10h52v4h-52z", light) +
      path("M6 -10V-89L17 -80V-10z", shade) +
      path("M34 0a12 12 0 0 1 24 0z", shade),
  },
  brazier: {
    glow: "#ffb85a",
    draw: ({ body, shade, glow }) =>
      shine(0, -74, 30, glow) +
      path("M-5 -44h10L14 0h-28z", shade) +
      path("M-30 -58H30Q24 -36 0 -36Q-24 -36 -30 -58z", body) +
      path("M-20 -58Q-26 -82 -8 -98Q-8 -84 2 -106Q22 -84 20 -58z", glow) +
      path("M-10 -58Q-12 -72 0 -84Q12 -72 10 -58z", "#fff3c4"),
  },
  lamp: {
    color: "#5d7cae",
    glow: "#8fe4ff",
    draw: ({ body, shade, glow }) =>
      shine(24, -104, 24, glow) +
      path("M-12 0l4 -8h16l4 8z", shade) +
      stroke("M0 -6V-98Q0 -112 14 -112H22", body, 6) +
      path("M10 -110h32l6 10H4z", glow),
  },
  barrier: {
    color: "#7f93ba",
    glow: "#ffb84a",
    // The three stripes are 36 apart, at -50, -14 and 22, and each leans 16 to the right over the
    // full height of the board, from -24 to -50.
    draw: ({ body, shade, glow }) =>
      path("M-50 0l4 -12h10l4 12zM32 0l4 -12h10l4 12zM-44 -12v-34h6v34zM38 -12v-34h6v34z", shade) +
      path("M-58 -50H58V-24H-58z", body) +
      path("M-50 -24l16 -26h16l-16 26zM-14 -24l16 -26h16l-16 26zM22 -24l16 -26h16l-16 26z", glow) +
      circle(-46, -56, 6, "#ff7a5a") +
      circle(46, -56, 6, "#ff7a5a"),
  },
  crates: {
    color: "#4f78a8",
    glow: "#7fe0ff",
    draw: ({ body, light, shade, glow }) =>
      path("M-58 0V-44H-2V0zM4 0V-36H50V0zM-36 -44V-82H10V-44z", body) +
      path("M-58 -44H-2v7H-58zM4 -36H50v6H4zM-36 -82H10v7H-36z", light) +
      path("M-16 0V-37h14V0zM38 0V-30h12V0zM-2 -44V-75h12v31z", shade) +
      path("M-48 -24h20v5h-20zM-26 -62h16v5h-16zM12 -18h14v4H12z", glow),
  },
  rubble: {
    // The rods come first so that the heap hides their lower ends.
    draw: ({ body, light, shade }) =>
      stroke("M-22 -40L-30 -74M-8 -44L-8 -84L2 -92M30 -30L44 -60", "#9a6a52", 4) +
      path("M-62 0L-54 -24L-30 -46L6 -50L14 -22L46 -36L60 0z", body) +
      path("M-54 -24L-30 -46L6 -50L-2 -38L-28 -34zM14 -22L46 -36L50 -26L22 -14z", light) +
      path("M6 -50L14 -22L22 -14L26 0H-4L-2 -38z", shade),
  },
  dish: {
    color: "#b9c3de",
    glow: "#7fd0ff",
    draw: ({ body, light, shade, glow }) =>
      path("M-6 -40h10L20 0h-40z", shade) +
      path("M-44 -92Q-40 -34 22 -34z", body) +
      path("M-44 -92Q-2 -86 22 -34Q-24 -48 -44 -92z", light) +
      stroke("M-14 -60L10 -82", shade, 4) +
      shine(12, -84, 8, glow) +
      circle(12, -84, 6, glow),
  },
  crater: {
    // Two circles pressed flat: the radius of 62 becomes about 21 in height. The inner one is
    // moved by 4, 8, so the bright rim is wider at the top left than at the bottom right.
    draw: ({ light, shade }) =>
      '<g transform="scale(1 .34)">' + circle(0, 0, 62, light) + circle(4, 8, 50, shade) + "</g>",
  },
  standard: {
    glow: "#93b7e6",
    draw: ({ body, light, shade, glow }) =>
      stroke("M-14 0L2 -112M-14 -86L34 -98", shade, 7) +
      path("M-9 -88L34 -99L30 -74L38 -58L24 -60L22 -38L10 -50L-2 -40L-6 -58L-14 -54z", glow) +
      path("M12 -93L34 -99L30 -74L38 -58L24 -60L22 -38L14 -47z", body, 'opacity=".55"') +
      path("M-30 0l10 -14h18l12 14z", body) +
      path("M-20 -14h18l4 5h-26z", light),
  },
  blades: {
    color: "#93a3c8",
    draw: ({ body, light, shade }) =>
      path("M-30 0L-38 -62L-31 -62L-20 0zM18 0L34 -74L42 -70L28 0z", light) +
      path("M-27 0L-34 -62L-31 -62L-20 0zM24 0L39 -72L42 -70L28 0z", shade) +
      stroke("M-46 -60L-22 -64M26 -78L48 -68", shade, 6) +
      stroke("M-35 -64L-37 -78M38 -75L43 -90", body, 6),
  },
  wisp: {
    glow: "#a8e4ff",
    draw: ({ body, light, shade, glow }) =>
      shine(0, -46, 32, glow) +
      path("M-34 0L-26 -18L-6 -24L18 -20L34 0z", body) +
      path("M-26 -18L-6 -24L18 -20L4 -14z", light) +
      path("M18 -20L34 0H10L4 -14z", shade) +
      path("M-16 -22Q-26 -48 -6 -74Q-6 -56 4 -92Q28 -56 16 -24Q2 -14 -16 -22z", glow) +
      path("M-8 -24Q-12 -42 1 -60Q14 -42 8 -25Q0 -20 -8 -24z", "#f4fcff"),
  },
} satisfies Record<string, Kind>;

export type Growth = keyof typeof kinds;

/** How the air and the light of a land change the colours. */
export interface Look {
  /** The colour of things without a colour of their own. */
  color: string;
  /** The colour of the haze in front of distant things, and how strong it is. */
  haze: string;
  /**
   * The weight of the haze in the mix; at 0 things keep their own colours.
   */
  share: number;
}

/** A thing with its shadow. */
export function growth(
  name: Growth,
  x: number,
  y: number,
  size: number,
  { color, haze, share }: Look,
  turned = false,
): string {
  // The annotation is needed because many entries lack `color` or `glow`, which could not be read
  // from their exact types. The default `color` is the one from the look, since the entry's own
  // colour is named `own`.
  const { color: own = color, glow = "#ffffff", draw }: Kind = kinds[name];
  const body = mix(own, haze, share);
  // The bright side takes a little more haze before it is lightened. The glow takes only 60
  // percent of the share, 0.3 for a share of 0.5, so lights stay clearer than their surroundings
  // in the distance.
  const marks = draw({
    body,
    light: lighter(mix(body, haze, 0.12), 0.14),
    shade: darker(body, 0.24),
    glow: mix(glow, haze, share * 0.6),
  });
  const shadow = `<ellipse cy="2" rx="62" ry="9" fill="#060a14" opacity=".22"/>`;
  // Mirrors around x 0, the foot of the thing, so it stays in its place. The shadow is symmetric
  // and remains outside the group.
  const sides = turned ? `<g transform="scale(-1 1)">${marks}</g>` : marks;
  // The drawings are about a hundred high, so `size` is roughly the height in the picture: 80
  // gives a scale of 0.8.
  return at(Math.round(x), Math.round(y), shadow + sides, Math.round(size) / 100);
}
