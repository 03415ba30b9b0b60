/*
 * Draws pictures as SVG strings, each returned with its width and height. The functions `band`,
 * `halo` and `rays` run once while the module loads, and `pictures` holds their results beside a
 * sign and a plain ink square. A gradient is defined and used inside the same string, so an id and
 * the `url(#...)` that points to it must change together.
 */
import { gold, ground } from "#assets/art/colors.ts";
import { around, circle, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** A dark band across the screen behind the rewards. Its golden edges fade to the sides. */
function band(): Picture {
  const [width, height, edge] = [320, 60, 14];
  // The colour keeps its full alpha from 16% to 84% of the width. Across 320 units it fades in up
  // to about 51 and fades out from about 269.
  const fade = (id: string, color: string, alpha: number) =>
    `<linearGradient id="${id}"><stop stop-color="${color}" stop-opacity="0"/><stop offset=".16" stop-color="${color}" stop-opacity="${alpha}"/><stop offset=".84" stop-color="${color}" stop-opacity="${alpha}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient>`;
  // For y 5 the line covers 5 to 7.5 and its glow 1 to 11; for y 52 they cover 52 to 54.5 and 48
  // to 58. Both glows lie within the outer 14 units that `edge` passes to the slice.
  const line = (y: number) =>
    `<rect y="${y}" width="${width}" height="2.5" fill="url(#e)"/><rect y="${y - 4}" width="${width}" height="10" fill="url(#g)"/>`;
  const svg = `<defs>${fade("b", "#1c2c4e", 0.96)}${fade("e", gold.edge, 1)}${fade("g", gold.dark, 0.22)}</defs>
    <rect y="5" width="${width}" height="${height - 10}" fill="url(#b)"/>${line(5)}${line(height - 8)}`;
  return { svg, width, height, slice: [0, edge, 0, edge] };
}

/** White light behind a reward. It is coloured by the quality. */
function halo(): Picture {
  const svg = `<defs>${around("h", [0.5, 0.5, 0.5], [0, "#fff", 0.95], [0.45, "#fff", 0.5], [0.75, "#fff", 0.14], [1, "#fff", 0])}</defs>${circle(80, 80, 80, "url(#h)")}`;
  return { svg, width: 160, height: 160 };
}

/** Rays behind precious rewards. */
function rays(): Picture {
  const beams = Array.from({ length: 10 }, (_, index) => {
    const turn = (Math.PI * 2 * index) / 10;
    // Sine for x and minus cosine for y make angle 0 point straight up and larger angles turn
    // clockwise. Angle 0 gives "100.0 0.0".
    const end = (angle: number) =>
      `${(100 + 100 * Math.sin(angle)).toFixed(1)} ${(100 - 100 * Math.cos(angle)).toFixed(1)}`;
    // A beam spans 0.26 radians of a step of about 0.63, so a gap wider than the beam remains
    // before the next one.
    return `M100 100L${end(turn - 0.13)} ${end(turn + 0.13)}z`;
  });
  // User space units tie the gradient to the centre at 100 100, where the beams meet, and not to
  // the bounding box of the path.
  const svg = `<defs><radialGradient id="r" gradientUnits="userSpaceOnUse" cx="100" cy="100" r="100"><stop offset=".35" stop-color="#fff" stop-opacity=".9"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>${path(beams.join(""), "url(#r)")}`;
  return { svg, width: 200, height: 200 };
}

export const pictures: Pictures = {
  band: band(),
  halo: halo(),
  rays: rays(),
  clock: sign("clock", "#9fb4d6"),
  ink: { svg: `<rect width="8" height="8" fill="${ground.ink}"/>`, width: 8, height: 8 },
};
