import type { Camp } from "#assets/art/heroLook.ts";
import type { Fabrics } from "./fabrics.ts";

/**
 * The upper clothes of each camp. The shoulders are at a height of 16 and reach 28 to both sides. The belt is at 62.
 */
export const chests: Record<Camp, (fabrics: Fabrics) => string> = {
  // A vest with pouches, and a scarf
  1: ({ color, colorShade, accent, shade }) =>
    `<path d="M-26 15 L-12 8 L20 8 L27 15 L24 58 Q0 64 -22 58z" fill="${color}"/>
    <path d="M-26 15 L-12 8 L-6 8 Q-14 36 -10 61 Q-18 60 -22 58z" fill="${colorShade}"/>
    <path d="M-5 37 h12 v14 h-12z M10 37 h11 v14 h-11z" fill="${colorShade}"/><path d="M-5 37 h12 v5 h-12z M10 37 h11 v5 h-11z" fill="${accent}"/>
    <path d="M-14 8 Q6 -2 24 9 Q22 20 8 24 Q-10 20 -14 8z" fill="${shade}"/>`,
  // A tunic with a collar of fur
  2: ({ color, colorShade, accent }) =>
    `<path d="M-27 16 Q0 4 27 16 L22 62 Q0 68 -21 62z" fill="${color}"/><path d="M-27 16 Q-14 8 -8 8 Q-14 40 -10 65 L-21 62z" fill="${colorShade}"/>
    <path d="M6 24 V64" stroke="${accent}" stroke-width="5"/>
    <path d="M-29 18 Q-28 8 -18 8 Q-10 0 0 4 Q10 -1 18 6 Q28 8 29 17 Q26 25 19 22 Q14 30 6 25 Q-2 31 -8 25 Q-16 29 -20 23 Q-27 25 -29 18z" fill="#efe4d0"/>
    <path d="M-29 18 Q-28 8 -18 8 Q-14 4 -9 4 Q-16 12 -14 26 Q-18 26 -20 23 Q-27 25 -29 18z" fill="#cdbb9b"/>`,
  // A tabard under a golden collar
  3: ({ color, colorShade, metal, metalShade, accent }) =>
    `<path d="M-20 12 Q4 4 25 13 L22 62 Q0 68 -18 62z" fill="${color}"/><path d="M-20 12 Q-12 8 -6 8 Q-12 40 -8 65 L-18 62z" fill="${colorShade}"/>
    <path d="M6 30 l7 10 -7 12 -7 -12z" fill="${accent}"/>
    <path d="M-24 12 Q6 -2 28 12 L26 20 Q6 32 -22 20z" fill="${metal}"/><path d="M-24 12 Q-14 7 -6 6 L-8 25 L-22 20z" fill="${metalShade}"/>`,
  // Lapels, crossed above a sash
  4: ({ color, colorShade, accent }) =>
    `<path d="M-27 16 Q0 4 27 16 L22 62 Q0 68 -21 62z" fill="${color}"/><path d="M-27 16 Q-14 8 -8 8 Q-14 40 -10 65 L-21 62z" fill="${colorShade}"/>
    <path d="M24 10 L15 7 Q8 26 -14 46 L-9 54 Q20 34 24 10z" fill="${accent}"/><path d="M-14 8 L-5 7 Q2 28 22 46 L18 54 Q-10 32 -14 8z" fill="#fff"/>
    <path d="M-21 55 Q0 62 22 54 V64 Q0 70 -21 64z" fill="${accent}"/>`,
  // A hide over one shoulder, and teeth on a string
  5: ({ color, colorShade, accent }) =>
    `<path d="M-28 16 Q-16 8 -4 9 Q8 28 25 40 L22 62 Q0 68 -21 62z" fill="${color}"/><path d="M-28 16 Q-16 8 -12 9 Q-16 40 -10 65 L-21 62z" fill="${colorShade}"/>
    <path d="M-4 30 l6 -2 2 6 -6 2z M8 44 l7 -1 1 6 -7 2z M-7 48 l6 0 0 6 -6 1z M-14 22 l5 -2 2 6 -5 1z" fill="#7a4a28"/>
    <path d="M-8 10 Q8 32 24 11" stroke="${accent}" stroke-width="3.5" fill="none"/><path d="M0 19 l6 2 -3 8z M8 21 l6 -1 -2 9z M16 18 l5 -4 0 9z" fill="#fff6e2"/>`,
  // Bright plates with a line of light
  6: ({ color, metal, metalShade, accent }) =>
    `<path d="M-27 16 Q0 4 27 16 L24 44 Q4 54 -24 46z" fill="${metal}"/><path d="M-27 16 Q-14 8 -8 8 Q-14 30 -10 49 L-24 46z" fill="${metalShade}"/>
    <path d="M-22 50 Q4 58 23 48 L22 62 Q0 68 -21 62z" fill="${color}"/><path d="M-10 8 Q6 18 22 9 L20 15 Q6 24 -8 14z" fill="${metalShade}"/>
    <path d="M7 22 V46" stroke="${accent}" stroke-width="6" stroke-linecap="round"/>`,
};
