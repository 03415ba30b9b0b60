import { at, stroke } from "./marks.ts";
import type { Picture, Pictures } from "./picture.ts";

/** The characters of number fonts. Each is drawn with one bold line and is 40 high. */
const letters: Record<string, readonly [width: number, marks: string]> = {
  "0": [28, "M14 4Q24 4 24 20T14 36T4 20T14 4z"],
  "1": [22, "M5 11L14 4V36"],
  "2": [28, "M5 12Q5 4 14 4T23 12Q23 20 5 36H24"],
  "3": [28, "M5 7Q9 4 14 4Q23 4 23 11.5T12 19Q24 19 24 27.5T14 36Q8 36 4 32"],
  "4": [29, "M19 36V4L4 27H26"],
  "5": [28, "M22 4H7L6 18Q10 15 14 15Q24 15 24 25.5T13 36Q8 36 4 32"],
  "6": [28, "M21 4Q4 9 4 25Q4 36 14 36T24 26T14 16.5Q7 16.5 4 24"],
  "7": [27, "M4 4H24Q13 18 11 36"],
  "8": [28, "M14 19Q5 19 5 11.5T14 4T23 11.5T14 19Q4 19 4 27.5T14 36T24 27.5T14 19z"],
  "9": [28, "M7 36Q24 31 24 15Q24 4 14 4T4 14T14 23.5Q21 23.5 24 16"],
  "+": [27, "M13.5 12V30M4 21H23"],
  "-": [24, "M5 21H19"],
  x: [27, "M5 14L22 33M22 14L5 33"],
  k: [27, "M5 4V36M22 14L6 27M12 23L23 36"],
  "%": [36, "M27 5L9 35M9 5a5 5.5 0 1 0 .1 0zM27 24a5 5.5 0 1 0 .1 0z"],
  ".": [15, "M7 35h.1"],
  ",": [15, "M8 33L6 39"],
  "/": [25, "M20 4L5 36"],
  ":": [15, "M7 14h.1M7 32h.1"],
  // Signs in front of a number: a critical hit, a blocked one, an advantage, and a counter-attack
  b: [40, "M20 3V37M3 20H37M10 10L30 30M30 10L10 30"],
  g: [34, "M17 4L31 9V20Q30 31 17 37Q4 31 3 20V9z"],
  u: [32, "M16 6L28 20H21V35H11V20H4z"],
  r: [36, "M10 6L4 14L12 19M5 14H22Q32 14 32 24T22 34H12"],
  万: [38, "M4 6H34M14 6Q14 27 4 36M13 18H30Q30 31 27 35Q24 37 19 34"],
  亿: [40, "M12 4Q10 12 4 18M9 14V36M17 8H33L18 27Q15 35 22 35H35V28"],
};

export interface Ink {
  top: string;
  bottom: string;
  outline: string;
  /** Whether the characters are slanted. */
  slanted?: boolean;
  /** The height. By default it is 50 pixels with the outline. */
  size?: number;
}

const inks = {
  damage: { top: "#ffffff", bottom: "#ffc9bd", outline: "#6b130a", slanted: true },
  critical: { top: "#fff3a8", bottom: "#ff9a1f", outline: "#6b130a", slanted: true },
  heal: { top: "#d4ffe0", bottom: "#3fdc83", outline: "#0b4a2c", slanted: true },
  energy: { top: "#e0f8ff", bottom: "#4fc2ff", outline: "#0e3360", slanted: true },
  vip: { top: "#fff6cf", bottom: "#ffb938", outline: "#5a2c06" },
  plain: { top: "#ffffff", bottom: "#d5e2fa", outline: "#0b1220" },
} satisfies Record<string, Ink>;

type NumberFontName = keyof typeof inks;

const edge = 5;

/** All characters of a font. Their names are like "damage:7": the name of the font, a colon, the character. */
export const numberFont = (name: NumberFontName): Pictures =>
  fontOf(name, inks[name], Object.keys(letters).join(""));

/** The same characters in another style. `instead` contains other shapes for some of them. */
export function fontOf(
  name: string,
  ink: Ink,
  wanted: string,
  instead: Record<string, string> = {},
): Pictures {
  return Object.fromEntries(
    [...wanted].map((letter) => [`${name}:${letter}`, write(ink, letters[instead[letter] ?? letter]!)]),
  );
}

function write(ink: Ink, [width, marks]: readonly [number, string]): Picture {
  const { top, bottom, outline, slanted, size = 1 } = ink;
  // A gradient for lines needs fixed coordinates, because a straight line has no area.
  const gradient = `<linearGradient id="i" gradientUnits="userSpaceOnUse" x2="0" y2="40"><stop offset=".25" stop-color="${top}"/><stop offset=".85" stop-color="${bottom}"/></linearGradient>`;
  const letter = stroke(marks, outline, 15) + stroke(marks, "url(#i)", 7.5);
  const lean = slanted ? `<g transform="translate(5 0) skewX(-9)">${letter}</g>` : letter;
  return {
    svg: `<defs>${gradient}</defs>${at(edge * size, edge * size, lean, size)}`,
    width: Math.ceil((width + 2 * edge + (slanted ? 4 : 0)) * size),
    height: Math.ceil((40 + 2 * edge) * size),
  };
}
