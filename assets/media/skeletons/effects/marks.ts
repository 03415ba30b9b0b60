import { darker, lighter } from "#assets/art/colors.ts";
import type { Part } from "../sheet.ts";

/** The shapes of effects. The origin is the middle unless the comment says something else. */
const mark = (width: number, height: number, svg: string, joint?: [number, number]): Part => ({
  width,
  height,
  joint: joint ?? [width / 2, height / 2],
  svg,
});

export const halo = (color: string) =>
  mark(
    96,
    96,
    `<radialGradient id="g"><stop offset="0" stop-color="#fff" stop-opacity=".95"/><stop offset=".35" stop-color="${lighter(color, 0.3)}" stop-opacity=".8"/>
    <stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient><circle cx="48" cy="48" r="48" fill="url(#g)"/>`,
  );

export const ring = (color: string) =>
  mark(
    104,
    104,
    `<circle cx="52" cy="52" r="44" fill="none" stroke="${color}" stroke-width="11"/><circle cx="52" cy="52" r="46" fill="none" stroke="#fff" stroke-width="4" opacity=".8"/>`,
  );

/** A flash with eight points. */
export const flash = (color: string) =>
  mark(
    100,
    100,
    `<path d="M50 0 L58 32 L82 12 L68 40 L100 50 L68 60 L84 88 L58 68 L50 100 L42 68 L16 88 L32 60 L0 50 L32 40 L18 12 L42 32z" fill="${color}"/>
    <path d="M50 22 L55 41 L74 50 L55 59 L50 78 L45 59 L26 50 L45 41z" fill="#fff"/>`,
  );

/** A splinter that flies to the right. */
export const splinter = (color: string) =>
  mark(
    34,
    12,
    `<path d="M0 6 L24 1 L34 6 L24 11z" fill="${color}"/><path d="M14 6 L26 4 L32 6 L26 8z" fill="#fff"/>`,
  );

/** The cut of a blade, from left to right. */
export const cut = (color: string) =>
  mark(
    136,
    40,
    `<path d="M0 34 Q68 -14 136 10 Q72 8 0 34z" fill="${color}"/><path d="M16 27 Q72 -2 128 9 Q74 8 16 27z" fill="#fff"/>`,
  );

export const puff = (color: string) =>
  mark(
    64,
    56,
    `<path d="M14 50 Q-2 48 2 32 Q4 20 16 20 Q20 2 36 4 Q50 6 50 20 Q64 22 62 36 Q60 50 46 50z" fill="${color}"/>
    <path d="M14 50 Q-2 48 2 32 Q4 20 16 20 Q10 36 22 50z" fill="${darker(color, 0.2)}"/>`,
  );

/** A column of light that stands on the ground. */
export const pillar = (color: string) =>
  mark(
    110,
    220,
    `<linearGradient id="g" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="${lighter(color, 0.4)}" stop-opacity=".9"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient>
    <path d="M8 214 L22 0 H88 L102 214 Q55 226 8 214z" fill="url(#g)"/><path d="M34 214 L42 0 H68 L76 214 Q55 220 34 214z" fill="url(#g)"/>`,
    [55, 212],
  );

/** A beam with a length of 300 pixels. It starts on the left and is stretched as needed. */
export const beam = (color: string) =>
  mark(
    300,
    40,
    `<path d="M0 20 Q20 4 60 6 H300 V34 H60 Q20 36 0 20z" fill="${color}" opacity=".55"/><path d="M4 20 Q20 12 60 13 H300 V27 H60 Q20 28 4 20z" fill="#fff"/>`,
    [0, 20],
  );

/** A lightning. The joint is at its end. */
export const bolt = (color: string) =>
  mark(
    92,
    300,
    `<path d="M44 0 L66 0 L50 92 L80 84 L46 180 L68 174 L34 298 L40 196 L14 204 L34 112 L10 118z" fill="${color}"/>
    <path d="M50 6 L58 6 L42 100 L66 94 L38 188 L56 186 L36 284 L48 190 L26 194 L44 104 L24 108z" fill="#fff"/>`,
    [36, 296],
  );

/** A crystal that grows out of the ground. */
export const crystal = (color: string) =>
  mark(
    60,
    120,
    `<path d="M30 0 L54 44 L46 116 H14 L6 44z" fill="${color}"/><path d="M30 0 L30 116 H14 L6 44z" fill="${darker(color, 0.18)}"/>
    <path d="M34 16 L46 46 L40 96z" fill="#fff" opacity=".7"/>`,
    [30, 114],
  );

/** A stone that flies up from the ground. */
export const rock = (color: string) =>
  mark(
    66,
    104,
    `<path d="M30 0 L50 26 L64 100 H2 L12 34z" fill="${color}"/><path d="M30 0 L24 100 H2 L12 34z" fill="${darker(color, 0.3)}"/>`,
    [33, 98],
  );

/** A magic circle that lies on the ground. */
export const circle = (color: string) =>
  mark(
    160,
    160,
    `<g fill="none" stroke="${color}" stroke-width="6"><circle cx="80" cy="80" r="74"/><circle cx="80" cy="80" r="52" stroke-width="4"/>
    <path d="M80 8 L142 116 H18z M80 152 L142 44 H18z" stroke-width="4"/></g><circle cx="80" cy="80" r="14" fill="${lighter(color, 0.5)}"/>`,
  );

export const cross = (color: string) =>
  mark(
    32,
    32,
    `<path d="M11 1 h10 v10 h10 v10 h-10 v10 h-10 v-10 h-10 v-10 h10z" fill="${color}"/><path d="M13 4 h6 v9 h-6z" fill="#fff" opacity=".7"/>`,
  );

/** An arrow that points up. */
export const rise = (color: string) =>
  mark(
    56,
    64,
    `<path d="M28 0 L56 30 H40 V64 H16 V30 H0z" fill="${color}"/><path d="M28 0 L28 64 H16 V30 H0z" fill="${lighter(color, 0.4)}"/>`,
  );

/** Rays for the background of a celebration. */
export const rays = (color: string) => {
  const ray = (turn: number) =>
    `<path d="M150 150 L${turn % 2 ? 138 : 132} 4 H${turn % 2 ? 162 : 168}z" transform="rotate(${turn * 22.5} 150 150)"/>`;
  return mark(
    300,
    300,
    `<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="150" cy="150" r="146"><stop offset="0" stop-color="${lighter(color, 0.5)}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
    <g fill="url(#g)">${Array.from({ length: 16 }, (_, turn) => ray(turn)).join("")}</g>`,
  );
};

export const star = (color: string) =>
  mark(
    44,
    44,
    `<path d="M22 1 L28 15 L43 17 L32 27 L35 42 L22 34 L9 42 L12 27 L1 17 L16 15z" fill="${color}"/><path d="M22 7 L22 31 L12 38 L15 26 L6 19 L17 17z" fill="#fff" opacity=".45"/>`,
  );

/** A bubble around a fighter, standing on the ground. */
export const bubble = (color: string) =>
  mark(
    190,
    210,
    `<radialGradient id="g"><stop offset=".55" stop-color="${color}" stop-opacity=".06"/><stop offset="1" stop-color="${color}" stop-opacity=".6"/></radialGradient>
    <ellipse cx="95" cy="105" rx="90" ry="100" fill="url(#g)" stroke="${lighter(color, 0.4)}" stroke-width="5"/>
    <path d="M42 52 Q58 26 88 20" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none" opacity=".85"/>`,
    [95, 196],
  );
