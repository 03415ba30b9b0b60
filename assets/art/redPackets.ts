/*
 * Draws packets, pouches and their backgrounds as SVG strings. The packets and pouches are built
 * on one fixed canvas and pass through scaled, which resizes drawing and measurements together;
 * the two backgrounds are built for the size they are given. The closed and opened packets and the
 * front pocket share body, so they line up when laid over one another at the same scale. Some
 * pieces use a gradient that another piece defines, so they work only when joined into the same
 * picture.
 */
import { darker, gold, lighter } from "./colors.ts";
import { around, at, circle, down, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { signs } from "./signs.ts";

/** Packets with money and pouches with gold bars, by their quality. Each is drawn on 240 × 280. */

const [width, height] = [240, 280];

/**
 * Only the qualities 2, 3 and 4 exist. Another number gives undefined, which the type and the
 * marks after the lookups hide from the compiler.
 */
export const packetColors: Record<number, string> = { 2: "#d8342a", 3: "#9a3fd6", 4: "#e08a1e" };

/**
 * The size follows the scale, so 0.5 gives a picture of 120 × 140 with nothing cut off.
 */
const scaled = (marks: string, scale: number): Picture => ({
  svg: at(0, 0, marks, scale),
  width: width * scale,
  height: height * scale,
});

/**
 * The path is relative to its own origin, so it can be placed and scaled freely on packets and in
 * the night sky.
 */
const cloud = "M0 16 q-14 0 -14 -11 q0 -10 12 -10 q4 -13 18 -10 q10 -9 20 2 q15 -1 15 12 q0 12 -14 12 z";

/**
 * Two gradients are defined here, but the body uses only b. The other one, f, is for the flap of
 * redPacket, which would lose its fill without it.
 */
const body = (color: string) =>
  `<defs>${down("b", [0, lighter(color, 0.12)], [1, darker(color, 0.22)])}${down("f", [0, lighter(color, 0.3)], [1, color])}</defs>
<rect x="24" y="14" width="192" height="262" rx="22" fill="#000" opacity=".28"/><rect x="24" y="6" width="192" height="262" rx="22" fill="url(#b)"/>
${path("M190 6 h4 q22 0 22 22 V246 q0 22 -22 22 h-4z", darker(color, 0.35), 'opacity=".55"')}
${at(62, 222, path(cloud, gold.light, 'opacity=".5"'), 1)}${at(150, 244, path(cloud, gold.light, 'opacity=".35"'), 0.8)}`;

/**
 * The dark disc is 5 lower than the bright one and shows as the thickness of the seal. The coins
 * start at 96 and 93, so their middle at 24 falls on 120 and 117, the centre of the seal.
 */
const seal = `${circle(120, 122, 40, gold.foot)}${circle(120, 117, 40, gold.light)}${circle(120, 117, 31, gold.dark)}
${at(96, 93, stroke(signs.coins, "#fff4d0", 3.6), 1)}`;

/** A red packet, closed. */
export const redPacket = (quality: number, scale: number): Picture => {
  const color = packetColors[quality]!;
  // A curve reaches half of the way to its control point, so the tip of the flap is at (82 + 152)
  // / 2 = 117, just at the centre of the seal that is drawn over it.
  const flap = "M24 28 q0 -22 22 -22 H194 q22 0 22 22 V82 Q120 152 24 82z";
  const svg = `${body(color)}${at(0, 5, path(flap, "#000", 'opacity=".25"'))}${path(flap, "url(#f)")}${stroke("M26 84 Q120 153 214 84", gold.light, 6)}${seal}
${stroke("M40 34 q0 -12 12 -12 H110", "#fff", 6, 'opacity=".4"')}`;
  return scaled(svg, scale);
};

/** An opened red packet. Its flap is behind it. */
export const openPacket = (quality: number, scale: number): Picture => {
  const color = packetColors[quality]!;
  // The dark opening dips to (40 + 118) / 2 = 79 in the middle. Its curve is the same as the upper
  // edge of pocket, and the two have to change together.
  const svg = `${body(color)}${path("M24 40 Q120 118 216 40 V28 q0 -22 -22 -22 H46 q-22 0 -22 22z", darker(color, 0.55))}${stroke("M26 42 Q120 119 214 42", gold.light, 6)}`;
  return scaled(svg, scale);
};

/** The front of an opened packet, which covers the lower part of its content. */
export const pocket = (quality: number, scale: number): Picture => {
  // Clipping cuts the body along the curve of the opening, and the fill of the clip path has no
  // effect. Laid over openPacket and its content at the same place, quality and scale, this hides
  // what is below the curve.
  const svg = `<defs><clipPath id="k">${path("M24 40 Q120 118 216 40 V280 H24z", "#fff")}</clipPath></defs><g clip-path="url(#k)">${body(packetColors[quality]!)}</g>${stroke("M26 42 Q120 119 214 42", gold.light, 6)}`;
  return scaled(svg, scale);
};

export const letter: Picture = {
  svg: `<defs>${down("l", [0, "#fff8e6"], [1, "#ffe2a6"])}</defs><rect x="4" y="8" width="312" height="320" rx="18" fill="#000" opacity=".25"/><rect x="2" y="2" width="316" height="320" rx="18" fill="url(#l)"/><rect x="12" y="12" width="296" height="300" rx="12" fill="none" stroke="#e0a04a" stroke-width="3" opacity=".7"/>`,
  width: 320,
  height: 330,
};

/** The sign beside a doubled reward. */
export const double: Picture = {
  svg: `${at(0, 0, `<rect x="4" y="8" width="102" height="46" rx="23" fill="#7c170f"/><rect x="4" y="4" width="102" height="46" rx="23" fill="#ff5a4e"/>`)}${stroke("M30 18 L48 36 M48 18 L30 36 M62 23 Q62 16 71 16 Q81 16 80 24 Q79 30 62 38 H82", "#fff", 6)}`,
  width: 110,
  height: 60,
};

/**
 * The bar is drawn around the origin, so a turn tilts it in place.
 */
const bar = (x: number, y: number, turn = 0) =>
  at(
    x,
    y,
    `${path("M-40 16 L-28 -16 H28 L40 16z", gold.light)}${path("M-40 16 H40 L36 30 H-36z", gold.dark)}${path("M-22 -9 H18 L22 3 H-26z", "#fff", 'opacity=".45"')}`,
    1,
    turn,
  );

/**
 * The same qualities as for the packets, 2 to 4, and again no others.
 */
const pouchColors: Record<number, string> = { 2: "#8a6a48", 3: "#3f74c4", 4: "#b43f52" };

/** A pouch with gold bars. Better pouches have more of them. */
export const pouch = (quality: number, scale: number): Picture => {
  const color = pouchColors[quality]!;
  // The quality is also the number of bars: 2 gives the middle and the left one, 3 adds the right
  // one and 4 the one on top.
  const bars = [bar(120, 62), bar(84, 70, -16), bar(158, 70, 16), bar(120, 36, 4)].slice(0, quality);
  const bag = "M76 104 Q120 120 164 104 Q232 170 216 236 Q204 270 120 270 Q36 270 24 236 Q8 170 76 104z";
  const star = path(starPath(120, 194, 34), gold.light);
  // The bars are joined in reverse, so the first ones are in front and the top one is behind them.
  // The bag comes afterwards and covers whatever reaches below its neck.
  const svg = `<defs>${down("p", [0, lighter(color, 0.25)], [1, darker(color, 0.25)])}</defs>${bars.toReversed().join("")}
${at(0, 7, path(bag, "#000", 'opacity=".3"'))}${path("M66 82 Q92 96 120 88 Q148 96 174 82 L166 112 Q120 126 74 112z", lighter(color, 0.12))}${path(bag, "url(#p)")}
${path("M164 104 Q232 170 216 236 Q206 264 150 269 Q206 190 164 104z", darker(color, 0.4), 'opacity=".5"')}${stroke("M70 108 Q120 126 170 108", gold.light, 10)}${stroke("M124 116 q18 22 10 38 M116 116 q-14 16 -8 30", gold.light, 6)}
${circle(120, 198, 47, darker(color, 0.4), 'opacity=".6"')}${star}${stroke("M46 180 Q50 150 76 128", "#fff", 7, 'opacity=".35"')}`;
  return scaled(svg, scale);
};

/** The light behind something that opens. */
export const burst = (color: string, size: number): Picture => {
  const half = size / 2;
  // Each ray is a thin triangle from the centre, and odd ones reach only 0.8 as far. With a size
  // of 200 the first is M100 100L91.0 0.4 109.0 0.4z.
  const rays = Array.from({ length: 16 }, (_, ray) => {
    const turn = (Math.PI * ray) / 8;
    const reach = ray % 2 ? half * 0.8 : half;
    const end = (angle: number) =>
      `${(half + reach * Math.sin(angle)).toFixed(1)} ${(half - reach * Math.cos(angle)).toFixed(1)}`;
    return `M${half} ${half}L${end(turn - 0.09)} ${end(turn + 0.09)}z`;
  });
  // All rays are one path, so the gradient is measured by the whole star and fades from its
  // centre. Separate paths would each get a gradient of their own.
  const svg = `<defs>${around("u", [0.5, 0.5, 0.5], [0.1, color, 0.95], [1, color, 0])}</defs><path d="${rays.join("")}" fill="url(#u)" opacity=".75"/>${circle(half, half, half * 0.72, "url(#u)", 'opacity=".6"')}`;
  return { svg, width: size, height: size };
};

/**
 * The cord starts at the upper edge, and everything else is placed from drop. The glow uses the
 * gradient g, which feast defines, so a lantern drawn elsewhere needs it too.
 */
const lantern = (x: number, drop: number, scale: number) =>
  at(
    x,
    0,
    `${stroke(`M0 0V${drop}`, gold.foot, 3)}${circle(0, drop + 34, 74, "url(#g)")}${path(`M-34 ${drop + 34} q0 -30 34 -30 t34 30 t-34 30 t-34 -30z`, "#e8432f")}${path(`M-12 ${drop + 34} q0 -30 12 -30 t12 30 t-12 30 t-12 -30z`, "#ff8a5a")}<rect x="-16" y="${drop - 2}" width="32" height="9" rx="3" fill="${gold.light}"/><rect x="-16" y="${drop + 61}" width="32" height="9" rx="3" fill="${gold.light}"/>${stroke(`M0 ${drop + 72} v24 M-8 ${drop + 72} v16 M8 ${drop + 72} v16`, "#ffb04a", 3)}`,
    scale,
  );

/** A festival at night, the background of the red packets with money. */
export function feast(wide: number, high: number): Picture {
  // The right side mirrors the left by counting from wide, with peaks at 110 from both edges. The
  // level part runs from 230 to wide - 230, so the picture must be more than 460 wide.
  const roof = `M0 ${high} V${high - 120} Q80 ${high - 130} 110 ${high - 168} Q150 ${high - 128} 230 ${high - 122} H${wide - 230} Q${wide - 150} ${high - 128} ${wide - 110} ${high - 168} Q${wide - 80} ${high - 130} ${wide} ${high - 120} V${high}z`;
  const clouds = [
    [80, 190, 2.4],
    [430, 150, 2],
    [300, 330, 2.8],
    [60, 470, 2],
    [470, 430, 2.6],
  ] as const;
  const svg = `<defs>${down("n", [0, "#5c1420"], [0.55, "#7d1c24"], [1, "#32101f"])}${around("g", [0.5, 0.5, 0.5], [0, "#ffb04a", 0.55], [1, "#ffb04a", 0])}${around("m", [0.5, 0.5, 0.5], [0, "#ffd98a", 0.5], [1, "#ffd98a", 0])}<clipPath id="c"><rect width="${wide}" height="${high}" rx="16"/></clipPath></defs>
<g clip-path="url(#c)"><rect width="${wide}" height="${high}" fill="url(#n)"/>${circle(wide / 2, 250, 290, "url(#m)")}
${clouds.map(([x, y, scale]) => at(x, y, path(cloud, "#ff9a6a", 'opacity=".1"'), scale)).join("")}
${path(roof, "#240b18", 'opacity=".75"')}${lantern(46, 128, 1)}${lantern(wide - 46, 128, 1)}</g>
<rect x="2" y="2" width="${wide - 4}" height="${high - 4}" rx="15" fill="none" stroke="${gold.dark}" stroke-width="4" opacity=".7"/>`;
  return { svg, width: wide, height: high };
}

/** A wall with wanted posters, the background of the packets with gold bars. */
export function bountyWall(wide: number, high: number): Picture {
  // Rounding up covers the whole height: 900 needs 10 planks, and the last one runs past the lower
  // edge.
  const planks = Array.from({ length: Math.ceil(high / 96) }, (_, index) => {
    const y = index * 96;
    // The remainder scatters the seams without chance, so the wall looks the same each time. At a
    // width of 640 they are at 90, 301, 512 and 263, and they stay at least 90 from both edges.
    // The width must be above 180.
    const seam = 90 + ((index * 211) % (wide - 180));
    return `<rect y="${y}" width="${wide}" height="93" fill="${index % 2 ? "#2a3450" : "#2e3958"}"/>${stroke(`M${seam} ${y + 4}v84`, "#1a2238", 4)}${circle(seam - 14, y + 16, 4, "#8fa3bf", 'opacity=".5"')}${circle(seam + 14, y + 16, 4, "#8fa3bf", 'opacity=".5"')}`;
  });
  // The right posters count from wide and keep their distance from that edge. The heights are
  // fixed, so a low picture cuts off the lower pair.
  const notes = [
    [70, 268, -7],
    [wide - 78, 250, 6],
    [66, 610, 5],
    [wide - 70, 640, -6],
  ].map(([x, y, turn]) =>
    at(
      x!,
      y!,
      `<rect x="-44" y="-56" width="88" height="112" rx="4" fill="#d9c49a" opacity=".2"/>${stroke("M-26 24H26M-26 38H14", "#d9c49a", 4, 'opacity=".18"')}${path(starPath(0, -14, 22), "#d9c49a", 'opacity=".2"')}`,
      1,
      turn,
    ),
  );
  // The light and the darkness of the lower half come last, so they tint the posters together with
  // the planks.
  const svg = `<defs>${around("l", [0.5, 0.5, 0.5], [0, "#ffc56a", 0.5], [1, "#ffc56a", 0])}${down("d", [0, "#0b1220", 0], [1, "#0b1220", 0.85])}</defs>${planks.join("")}${notes.join("")}
${circle(wide / 2, 420, 400, "url(#l)")}<rect y="${high * 0.5}" width="${wide}" height="${high * 0.5}" fill="url(#d)"/>`;
  return { svg, width: wide, height: high };
}

/** A few gold bars, for the place beside their number. */
export const bars: Picture = {
  svg: at(0, 0, `${bar(44, 34)}${bar(100, 34)}${bar(72, 4)}`, 0.5),
  width: 72,
  height: 36,
};
