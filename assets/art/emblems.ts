/*
 * Places line signs on grounds that are tinted from one or two given colours, and returns each
 * result as an SVG text with its size. The signs are treated as 48 by 48 drawings: `drawn` moves
 * them by 24 times the scale, so that x and y mean their middle. Most pictures draw the sign
 * twice, first dark and then bright, to set it off from its ground.
 */
import { darker, gold, ground, lighter, mix } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { type Sign, signs } from "./signs.ts";

/** Signs on coloured grounds for camps, occupations, attributes, skills and guilds. */

const drawn = (sign: Sign, x: number, y: number, scale: number, color: string, width = 5) =>
  at(x - 24 * scale, y - 24 * scale, stroke(signs[sign], color, width), scale);

/** A round sign with a white edge, for the corner of a card or a filter. */
export function roundEmblem(sign: Sign, color: string): Picture {
  // The dark copy of the sign is 2 pixels lower than the white one and looks like its shadow, so
  // it must come first.
  const svg = `<defs>${down("r", [0, lighter(color, 0.3)], [1, darker(color, 0.2)])}</defs>${circle(32, 34, 29, "#000", 'opacity=".35"')}
    ${circle(32, 31, 28, "url(#r)", 'stroke="#fff" stroke-width="3.5"')}${drawn(sign, 32, 33, 0.82, darker(color, 0.55))}${drawn(sign, 32, 31, 0.82, "#fff")}`;
  return { svg, width: 64, height: 64 };
}

/** A sign in a strong colour without a ground, for lines of attributes. */
export function coloredSign(sign: Sign, color: string): Picture {
  // The dark line is 12 wide and the coloured one 6, so an edge of 3, before scaling, remains on
  // both sides.
  const svg = `${drawn(sign, 24, 24, 0.9, "#0b1220", 12)}${drawn(sign, 24, 24, 0.9, color, 6)}`;
  return { svg, width: 48, height: 48 };
}

/** A skill, with a burst of light behind its sign. */
export function skillEmblem(sign: Sign, color: string): Picture {
  // Ten thin triangles start in the middle. An angle of 0 points upwards, because x uses the sine
  // and y the negative cosine. The first one is `M48 48L38 -25 58 -25z`. The length of 74 reaches
  // past the corners, and the clip path cuts off the rest.
  const rays = Array.from({ length: 10 }, (_, index) => {
    const turn = (Math.PI * 2 * index) / 10;
    const point = (angle: number) =>
      `${(48 + 74 * Math.sin(angle)).toFixed(0)} ${(48 - 74 * Math.cos(angle)).toFixed(0)}`;
    return `M48 48L${point(turn - 0.13)} ${point(turn + 0.13)}z`;
  });
  const svg = `<defs>${around("k", [0.5, 0.45, 0.72], [0, lighter(color, 0.25)], [0.45, mix(color, "#16223a", 0.35)], [1, "#0d1526"])}<clipPath id="c"><rect x="3" y="3" width="90" height="90" rx="16"/></clipPath></defs>
    <rect x="3" y="3" width="90" height="90" rx="16" fill="url(#k)"/><g clip-path="url(#c)">${path(rays.join(""), "#fff", 'opacity=".13"')}</g>
    <rect x="4" y="4" width="88" height="88" rx="15" fill="none" stroke="${mix(color, "#ffffff", 0.35)}" stroke-width="4"/>
    ${drawn(sign, 48, 51, 1.28, darker(color, 0.62), 6)}${drawn(sign, 48, 48, 1.28, "#fff", 5)}`;
  return { svg, width: 96, height: 96 };
}

/** The sign on an empty page. */
export function emptySign(sign: Sign): Picture {
  const svg = `${circle(110, 110, 104, ground.steel, 'opacity=".75"')}${circle(110, 110, 104, "none", `stroke="${ground.line}" stroke-width="3" stroke-dasharray="12 9"`)}
    ${drawn(sign, 110, 112, 2.3, ground.ink, 3.4)}${drawn(sign, 110, 107, 2.3, "#7f9fd6", 3.4)}`;
  return { svg, width: 220, height: 220 };
}

/** The flag of a guild. */
export function guildFlag(sign: Sign, color: string, second: string): Picture {
  const cloth = "M20 14 H100 V92 L60 116 L20 92z";
  // The lower ends of the two stripes follow the slanted edge of `cloth`, which is at about 105
  // where x is 42 or 78. A new shape of the cloth needs new stripes too.
  const svg = `<defs>${down("f", [0, lighter(color, 0.2)], [1, darker(color, 0.25)])}</defs>${at(0, 5, path(cloth, "#000", 'opacity=".35"'))}${path(cloth, "url(#f)")}
    ${path("M20 14 H42 V105 L20 92z M78 14 H100 V92 L78 105z", second, 'opacity=".85"')}${stroke("M24 18 V90 L60 111 L96 90 V18", gold.edge, 3.5)}
    <rect x="8" y="6" width="104" height="13" rx="6.5" fill="${gold.light}"/><rect x="8" y="13" width="104" height="6" rx="3" fill="${gold.dark}"/>${circle(10, 12, 8, gold.edge)}${circle(110, 12, 8, gold.edge)}
    ${circle(60, 60, 29, "#0b1220", 'opacity=".45"')}${drawn(sign, 60, 60, 1.02, gold.edge, 5)}`;
  return { svg, width: 120, height: 120 };
}
