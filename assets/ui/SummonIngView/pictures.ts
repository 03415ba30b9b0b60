/*
 * Draws the pictures of the summon screens as SVG text, each with the size in which its
 * coordinates are written. Small functions make the variants that differ in colour or sign, and
 * the exported table gives each picture the name under which layouts ask for it, such as
 * "SummonIngView/feast3". Gradients are defined at the start of a picture and used through their
 * short ids, so an id must match its url reference in the same picture.
 */
import { campColors, darker, gold, lighter, mix } from "#assets/art/colors.ts";
import { around, at, circle, down, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { flag } from "#assets/art/plates.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import { roundEmblem } from "#assets/art/emblems.ts";
import { star } from "#assets/art/stars.ts";

/**
 * The size of a card in SummonIngCardItem. The drawing below uses fixed coordinates around the
 * centre 80, 107, which is half of this size, so a new size needs new coordinates too.
 */
const [width, height] = [160, 214];

/** The back of a card: a sign in a magic circle. */
function cardBack(sign: Sign, color: string): Picture {
  // A diamond around the origin, so that it can be placed by its centre. At scale 0.8 its reach of
  // 9 shrinks to 7.2.
  const corner = path("M0 -9 L9 0 L0 9 L-9 0z", gold.light);
  // Twelve short rays around the circle, one every 30 degrees.
  const rays = Array.from({ length: 12 }, (_, index) => {
    const turn = (Math.PI * index) / 6;
    // Angle zero points up, and the angle grows clockwise because y runs downwards in SVG. For
    // index 3 and radius 59 the result is "139.0 107.0". Rounding to one decimal also removes the
    // tiny remainder that the cosine of a right angle leaves.
    const point = (radius: number) =>
      `${(80 + radius * Math.sin(turn)).toFixed(1)} ${(107 - radius * Math.cos(turn)).toFixed(1)}`;
    // Each ray starts with its own M, so all of them can be joined into one path. They begin at
    // radius 59, just outside the ring, whose stroke ends at 56.5.
    return `M${point(59)}L${point(69)}`;
  });
  // Later shapes cover earlier ones, so the shadow comes first and the sign last. The sign moves
  // back by 33.6, which is 24 times its scale of 1.4, to put the middle of a 48 pixel drawing on
  // the centre.
  const svg = `<defs>${around("b", [0.5, 0.5, 0.75], [0, mix(color, "#16223a", 0.25)], [0.6, mix(color, "#0d1526", 0.72)], [1, "#0a1120"])}${down("e", [0, gold.edge], [1, gold.dark])}</defs>
    <rect x="1" y="3" width="158" height="211" rx="15" fill="#000" opacity=".4"/>
    <rect x="3" y="3" width="154" height="206" rx="13" fill="url(#b)" stroke="url(#e)" stroke-width="5"/>
    <rect x="12" y="12" width="136" height="188" rx="8" fill="none" stroke="${gold.dark}" stroke-width="1.5" opacity=".7"/>
    ${[
      [20, 20],
      [140, 20],
      [20, 192],
      [140, 192],
    ]
      .map(([x, y]) => at(x!, y!, corner, 0.8))
      .join("")}
    ${circle(80, 107, 55, "none", `stroke="${lighter(color, 0.3)}" stroke-width="3"`)}${circle(80, 107, 43, darker(color, 0.45), `stroke="${gold.light}" stroke-width="2.5"`)}
    ${stroke(rays.join(""), lighter(color, 0.3), 3, 'opacity=".8"')}
    ${at(80 - 33.6, 107 - 33.6, stroke(signs[sign], gold.edge, 4), 1.4)}`;
  return { svg, width, height };
}

/** The common signs of the camps. The last two camps share a draw. */
const campSigns: Sign[] = ["target", "ship", "crown", "leaf", "beast"];

/** The light that fills the hall when a good hero appears. */
const feast = (color: string): Picture => ({
  svg: `<defs>${around("f", [0.5, 0.44, 0.62], [0, lighter(color, 0.35), 0.95], [0.5, mix(color, "#0b1220", 0.3), 0.8], [1, mix(color, "#0b1220", 0.85), 0.92])}</defs><rect width="160" height="284" fill="url(#f)"/>`,
  width: 160,
  height: 284,
  // The slice keeps the soft edge of the picture thin. A stretched edge would let the hall shine through.
  slice: [2, 2, 2, 2],
});

/** Spotlights from both sides that cross on the hero. */
const beams: Picture = {
  svg: `<defs>${down("b", [0, gold.edge, 0.42], [1, gold.edge, 0])}</defs>${path("M10 0H50L250 345H90z M270 0H310L230 345H70z M140 0H180L236 345H84z", "url(#b)")}`,
  width: 320,
  height: 345,
};

/** The platform of a good hero. */
const podium: Picture = {
  svg: `<defs>${down("t", [0, "#f0cf8a"], [1, "#a8732c"])}${down("s", [0, "#8a5a20"], [1, "#33200c"])}</defs>
    <ellipse cx="180" cy="74" rx="178" ry="38" fill="#000" opacity=".35"/>${path("M20 44 V66 Q20 100 180 100 Q340 100 340 66 V44z", "url(#s)")}${stroke("M22 70 Q40 96 180 96 Q320 96 338 70", gold.light, 3, 'opacity=".55"')}
    <ellipse cx="180" cy="44" rx="160" ry="38" fill="url(#t)"/><ellipse cx="180" cy="43" rx="140" ry="30" fill="none" stroke="${gold.edge}" stroke-width="4"/>`,
  width: 360,
  height: 114,
};

/** The light behind a single card. */
const halo: Picture = {
  svg: `<defs>${around("h", [0.5, 0.5, 0.5], [0.2, "#f2e6ff", 0.9], [0.55, "#b58cff", 0.4], [1, "#8f5cf0", 0])}</defs>${circle(100, 100, 100, "url(#h)")}`,
  width: 200,
  height: 200,
};

/**
 * The names of the camp cards count from 1, and the colour uses the same number: "target" at index
 * 0 becomes ui_1_wpzm_kabei_001 with campColors[1]. The order of campSigns therefore decides both,
 * and a sixth sign would need a colour at index 6.
 */
export const pictures: Pictures = {
  ui_1_zm_kabei: cardBack("star", "#4a6fd0"),
  ...Object.fromEntries(
    campSigns.map((sign, index) => [
      `ui_1_wpzm_kabei_00${index + 1}`,
      cardBack(sign, campColors[index + 1]!),
    ]),
  ),
  feast3: feast("#2c4f94"),
  feast4: feast("#8a45dc"),
  feast5: feast("#e8801a"),
  beams,
  podium,
  halo,
  burst: {
    svg: `<defs>${around("s", [0.5, 0.5, 0.5], [0, "#fff", 1], [0.35, gold.edge, 0.75], [1, gold.light, 0])}</defs>${path(starPath(120, 120, 119, 46, 14), "url(#s)")}${circle(120, 120, 78, "url(#s)")}`,
    width: 240,
    height: 240,
  },
  star: star(),
  pieceMark: roundEmblem("fragment", "#3d6fb0"),
  discount: flag("#ff5a4e"),
  /** The dark ground behind the texts of a card. */
  shade: {
    svg: `<defs>${down("d", [0, "#060a14", 0], [0.45, "#060a14", 0.85], [1, "#060a14", 0.95])}</defs><path d="M0 0 H148 V88 q0 10 -10 10 H10 q-10 0 -10 -10z" fill="url(#d)"/>`,
    width: 148,
    height: 98,
  },
};
