/*
 * Defines the kinds of particles that drift through a landscape, and draws their pictures. Each
 * kind is a component of the same size that holds one drift, with its own picture, number and
 * movement. The `src` of a kind must match a key of `airPictures` in the folder "common".
 */
import { around, circle, path, starPath } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import type { Air } from "#declarations/lands.ts";
import { component, drift, type Layout } from "#kit/layout/layout.ts";
import type { DriftOptions } from "#kit/layout/source.ts";

/**
 * Small things that drift through the air of a landscape. They are few and faint and move behind all texts and
 * controls.
 */

const air = (options: DriftOptions) =>
  component({
    size: [640, 1330],
    passive: true,
    children: { drift: drift([0, 0, 640, 1330], options) },
  });

/**
 * `satisfies` makes the type check fail when a kind of `Air` has no entry here. The second number
 * of `speed` is vertical, and y grows downwards: embers with -62 rise, snow with 58 falls.
 */
const kinds = {
  embers: air({ src: "common/ember", count: 10, speed: [5, -62], sway: 30, twinkle: 0.5, fades: true }),
  sparks: air({ src: "common/spark", count: 10, speed: [3, -16], sway: 22, twinkle: 1 }),
  leaves: air({ src: "common/leaf", count: 8, speed: [-34, 42], sway: 54, turn: 60 }),
  petals: air({ src: "common/petal", count: 9, speed: [-22, 34], sway: 46, turn: 80 }),
  dust: air({ src: "common/mote", count: 10, speed: [15, -7], sway: 26, twinkle: 0.7 }),
  wisps: air({ src: "common/wisp", count: 9, speed: [6, -34], sway: 40, twinkle: 0.8, fades: true }),
  snow: air({ src: "common/snowflake", count: 14, speed: [-14, 58], sway: 28 }),
} satisfies Record<Air, Layout>;

/**
 * Each kind needs an export of its own, because components are addressed by the folder and the
 * export name.
 */
export const { embers, sparks, leaves, petals, dust, wisps, snow } = kinds;

/** A point of light. `core` is the radius of its bright middle, as a share of the whole. */
const light = (size: number, color: string, core: number): Picture => ({
  svg: `<defs>${around("l", [0.5, 0.5, 0.5], [0, "#fff", 0.95], [core, color, 0.85], [core + 0.16, color, 0.3], [1, color, 0])}</defs>${circle(size / 2, size / 2, size / 2, "url(#l)")}`,
  width: size,
  height: size,
});

/**
 * For the ember, the bright middle reaches 0.3 of the radius 11, about 3.3. The color is weak at
 * 0.46 and gone at the edge. As the second step lies 0.16 further out, `core` has to stay below
 * 0.84. Leaf and petal have a second, darker shape over their lower part, which gives them a fold.
 */
export const airPictures: Pictures = {
  ember: light(22, "#ff9a3c", 0.3),
  wisp: light(34, "#8fd8ff", 0.16),
  mote: light(20, "#fff2d0", 0.12),
  snowflake: light(16, "#ffffff", 0.5),
  spark: {
    svg: light(28, "#cfe6ff", 0.06).svg + path(starPath(14, 14, 13, 2.2, 4), "#fff"),
    width: 28,
    height: 28,
  },
  leaf: {
    svg: path("M1 9Q9 -3 27 5Q19 19 1 9z", "#e8a04c") + path("M1 9Q14 9 27 5Q19 19 1 9z", "#b8672f"),
    width: 28,
    height: 16,
  },
  petal: {
    svg:
      path("M1 8Q4 -1 14 2L18 7L14 12Q5 16 1 8z", "#ffc4d8") + path("M1 8L18 7L14 12Q5 16 1 8z", "#f095b6"),
    width: 19,
    height: 15,
  },
};
